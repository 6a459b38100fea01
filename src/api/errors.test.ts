/*
 * Checks which message an ApiError shows for a code and a raw text, and which codes count as
 * rejected attachments.
 */
import { setLocale } from '@/i18n/locale';
import { ApiError, isChatAttachmentFailure, unexpectedErrorMessage } from './errors';

// The message is translated when the error is created, so the language has to be set first.
beforeEach(() => setLocale('en'));

// A null in the last column stands for the general message.
test.each([
  ['a text worth showing', 'EMAIL_SAME', '  That is your address.\n', 'That is your address.'],
  ['an empty text', 'EMAIL_SAME', '  ', null],
  ['no text', 'EMAIL_SAME', null, null],
  ['a text not meant for people', 'INTERNAL_SERVER_ERROR', 'KeyError: 7', null],
  ['a code that every object knows', 'constructor', 'x', null],
  [
    'an ended session',
    'TOKEN_TYPE_MISMATCH',
    'bad typ',
    'Your session has expired. Please sign in again.',
  ],
  ['a job out of time', 'CHAT_JOB_TIMEOUT', '', 'The calculation took too long.'],
])('%s', (_, code, sent, shown) => {
  // The cause keeps the text untrimmed, and null becomes an empty text.
  const error = new ApiError(code, sent);
  expect(error.message).toBe(shown ?? unexpectedErrorMessage());
  expect(error.cause).toBe(sent ?? '');
});

test('only rejected attachments count as such', () => {
  const codes = ['CHAT_ATTACHMENT_BROKEN', 'CHAT_JOB_FAILED', undefined];
  expect(codes.map(isChatAttachmentFailure)).toEqual([true, false, false]);
});
