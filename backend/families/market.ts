import type { Family } from '../bank/family.ts';
import { ok } from '../bank/reply.ts';

const family: Family = [
  {
    method: 'GET',
    path: 'market/v1/qp-vouchers/is-active',
    answer: () => ok({ isActive: true }),
  },
];

export default family;
