import { TestBed } from '@angular/core/testing';
import { eventually } from '../../../libs/utility/src/lib/testing/frame';
import {
  address,
  answer,
  page,
  requestTo,
  startFeature,
  SUCCESS,
  type,
} from '../pay-shared/testing/feature';
import BevolaModule from './bevola.module';
import { BevolaService } from './services/bevola.service';

const POINTS = 'cards-management/v1/9660000001/bevola-topup/';

it.each([
  { typed: '', rate: 100, amount: '20.50', redeemPoints: 2050, redeemAmount: 20.5 },
  { typed: '', rate: 15, amount: 136.666667, redeemPoints: 2050, redeemAmount: 136.66 },
  { typed: '0.57', rate: 100, amount: 20, redeemPoints: 57, redeemAmount: 0.57 },
  { typed: '3', rate: 142.5, amount: 20, redeemPoints: 427, redeemAmount: 3 },
  { typed: '١٢٫٥', rate: 10, amount: 20, redeemPoints: 125, redeemAmount: 12.5 },
])('redeems $redeemPoints points for "$typed" of $amount riyals', async (row) => {
  const { typed, rate, amount, ...redeemed } = row;
  const harness = await startFeature('bevola', BevolaModule);
  await harness.navigateByUrl('/bevola');
  const response = { bevolaStatus: 'ACTIVE', bevolaPoints: 2050, amount, exchangeRate: rate };
  await answer(POINTS + 'get-points', { response });
  await eventually(() => expect(page().querySelector('.foot button')).not.toBeNull());
  if (typed) {
    page().querySelectorAll<HTMLElement>('pay-tabs button')[1].click();
    await eventually(() => expect(page().querySelector('input')!.disabled).toBe(false));
    type('ReqAmount', typed);
  }
  const redeem = page().querySelector<HTMLButtonElement>('.foot button')!;
  await eventually(() => expect(redeem.disabled).toBe(false));
  redeem.click();
  await eventually(() => expect(address()).toBe('/bevola/bevola-confirm'));

  const service = TestBed.inject(BevolaService);
  const flow = service.redeem(service.points()!);
  flow
    .confirm('1234', { status: SUCCESS, response: { otpRef: 'ref-1', phoneNumber: '05' } })
    .subscribe();
  const sent = await requestTo(POINTS + 'redeem-points/confirm');
  expect(sent.request.body).toMatchObject({ otp: '1234', otpRef: 'ref-1', ...redeemed });
  sent.flush({ status: SUCCESS });
  flow.confirmed({ status: SUCCESS, response: redeemed });
  expect(service.points()).toBeUndefined();
  expect(service.data()).toMatchObject(redeemed);
});
