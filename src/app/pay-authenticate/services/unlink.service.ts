import { inject, Service } from '@angular/core';
import { CustomerSession, oneAtATime, succeeded, whenAnswered } from '@quorvin-mobile/utility';
import { filter, switchMap } from 'rxjs';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PayAuthenticateService } from './pay-authenticate.service';
import { PhoneOwner } from './phone-owner';

/** In the session storage, from the unlinking to the sign-up of the fresh start. */
const UNLINKED = 'unlinked';

/** Takes this phone off its wallet, so that the next owner finds nothing of the last one. */
@Service()
export class UnlinkService {
  private readonly authentication = inject(PayAuthenticateService);
  private readonly session = inject(CustomerSession);
  private readonly owner = inject(PhoneOwner);
  private readonly messages = inject(CustomerMessages);
  private readonly once = oneAtATime();

  /** The bank answers only a session that is alive, so a new one is opened for it. */
  unlinkDevice(): void {
    this.once(() =>
      this.authentication.quorvinPayPrepareLogin().pipe(
        switchMap(() => this.authentication.deLinkDevice()),
        filter(succeeded),
        switchMap(() => this.forgetCustomer()),
      ),
    ).subscribe(whenAnswered());
  }

  /** Called by the sign-up, where the new start leads. */
  confirm(): void {
    if (!sessionStorage.getItem(UNLINKED)) return;
    sessionStorage.removeItem(UNLINKED);
    this.messages.tell('success', 'SideMenu.RemovedSuccessfully');
  }

  private async forgetCustomer(): Promise<void> {
    this.session.end();
    try {
      await this.owner.forget();
      sessionStorage.setItem(UNLINKED, 'true');
    } finally {
      // What is only in memory goes with the page.
      location.replace(document.baseURI);
    }
  }
}
