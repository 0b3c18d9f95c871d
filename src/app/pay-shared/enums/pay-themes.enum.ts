export const PAY_THEMES = { FOUNDING: 'founding', DEFAULT: 'default' } as const;
export type PayTheme = (typeof PAY_THEMES)[keyof typeof PAY_THEMES];
