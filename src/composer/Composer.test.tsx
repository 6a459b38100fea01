/*
 * Tests the composer through its rendered buttons and texts, with a real message draft and a
 * mocked `onSend`. Each send leaves a promise open, and a test settles it through `reply`, so it
 * can act while the send is under way. The cases cover the outcome of a send, edits made during
 * it, picks that are still arriving, and which texts can be sent.
 */
import '@/ui/sheet/sheet.testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { setLocale } from '@/i18n/locale';
import { openToastHost } from '@/ui/feedback/toast';
import type { ComposerAttachment } from './attachments/attachment';
import { Composer } from './Composer';
import type { ComposerProps } from './composerProps';
import { createMessageDraft } from './message/messageDraft';

const METRICS = {
  frame: { x: 0, y: 0, width: 402, height: 874 },
  insets: { top: 24, right: 0, bottom: 24, left: 0 },
};
const FILE: ComposerAttachment = { kind: 'file', uri: 'file:///a.pdf', name: 'a.pdf' };

/**
 * Replaced at every `onSend` call, so it settles the latest send and is unset before the first.
 */
let reply: { resolve: (result?: boolean) => void; reject: (error: Error) => void };
const onSend = jest.fn(
  () => new Promise<boolean | void>((resolve, reject) => (reply = { resolve, reject })),
);
const toast = jest.fn();

/**
 * A draft made outside the component, so that a test can fill it beforehand and read or change it
 * later.
 */
function draftOf(text: string, attachments: ComposerAttachment[] = []) {
  const draft = createMessageDraft();
  draft.setText(text);
  draft.add(attachments);
  return draft;
}

const composer = (props: Partial<ComposerProps> = {}) => (
  <GestureHandlerRootView>
    <SafeAreaProvider initialMetrics={METRICS}>
      <Composer onSend={onSend} {...props} />
    </SafeAreaProvider>
  </GestureHandlerRootView>
);
const send = () => fireEvent.press(screen.getByRole('button', { name: 'Send' }));

beforeAll(async () => {
  // The queries below look for English labels such as "Send" and "Loading".
  await setLocale('en');
  jest.useFakeTimers();
  openToastHost(toast);
});
// Clears the recorded calls but keeps the implementation of `onSend`, which every test needs.
beforeEach(() => jest.clearAllMocks());

// Each row gives how the send settles, whether the draft is kept, and how many toasts appear.
// Resolving with nothing counts as accepted; only the rejection raises a toast.
test.each([
  ['accepted', () => reply.resolve(), false, 0],
  ['refused', () => reply.resolve(false), true, 0],
  ['failed', () => reply.reject(new Error('offline')), true, 1],
])('a message that is %s', async (_, settle, kept, toasts) => {
  await render(composer({ draft: draftOf(' Why? ', [FILE]) }));
  await send();
  // The first send is still open here, so neither this press nor the removal below may have an
  // effect.
  await send();
  await fireEvent.press(screen.getByRole('button', { name: 'Remove attachment' }));
  await act(settle);
  // The message goes out trimmed, while a refused or failed one leaves the draft with its outer
  // spaces.
  expect(onSend.mock.calls).toEqual([['Why?', [FILE], null]]);
  expect(screen.queryAllByDisplayValue(' Why? ')).toHaveLength(Number(kept));
  expect(screen.queryAllByText(/\.pdf$/)).toHaveLength(Number(kept));
  expect(toast).toHaveBeenCalledTimes(toasts);
});

test('what has changed during the send stays', async () => {
  const draft = draftOf('First', [FILE]);
  await render(composer({ draft }));
  await send();
  const late = { ...FILE, uri: 'file:///late.pdf', name: 'late.pdf' };
  // The send took "First" and the first file. Accepting it may clear only those, not what is set
  // here.
  await act(() => {
    draft.setText('Second');
    draft.add([late]);
  });
  await act(() => reply.resolve());
  expect(draft.get()).toEqual({ text: 'Second', attachments: [late], quote: null });
});

test('a photo that is on its way shows, and the message waits for it', async () => {
  const draft = draftOf('Why?');
  let arrive: (picked: ComposerAttachment[]) => void = () => {};
  const picking = () => new Promise<ComposerAttachment[]>((resolve) => (arrive = resolve));
  await render(composer({ draft }));
  // The promise of `pick` is dropped on purpose: it waits for `arrive`, so returning it to `act`
  // would block the test.
  await act(() => void draft.pick(picking));
  expect(screen.getByRole('progressbar', { name: 'Loading' })).toBeTruthy();
  await send();
  expect(onSend).not.toHaveBeenCalled();

  await act(() => arrive([FILE]));
  expect(screen.queryByRole('progressbar', { name: 'Loading' })).toBeNull();
  await send();
  expect(onSend.mock.calls).toEqual([['Why?', [FILE], null]]);
});

// Columns: name, text, extra props, expected counter, expected number of sends. The ten emoji have
// a string length of 20 but count as 10, so they just fit.
test.each([
  ['white space', '  ', { voice: false }, null, 0],
  ["white space beside the host's own content", '  ', { extraSendable: true }, null, 1],
  ['a text under nine tenths of the limit', 'a'.repeat(8), {}, null, 1],
  ['emoji up to the limit', '🔥'.repeat(10), {}, '10 of 10', 1],
  ['one character too many', 'a'.repeat(11), {}, /too long: 11 of 10/, 0],
])('sending %s', async (_, text, props, counter, sends) => {
  await render(composer({ maxChars: 10, draft: draftOf(text), ...props }));
  // A row without a counter searches for any "of 10" and expects to find none.
  expect(screen.queryAllByText(counter ?? /of 10/)).toHaveLength(counter ? 1 : 0);
  await send();
  expect(onSend).toHaveBeenCalledTimes(sends);
});
