/*
 * Makes up the past transactions that a customer starts with. `SAMPLES` holds one entry for each
 * case, written with `out` and `into`; `pastMovements` repeats them over `ROWS` rows going back in
 * time, gives each a reference and a date, and merges in the Western Union transfers. The rows do
 * not pass through `book`, so they touch neither balance nor limits; those are set separately with
 * the customer.
 */
import { bankTime, newReference, type Movement } from './ledger.ts';
import { pastWuTransfers } from './past-wu-transfers.ts';

/**
 * A sample must say its kind, direction and amount; `pastMovements` supplies the other required
 * members.
 */
type Sample = Partial<Movement> &
  Pick<Movement, 'transactionRequestType' | 'transactionType' | 'amount'>;

/**
 * More than twice the 60 samples, so each appears at least twice and the first 20 three times.
 */
const ROWS = 140;
/** Spreads the rows over five months, at all hours of the day. */
const STEP = 25.7 * 3_600_000;

const REEM = { beneficiaryName: 'ريم الساير', nickname: 'ريم', mobileNumber: '0550001234' };
const MAJED = { beneficiaryName: 'ماجد النخيلي', nickname: 'ماجد', mobileNumber: '0550005678' };
const HIND = { beneficiaryName: 'هند الوادي', nickname: 'هند', mobileNumber: '0550009012' };
/**
 * Has no nickname, unlike the three above, so rows without one occur too.
 */
const YOUSEF = { beneficiaryName: 'Yousef Alharbi', mobileNumber: '0550003456' };
/**
 * Spread into several samples; those at the bank itself name their own `bankName` and `iban`
 * instead.
 */
const ACCOUNT = { bankName: 'Najd Bank', iban: 'SA4420000001234567891234' };
/**
 * The VAT is 15% of the fee: 1 × 0.15 = 0.15.
 */
const FEES = { feesAmount: 1, vatAmount: 0.15 };
/**
 * The price contains its VAT: 43.48 + 6.52 = 50, which is also the amount of the PAY_ONECARD
 * sample.
 */
const VOUCHER = { oneCardPriceBeforeVat: 43.48, oneCardVat: 6.52, oneCardPriceAfterVat: 50 };

/**
 * Money leaving the wallet. `more` is spread last, so it can add members or replace those set
 * here.
 */
const out = (type: string, amount: number, more: Partial<Movement> = {}): Sample => ({
  transactionRequestType: type,
  transactionType: 'DR',
  amount,
  ...more,
});
/**
 * Reuses `out` and then sets "CR" after the spread, so the direction holds whatever `more`
 * contains. A missing `more` reaches `out` as undefined and becomes its empty default.
 */
const into = (type: string, amount: number, more?: Partial<Movement>): Sample => ({
  ...out(type, amount, more),
  transactionType: 'CR',
});
/**
 * The text goes into the bank's description, not into `transactionDescription`, which holds the
 * sender's message in the gift and wallet samples.
 */
const described = (text: string): Partial<Movement> => ({ transactionRequestTypeDesc: text });
/** The category stands in the bank's description, the envelope in the sender's message. */
const gift = (category: number, message: string): Partial<Movement> => ({
  transactionRequestTypeDesc: `Gift#${category}`,
  transactionDescription: message,
});

/** Every other kind of transaction that a wallet can have, newest first. */
const SAMPLES: Sample[] = [
  out('PAY_WALLET', 250, {
    ...REEM,
    ...FEES,
    transactionDescription: 'نصيبي من رحلة العلا',
    showSplitBill: true,
  }),
  into('CIN_CARD_MADA', 1500),
  out('PAY_BILL', 412.35, described('الكهرباء - 10024517')),
  out('COUT_GIFT', 100, { ...MAJED, ...gift(1, 'كل عام وأنت بخير#201') }),
  into('COUT_GIFT', 75.5, { ...HIND, ...gift(5, 'عيدك مبارك#502') }),
  out('PAY_VCARD_POS', 38, {
    ...described('مقهى الدرعية'),
    walletTransactionStatus: 'initiated',
    showSplitBill: true,
  }),
  out('COUT_MOBILE', 60, { ...YOUSEF, ...FEES, walletTransactionStatus: 'INITIATED' }),
  into('COUT_MOBILE', 120, { mobileNumber: '0550007788' }),
  out('COUT_SARIE', 900, {
    ...YOUSEF,
    ...ACCOUNT,
    ...described('إيجار'),
    feesAmount: 5,
    vatAmount: 0.75,
  }),
  out('COUT_IPS', 320, {
    ...REEM,
    ...ACCOUNT,
    ...described('العائلة والأصدقاء'),
    feesAmount: 0.5,
    vatAmount: 0.08,
  }),
  out('COUT_QUORVIN', 700, {
    ...MAJED,
    ...described('رواتب'),
    bankName: 'Quorvin Bank',
    iban: 'SA0380000000608010167519',
  }),
  into('CIN_QUORVIN', 2000),
  into('CIN_WU_REV', 1200, described('Not collected')),
  out('COUT_EXPRESS', 850, {
    beneficiaryName: 'Imran Khan',
    remittanceRefNumber: 'QD-9017724',
    feesAmount: 10,
    vatAmount: 1.5,
    bankFeesAmount: 2,
    bankVatAmount: 0.3,
  }),
  into('CIN_EXPRESS_REV', 850),
  out('COUT_ATM', 500, { ...described('العليا، الرياض'), terminalId: 'RUH-0417' }),
  out('PAY_ONECARD', 50, { ...VOUCHER, vatAmount: 6.52 }),
  out('PAY_MOI', 300, described('تجديد رخصة قيادة')),
  into('PAY_VCARD_REFUND', 89, described('متجر الواحة')),
  into('PAY_VCARD_REFUND', 24.5, described('صيدلية النخيل')),
  out('PAY_VCARD', 45, described('Riyadh Books')),
  out('PAY_VCARD_ECOM', 129, described('Riyadh Books')),
  out('PAY_VCARD_SETTLE', 64.9, described('Najd Bakeries')),
  out('PAY_VCARD_POS_MADA', 22),
  out('PAY_VCARD_POS_VISA', 310.4),
  out('PAY_VCARD_ECOM_MADA', 75),
  out('PAY_VCARD_ECOM_VISA', 199.99),
  out('PAY_VCARD_POS_NAQD', 100),
  out('PAY_VCARD_POS_NAQD_MADA', 150),
  out('PAY_VCARD_POS_NAQD_VISA', 200),
  out('PAY_VCARD_CAPTURE', 18, described('محطة وقود الياسمين')),
  into('PAY_VCARD_CAPTURE_REV', 18, described('محطة وقود الياسمين')),
  out('PAY_VCARD_REFUND_REV', 24.5, described('صيدلية النخيل')),
  out('CARD_ISSUE', 0),
  out('CARD_REISSUE', 10, { vatAmount: 1.5 }),
  out('CARD_REPLACE', 10, { vatAmount: 1.5 }),
  into('PAYMENT_REQUEST', 90, HIND),
  out('PAYMENT_REQUEST', 35, { ...YOUSEF, ...FEES }),
  into('PAY_WALLET', 400, REEM),
  out('REFUND', 15, { nickname: 'ماجد' }),
  into('REFUND', 15, { nickname: 'متجر الواحة' }),
  into('CIN_CASH_BACK', 6.25, described('استرداد نقدي من المشتريات')),
  into('CIN_BEVOLA', 30, described('3000 نقطة')),
  into('CIN_CARD', 250),
  into('CIN_CARD_VISA', 600, { feesAmount: 12, vatAmount: 1.8 }),
  into('CIN_CARD_VISA_APAY', 150, { feesAmount: 3, vatAmount: 0.45 }),
  into('CIN_CARD_MASTER', 800, { feesAmount: 16, vatAmount: 2.4 }),
  into('CIN_CARD_MASTER_APAY', 100, { feesAmount: 2, vatAmount: 0.3 }),
  into('CIN_CARD_MADA_APAY', 350),
  into('CIN_SARIE', 5200, { beneficiaryName: 'Najd Bakeries', ...ACCOUNT }),
  into('CIN_SARIE_REV', 900, ACCOUNT),
  into('CIN_WALLET', 500),
  into('BKF_TRANSFER', 20),
  into('PAY_MRCHNT_IN', 200),
  into('PAY_MRCHNT_OUT', 12),
  out('PAY_MRCHNT_BILL', 58),
  out('COUT_QUORVIN_REV', 40),
  out('COUT_SARIE_REV', 70),
  out('COUT_SWIFT_REV', 110),
  out('REFUND_SADAD_REV', 33),
];

/** A history of some months, as a customer has it who uses the wallet nearly every day. */
export function pastMovements(): Movement[] {
  // Read once, so that the rows of one history keep exact distances from each other.
  const now = Date.now();
  // The defaults come before the sample, so a sample can bring its own fees or a status such as
  // "initiated"; reference and time come after it and are new for each row. Row 0 lies 0.1 × 25.7
  // = 2.57 hours back, row 1 lies 28.27 hours back, and row 139 about 149 days. Row 60 starts
  // again with the first sample. The copy is shallow, which is enough while samples hold plain
  // values only.
  const rows = Array.from({ length: ROWS }, (_, index): Movement => ({
    walletTransactionStatus: 'completed',
    feesAmount: 0,
    vatAmount: 0,
    ...SAMPLES[index % SAMPLES.length],
    transactionRefNumber: newReference(),
    transactionDateTime: bankTime(now - (index + 0.1) * STEP),
  }));
  // Newest first, the order that `note` keeps by putting new rows at the front. Comparing texts
  // works because `bankTime` always writes the same format and offset. The transfer of 6 days ago,
  // 144 hours, lands between row 5 at about 131 hours and row 6 at about 157.
  return [...rows, ...pastWuTransfers()].sort((one, other) =>
    other.transactionDateTime.localeCompare(one.transactionDateTime),
  );
}
