import { Component, inject } from '@angular/core';
import { RouteService } from '@quorvin-mobile/utility';
import { DetailBlock, timeRow } from '../../pay-shared/components/rows/detail-row';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { detailsRows } from '../sdad-rows';
import { SdadService } from '../service/sdad.service';

/** The wallet keeps one more bill: a new one, or one that was inactive. */
@Component({
  selector: 'pay-addsummary',
  standalone: false,
  template: `
    <pay-receipt
      [nextLabel]="isActivated ? 'Sdad.Summary.back_sdad_bills' : 'Sdad.addbill'"
      [blocks]="[block]"
      (next)="goOn()"
    />
  `,
})
export class PayAddSummaryComponent {
  private readonly route = inject(RouteService);
  /** The route opens only with one. */
  private readonly saved = inject(SdadService).savedBill()!;

  protected readonly isActivated = this.saved.isActivated;
  protected readonly block: DetailBlock = {
    status: {
      outcome: 'success',
      text: this.isActivated ? 'Sdad.Summary.activeSuccess' : 'Sdad.Summary.AddSuccess',
    },
    rows: [...detailsRows(this.saved.bill), timeRow(this.saved.time)],
  };

  protected goOn(): void {
    this.route.returnTo(
      this.isActivated ? address(PAGES.SDAD) : address(PAGES.SDAD, PAGES.SDADADDNEWBILL),
    );
  }
}
