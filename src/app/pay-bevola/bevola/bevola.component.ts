import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { exceeds, payload, product, readAmount } from '@quorvin-mobile/utility';
import { PayLimitsService } from '../../pay-home/services/limits.service';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { BevolaService } from '../services/bevola.service';

const ALL = 'Bevola.Home.Exchange.Types.All';
const SPECIFIC = 'Bevola.Home.Exchange.Types.Specific';
const ROUND_DOWN = 0;
const NO_ACCOUNT = 'USER_DOES_NOT_HAVE_BEVOLA_ACCOUNT';

/** How many of the customer's points become balance: all of them, or what an amount costs. */
@Component({
  selector: 'bevola-store',
  standalone: false,
  templateUrl: './bevola.component.html',
  styles: 'form { display: contents; } h2 { font: var(--type-title); }',
})
export class BevolaComponent {
  private readonly service = inject(BevolaService);
  private readonly limits = inject(PayLimitsService);
  private readonly messages = inject(CustomerMessages);
  private readonly router = inject(Router);

  private readonly reply = rxResource({ stream: () => this.service.getPoints().pipe(payload()) });
  private readonly received = computed(() =>
    this.reply.hasValue() ? this.reply.value() : undefined,
  );
  protected readonly notBevolaUser = computed(() => this.received()?.bevolaStatus === NO_ACCOUNT);
  /** Nothing before the bank has answered, and after a failure. */
  protected readonly account = computed(() => (this.notBevolaUser() ? undefined : this.received()));

  protected readonly types = [ALL, SPECIFIC];
  protected readonly exchangeType = signal(ALL);
  protected readonly takesAll = computed(() => this.exchangeType() === ALL);
  protected readonly ReqAmount = linkedSignal<number | string>(() =>
    this.takesAll() ? (this.account()?.amount ?? '') : '',
  );
  /** Never rounded up: the points would not be worth that. */
  private readonly coins = computed(
    () => readAmount(this.ReqAmount())?.round(2, ROUND_DOWN).toNumber() ?? 0,
  );
  protected readonly isReady = computed(() => this.coins() > 0);

  private readonly spending = rxResource({
    params: () => this.account() && {},
    stream: () => this.limits.showLimits(),
  });
  protected readonly limit = computed(() => {
    const [first] = this.spending.hasValue() ? this.limits.spendingData() : [];
    return {
      whole: readAmount(first?.limitAmount)?.toNumber(),
      left: readAmount(first?.remainingAmount)?.toNumber(),
    };
  });

  protected onSubmit(): void {
    if (!this.isReady()) return;
    const { amount = 0, bevolaPoints = 0, exchangeRate = 0 } = this.account() ?? {};
    const coins = this.coins();
    if (!this.takesAll() && exceeds(coins, amount)) {
      this.messages.tell('error', 'API_ERRORS.ERR_E200055');
      return;
    }
    const points = this.takesAll() ? bevolaPoints : product(coins, exchangeRate);
    this.service.points.set({ points: Math.trunc(Number(points)), coins });
    void this.router.navigateByUrl(address(PAGES.BEVOLA, PAGES.BEVOLA_CONFIRM));
  }
}
