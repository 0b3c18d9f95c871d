import { endpoint } from './endpoint';

it('encodes every value of a service path', () => {
  expect(endpoint`cards/${'a/b?c'}/pin?mode=${'..'}`).toBe('cards/a%2Fb%3Fc/pin?mode=..');
});

it.each(['.', '..'])('refuses the value "%s", which would lead to another service', (value) => {
  expect(() => endpoint`cards/${value}`).toThrow();
  expect(() => endpoint`cards/${value}/pin`).toThrow();
});
