/*
 * Drives the scroll controller without a real list: mock functions take the list's place, sizes
 * and offsets are fed in by hand, and fake timers move the clock.
 */
import { createScrollController } from './scrollController';

function opened(anchored: boolean) {
  const host = {
    anchored,
    jumpTo: jest.fn(),
    scrollToEnd: jest.fn(),
    keyboardMoving: jest.fn(() => false),
  };
  const controller = createScrollController(host);
  controller.actions.onViewportLayout(500);
  controller.actions.resetScroll(true);
  const grow = (height: number) => controller.actions.onContentSizeChange(0, height);
  return { ...controller, host, grow };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// With 2000 of content in a viewport of 500 the end is at offset 1500, so 1495 is already a scroll
// up by 5.
test.each([
  ['soon after opening', 100, 1500, true],
  ['after the pin has run out', 2600, 1500, false],
  ['after the user scrolled up', 100, 1495, false],
])('content that grows %s', (_, delay, offset, follows) => {
  const { host, grow, onScrolled, showButton } = opened(false);
  grow(2000);
  jest.advanceTimersByTime(delay);
  onScrolled(offset, 2000, 500);
  // Drops the calls made so far, so only the second growth counts.
  host.scrollToEnd.mockClear();
  grow(2400);
  expect(host.scrollToEnd).toHaveBeenCalledTimes(Number(follows));
  expect(showButton.get()).toBe(!follows);
});

test('an anchored list that keeps growing is revealed at the cap, above its anchor', () => {
  const { host, grow, actions, positioning } = opened(true);
  actions.openAt(() => 300);
  // Nine growths, 100 ms apart, so the list doesn't settle. It is still hidden at 800 ms and must
  // be shown by 920.
  for (let ms = 0; ms < 900; ms += 100) {
    expect(positioning.get()).toBe(true);
    grow(1000 + ms);
    jest.advanceTimersByTime(100);
  }
  jest.advanceTimersByTime(20);
  expect(positioning.get()).toBe(false);
  // 12 above the anchor at 300.
  expect(host.jumpTo).toHaveBeenLastCalledWith(288);
});

test('the jump button waits for a moving keyboard, but only for a second', () => {
  const { host, grow, onScrolled, showButton } = opened(false);
  grow(2000);
  jest.advanceTimersByTime(100);
  host.keyboardMoving.mockReturnValue(true);
  onScrolled(0, 2000, 500);
  // The keyboard is reported as moving throughout, so only the time limit can bring the button:
  // not yet after 990 ms, but there after 1110.
  jest.advanceTimersByTime(990);
  expect(showButton.get()).toBe(false);
  jest.advanceTimersByTime(120);
  expect(showButton.get()).toBe(true);
});
