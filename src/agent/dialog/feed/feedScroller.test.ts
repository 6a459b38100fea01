/*
 * Tests the scroller against a fake `ChatScroll` with a fixed offset and fake timers. `opened`
 * lays out a question and an answer, lets any first glide run out and hands back the spies; each
 * test then resizes or adds a row and counts the scrolls.
 */
import { readMessage } from '@/api/agent/message';
import type { ChatScroll } from '@/conversation/scroll/useChatScroll';
import { answerItem, localQuestion } from '../engine/dialogItems';
import { createFeedScroller, FEED_PADDING } from './feedScroller';

const VIEWPORT = 800;
const answer = (id: string) => answerItem(readMessage({ id, role: 'assistant', text: id }));

/** A feed of 2000 points whose last row is an answer, scrolled to `offset`. */
function opened(offset: number, messageId?: string) {
  const scrollTo = jest.fn();
  const scrollToEnd = jest.fn();
  const scroll: unknown = {
    scrollRef: { current: { scrollTo } },
    scrollToEnd,
    releasePin() {},
    settle() {},
    viewportHeight: () => VIEWPORT,
    scrollOffset: () => offset,
    isAtEnd: () => offset + VIEWPORT === 2000,
  };
  const rows = [localQuestion('q', ''), answer('a')];
  const scroller = createFeedScroller(scroll as ChatScroll, messageId);
  scroller.setRows(rows, true);
  // The padding is part of the 1500: 12 + 1488 puts the answer's top there, and its 500 points end
  // the content at 2000.
  scroller.onRowLayout('q', 1500 - FEED_PADDING);
  scroller.onRowLayout('a', 500);
  jest.advanceTimersByTime(5000);
  scrollTo.mockClear();
  return { scroller, rows, scrollTo, scrollToEnd };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['is brought up as it loads', false, 1],
  ['stays put once the user has touched the list', true, 0],
])('a last answer that a search has found %s', (_, isTouched, scrolls) => {
  const { scroller, scrollTo } = opened(1200, 'a');
  if (isTouched) scroller.stopFollowing();
  // The old bottom, 2000, was just in view at 1200 + 800, and the goal, 1500 - 12 = 1488, lies
  // below 1200, so an untouched list scrolls.
  scroller.onRowLayout('a', 900);
  jest.advanceTimersByTime(1000);
  expect(scrollTo).toHaveBeenCalledTimes(scrolls);
});

test.each([
  ['comes into view at the end', 1200, [[{ y: 1988, animated: true }]]],
  ['leaves whoever reads further up alone', 300, []],
])('a new release %s', (_, offset, scrolls) => {
  const { scroller, rows, scrollTo, scrollToEnd } = opened(offset);
  scroller.followEnd('new');
  scroller.setRows([...rows, answer('new')], true);
  scroller.onRowLayout('new', 700);
  jest.advanceTimersByTime(1000);
  // The new row starts at 2000, and less the gap of 12 the scroll goes to 1988.
  expect(scrollTo.mock.calls).toEqual(scrolls);
  scroller.followEnd();
  jest.advanceTimersByTime(1000);
  expect(scrollToEnd).toHaveBeenCalledTimes(scrolls.length);
});
