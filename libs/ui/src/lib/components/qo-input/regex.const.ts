/** Patterns as texts. */
export const REGEX = {
  js: {
    letters: '^[A-Za-z]+$',
    email: '^[a-z0-9._%+-]+@[a-z0-9.-]+\\.[a-z]{2,4}$',
  },
};
