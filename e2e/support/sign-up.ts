import { expect, type Page } from '@playwright/test';
import type { Customer } from '../../backend/bank/customer.ts';
import { stored, type Language } from './wallet.ts';

/** The words by which walks find their way before the login. */
export const TEXTS = {
  ar: {
    skip: 'تخطي',
    mobile: 'رقم الجوال',
    identity: 'رقم الهوية أو الإقامة',
    next: 'التالي',
    code: 'رمز التفعيل',
    sentTo: 'رقم جوالك',
    passcode: 'الرجاء تعيين رمز الدخول',
    login: 'الرجاء إدخال رمز الدخول',
  },
  en: {
    skip: 'Skip',
    mobile: 'Mobile number',
    identity: 'ID or Iqama number',
    next: 'Next',
    code: 'Verification code',
    sentTo: 'your mobile number',
    passcode: 'Set your passcode',
    login: 'Please enter your passcode',
  },
};

/** From a phone that has never seen the wallet to the sheet that takes the code. */
export async function askForCode(
  page: Page,
  customer: Customer,
  language: Language,
): Promise<void> {
  const texts = TEXTS[language];
  await stored(page, { LANG: JSON.stringify(language) });
  await page.goto('/');
  await page.getByRole('button', { name: texts.skip }).click();
  await page.getByLabel(texts.mobile).pressSequentially(customer.mobileNumber);
  await page.keyboard.type(customer.poiNumber);
  await page.getByRole('button', { name: texts.next }).click();
  await expect(page.getByRole('dialog')).toContainText(
    `${texts.sentTo} 05XXXX${customer.mobileNumber.slice(-4)}`,
  );
}
