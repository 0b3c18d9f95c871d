import { inject, Service, WritableSignal } from '@angular/core';
import { Router } from '@angular/router';
import type { DynamicFieldDescriptor } from '@quorvin-mobile/ui';
import {
  oneAtATime,
  payload,
  RouteService,
  succeeded,
  whenAnswered,
  whenDone,
} from '@quorvin-mobile/utility';
import { filter, map, Observable, switchMap, tap } from 'rxjs';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { HUB } from '../hub';
import { requestOf } from './beneficiary-answers';
import { BeneficiaryEdit, NewBeneficiary, StoredAnswer } from './foreign-beneficiary';
import { PayInternationalTransfersService } from './pay-international-transfers.service';

const { INTERNATIONAL_TRANSFERS } = PAGES;
const ADDING = address(INTERNATIONAL_TRANSFERS, PAGES.ADD_BENEFICIARY_CONFIRM);
const EDITING = address(INTERNATIONAL_TRANSFERS, PAGES.EDIT_BENEFICIARY_CONFIRM);
const ADDED = address(
  INTERNATIONAL_TRANSFERS,
  PAGES.INTERNATIONAL_TRANSFERS_ADD_BENEFICIARY_SUCCESS,
);

/** What the bank wants to know about a beneficiary today, and what it knows. */
export type Questions = { rules: DynamicFieldDescriptor[]; known: StoredAnswer[] };

/** Saves new beneficiaries abroad, and what has changed about others. */
@Service()
export class BeneficiaryAbroadService {
  private readonly bank = inject(PayInternationalTransfersService);
  private readonly messages = inject(CustomerMessages);
  private readonly helper = inject(PayHelperService);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private readonly once = oneAtATime();

  /** Whoever has left the confirmation learns of the addition all the same. */
  add(benef: NewBeneficiary): void {
    const request = this.once(() =>
      benef.network === 'western-union'
        ? this.bank.addBeneficiary(requestOf(benef))
        : this.bank.addBeneficiaryOrvexDirect(requestOf(benef)),
    );
    request.subscribe(
      whenDone(
        ({ response }) => {
          if (!response?.beneficiaryCode) return;
          const { beneficiaryCode } = response;
          const time = this.helper.getFullDate();
          this.bank.addedBeneficiary.set({ ...benef, beneficiaryCode, time });
          this.bank.beneficiaryData.set(undefined);
          void this.router.navigateByUrl(ADDED);
        },
        () => this.leaveLost(this.bank.beneficiaryData, ADDING),
      ),
    );
  }

  ask(beneficiaryCode: string): Observable<Questions> {
    return this.once(() =>
      this.bank.getBenef(beneficiaryCode).pipe(
        payload(succeeded),
        filter((saved) => !!saved),
        switchMap((saved) =>
          this.bank.getDynamicFieldsGeneral(saved).pipe(
            payload(succeeded),
            map((reply) => ({
              rules: reply?.dynamicFields ?? [],
              known: saved.dynamicFields ?? [],
            })),
          ),
        ),
      ),
    );
  }

  update({ beneficiaryCode, dynamicFields, nickname }: BeneficiaryEdit): void {
    const answers = dynamicFields?.map(({ label: _, textVal: __, ...answer }) => answer);
    const body = { nickname, ...(answers && { dynamicFields: answers }) };
    this.once(() => this.bank.editBeneficiary(body, beneficiaryCode))
      .pipe(
        filter((reply) => succeeded(reply)),
        tap(() => this.bank.editedBeneficiaryConfirmation.set(undefined)),
        switchMap(() =>
          this.messages.ask({
            title: '',
            message: 'International_transfers.Beneficiaries_transactions.updated',
            yes: 'General_Text.ok',
            no: '',
          }),
        ),
      )
      .subscribe(
        whenAnswered(
          () => this.leave(EDITING),
          () => this.leaveLost(this.bank.editedBeneficiaryConfirmation, EDITING),
        ),
      );
  }

  /** When the answer is lost, the list shows what the bank has done. */
  private leaveLost<T>(record: WritableSignal<T | undefined>, confirmation: string): void {
    record.set(undefined);
    this.leave(confirmation);
  }

  private leave(confirmation: string): void {
    if (this.router.url === confirmation) this.route.returnTo(address(HUB));
  }
}
