import { Component, inject } from '@angular/core';
import { PayHelperService } from '../../pay-shared/services/helper.service';

/** Three examples of what will be told here. */
@Component({
  selector: 'pay-notifications',
  standalone: false,
  templateUrl: './pay-notifications.component.html',
  styleUrl: './pay-notifications.component.scss',
})
export class PayNotificationsComponent {
  protected readonly now = inject(PayHelperService).getFullDate();
  protected readonly entries = [
    { value: '250', name: 'Reem Alsayer' },
    { value: '10', name: 'Majid Alnakhili' },
    { value: '50', name: 'Hind Alwadi' },
  ];
}
