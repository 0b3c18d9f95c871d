import { inject, Service } from '@angular/core';
import {
  CustomerSession,
  DeviceService,
  endpoint,
  PATTERN,
  PayXhrService,
  PhoneContact,
  PhoneContacts,
  Reply,
  SpinnerService,
  succeeded,
} from '@quorvin-mobile/utility';
import { firstValueFrom, Observable } from 'rxjs';
import { environment } from '../../../environments/environment';
import { CustomerMessages } from './customer-messages.service';
import { normaliseMobile } from './normalise-mobile';
import { PaySharedDataService } from './pay-shared-data.service';

/** A person of the phone's contacts as the bank knows them. The mobile number tells people apart. */
export type FriendRecord = {
  mobileNumber: string;
  nickName?: string;
  /** Empty for a number without a wallet. */
  walletNumber?: string | null;
  profileImage?: string | null;
  /** Whether the person's wallet can take part in a transfer or a request. */
  eligible?: boolean;
};

/** "stay": the customer is on the way to the phone's settings, or an import is still under way. */
export type ContactsOutcome = 'ready' | 'failed' | 'stay';

/** The phone's contacts, with what the bank knows about them. */
@Service()
export class ContactsService {
  private readonly phone = inject(PhoneContacts);
  private readonly device = inject(DeviceService);
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly spinner = inject(SpinnerService);
  private readonly messages = inject(CustomerMessages);
  private importing = false;

  /** Read once a session; empty until then, and as long as the customer keeps the contacts private. */
  readonly finalContactsWithDetails = this.session.state<FriendRecord[]>(() => []);

  /**
   * Before every screen that names people. "ready" may come with an empty list: a number can still be
   * typed. Before "failed" the customer has been told.
   */
  async importContacts(): Promise<ContactsOutcome> {
    if (this.importing) return 'stay';
    if (this.finalContactsWithDetails().length) return 'ready';
    this.importing = true;
    this.spinner.start();
    try {
      const persons = await this.readContacts().catch(() => undefined);
      if (persons) {
        this.finalContactsWithDetails.set(await this.lookUp(persons));
        return 'ready';
      }
    } catch {
      return 'failed';
    } finally {
      this.importing = false;
      this.spinner.stop();
    }
    return this.askForPermission();
  }

  /** In a browser the sample persons of the build stand in; customers' builds have none. */
  private async readContacts(): Promise<PhoneContact[]> {
    return this.device.isWeb() ? environment.SAMPLE_CONTACTS : this.phone.read();
  }

  /** Asks the bank for the persons behind the numbers, and names them as the phone does. */
  private async lookUp(persons: PhoneContact[]): Promise<FriendRecord[]> {
    const names = new Map<string, string>();
    const mobileNumbers: string[] = [];
    for (const { displayName, numbers } of persons)
      for (const number of new Set(numbers.map(normaliseMobile))) {
        if (!PATTERN.MOBILE.test(number)) continue;
        mobileNumbers.push(number);
        if (!names.has(number)) names.set(number, displayName);
      }
    if (!mobileNumbers.length) return [];

    const reply = await firstValueFrom(this.getFriends(mobileNumbers));
    if (!succeeded(reply)) throw reply;
    return (reply.response?.friends ?? []).map((friend) => ({
      ...friend,
      nickName: names.get(friend.mobileNumber) ?? friend.nickName,
      profileImage: null,
    }));
  }

  private getFriends(mobileNumbers: string[]): Observable<Reply<{ friends?: FriendRecord[] }>> {
    const { walletNumber } = this.shared.walletInfo();
    return this.xhr.call({
      endPoint: endpoint`transfer-management/v1/w2w/${walletNumber}/friends`,
      body: { mobileNumbers, deviceInfo: this.shared.deviceInfo() },
      movesMoney: false,
    });
  }

  private async askForPermission(): Promise<ContactsOutcome> {
    const question = this.messages.askForPermission('CONTACTS_PERM_ERR');
    const answer = await firstValueFrom(question, { defaultValue: null });
    return answer === 'declined' ? 'ready' : 'stay';
  }
}
