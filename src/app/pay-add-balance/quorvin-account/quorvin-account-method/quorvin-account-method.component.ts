import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { succeeded } from '@quorvin-mobile/utility';
import { tap } from 'rxjs';
import { OtpService } from '../../../pay-otp/pay-otp.service';
import { LOCALSTORAGEENUM } from '../../../pay-shared/enums/local-storage.keys.enum';
import { QuorvinAddBalanceService } from '../../service/quorvin-add-balance.service';

const { QUORVINUSERNAME } = LOCALSTORAGEENUM;

/** The login to internet banking, before a top-up from an account there. */
@Component({
  selector: 'orva-quorvin-account-method',
  standalone: false,
  templateUrl: './quorvin-account-method.component.html',
  styles: 'form { display: contents; } h2 { font: var(--type-strong); }',
})
export class QuorvinAccountMethodComponent {
  private readonly otp = inject(OtpService);
  private readonly route = inject(ActivatedRoute);
  protected readonly bank = inject(QuorvinAddBalanceService);

  protected readonly isChecked = signal(!!localStorage.getItem(QUORVINUSERNAME));
  protected readonly showPassword = signal(false);
  protected readonly isReady = computed(() => !!this.bank.userName() && !!this.bank.password());

  constructor() {
    this.bank.userName.set(localStorage.getItem(QUORVINUSERNAME) ?? '');
    // The code screen is a child of this one, so nobody needs the login any longer.
    inject(DestroyRef).onDestroy(() => {
      this.bank.userName.set('');
      this.bank.password.set('');
    });
  }

  protected quorvinLoginPrepare(): void {
    if (!this.isReady()) return;
    const flow = this.bank.addBalanceQuorvinAccountMethod;
    const userName = this.bank.userName();
    const sendCode = () =>
      flow.sendCode().pipe(tap((reply) => succeeded(reply) && this.remember(userName)));
    void this.otp.start({ ...flow, sendCode }, this.route);
  }

  private remember(userName: string): void {
    if (this.isChecked()) localStorage.setItem(QUORVINUSERNAME, userName);
    else localStorage.removeItem(QUORVINUSERNAME);
  }
}
