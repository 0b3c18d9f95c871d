/*
 * Runs a shop for vouchers. What it offers comes from constant tables, and a purchase takes two
 * steps: the first checks the room for the price and sends a code that stands for the product, the
 * second gets the product back for that code, books the payment and puts the purchase at the head
 * of the customer's list. The pictures are drawn when the module loads and served under the same
 * paths that the answers name.
 */
import { randomUUID } from 'node:crypto';
import Big from 'big.js';
import { sendCode, takeCode } from '../bank/codes.ts';
import { memory, type Customer } from '../bank/customer.ts';
import type { Family, Page } from '../bank/family.ts';
import { bankTime, book, requireRoom } from '../bank/ledger.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';
import type { Language, Words } from '../bank/words.ts';

type Merchant = { code: string; category: string; colour: string; name: Words };
/**
 * The price is a decimal text, so that Big reads it exactly and the picture shows it as written.
 */
type Product = { id: string; merchant: string; price: string; name: Words };
type Purchase = {
  productId: string;
  merchantId: string;
  productNameAr: string;
  productNameEn: string;
  endUserPriceIncludingVAT: number;
  issueDate: string;
  /**
   * Empty while the code is still on its way; the list of purchases fills it in.
   */
  couponNumber: string;
};

const ROOT = 'market/v1/qp-vouchers';
const PICTURES = '/gateway/market';
const LANGUAGES = ['ar', 'en'] as const;
const DAY = 86_400_000;

const words = (en: string, ar: string): Words => ({ en, ar });

const CATEGORIES = [
  { code: 'SHOPPING', name: words('Shopping', 'التسوق') },
  { code: 'FUN', name: words('Entertainment', 'الترفيه') },
];

/**
 * A category must be one of CATEGORIES, or its description is missing from the answer. STAR has no
 * products, so asking for them gives an empty list.
 */
const MERCHANTS: Merchant[] = [
  {
    code: 'OASIS',
    category: 'SHOPPING',
    colour: '#1f6f5c',
    name: words('Oasis Books', 'كتب الواحة'),
  },
  { code: 'DUNES', category: 'FUN', colour: '#8a4b1f', name: words('Dune Games', 'ألعاب الكثبان') },
  {
    code: 'NAJD',
    category: 'SHOPPING',
    colour: '#2b3f8c',
    name: words('Najd Sports', 'نجد للرياضة'),
  },
  { code: 'PALM', category: 'FUN', colour: '#7a1f4b', name: words('Palm Cinema', 'سينما النخلة') },
  {
    code: 'STAR',
    category: 'SHOPPING',
    colour: '#5a4a00',
    name: words('Star Toys', 'هدايا النجمة'),
  },
];
/** Its picture never comes. */
const WITHOUT_PICTURE = 'PALM';

/**
 * The place in the list matters for the second product, which the first customer's earlier
 * purchases pick by its index.
 */
const PRODUCTS: Product[] = [
  {
    id: 'OASIS-100',
    merchant: 'OASIS',
    price: '100',
    name: words('Book voucher, 100 SAR', 'قسيمة كتب بقيمة 100 ريال'),
  },
  {
    id: 'OASIS-50',
    merchant: 'OASIS',
    price: '50',
    name: words('Book voucher, 50 SAR', 'قسيمة كتب بقيمة 50 ريالاً'),
  },
  {
    id: 'OASIS-KIDS',
    merchant: 'OASIS',
    price: '50',
    name: words("Children's books, 50 SAR", 'كتب الأطفال بقيمة 50 ريالاً'),
  },
  {
    id: 'OASIS-LIBRARY',
    merchant: 'OASIS',
    price: '8300',
    name: words('A whole library for a school', 'مكتبة كاملة لمدرسة'),
  },
  {
    id: 'DUNES-25',
    merchant: 'DUNES',
    price: '25',
    name: words('Game credit, 25 SAR', 'رصيد ألعاب بقيمة 25 ريالاً'),
  },
  {
    id: 'NAJD-MONTH',
    merchant: 'NAJD',
    price: '230',
    name: words('A month at the gym', 'شهر في النادي الرياضي'),
  },
  {
    id: 'PALM-TICKET',
    merchant: 'PALM',
    price: '57.5',
    name: words('Cinema ticket', 'تذكرة سينما'),
  },
];
/** Paid, but its code is still on its way at the first look at the earlier purchases. */
const WITHOUT_PIN = 'NAJD-MONTH';
/** Bought before, and no longer sold. */
const GONE: Product = {
  id: 'OASIS-AUDIO',
  merchant: 'OASIS',
  price: '34.5',
  name: words('Audiobooks for a month', 'كتب صوتية لمدة شهر'),
};

/**
 * Known by their position, from banner-0 on: the list of images and the drawing both count in this
 * order.
 */
const BANNERS = [
  { colour: '#1f6f5c', name: words('Books for every age', 'كتب لكل الأعمار') },
  { colour: '#8a4b1f', name: words('New games every week', 'ألعاب جديدة كل أسبوع') },
  { colour: '#2b3f8c', name: words('Train with friends', 'تدرب مع أصدقائك') },
];

const HOW_TO_USE = words(
  `<ol><li>Copy the voucher code.</li>
<li>Enter it at the check-out of <a href="https://shop.example/vouchers">shop.example</a>.</li></ol>
<p>The voucher is valid for <b>12 months</b>.</p><script>document.title = 'unsafe'</script>`,
  `<ol><li>انسخ رمز القسيمة.</li>
<li>أدخله عند الدفع في <a href="https://shop.example/vouchers">shop.example</a>.</li></ol>
<p>القسيمة صالحة لمدة <b>12 شهراً</b>.</p><script>document.title = 'unsafe'</script>`,
);

/**
 * The name is a merchant's code, a product's id or a banner's number. No two of them may be the
 * same, because each path becomes a page of its own.
 */
const pictureOf = (name: string, language: Language): string =>
  `${PICTURES}/${name}-${language}.svg`;

const merchantOnTheWire = (
  { code, category, name }: Merchant,
  language: Language,
): Record<string, unknown> => ({
  code,
  desc: name[language],
  iconUrl: pictureOf(code, language),
  categoryDesc: CATEGORIES.find((one) => one.code === category)?.name[language],
});

function productOnTheWire({ id, price, name }: Product, language: Language) {
  // The price already includes the VAT, so the net price is found by division and the VAT is what
  // remains. That way the two add up to the price in spite of the rounding: 100 gives 86.96 and
  // 13.04, and 57.5 gives 50 and 7.5.
  const beforeVat = new Big(price).div('1.15').round(2);
  return {
    productId: id,
    desc: name[language],
    imageUrl: pictureOf(id, language),
    price: Number(price),
    priceBeforeVat: beforeVat.toNumber(),
    vat: new Big(price).minus(beforeVat).toNumber(),
    priceAfterVat: Number(price),
    howToUse: HOW_TO_USE[language],
  };
}

/**
 * The first 18 characters of a UUID are three of its groups, of 8, 4 and 4 digits, with the two
 * dashes between them.
 */
const newCode = (): string => randomUUID().slice(0, 18).toUpperCase();

/**
 * Copies the names in both languages and the price, so a purchase can still be shown when its
 * product is no longer sold.
 */
const purchaseOf = (product: Product, issueDate = bankTime()): Purchase => ({
  productId: product.id,
  merchantId: product.merchant,
  productNameAr: product.name.ar,
  productNameEn: product.name.en,
  endUserPriceIncludingVAT: Number(product.price),
  issueDate,
  couponNumber: newCode(),
});

/** Newest first. Only the first customer has bought something before. */
const purchasesOf = (customer: Customer): Purchase[] =>
  memory(customer, 'vouchers', () => {
    if (customer.mobileNumber !== '0500000001') return [];
    const now = Date.now();
    // These are OASIS-50, bought nine days ago, and the product that is gone, bought forty days
    // ago. The order has to be kept by hand, since nothing sorts the list later.
    return [
      purchaseOf(PRODUCTS[1], bankTime(now - 9 * DAY)),
      purchaseOf(GONE, bankTime(now - 40 * DAY)),
    ];
  });

const family: Family = [
  { method: 'GET', path: `${ROOT}/is-active`, answer: () => ok({ isActive: true }) },
  {
    method: 'GET',
    path: `${ROOT}/categories`,
    answer: ({ language }) =>
      ok({ categories: CATEGORIES.map(({ code, name }) => ({ code, desc: name[language] })) }),
  },
  {
    method: 'GET',
    path: `${ROOT}/merchants`,
    answer: ({ query, language }) => {
      // Without a category all merchants match.
      const found = MERCHANTS.filter(
        ({ category }) => !query['category'] || category === query['category'],
      );
      return ok({ merchants: found.map((merchant) => merchantOnTheWire(merchant, language)) });
    },
  },
  {
    method: 'GET',
    path: `${ROOT}/images`,
    answer: ({ language }) =>
      ok({ images: BANNERS.map((_, index) => pictureOf(`banner-${index}`, language)) }),
  },
  {
    method: 'GET',
    path: `${ROOT}/products`,
    answer: ({ query, language }) => {
      // The merchant is required, as nothing matches without one; the product only narrows the
      // result further.
      const found = PRODUCTS.filter(
        ({ id, merchant }) =>
          merchant === query['merchant'] && (!query['product'] || id === query['product']),
      );
      return ok({ products: found.map((product) => productOnTheWire(product, language)) });
    },
  },
  {
    method: 'POST',
    path: `${ROOT}/purchase/prepare`,
    answer: ({ customer, body }) => {
      const product = PRODUCTS.find(({ id }) => id === body['productId']);
      if (!product) throw new Refusal(CODES.invalidData);
      // Comes before the code is sent, so that a customer without room for the price is not asked
      // for a code first.
      requireRoom(customer, { transactionType: 'DR', amount: product.price });
      return ok({ otpRef: sendCode('voucher', customer, product) });
    },
  },
  {
    method: 'POST',
    path: `${ROOT}/purchase/confirm`,
    answer: ({ customer, body }) => {
      const { merchant, productId, otpRef, otp } = body;
      // The product comes from the code. The merchant and the product in the request only have to
      // agree with it and do not decide what is paid.
      const product = takeCode<Product>('voucher', customer, otpRef, otp);
      if (merchant !== product.merchant || productId !== product.id)
        throw new Refusal(CODES.invalidData);
      // Only the figures are used, so the language makes no difference.
      const { priceBeforeVat, vat, priceAfterVat } = productOnTheWire(product, 'en');
      // The price is the whole payment: the VAT is part of it.
      book(customer, {
        transactionType: 'DR',
        transactionRequestType: 'PAY_ONECARD',
        amount: priceAfterVat,
        oneCardPriceBeforeVat: priceBeforeVat,
        oneCardVat: vat,
        oneCardPriceAfterVat: priceAfterVat,
      });
      // Made after the booking: if that throws, no purchase is listed.
      const purchase = purchaseOf(product);
      if (product.id === WITHOUT_PIN) purchase.couponNumber = '';
      purchasesOf(customer).unshift(purchase);
      return ok({ voucherPin: purchase.couponNumber });
    },
  },
  {
    method: 'GET',
    path: 'market/v1/:walletNumber/qp-vouchers/purchase',
    answer: ({ customer, language }) => {
      const purchases = purchasesOf(customer);
      const purchasedEvouchers = purchases.map((purchase) => ({
        ...purchase,
        imageURL: pictureOf(purchase.productId, language),
      }));
      // The answer holds copies made before this loop, so a purchase without a code is shown
      // without it once and with it the next time. Filling the codes in first would hide the wait.
      for (const purchase of purchases) purchase.couponNumber ||= newCode();
      return ok({ purchasedEvouchers });
    },
  },
];

type Line = { text: string; size: number };

/** A plain plate with words, one line below the other. */
function picture(width: number, height: number, colour: string, lines: Line[]): string {
  // Each line takes 1.25 times its size, and the whole block is centred in the height. Sizes 88
  // and 30 on a plate 200 high take 147.5, so the block starts at 26.25 and the lines stand at
  // 114.25 and 166.25. The lines must be gone through in order, as each one moves top on for the
  // next.
  let top = (height - 1.25 * lines.reduce((sum, { size }) => sum + size, 0)) / 2;
  const texts = lines.map(({ text, size }) => {
    const foot = top + size;
    top += 1.25 * size;
    return `<text x="${width / 2}" y="${foot}" font-size="${size}">${text}</text>`;
  });
  // The words go into the SVG as they are, so a name in the tables must not contain an ampersand
  // or an angle bracket.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" fill="#fff"
  font-family="system-ui, 'Noto Sans Arabic UI', 'Noto Sans Arabic', sans-serif" font-weight="700" text-anchor="middle">
  <path fill="${colour}" d="M0 0h${width}v${height}H0z"/>${texts.join('')}
</svg>`;
}

/**
 * Each language has its own set. A merchant's name is broken at its spaces, one word to a line.
 * The product that is gone is drawn too, because the earlier purchases still name its picture. The
 * merchant without a picture gets no page, although the answers do give an address for it.
 */
const pictures = LANGUAGES.flatMap((language) => [
  ...MERCHANTS.filter(({ code }) => code !== WITHOUT_PICTURE).map(({ code, colour, name }) => ({
    path: pictureOf(code, language),
    svg: picture(
      240,
      240,
      colour,
      name[language].split(' ').map((text) => ({ text, size: 52 })),
    ),
  })),
  ...[...PRODUCTS, GONE].map(({ id, merchant, price }) => {
    // Every product must name a merchant of the table; otherwise this throws while the module
    // loads.
    const { colour, name } = MERCHANTS.find(({ code }) => code === merchant)!;
    const lines = [
      { text: price, size: 88 },
      { text: name[language], size: 30 },
    ];
    return { path: pictureOf(id, language), svg: picture(320, 200, colour, lines) };
  }),
  ...BANNERS.map(({ colour, name }, index) => ({
    path: pictureOf(`banner-${index}`, language),
    svg: picture(480, 200, colour, [{ text: name[language], size: 38 }]),
  })),
]);

export const pages: Page[] = pictures.map(({ path, svg }) => ({
  method: 'GET',
  path,
  answer: (_request, reply) => reply.type('image/svg+xml').send(svg),
}));

export default family;
