import {
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { oneAtATime, payload, whenAnswered } from '@quorvin-mobile/utility';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { Biller, BillerService } from '../service/sdad-records';
import { SdadService } from '../service/sdad.service';

/** The beginning of both forms for a new bill: whose it is, and what for. */
@Component({
  selector: 'pay-biller-choice',
  standalone: false,
  templateUrl: './biller-choice.component.html',
  styleUrl: './biller-choice.component.scss',
})
export class BillerChoiceComponent {
  private readonly sdad = inject(SdadService);
  private readonly messages = inject(CustomerMessages);
  private readonly router = inject(Router);
  private readonly destroyed = inject(DestroyRef);
  private readonly once = oneAtATime();

  readonly biller = input<Biller>();
  readonly service = input<BillerService>();
  /** Stands on the one-time payment, to which the picker then leads back. */
  readonly fromOT = input(false, { transform: booleanAttribute });
  readonly serviceChosen = output<BillerService>();

  protected readonly serviceTypeList = signal<BillerService[]>([]);
  protected readonly serviceTypeOverLay = signal(false);
  protected readonly billerItem = computed(() => {
    const biller = this.biller();
    return biller && { code: biller.billerId, desc: biller.billerDesc };
  });
  protected readonly serviceItem = computed(() => {
    const service = this.service();
    return service && { code: service.serviceId, desc: service.serviceDesc };
  });

  protected chooseBiller(): void {
    const picker = address(PAGES.SDAD, PAGES.ADDBILLER);
    this.once(() => this.sdad.loadBillers())
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(
        whenAnswered(
          () => void this.router.navigate([picker, this.fromOT() ? { fromOT: true } : {}]),
        ),
      );
  }

  protected chooseService(): void {
    const biller = this.biller();
    if (!biller) {
      this.messages.tell('error', 'Sdad.choosebillerfirst');
      return;
    }
    this.once(() => this.sdad.callServicesPerBiller(biller.billerId))
      .pipe(payload(), takeUntilDestroyed(this.destroyed))
      .subscribe(
        whenAnswered((reply) => {
          this.serviceTypeList.set(reply?.servicesList ?? []);
          this.serviceTypeOverLay.set(true);
        }),
      );
  }
}
