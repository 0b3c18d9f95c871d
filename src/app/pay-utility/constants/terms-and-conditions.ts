import { environment } from '../../../environments/environment';

const { CALL_CENTRE, CALL_CENTRE_ABROAD } = environment;
const number = (digits: string): string => `<strong><u dir="ltr">${digits}</u></strong>`;

const BANK_EN = [
  'A remittance is ordered by the owner of the wallet and confirmed with a verification code.',
  'A remittance in a foreign currency is carried out at the exchange rate shown before it is confirmed.',
  'The customer answers for the correctness of the data. The bank is not liable for a delay or a loss caused by wrong data.',
  'The records of the bank are evidence of the remittance.',
  'The bank may change these terms and the fees. The fees are shown before each remittance.',
  'Remittances for forbidden purposes are not allowed, and the bank may stop them.',
  'The money comes from lawful sources.',
  'Remittances serve personal purposes, not commercial ones.',
  'The customer is legally entitled to deal with the bank.',
  'The customer answers for the money that is sent.',
  'The customer keeps personal data up to date.',
  'The bank may ask for further information and obtain it from the authorities.',
];

const BANK_AR = [
  'يطلب الحوالة صاحب المحفظة ويؤكدها برمز التفعيل.',
  'تنفذ الحوالة بالعملة الأجنبية بسعر الصرف المعروض قبل تأكيدها.',
  'العميل مسؤول عن صحة البيانات، ولا يتحمل المصرف مسؤولية تأخير أو خسارة بسبب بيانات خاطئة.',
  'تعد سجلات المصرف دليلاً على الحوالة.',
  'يجوز للمصرف تعديل هذه الشروط والرسوم، وتعرض الرسوم قبل كل حوالة.',
  'لا يجوز التحويل لأغراض محظورة، وللمصرف إيقاف الحوالة في هذه الحالة.',
  'مصدر الأموال مشروع.',
  'الحوالات لأغراض شخصية وليست تجارية.',
  'العميل مؤهل نظاماً للتعامل مع المصرف.',
  'العميل مسؤول عن الأموال المرسلة.',
  'يلتزم العميل بتحديث بياناته الشخصية.',
  'للمصرف طلب معلومات إضافية والحصول عليها من الجهات المختصة.',
];

const WU_EN = [
  'Money can be sent to the countries that the application offers.',
  `For help call ${number(CALL_CENTRE)} inside the kingdom or ${number(`+966 ${CALL_CENTRE_ABROAD}`)} from abroad.`,
  'Working hours and local rules decide when the receiver can have the money.',
  'The receiver proves who they are and names the transfer number (MTCN).',
  'Transfers are checked as the law requires, and may be delayed or refused.',
  'Fees and exchange rate are shown before the transfer is confirmed.',
  'Where a country pays in several currencies, the amount received may differ.',
  'Notice by telephone, delivery by messenger and messages are offered in some countries, for a fee.',
  'Mobile operators may charge for text messages.',
  "For money sent to an account or a mobile wallet, its provider's terms hold as well.",
  'The principal amount can be refunded on request until it has been paid out.',
  'Liability is limited as far as the law allows.',
  'Personal data are processed and passed on abroad for the transfer. Customers may ask to see them.',
];

const WU_AR = [
  'يمكن إرسال الأموال إلى الدول التي يعرضها التطبيق.',
  `للمساعدة اتصل على ${number(CALL_CENTRE)} من داخل المملكة أو ${number(`+966 ${CALL_CENTRE_ABROAD}`)} من خارجها.`,
  'يعتمد وقت استلام المبلغ على ساعات العمل والأنظمة المحلية.',
  'يثبت المستفيد هويته ويذكر رقم الحوالة (MTCN).',
  'تخضع الحوالات للتدقيق وفق الأنظمة، وقد تتأخر أو ترفض.',
  'تعرض الرسوم وسعر الصرف قبل تأكيد الحوالة.',
  'إذا كانت الدولة تدفع بأكثر من عملة فقد يختلف المبلغ المستلم.',
  'يتوفر الإشعار الهاتفي والتوصيل والرسائل المرفقة في بعض الدول مقابل رسوم.',
  'قد تفرض شركات الاتصالات رسوماً على الرسائل النصية.',
  'تسري أيضاً شروط مقدم الخدمة على الأموال المرسلة إلى حساب أو محفظة.',
  'يمكن طلب استرداد المبلغ الأساسي ما لم يتم صرفه.',
  'المسؤولية محدودة بالقدر الذي تسمح به الأنظمة.',
  'تعالج البيانات الشخصية وتنقل إلى الخارج لتنفيذ الحوالة، وللعميل طلب الاطلاع عليها.',
];

const section = (heading: string, clauses: string[]): string =>
  `<div><h4>${heading}</h4></div>` + clauses.map((clause) => `<p>${clause}</p>`).join('');

const english = (title: string): string =>
  `<div class="tc-text">${title}` +
  section('Terms of the bank for remittances', BANK_EN) +
  section('Terms of the Western Union money transfer service', WU_EN) +
  '</div>';

const arabic = (title: string): string =>
  `<div class="tc-text"><div><h3>${title}</h3></div>` +
  section('شروط المصرف الخاصة بالحوالات', BANK_AR) +
  section('شروط خدمة ويسترن يونيون لتحويل الأموال', WU_AR) +
  '</div>';

/** What a customer agrees to who sends money abroad, until the bank supplies its legal texts. */
export const TERMS_AND_CONDTIONS = {
  TERMS_EN: english('<div><h3>Sending money through Western Union</h3></div>'),
  TERMS_AR: arabic('إرسال الأموال عبر ويسترن يونيون'),
  TERMS_ORVEXDIRECT_EN: english(''),
  TERMS_ORVEXDIRECT_AR: arabic('إرسال الأموال عبر QuorvinPay Direct'),
};
