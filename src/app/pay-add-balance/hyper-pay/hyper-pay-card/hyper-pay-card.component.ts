import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { LocaleService, RouteService } from '@quorvin-mobile/utility';
import { environment } from '../../../../environments/environment';
import { address, PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { HyperPayAddBalanceService } from '../../service/hyper-pay-add-balance.service';

const { HYPERPAY_HOST_URL, HYPERPAY_RESULT_URL } = environment;

/** The gateway's names of the brands that it has a card form for. */
const BRANDS: Partial<Record<string, string>> = {
  MADA: 'MADA',
  VISA: 'VISA',
  MASTER: 'MASTER',
  MASTERCARD: 'MASTER',
};

/** The origins whose messages are read; one that was raised inside the page itself has an empty one. */
const TRUSTED = new Set([
  '',
  ...['', HYPERPAY_HOST_URL, HYPERPAY_RESULT_URL].map(
    (url) => new URL(url, document.baseURI).origin,
  ),
]);

type GatewayMessage = { result?: unknown; method?: unknown } | null;

function readMessage(data: unknown): GatewayMessage {
  if (typeof data !== 'string') return data as GatewayMessage;
  try {
    // Of a message that comes as text only `result` counts.
    return { result: (JSON.parse(data) as GatewayMessage)?.result };
  } catch {
    return null;
  }
}

/** The gateway's card form, in a frame of its own: card details never enter the wallet. */
@Component({
  selector: 'orva-hyper-pay-card',
  standalone: false,
  templateUrl: './hyper-pay-card.component.html',
  styleUrl: './hyper-pay-card.component.scss',
})
export class HyperPayCardComponent {
  private readonly router = inject(Router);
  private readonly locale = inject(LocaleService);
  private readonly translate = inject(TranslateService);
  private readonly route = inject(RouteService);
  private readonly cards = inject(HyperPayAddBalanceService);
  /** The route opens only with one. */
  private readonly checkOut = { ...this.cards.checkOut()!, isFormOpen: true };
  private readonly frame = viewChild<ElementRef<HTMLIFrameElement>>('frame');

  protected readonly cardBrand = BRANDS[this.checkOut.cardBrand];
  /** False once the bank's check of the card has begun, whose pages are wider than a phone. */
  protected readonly isHyperPage = signal(true);
  /** False for a brand without a card form, and for a form that can't be loaded. */
  protected readonly hasForm = signal(!!this.cardBrand);
  /** Without a form the confirmation can open another one, once the bank has said that nothing was paid. */
  protected readonly backUrl = computed(() =>
    this.hasForm() ? PAGES.HOME : `${PAGES.ADDBALANCE}/${PAGES.HYPERPAY_CONFIRM}`,
  );
  private isLoaded = false;

  constructor() {
    this.cards.checkOut.set(this.checkOut);
    // Firefox says nothing of a frame whose page can't be had, and shows a page of its own there.
    afterNextRender(() => {
      const page = this.frame()?.nativeElement.src;
      if (page) fetch(page).catch(() => this.isLoaded || this.hasForm.set(false));
    });
  }

  /** Every page in the frame has a window of its own; that of another origin is out of reach. */
  protected iframeLoadHandler(): void {
    const { contentDocument, contentWindow } = this.frame()!.nativeElement;
    if (contentDocument)
      contentWindow!.addEventListener('message', (event) => this.iframeMessageHandler(event));
    const form = contentDocument?.querySelector<HTMLFormElement>('form.paymentWidgets');
    if (form) this.addWidget(form);
    // Some browsers report the empty page before the first one.
    else if (!this.isLoaded && contentDocument?.URL !== 'about:blank') this.hasForm.set(false);
  }

  protected goBack(): void {
    this.route.returnTo(address(this.backUrl()));
  }

  private addWidget(form: HTMLFormElement): void {
    this.isLoaded = true;
    const { documentElement, head } = form.ownerDocument;
    documentElement.lang = this.locale.getCurrentLanguage();
    documentElement.dir = this.locale.direction();
    documentElement.style.fontSize = getComputedStyle(document.documentElement).fontSize;
    form.dataset['brands'] = this.cardBrand;
    form.dataset['storeCard'] = this.translate.instant('Hyper-Pay.store-card') as string;
    form.action = HYPERPAY_RESULT_URL;
    const script = form.ownerDocument.createElement('script');
    const id = encodeURIComponent(this.checkOut.redirectUrl);
    script.src = `${HYPERPAY_HOST_URL}v1/paymentWidgets.js?checkoutId=${id}`;
    script.addEventListener('error', () => this.hasForm.set(false));
    head.append(script);
  }

  private iframeMessageHandler({ data, origin }: MessageEvent<unknown>): void {
    if (!TRUSTED.has(origin)) return;
    const message = readMessage(data);
    if (message?.result) {
      this.isHyperPage.set(false);
      // Closes the keyboard.
      this.frame()?.nativeElement.blur();
    }
    if (message?.method !== 'asyncRedirect') return;
    // A later check-out may have taken the place of the one that was paid here.
    this.cards.checkOut.set(this.checkOut);
    void this.router.navigateByUrl(address(PAGES.ADDBALANCE, PAGES.HYPERPAY_RESULT));
  }
}
