/*
 * Runs one table of texts through both extractors. A row holds the text, the token expected when
 * somebody enters it, and the token expected from an automatic read.
 */
import {
  clipboardInviteValue,
  extractAutomaticInviteToken,
  extractInviteToken,
} from './inviteToken';

/**
 * The longest token allowed; the row that adds one more character expects null.
 */
const LONG = 'a'.repeat(64);

// The last two columns differ for links and bare tokens, which count only when entered by hand.
test.each([
  ['as copied', ' PELMORA-INVITE:Ab_c-123 ', 'Ab_c-123', 'Ab_c-123'],
  ['as copied, the longest', clipboardInviteValue(LONG), LONG, LONG],
  ['as copied, with a blank', 'PELMORA-INVITE: Ab_c-123', null, null],
  ['as copied, too short', 'PELMORA-INVITE:1234567', null, null],
  ['as copied, around a link', 'PELMORA-INVITE:https://x.example/i/abcd1234', null, null],
  ['a link', 'https://x.example/i/abcd1234', 'abcd1234', null],
  ['a link with more behind it', 'https://x.example/i/abcd1234/?from=mail', 'abcd1234', null],
  ['the first of two links', 'see /i/abcd1234# or /i/efgh5678', 'abcd1234', null],
  ['a link with words behind it', 'https://x.example/i/abcd1234 please', null, null],
  ['another path', 'https://x.example/I/abcd1234', null, null],
  ['bare', 'abcd1234', 'abcd1234', null],
  ['bare, too long', `${LONG}a`, null, null],
  ['nothing', null, null, null],
])('%s', (_, text, token, automatic) => {
  expect(extractInviteToken(text)).toBe(token);
  expect(extractAutomaticInviteToken(text)).toBe(automatic);
});
