/*
 * Offers no services, only one page that returns a short HTML text for whichever document is asked
 * for.
 */
import type { Family, Page } from '../bank/family.ts';

const family: Family = [];

/** Stands in for the documents that a customer agrees to. */
export const pages: Page[] = [
  {
    method: 'GET',
    path: '/gateway/terms/:document',
    answer: (request, reply) => {
      // The end of the address alone picks the language: a name ending in -ar.pdf gives Arabic,
      // and everything else gives English.
      const arabic = request.url.endsWith('-ar.pdf');
      const text = arabic ? 'الشروط والأحكام' : 'Terms & Conditions';
      return reply
        .type('text/html; charset=utf-8')
        .send(`<!doctype html><html dir="${arabic ? 'rtl' : 'ltr'}"><title>${text}</title>${text}`);
    },
  },
];

export default family;
