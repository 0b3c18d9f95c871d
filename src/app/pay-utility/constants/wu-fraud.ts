import { environment } from '../../../environments/environment';

const { WU_FRAUD_HOTLINE: hotline, WU_FRAUD_PAGE: page } = environment;
const canReport = !!hotline && !!page;

/** Western Union's warning, shown before a beneficiary is added. */
export const WU_FRAUD_MSG = {
  WU_FRAUD_AR:
    'أرسل الأموال عبر ويسترن يونيون فقط إلى الأصدقاء وأفراد العائلة الذين تعرفهم شخصياً. ' +
    'يختلق المحتالون أسباباً كثيرة: حالة طارئة لا يمكن التأكد منها، أو شراء عبر الإنترنت، ' +
    'أو رسوم بطاقة أو قرض، أو جائزة، أو إيجار، أو وظيفة، أو تبرع، أو ضرائب، أو معاملات هجرة. ' +
    'نادراً ما يمكن استرداد الأموال بعد صرفها. إذا ساورك الشك فلا ترسلها.' +
    (canReport ? ` للإبلاغ عن الاحتيال اتصل على ${hotline} أو تفضل بزيارة ${page}.` : ''),
  WU_FRAUD_EN:
    'Send money through Western Union only to friends and family whom you know in person. ' +
    'Fraudsters invent many reasons: an emergency that nobody can confirm, an online purchase, ' +
    'a fee for a card or a loan, a prize, a rental, a job, a charity, taxes or an immigration ' +
    'matter. Money that has been paid out can rarely be returned. If you are in doubt, do not send it.' +
    (canReport ? ` To report a fraud call ${hotline} or visit ${page}.` : ''),
};
