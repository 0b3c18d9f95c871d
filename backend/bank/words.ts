export type Language = 'ar' | 'en';

/** What the bank says, in both languages. */
export type Words = Record<Language, string>;

/** Things to choose from, as they travel. */
export const listed = (entries: (Words & { code: string })[], language: Language) =>
  entries.map((entry) => ({ code: entry.code, desc: entry[language] }));
