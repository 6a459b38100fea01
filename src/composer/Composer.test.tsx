import '../ui/sheet/sheet.testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { setLocale } from '../i18n/locale';
import { openToastHost } from '../ui/feedback/toast';
import type { ComposerAttachment } from './attachments/attachment';
import { Composer } from './Composer';
import type { ComposerProps } from './composerProps';

const METRICS = {
  frame: { x: 0, y: 0, width: 402, height: 874 },
  insets: { top: 24, right: 0, bottom: 24, left: 0 },
};
const FILE: ComposerAttachment = { kind: 'file', uri: 'file:///a.pdf', name: 'a.pdf' };

let reply: { resolve: (result?: boolean) => void; reject: (error: Error) => void };
const onSend = jest.fn(
  () => new Promise<boolean | void>((resolve, reject) => (reply = { resolve, reject })),
);
let attach: ((incoming: ComposerAttachment[]) => void) | null = null;
const attachmentSource: ComposerProps['attachmentSource'] = (listener) => {
  attach = listener;
  return () => (attach = null);
};
const toast = jest.fn();

const composer = (props: Partial<ComposerProps> = {}) => (
  <GestureHandlerRootView>
    <SafeAreaProvider initialMetrics={METRICS}>
      <Composer onSend={onSend} attachmentSource={attachmentSource} {...props} />
    </SafeAreaProvider>
  </GestureHandlerRootView>
);
const send = () => fireEvent.press(screen.getByRole('button', { name: 'Send' }));

beforeAll(async () => {
  await setLocale('en');
  jest.useFakeTimers();
  openToastHost(toast);
});
beforeEach(() => jest.clearAllMocks());

test.each([
  ['accepted', () => reply.resolve(), false, 0],
  ['refused', () => reply.resolve(false), true, 0],
  ['failed', () => reply.reject(new Error('offline')), true, 1],
])('a message that is %s', async (_, settle, kept, toasts) => {
  await render(composer({ initialText: ' Why? ' }));
  await act(() => attach?.([FILE]));
  await send();
  await send();
  await fireEvent.press(screen.getByRole('button', { name: 'Remove attachment' }));
  await act(() => attach?.([{ ...FILE, name: 'late.pdf' }]));
  await act(settle);
  expect(onSend.mock.calls).toEqual([['Why?', [FILE]]]);
  expect(screen.queryAllByDisplayValue(' Why? ')).toHaveLength(Number(kept));
  expect(screen.queryAllByText(/\.pdf$/)).toHaveLength(Number(kept));
  expect(toast).toHaveBeenCalledTimes(toasts);
});

test('a draft that changed during the send stays', async () => {
  await render(composer({ prefill: { text: 'First' } }));
  await send();
  await screen.rerender(composer({ prefill: { text: 'Second' } }));
  await act(() => reply.resolve());
  expect(screen.getByDisplayValue('Second')).toBeTruthy();
});

test('only a new prefill object replaces what was typed', async () => {
  const prefill = { text: 'Hint' };
  await render(composer({ prefill }));
  await fireEvent.changeText(screen.getByDisplayValue('Hint'), 'Mine');
  await screen.rerender(composer());
  await screen.rerender(composer({ prefill }));
  expect(screen.getByDisplayValue('Mine')).toBeTruthy();
  await screen.rerender(composer({ prefill: { ...prefill } }));
  expect(screen.getByDisplayValue('Hint')).toBeTruthy();
});

test.each([
  ['white space', { draftText: '  ', voice: false }, null, 0],
  ["white space beside the host's own content", { draftText: '  ', extraSendable: true }, null, 1],
  ['a text under nine tenths of the limit', { draftText: 'a'.repeat(8) }, null, 1],
  ['emoji up to the limit', { draftText: '🔥'.repeat(10) }, '10 of 10', 1],
  ['one character too many', { draftText: 'a'.repeat(11) }, /too long: 11 of 10/, 0],
])('sending %s', async (_, props, counter, sends) => {
  await render(composer({ maxChars: 10, ...props }));
  expect(screen.queryAllByText(counter ?? /of 10/)).toHaveLength(counter ? 1 : 0);
  await send();
  expect(onSend).toHaveBeenCalledTimes(sends);
});
