/*
 * Checks how a message comes back after a failure, how it is taken out once accepted, and how a
 * draft treats suggestions, restarts and sign-outs. The table tests the pure functions; the later
 * tests go through real drafts, whose stored form needs a wait before its effects can be read.
 */
import { resetSessionState } from '@/lib/state/sessionReset';
import { removeSessionValues } from '@/platform/storage/sessionValues';
import type { ComposerAttachment } from '../attachments/attachment';
import { createMessageDraft } from './messageDraft';
import { EMPTY_MESSAGE, withoutSent, withReturned, type OutgoingMessage } from './outgoingMessage';
import { createStoredDrafts } from './storedDrafts';

/**
 * Files are matched by `uri`, so the same name means the same file. The content is there to show
 * that storing a photo drops it.
 */
const photo = (name: string): ComposerAttachment => ({
  kind: 'image',
  uri: `file:///${name}`,
  base64: 'megabytes',
});
const message = (text: string, files: string[] = [], quote = ''): OutgoingMessage => ({
  text,
  attachments: files.map(photo),
  quote: quote ? { text: quote } : null,
});

const SENT = message('Why?', ['a'], 'Sales fell');

// The columns are the case, the text already written, that text after `SENT` returns, and after
// `SENT` is accepted. In the third row "And?\nWhy?" ends with a line break and "Why?", so those
// five characters go and "And?" is left.
test.each([
  ['nothing', EMPTY_MESSAGE, SENT, EMPTY_MESSAGE],
  [
    'a newer message',
    message('And?', ['b']),
    message('And?\nWhy?', ['b', 'a'], 'Sales fell'),
    message('And?', ['b']),
  ],
  [
    'one that it had returned to',
    message('And?\nWhy?', ['b', 'a'], 'Sales fell'),
    message('And?\nWhy?\nWhy?', ['b', 'a'], 'Sales fell'),
    message('And?', ['b']),
  ],
  [
    'more text',
    message('Why? And?', ['a']),
    message('Why? And?\nWhy?', ['a'], 'Sales fell'),
    message('Why? And?'),
  ],
  ['the same message', SENT, message('Why?\nWhy?', ['a'], 'Sales fell'), EMPTY_MESSAGE],
])('a message over %s', (_, written, returned, accepted) => {
  expect(withReturned(written, SENT)).toEqual(returned);
  expect(withoutSent(written, SENT)).toEqual(accepted);
});

test('a suggested text gives way to the next one, and never to anything typed', () => {
  const draft = createMessageDraft();
  // "Template" replaces "Example" because the text still equals the last suggestion.
  const hadOwnWords = ['Example', 'Template'].map((text) => {
    draft.suggest(text);
    return draft.hasOwnWords();
  });
  expect([draft.get().text, hadOwnWords]).toEqual(['Template', [false, false]]);
  draft.setText('Template, please');
  draft.suggest('Example');
  expect(draft.get().text).toBe('Template, please\nExample');
  expect(createMessageDraft().hasOwnWords()).toBe(false);
});

test('a stored draft outlasts a restart, but neither a sign-out nor anything that ends after it', async () => {
  const drafts = createStoredDrafts((id) => `drafts:${id}`);
  // A timer fires after the promise callbacks already queued, which gives loads and writes a
  // chance to finish.
  const settled = () => new Promise((resolve) => setTimeout(resolve));
  drafts('a').giveBack(SENT);
  await settled();
  // Empties the memory and leaves the storage.
  resetSessionState();
  const restarted = drafts('a');
  await settled();
  expect(restarted.get()).toEqual({
    ...SENT,
    attachments: [{ kind: 'image', uri: 'file:///a' }],
  });
  expect(drafts('b').get()).toBe(EMPTY_MESSAGE);

  resetSessionState();
  await removeSessionValues();
  const ofNextUser = drafts('a');
  // The old draft belongs to an ended session, so its edit stops before it reaches the place that
  // the next user's draft has under the same id.
  restarted.giveBack(SENT);
  await settled();
  expect(ofNextUser.get()).toBe(EMPTY_MESSAGE);
});
