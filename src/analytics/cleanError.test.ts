/*
 * Checks which parts of an error's message and stack give way to an ellipsis, and that ordinary
 * messages pass unchanged.
 */
import { cleanError } from './cleanError';

test.each([
  ["Can't load https://a.kz/r/x1?token=2: 404", "Can't load … 404"],
  ['open failed: /data/user/0/app/cache/Отчёт за май.pdf', 'open failed: …'],
  ["File 'Отчёт за май.XLSX' isn't readable", "File '…' isn't readable"],
  ['No access for anna@mindal.kz', 'No access for …'],
  ["Cannot read property 'map' of undefined", "Cannot read property 'map' of undefined"],
  ['a/b is 1/2 of items.length', 'a/b is 1/2 of items.length'],
])('%s', (message, clean) => {
  const error = new TypeError(message);
  const sent = cleanError(error);
  expect([sent.name, sent.message]).toEqual(['TypeError', clean]);
  // The stack repeats the message at its start, so replacing that first occurrence gives the whole
  // expected text; the frames after it must stay as they were.
  expect(sent.stack).toBe(error.stack?.replace(message, clean));
});

test('a cause is left behind, and anything thrown becomes an error', () => {
  const cause = new Error('/cache/a.pdf');
  expect(cleanError(new Error('Not read', { cause })).cause).toBeUndefined();
  expect(cleanError('content://media/1').message).toBe('…');
});
