/** The wallet tiers as the bank names them. */
export const WALLET_TIRES_ENUM = {
  PLATINUM: 'P',
  BASIC: 'B',
  GOLDEN: 'G',
  VOREL: 'VOREL',
} as const;
