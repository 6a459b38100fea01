/*
 * Drives the message list with invented layout and scroll events, then counts the rows shown and
 * the scrolls to the end. `open` mounts 40 messages, lets the timers run and places the list at
 * its end, and each test goes on from there.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useChatScroll } from '@/conversation/scroll/useChatScroll';
import { longList } from '@/platform/display/longList';
import { createChatController, type ChatController } from '../flow/chatController';
import { MessageList } from './MessageList';

jest.mock('react-native-gesture-handler', () => ({}));
jest.useFakeTimers();

/**
 * With a viewport of 500 the end lies at offset 4500.
 */
const CONTENT = 5000;
const VIEWPORT = 500;
const scrollToEnd = jest.fn();

/**
 * The scroll hook is real except for its two ways to the end, which share one mock so that either
 * is counted.
 */
function Chat({ controller }: { controller: ChatController }) {
  const scroll = { ...useChatScroll(), scrollToEnd, scrollToBottom: scrollToEnd };
  return <MessageList controller={controller} scroll={scroll} inFront />;
}

async function open() {
  scrollToEnd.mockClear();
  const controller = createChatController(null, () => {});
  const question = { kind: 'user' as const, text: 'Revenue?', attachments: [] };
  // Going from 40 to 41 is growth by one, which the list treats as a new question. Growth by more
  // than two would count as a conversation arriving.
  const fill = (length: number) =>
    controller.update({ messages: Array.from({ length }, () => question) });
  fill(40);
  await render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <Chat controller={controller} />
    </SafeAreaInsetsContext>,
  );
  await layOut();
  await pass();
  await scrollTo(CONTENT - VIEWPORT);
  return { ask: () => act(() => fill(41)) };
}

const list = () => screen.getByTestId('chat-conversation');
const shownRows = () => screen.getAllByTestId('chat-message').length;
const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));
const layOut = () => act(() => list().props.onContentSizeChange(400, CONTENT));
const jump = () => fireEvent.press(screen.getByTestId('chat-scroll-to-bottom'));
const scrollTo = (y: number, height = CONTENT) =>
  fireEvent.scroll(list(), {
    nativeEvent: {
      contentOffset: { y },
      contentSize: { height },
      layoutMeasurement: { height: VIEWPORT },
    },
  });

// Puts `hiddenRow` back after the tests that replace it.
afterEach(() => jest.restoreAllMocks());

test('no page is added under a scroll to the end, until the user scrolls up again', async () => {
  await open();
  await scrollTo(1000);
  await layOut();
  // The first 20 rows and a page of two.
  expect(shownRows()).toBe(22);

  await jump();
  await scrollTo(990); // the last of the fling
  await pass();
  await scrollTo(3000);
  await scrollTo(CONTENT - VIEWPORT);
  // The offset drops from 4500 to 4200, but 4700 - 500 is 4200 as well, so the list is still at
  // its end and nobody has scrolled up.
  await scrollTo(CONTENT - VIEWPORT - 300, CONTENT - 300); // the keyboard closes
  expect(shownRows()).toBe(22);

  // Now the offset falls while the content is 5000 high, a real scroll up, and the next two rows
  // come.
  await scrollTo(3000);
  expect(shownRows()).toBe(24);
});

describe('where a page mounts hidden', () => {
  // `void` discards the returned handle, as Jest accepts only a promise or nothing from a hook.
  beforeEach(() => void jest.replaceProperty(longList, 'hiddenRow', { display: 'none' }));

  test('the next one waits for it, whatever else changes size', async () => {
    await open();
    await scrollTo(1000);
    await layOut();
    await scrollTo(900);
    // The query leaves hidden elements out, so the page under way is not counted until the timers
    // have run.
    expect(shownRows()).toBe(20);
    await pass();
    expect(shownRows()).toBe(22);
  });

  test.each(['jump', 'ask'] as const)('a scroll to the end (%s) restarts after it', async (way) => {
    const { ask } = await open();
    await scrollTo(1000);
    await { jump, ask }[way]();
    await layOut();
    await pass();
    // Forgets the scrolls started before the page was there. Of the two size changes that follow,
    // the first starts the scroll again and clears the plan, so the second must not.
    scrollToEnd.mockClear();
    await layOut();
    await layOut();
    expect(scrollToEnd).toHaveBeenCalledTimes(1);
  });
});
