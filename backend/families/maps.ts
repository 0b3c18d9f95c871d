/*
 * Draws each map tile as a plain square that shows its own position, and answers a question for
 * the way with the coordinates of the place. It has pages only, so its family is empty.
 */
import type { Family, Page } from '../bank/family.ts';

const family: Family = [];

/** Stands in for a tile server, and for the service that shows the way to a place. */
export const pages: Page[] = [
  {
    method: 'GET',
    path: '/gateway/tiles/:zoom/:column/:row',
    answer: (request, reply) => {
      const { zoom, column, row } = request.params as Record<string, string>;
      // Digits after which something else follows still count: '5.png' becomes 5. A part that does
      // not begin with a number shows as NaN.
      const name = [zoom, column, row].map((number) => Number.parseInt(number)).join(' / ');
      return reply
        .type('image/svg+xml')
        .send(
          '<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256">' +
            '<path fill="#f1f4f7" stroke="#d5dce4" d="M.5.5h255v255H.5z"/>' +
            `<text x="12" y="24" font-family="sans-serif" font-size="12" fill="#7c8fa2">${name}</text></svg>`,
        );
    },
  },
  {
    method: 'GET',
    path: '/gateway/maps',
    answer: (request, reply) => {
      // Keeps digits, points, commas and minus signs, so '24.7, 46.6' only loses its space.
      const place = String((request.query as Record<string, string>)['q']).replace(/[^\d.,-]/g, '');
      return reply
        .type('text/html; charset=utf-8')
        .send(`<!doctype html><title>Maps</title><h1>The way to ${place}</h1>`);
    },
  },
];

export default family;
