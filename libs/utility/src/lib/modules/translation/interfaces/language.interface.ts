export type Direction = 'rtl' | 'ltr';

export interface LanguageInterface {
  id: string;
  direction: Direction;
}
