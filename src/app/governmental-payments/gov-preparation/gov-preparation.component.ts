import { Component, computed, DestroyRef, inject, linkedSignal, signal } from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { AskedList, CodeDescItem } from '@quorvin-mobile/ui';
import { isAccepted, payload, readAmount, whenAnswered } from '@quorvin-mobile/utility';
import { map, Observable, tap } from 'rxjs';
import { SdadService } from '../../pay-sdad/service/sdad.service';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { GovernmentalDataService } from '../services/governmental-data.service';
import { MoiBillerAndService, MoiFieldValue, PayOrRefund } from '../services/moi-records';
import {
  afterPick,
  awaitedBy,
  childrenOf,
  emptyForm,
  isComplete,
  MoiField,
  takesIdentity,
  enteredValues,
} from './moi-form';

const MODES: Record<string, PayOrRefund> = {
  'GovPayment.Payment': 'payment',
  TRX_TYPE_REFUND: 'refund',
};

/** What a ministry wants to know before it names its fee, or pays it back. */
@Component({
  selector: 'gov-preparation',
  standalone: false,
  templateUrl: './gov-preparation.component.html',
  styleUrl: './gov-preparation.component.scss',
})
export class GovPreparationComponent {
  private readonly service = inject(GovernmentalDataService);
  private readonly sdad = inject(SdadService);
  private readonly messages = inject(CustomerMessages);
  private readonly router = inject(Router);
  private readonly destroyed = inject(DestroyRef);

  /** The route opens only with one. */
  protected readonly billerObj = this.service.billerObj()!;
  protected readonly modes = Object.keys(MODES);
  private readonly payOrRefund = signal<PayOrRefund>('payment');

  protected readonly services = rxResource({
    stream: () =>
      this.sdad.callServicesPerBiller(this.billerObj.billerId).pipe(
        payload(),
        map((reply) => reply?.servicesList ?? []),
      ),
    defaultValue: [],
  });
  /** Several services may share their name, so their number goes along. */
  protected readonly serviceTypeList = computed((): CodeDescItem[] =>
    this.services.hasValue()
      ? this.services.value().map(({ serviceId, serviceDesc }) => ({
          code: serviceId,
          desc: serviceDesc,
        }))
      : [],
  );
  protected readonly serviceType = signal<CodeDescItem | undefined>(undefined);

  protected readonly fields = rxResource({
    params: () => this.serviceType(),
    stream: ({ params }) =>
      this.service.callServices(this.billerObj.billerId, params.code).pipe(
        payload(),
        map((reply) => reply?.dynamicFields ?? []),
      ),
    defaultValue: [],
  });
  private readonly described = computed(() => (this.fields.hasValue() ? this.fields.value() : []));
  protected readonly dynamicFields = linkedSignal(() =>
    emptyForm(this.described(), this.payOrRefund()),
  );
  protected readonly isChecked = linkedSignal({
    source: this.described,
    computation: () => false,
  });
  protected readonly selectValue = computed(() => this.dynamicFields().some(takesIdentity));
  protected readonly checkValidation = computed(() => isComplete(this.dynamicFields()));

  /** Also a tap on the chosen mode begins anew. */
  protected hide(mode: string): void {
    this.serviceType.set(undefined);
    this.payOrRefund.set(MODES[mode]);
  }

  /** Also a pick of the same service loads its fields again. */
  protected serviceCall(item: CodeDescItem): void {
    this.serviceType.set({ ...item });
  }

  protected textOf({ valueChecked }: MoiField): string {
    return typeof valueChecked === 'string' ? valueChecked : '';
  }

  protected itemOf({ valueChecked }: MoiField): CodeDescItem | undefined {
    return typeof valueChecked === 'object' ? valueChecked : undefined;
  }

  /** By its name: the screen may still show a field that an earlier key has replaced. */
  protected enter({ integrationTagName }: MoiField, valueChecked: string): void {
    this.change((field) => field.integrationTagName === integrationTagName, { valueChecked });
  }

  protected fromChange(isOn: boolean): void {
    this.isChecked.set(isOn);
    // The bank sends the customer's identity number with the first field, whatever field that is.
    const poiNum = this.described()[0]?.value ?? '';
    this.change(takesIdentity, { valueChecked: isOn ? poiNum : '' });
  }

  protected awaits(field: MoiField): MoiField | undefined {
    return awaitedBy(field, this.dynamicFields());
  }

  /** An empty list would not say why. */
  protected leadToParent(field: MoiField): void {
    const parent = this.awaits(field);
    if (parent) this.messages.tell('error', 'GovPayment.choose-first', { field: parent.label });
  }

  protected formChange({ integrationTagName: parent }: MoiField, item: CodeDescItem): void {
    this.dynamicFields.update((fields) => afterPick(fields, parent, item));
    const children = childrenOf(this.dynamicFields(), parent);
    for (const lovId of new Set(children.map(({ lOVType }) => lOVType)))
      if (lovId) this.fillLists(parent, item, lovId);
  }

  protected enquire(): void {
    const { billerDesc: billerName, billerId } = this.billerObj;
    const service = this.services
      .value()
      .find(({ serviceId }) => serviceId === this.serviceType()?.code);
    if (!service || !this.checkValidation()) return;
    const { serviceId, serviceDesc, applyTax } = service;
    const payOrRefund = this.payOrRefund();
    this.price(
      { billerName, billerId, serviceId, serviceDesc, applyTax, payOrRefund },
      enteredValues(this.dynamicFields()),
    );
  }

  private price(billerAndService: MoiBillerAndService, dynamicFields: MoiFieldValue[]): void {
    this.service
      .checkDynamicFieldsValidation(billerAndService, dynamicFields)
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(
        whenAnswered((reply) => {
          if (!isAccepted(reply)) return;
          const enquireResponse = reply.response ?? {};
          const isPayment = billerAndService.payOrRefund === 'payment';
          if (isPayment && !readAmount(enquireResponse.totalFeeAmount)) {
            this.messages.tell('error', 'API_ERRORS.ERR_E430210');
            return;
          }
          this.service.order.set({ billerAndService, dynamicFields, enquireResponse });
          void this.router.navigateByUrl(
            address(PAGES.GOVERNMENTAL_PAYMENTS, PAGES.GOV_PAYMENT_CONFIRM),
          );
        }),
      );
  }

  /** Of several lists below one choice, each takes its own. An answer to an earlier choice is too late. */
  private fillLists(parent: string, item: CodeDescItem, lovId: string): void {
    const isMeant = (field: MoiField): boolean =>
      field.parentIndex === parent && field.lOVType === lovId;
    const answer = (): Observable<unknown> =>
      this.service.getLOVs(lovId, item.code).pipe(
        payload(),
        tap((reply) => {
          const isChosen = this.dynamicFields().some(({ valueChecked }) => valueChecked === item);
          const lovList = reply?.lovList ?? [];
          if (isChosen) this.change(isMeant, { lovList, isEmpty: !lovList.length });
        }),
        takeUntilDestroyed(this.destroyed),
      );
    this.change(isMeant, { asked: new AskedList(answer) });
  }

  private change(isMeant: (field: MoiField) => boolean, members: Partial<MoiField>): void {
    this.dynamicFields.update((fields) =>
      fields.map((field) => (isMeant(field) ? { ...field, ...members } : field)),
    );
  }
}
