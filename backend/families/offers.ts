/*
 * Serves a fixed list of card offers as bilingual JSON and draws a picture for each one. The list
 * route filters OFFERS and maps each hit to its wire form, whose image addresses lead to the SVG
 * routes in pages. Both sides build those addresses from the offer's id and a language suffix, so
 * a change to one must be made to the other.
 */
import type { Family, Page } from '../bank/family.ts';
import { ok } from '../bank/reply.ts';
import type { Language, Words } from '../bank/words.ts';

type Published = { id: string; share: string; title: Words; details: Words; home: boolean };

const OFFERS: Published[] = [
  {
    id: '1',
    share: '20%',
    title: { ar: 'على المقاهي', en: 'at cafés' },
    details: {
      ar: 'خصم على جميع المشروبات الساخنة والباردة في المقاهي المشاركة عند الدفع ببطاقتك.',
      en: 'Off all hot and cold drinks at the cafés that take part, when you pay with your card.',
    },
    home: true,
  },
  {
    id: '2',
    share: '15%',
    title: { ar: 'على تذاكر القطار', en: 'on train tickets' },
    details: {
      ar: 'خصم على تذاكر الدرجة الاقتصادية بين جميع المدن.',
      en: 'Off economy tickets between all cities.',
    },
    home: true,
  },
  {
    id: '3',
    share: '10%',
    title: { ar: 'على الكتب المدرسية', en: 'on school books' },
    details: {
      ar: 'خصم على جميع الكتب والقرطاسية قبل بداية العام الدراسي.',
      en: 'Off all books and stationery before the school year begins.',
    },
    home: false,
  },
];

const TERMS: Words = {
  ar: 'يسري العرض حتى نهاية الشهر، ولا يجمع مع عروض أخرى.',
  en: 'The offer is valid until the end of the month and cannot be combined with others.',
};
const TERMS_DETAILS: Words = {
  ar: 'يطبق الخصم على المبلغ قبل ضريبة القيمة المضافة.',
  en: 'The discount applies to the amount before VAT.',
};

/**
 * Spreads the two languages over paired En and Ar fields. The share leads the title, as in "20% at
 * cafés", and the terms are the same for every offer.
 */
const onTheWire = ({ id, share, title, details }: Published): object => ({
  id,
  imageUrlEn: `/gateway/offers/${id}-en.svg`,
  imageUrlAr: `/gateway/offers/${id}-ar.svg`,
  titleEn: `${share} ${title.en}`,
  titleAr: `${share} ${title.ar}`,
  titleDetailsEn: details.en,
  titleDetailsAr: details.ar,
  termsEn: TERMS.en,
  termsAr: TERMS.ar,
  termsDetailsEn: TERMS_DETAILS.en,
  termsDetailsAr: TERMS_DETAILS.ar,
});

const family: Family = [
  {
    method: 'GET',
    path: 'core-management/v1/:walletNumber/offers',
    answer: ({ query }) => {
      const { id, home } = query;
      // An id wins over home and may match nothing, which gives an empty list. Without an id,
      // home=true keeps offers 1 and 2, and any other value keeps all three.
      const wanted = OFFERS.filter((offer) =>
        id ? offer.id === id : offer.home || home !== 'true',
      );
      return ok({ offers: wanted.map(onTheWire) });
    },
  },
];

const picture = ({ share, title }: Published, language: Language): string => {
  // Right-to-left text starts at its right edge, so Arabic begins at 456, which leaves the same
  // margin of 24 in the picture's width of 480.
  const [start, direction] = language === 'ar' ? [456, 'rtl'] : [24, 'ltr'];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 240" direction="${direction}"
  font-family="system-ui, 'Noto Sans Arabic UI', 'Noto Sans Arabic', sans-serif" fill="#041d36">
  <path fill="#7aabde" d="M0 0h480v240H0z"/>
  <text x="${start}" y="148" font-size="72" font-weight="700">${share}</text>
  <text x="${start}" y="200" font-size="32">${title[language]}</text>
</svg>`;
};

/**
 * Three offers in two languages make six fixed routes, so a new offer gets its pictures without
 * further work.
 */
export const pages: Page[] = OFFERS.flatMap((offer) =>
  (['ar', 'en'] as const).map((language) => ({
    method: 'GET' as const,
    path: `/gateway/offers/${offer.id}-${language}.svg`,
    answer: (_request, reply) => reply.type('image/svg+xml').send(picture(offer, language)),
  })),
);

export default family;
