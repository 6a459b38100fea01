/*
 * Checks that names become one usable segment, and that shortening counts bytes.
 */
import { pathSegment } from './pathSegment';

const bytes = (text: string) => Buffer.byteLength(text);

test.each([
  ['Отчёт.pdf', 'Отчёт.pdf'],
  ['12/2026', '12_2026'],
  ['..', '_..'],
  ['', '_'],
])('"%s" is kept as "%s"', (given, kept) => expect(pathSegment(given)).toBe(kept));

test.each(['ю', 'a', '🧾'])('a long name of "%s" leaves room for a suffix', (letter) => {
  const name = pathSegment(`${letter.repeat(300)}.xlsx`);
  expect(name).toMatch(new RegExp(`^(${letter})+\\.xlsx$`, 'u'));
  // `.xlsx` takes 5 bytes, leaving 195: 97 two-byte letters make 199 in all, 48 four-byte ones
  // 197.
  expect(bytes(name)).toBeGreaterThan(190);
  expect(bytes(name)).toBeLessThanOrEqual(200);
});
