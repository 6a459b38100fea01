/*
 * Checks which properties are kept, shortened or dropped.
 */
import { sanitizeProps } from './sanitizeProps';

test('personal data and free texts stay on the phone', () => {
  const { props, dropped } = sanitizeProps({
    user_email: 'none',
    Title: 'Sales',
    email_count: 3,
    sheet: 's'.repeat(120),
    detail: 'ask ann@cafe.kz first',
    items: ['a'],
    ok: false,
    n: NaN,
    gone: null,
  });
  // `email_count` merely begins with a private word, so it stays. `gone` is null and appears in
  // neither result.
  expect(props).toEqual({ email_count: 3, sheet: 's'.repeat(80), ok: false });
  expect(dropped).toEqual(['user_email', 'Title', 'detail', 'items', 'n']);
});
