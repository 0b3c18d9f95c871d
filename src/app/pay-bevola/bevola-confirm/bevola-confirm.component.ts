import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { DetailRow } from '../../pay-shared/components/rows/detail-row';
import { BevolaService } from '../services/bevola.service';

/** The points that are given, and the balance that comes for them. */
@Component({
  selector: 'bevola-confirm',
  standalone: false,
  template: `
    <pay-confirmation title="Bevola.Confirm.Title" [blocks]="[{ rows }]" (confirmed)="onSubmit()" />
    <pay-otp-sheet />
  `,
})
export class BevolaConfirmComponent {
  private readonly service = inject(BevolaService);
  private readonly otp = inject(OtpService);
  private readonly route = inject(ActivatedRoute);
  /** The route opens only with one. */
  private readonly selection = this.service.points()!;

  protected readonly rows: DetailRow[] = [
    { label: 'Home.latest-trx.trx-type', value: 'Bevola.Home.Title', look: 'key' },
    { label: 'Bevola.Confirm.PointsNumber', value: this.selection.points, look: 'number' },
    {
      label: 'Bevola.Card.PointsCurrency',
      value: this.selection.coins,
      look: 'amount',
      isMain: true,
    },
  ];

  protected onSubmit(): void {
    void this.otp.start(this.service.redeem(this.selection), this.route);
  }
}
