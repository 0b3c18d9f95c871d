/** The languages that have a text table. */
export const LANG = { ARABIC: 'ar', ENGLISH: 'en' } as const;

export const REJECTION = {
  OFFLINE: 'Offline Rejection',
  SESSION: 'Session Rejection',
  BUSINESS: 'Business Rejection',
  TECHNICAL: 'Technical Rejection',
  EMPTY_RESPONSE: 'Empty Response Rejection',
} as const;
