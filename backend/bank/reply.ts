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

/** The codes with which the bank refuses; each has its text in the tables of the application. */
export const CODES = {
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
  paymentUnderWay: 'E200058',
  incomeSourceMissing: 'E010286',
  unknownRequest: 'E404000',
} as const;
