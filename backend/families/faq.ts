import type { Family } from '../bank/family.ts';
import { ok } from '../bank/reply.ts';

const FAQS = {
  ar: [
    {
      question: 'كيف أضيف رصيداً إلى محفظتي؟',
      answer: [
        'اضغط على علامة الزائد بجانب رصيدك في الشاشة الرئيسية.',
        'اختر بطاقة دفع أو التحويل إلى رقم الآيبان الخاص بك.',
      ],
    },
    {
      question: 'هل يمكنني التحويل إلى عدة أشخاص في مرة واحدة؟',
      answer: ['نعم، يمكنك اختيار خمسة أشخاص كحد أقصى.'],
    },
    {
      question: 'نسيت رمز الدخول، ماذا أفعل؟',
      answer: ['اضغط على "نسيت رمز الدخول؟" في شاشة الدخول وعيّن رمزاً جديداً.'],
    },
    {
      question: 'لماذا يجب أن أحدّث ملفي الشخصي؟',
      answer: ['لا يمكن تحويل الأموال حتى تكتمل بياناتك وعنوانك الوطني.'],
    },
    {
      question: 'كيف ألغي ربط جهازي بالمحفظة؟',
      answer: ['سجّل الخروج، وافتح القائمة في شاشة الدخول، ثم اختر "إلغاء ربط هذا الجهاز".'],
    },
  ],
  en: [
    {
      question: 'How do I add money to my wallet?',
      answer: [
        'Tap the plus beside your balance on the home screen.',
        'Choose a payment card, or a transfer to your IBAN.',
      ],
    },
    {
      question: 'Can I send money to several people at once?',
      answer: ['Yes, to five people at most.'],
    },
    {
      question: 'I have forgotten my passcode. What can I do?',
      answer: ['Tap "Forgot passcode?" on the login screen and set a new one.'],
    },
    {
      question: 'Why do I have to update my profile?',
      answer: ['Money can only be sent once your information and national address are complete.'],
    },
    {
      question: 'How do I unlink my device from the wallet?',
      answer: ['Log out, open the menu of the login screen and choose "Unlink this device".'],
    },
  ],
};

const family: Family = [
  {
    method: 'GET',
    path: 'core-management/v1/faq',
    answer: ({ language }) => ok({ faqs: FAQS[language] }),
  },
];

export default family;
