/*
 * Tests the web view host through a fake DocumentView that keeps the props it was given, so a test
 * can speak as the page or report a lost process. What the host sends is read from the mocked
 * inject and reload. Covered are the replay of messages, the recovery after a loss, the deadline
 * for showing, and the handling of odd input.
 */
import { act, render } from '@testing-library/react-native';
import { createRef, useImperativeHandle as mockUseImperativeHandle } from 'react';
import type { DocumentViewProps } from '@/platform/webView/documentView.types';
import { releaseMessageScript } from './releaseHtml';
import { ReleaseWebView, type ReleaseWebViewHandle } from './ReleaseWebView';

/**
 * Stands for both sides of the view: its latest props and its handle. The `mock` prefix is what
 * lets Jest's hoisted factories refer to it.
 */
const mockView = { props: {} as DocumentViewProps, inject: jest.fn(), reload: jest.fn() };

jest.mock('@/platform/webView/documentView', () => ({
  DocumentView(props: DocumentViewProps) {
    mockView.props = props;
    // Hands this object out as the ref's handle, so that the component's calls land on the mocks.
    mockUseImperativeHandle(props.ref, () => mockView);
    return null;
  },
}));
jest.mock('@/ui/timing/appActive', () => ({ useAppActive: () => true }));

afterEach(() => jest.useRealTimers());

async function mount(onFailed?: () => void) {
  jest.clearAllMocks();
  const ref = createRef<ReleaseWebViewHandle>();
  const onPageMessage = jest.fn();
  await render(
    <ReleaseWebView
      page={{ name: 'merge', CSS: '', JS: '' }}
      config={{ strings: { title: '</script><script>alert(1)' } }}
      background="#fff"
      {...{ ref, onPageMessage, onFailed }}
    />,
  );
  return { host: ref.current!, onPageMessage };
}

const pageSays = (text: string) => act(() => mockView.props.onMessage?.(text));
const loseProcess = () => act(() => mockView.props.onProcessGone?.());
/**
 * splice(0) empties the record while reading it, so each call returns only what was injected since
 * the one before.
 */
const delivered = () => mockView.inject.mock.calls.splice(0).flat();

test('replays the last message of each type, in their first order, to every page that gets ready', async () => {
  const { host } = await mount();
  host.post({ t: 'pause', on: true });
  host.post({ t: 'reset' });
  // Setting an existing Map key replaces the value but keeps its place, so 'pause' stays ahead of
  // 'reset' with its newest value, `on: false`.
  host.post({ t: 'pause', on: false });
  expect(delivered()).toEqual([]);

  const remembered = ([{ t: 'pause', on: false }, { t: 'reset' }] as const).map(
    releaseMessageScript,
  );
  await pageSays('{"t":"ready"}');
  expect(delivered()).toEqual(remembered);

  await loseProcess();
  // Posted while no page is ready, so it is only remembered. It replaces an equal message, which
  // is why the next page gets the same two scripts.
  host.post({ t: 'reset' });
  await pageSays('{"t":"ready"}');
  expect(delivered()).toEqual(remembered);
});

// With a handler, the first loss reloads and the second calls it instead. The 'ready' in between
// does not reset the count of losses.
test.each([
  ['gives up on the second loss of the process', jest.fn(), 1],
  ['remounts every time when nobody handles a failure', undefined, 2],
])('%s', async (_, onFailed, reloads) => {
  await mount(onFailed);
  await loseProcess();
  await pageSays('{"t":"ready"}');
  await loseProcess();
  expect(mockView.reload).toHaveBeenCalledTimes(reloads);
  if (onFailed) expect(onFailed).toHaveBeenCalledTimes(1);
});

test('gives up on a page that does not come back after losing its process', async () => {
  jest.useFakeTimers();
  const onFailed = jest.fn();
  await mount(onFailed);
  // Having shown, the page has no deadline, and ten seconds pass without effect. The loss marks it
  // as not shown, which starts a new wait of six seconds.
  await pageSays('{"t":"shown"}');
  jest.advanceTimersByTime(10_000);
  await loseProcess();
  expect(onFailed).not.toHaveBeenCalled();
  jest.advanceTimersByTime(6_000);
  expect(onFailed).toHaveBeenCalledTimes(1);
});

test('ignores what is no JSON object, and lets no text end the script', async () => {
  const { onPageMessage } = await mount();
  // The first text is no valid JSON, while the other two parse but are not objects.
  for (const text of ['ready', 'null', '7']) await pageSays(text);
  expect(onPageMessage).not.toHaveBeenCalled();
  // The document has two script elements of its own; a title inserted unescaped would add a third
  // closing tag.
  expect(mockView.props.html.match(/<\/script>/g)).toHaveLength(2);
});
