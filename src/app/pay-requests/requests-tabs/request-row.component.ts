import { Component, computed, inject, input, output } from '@angular/core';
import { formatAmount } from '@quorvin-mobile/utility';
import { ContactsService } from '../../pay-shared/services/contacts.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { stateKey } from '../request-rows';
import { MoneyRequest } from '../services/requests.service';
import { shortName } from './request-names';

/** One request in a list, with the person's name as the phone knows it. */
@Component({
  selector: 'orva-request-row',
  standalone: false,
  templateUrl: './request-row.component.html',
  styleUrl: './request-row.component.scss',
})
export class RequestRowComponent {
  private readonly contacts = inject(ContactsService).finalContactsWithDetails;
  private readonly helper = inject(PayHelperService);

  readonly request = input.required<MoneyRequest>();
  readonly opened = output();

  protected readonly name = computed(() => {
    const { targetMobileNumber } = this.request();
    const person = this.contacts().find(({ mobileNumber }) => mobileNumber === targetMobileNumber);
    return shortName(person?.nickName);
  });
  protected readonly stateKey = computed(() => stateKey(this.request()));
  protected readonly amount = computed(() => formatAmount(this.request().targetAmount));
  protected readonly time = computed(() => this.helper.getDateTime(this.request().transactionTime));
}
