export type Language = 'ar' | 'en';

/** What the bank says, in both languages. */
export type Words = Record<Language, string>;

/** The entries of a list as the application gets them. */
export const listed = (entries: (Words & { code: string })[], language: Language) =>
  entries.map((entry) => ({ code: entry.code, desc: entry[language] }));
