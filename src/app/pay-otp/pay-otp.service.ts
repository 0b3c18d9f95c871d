import { Location } from '@angular/common';
import { HttpErrorResponse } from '@angular/common/http';
import { computed, inject, Service, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { PayAlertService } from '@quorvin-mobile/ui';
import { Reply, RouteService, succeeded, UnconfirmedPayment } from '@quorvin-mobile/utility';
import { EMPTY, firstValueFrom, Observable } from 'rxjs';
import { leadsHome } from '../guards';
import { PaySharedDataService } from '../pay-shared/services/pay-shared-data.service';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';
import { OtpFlow } from './otp-flow';

/** What the open code screen works for: the flow, and the bank's answer to its last `sendCode`. */
export type OtpManageData = { flow: OtpFlow; sent: Reply };

/**
 * Has codes sent and confirms them, for every flow. Its requests outlive the code screen: the
 * customer learns of a payment that went through, also after closing the screen.
 */
@Service()
export class OtpService {
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private readonly location = inject(Location);
  private readonly toasts = inject(PayAlertService);
  private readonly user = inject(PaySharedDataService).userInfo;

  /** Unset while no code is expected: nothing is sent then. */
  readonly otpManageData = signal<OtpManageData | null>(null);
  /** One request at a time: a second confirmation could pay twice. */
  readonly busy = signal(false);

  /** The end of the number that the code went to. */
  readonly mobileLast4Digits = computed(() => {
    const open = this.otpManageData();
    const mobile = open?.flow.sentTo?.(open.sent) || this.user().mobileNumber;
    return mobile?.slice(6) ?? '';
  });

  /** Has a code sent and, once it is on its way, opens the code screen over the calling one, if that is still there. */
  start(flow: OtpFlow, caller: ActivatedRoute): Promise<void> {
    return this.run(
      () => flow.sendCode(),
      async (sent) => {
        if (!codeIsSent(flow, sent) || !this.isOpen(caller)) return;
        this.otpManageData.set({ flow, sent });
        await this.router.navigate([PAGES.OTP], {
          relativeTo: caller,
          queryParamsHandling: 'preserve',
        });
      },
    );
  }

  /** Answers whether another code is on its way. */
  async resend(): Promise<boolean> {
    const last = this.otpManageData();
    await this.run(
      () => last?.flow.sendCode(),
      (sent) => {
        this.otpManageData.update((open) =>
          open && codeIsSent(open.flow, sent) ? { ...open, sent } : open,
        );
      },
    );
    const open = this.otpManageData();
    return !!open && open !== last;
  }

  /** Answers whether another code is expected in place of this one. */
  async confirm(otp: string): Promise<boolean> {
    const { flow, sent } = this.otpManageData() ?? {};
    await this.run(
      () => sent && flow?.confirm(otp, sent),
      async (reply) => {
        const isOpen = !!this.otpManageData();
        if (flow && accepts(flow, reply)) {
          // The refusal of an earlier code would lie over the result.
          this.toasts.clear();
          try {
            const next = flow.confirmed(reply);
            if (!isOpen || !this.stepBackTo(next)) await this.route.openReceipt(next, isOpen);
          } finally {
            this.close();
          }
        } else if (flow?.closesWhenRefused && isOpen) {
          this.close();
          this.location.back();
        }
      },
      () => {
        flow?.unconfirmed?.();
        this.close();
      },
    );
    return !!this.otpManageData() && !this.busy();
  }

  /** From now on no code is sent. A confirmation under way goes on. */
  close(): void {
    this.otpManageData.set(null);
  }

  /** A flow may end on a screen that it came by; a receipt always opens as a new one. */
  private stepBackTo(next: string): boolean {
    const liesBelow = this.router.url.startsWith(`${next}/`);
    return (liesBelow || !leadsHome(next)) && this.route.stepBackTo(next);
  }

  /** Not while the customer is on the way to another screen. */
  private isOpen(caller: ActivatedRoute): boolean {
    return !this.router.currentNavigation() && includes(this.router.routerState.root, caller);
  }

  private async run(
    request: () => Observable<Reply> | undefined,
    answered: (reply: Reply) => void | Promise<void>,
    unconfirmed?: () => void,
  ): Promise<void> {
    if (this.busy()) return;
    this.busy.set(true);
    try {
      const reply = await firstValueFrom(request() ?? EMPTY, { defaultValue: undefined });
      if (reply) await answered(reply);
    } catch (failure) {
      if (failure instanceof UnconfirmedPayment) unconfirmed?.();
      else if (!(failure instanceof HttpErrorResponse)) throw failure;
    } finally {
      this.busy.set(false);
    }
  }
}

function includes(route: ActivatedRoute, wanted: ActivatedRoute): boolean {
  return route === wanted || route.children.some((child) => includes(child, wanted));
}

function codeIsSent(flow: OtpFlow, reply: Reply): boolean {
  return flow.codeIsSent ? flow.codeIsSent(reply) : accepts(flow, reply);
}

function accepts(flow: OtpFlow, reply: Reply): boolean {
  return flow.success ? flow.success(reply) : succeeded(reply);
}
