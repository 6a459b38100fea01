import { act, render, screen } from '@testing-library/react-native';
import { createRef, type default as React } from 'react';
import { PAGE_PAINTED } from '@/lib/pages/pagePainted';
import { DocumentView } from './documentView';
import type { DocumentViewHandle } from './documentView.types';

type Event = { nativeEvent: { url: string; data?: string } };

/** The calls made on each mounted web view; the last one is the current view. */
type FakeView = {
  source: { html: string };
  onShouldStartLoadWithRequest: (request: { url: string }) => boolean;
  onLoadEnd: (event: Event) => void;
  onMessage: (event: Event) => void;
  onRenderProcessGone: () => void;
};

const mockViews: FakeView[] = [];
jest.mock('react-native-webview', () => {
  const react: typeof React = jest.requireActual('react');
  return {
    WebView(props: FakeView) {
      // The initialiser runs once for a mounted view, so a rerender overwrites its own slot and a
      // new view gets the next. Unmounting removes nothing.
      const [place] = react.useState(() => mockViews.push(props) - 1);
      mockViews[place] = props;
      // Shows the page from its first `<p>` to the end of that line, which leaves out scripts put
      // before it.
      return react.createElement('Text', null, /<p>.*/.exec(props.source.html)?.[0]);
    },
  };
});

beforeEach(() => (mockViews.length = 0));

const OURS = 'about:blank';
const FOREIGN = 'https://example.com/?figures';

async function show() {
  const ref = createRef<DocumentViewHandle>();
  const heard = {
    onMessage: jest.fn(),
    onLoadEnd: jest.fn(),
    onProcessGone: jest.fn(),
    onRemoved: jest.fn(),
  };
  await render(<DocumentView ref={ref} html="<p>1</p>" {...heard} />);
  // Looks up the last view at the time of the call, so a load after a replacement reaches the new
  // view.
  const load = (url: string) => act(() => mockViews.at(-1)?.onLoadEnd({ nativeEvent: { url } }));
  return { ref, heard, load };
}

// The last row is stricter than the load handler, which cuts off the fragment before it compares.
test.each([
  [OURS, true],
  ['data:text/html,<script>send(figures)</script>', false],
  [FOREIGN, false],
  ['intent://figures#Intent;end', false],
  ['about:blank#figures', false],
])('%s may be loaded: %s', async (url, isAllowed) => {
  await show();
  expect(mockViews[0]?.onShouldStartLoadWithRequest({ url })).toBe(isAllowed);
});

test('the document comes back after another was loaded, until it is clear that it keeps leaving', async () => {
  const { heard, load } = await show();
  mockViews[0]?.onMessage({ nativeEvent: { url: FOREIGN, data: 'give me more' } });
  // The anchor load must not count as leaving. Of six foreign loads only three bring a new view,
  // which makes four with the first.
  for (let time = 0; time < 6; time += 1) {
    await load(`${OURS}#top`);
    await load(FOREIGN);
  }
  expect(mockViews).toHaveLength(4);
  expect(heard.onMessage).not.toHaveBeenCalled();
});

test('a lost page leaves nothing on screen until it is loaded again', async () => {
  const { ref, heard, load } = await show();
  await load(OURS);
  await act(() => mockViews[0]?.onRenderProcessGone());
  expect(heard.onProcessGone).toHaveBeenCalledTimes(1);
  expect(mockViews).toHaveLength(1);
  await act(() => ref.current?.reload());
  expect(mockViews).toHaveLength(2);
});

const post = (count: number) =>
  act(() => {
    for (let sent = 0; sent < count; sent += 1) {
      mockViews[0]?.onMessage({ nativeEvent: { url: OURS, data: '{}' } });
    }
  });

test('a page that floods the app is taken down, and no more of it is heard', async () => {
  const { heard } = await show();
  await post(5000);
  expect(heard.onRemoved).toHaveBeenCalledTimes(1);
  expect(heard.onMessage.mock.calls.length).toBeLessThan(1000);
  expect(screen.queryByText('<p>1</p>')).toBeNull();
});

test('a page that reports every frame stays, also when the app was too busy to listen for seconds', async () => {
  jest.useFakeTimers();
  const { heard } = await show();
  const perSecond = 120;
  // A burst of 480 messages with the clock standing still, then 120 in each of 60 seconds: 7680 in
  // all, or 64 times 120, and none may be dropped.
  await post(4 * perSecond);
  for (let second = 0; second < 60; second += 1) {
    jest.advanceTimersByTime(1000);
    await post(perSecond);
  }
  expect(heard.onRemoved).not.toHaveBeenCalled();
  expect(heard.onMessage).toHaveBeenCalledTimes(64 * perSecond);
  jest.useRealTimers();
});

test('a page stays in sight until the one that replaces it has painted', async () => {
  jest.useFakeTimers();
  const { rerender } = await render(<DocumentView html="<p>1</p>" />);
  await rerender(<DocumentView html="<p>2</p>" />);
  await act(() => jest.runOnlyPendingTimers());
  await screen.findByText('<p>2</p>');
  await screen.findByText('<p>1</p>');
  const paint = (view?: FakeView) =>
    act(() => view?.onMessage({ nativeEvent: { url: OURS, data: PAGE_PAINTED } }));
  await paint(mockViews[1]);
  await rerender(<DocumentView html="<p>3</p>" />);
  // Five seconds without a paint report from the third page must not remove the second.
  await act(() => jest.advanceTimersByTime(5000));
  expect(screen.queryByText('<p>1</p>')).toBeNull();
  await screen.findByText('<p>2</p>');
  await screen.findByText('<p>3</p>');
  await paint(mockViews[2]);
  await act(() => jest.advanceTimersByTime(5000));
  await screen.findByText('<p>3</p>');
  expect(screen.queryByText('<p>2</p>')).toBeNull();
});
