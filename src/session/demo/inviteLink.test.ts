/*
 * Checks the transliteration, the dropped hard sign and the fallback slug.
 */
import { inviteLink } from './inviteLink';

test.each([
  ['Кофейня «Алма»', '/i/kofeynya-alma-x7f2'],
  ['Объём & Қант №2', '/i/obem-qant-2-x7f2'],
  ['«!»', '/i/org-x7f2'],
])('%s', (name, link) => expect(inviteLink(name)).toBe(link));
