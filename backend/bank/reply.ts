/** The envelope of every answer. */
export type Reply = {
  status: { type: 'SUCCESS' | 'ERROR' | 'WARNING'; code: string; desc: string };
  response?: unknown;
  authentication?: { transactionId?: string; preferredAuthenticationMethod?: string };
  [member: string]: unknown;
};

export const SUCCESS = { type: 'SUCCESS', code: 'I000000', desc: 'Success' } as const;

export function ok(response: unknown = {}, more: Partial<Reply> = {}): Reply {
  return { status: SUCCESS, response, ...more };
}

/** Thrown by a handler: the bank refuses the request with this code. */
export class Refusal extends Error {
  readonly code: string;
  readonly type: 'ERROR' | 'WARNING';
  readonly httpStatus: number;

  constructor(code: string, type: 'ERROR' | 'WARNING' = 'ERROR', httpStatus = 200) {
    super(`Refused with ${code}`);
    this.code = code;
    this.type = type;
    this.httpStatus = httpStatus;
  }

  get reply(): Reply {
    return { status: { type: this.type, code: this.code, desc: this.message } };
  }
}

/** The refusals that customers read: each has its text `API_ERRORS.ERR_…` in the tables of the application. */
export const TOLD_CODES = {
  invalidData: 'data.invalid',
  wrongLogin: 'E430043',
  wrongBankLogin: 'E430044',
  locked: 'E430184',
  attemptsUsedUp: 'E430185',
  general: 'E430210',
  wrongCode: 'E430122',
  usedCode: 'E430123',
  notTheOwner: 'ECW90000',
  noWallet: 'ECW40004',
  balanceTooLow: 'E200055',
  limitExceeded: 'E200056',
  cardNotCharged: 'E200057',
  incomeSourceMissing: 'E010286',
} as const;

/** The codes with which the bank refuses. */
export const CODES = {
  ...TOLD_CODES,
  paymentUnderWay: 'E200058',
  unknownRequest: 'E404000',
} as const;
