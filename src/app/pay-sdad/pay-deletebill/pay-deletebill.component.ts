import { Component, inject } from '@angular/core';
import { RouteService } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { savedBillRows } from '../sdad-rows';
import { SavedBillsService } from '../service/saved-bills.service';
import { SdadService } from '../service/sdad.service';

/** The question before a bill goes. */
@Component({
  selector: 'pay-deletebill',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header HeaderType="ARROW" title="Sdad.deleteBill" />
      <div class="screen-body screen-inset" tabindex="0">
        <p class="strip">
          <qo-icon name="warning" />
          <span>
            <b>{{ 'Sdad.warning' | translate }}</b><br />{{ 'Sdad.warningDeletebill' | translate }}
          </span>
        </p>
        <pay-rows [blocks]="[{ rows }]" />
      </div>
      <div class="foot">
        <qo-button theme="danger" fullWidth label="Sdad.Delete" (click)="delete()" />
        <qo-button theme="pay-secondary" fullWidth label="CANCEL" (click)="cancel()" />
      </div>
    </div>
  `,
})
export class DeleteBillComponent {
  private readonly bills = inject(SavedBillsService);
  private readonly route = inject(RouteService);
  /** The route opens only with one. */
  private readonly bill = inject(SdadService).billForEdit()!;

  protected readonly rows = savedBillRows(this.bill);

  protected delete(): void {
    this.bills.delete(this.bill);
  }

  protected cancel(): void {
    this.route.returnTo(address(PAGES.SDAD));
  }
}
