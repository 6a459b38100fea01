/*
 * Tests the story player from the outside: the web page is replaced by a plain element, and each
 * test plays the page's part by calling onMessage with the JSON it would send. The cases cover the
 * footer and end overlay, a failed load, and whether the story file is removed on closing.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { t } from '@/i18n/translate';
import { files } from '@/platform/files/files';
import { PortraitPresentationStory } from './PortraitPresentationStory';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@/platform/webView/documentView', () => ({
  // Takes the ref out before the props go to a plain host element, which leaves onMessage within
  // reach of the tests.
  DocumentView: ({ ref: _ref, ...props }: { ref: unknown }) =>
    jest.requireActual('react').createElement('WebView', props),
}));
jest.mock('./useStoryGestures');
// The detector and the root become plain views, so no native gesture code is needed.
jest.mock('react-native-gesture-handler', () => {
  const { View } = jest.requireActual('react-native');
  return { GestureDetector: View, GestureHandlerRootView: View };
});

const host = { onClose: jest.fn(), onViewText: jest.fn(), onDownload: jest.fn() };
/**
 * Passed without a loadStory, this deck leads to the load error below.
 */
const DECK = { id: 'deck', orientation: 'portrait', page_count: 1 } as const;

/**
 * Steps through the accessibility action of the gesture layer, since no swipe or tap can be made
 * here.
 */
const stepForward = () =>
  fireEvent(screen.getByTestId('story-gestures'), 'accessibilityAction', {
    nativeEvent: { actionName: 'increment' },
  });

test("a host's end overlay replaces the footer after the last slide, and can replay the story", async () => {
  jest.spyOn(files, 'readText').mockResolvedValue('<html>');
  await render(
    <PortraitPresentationStory
      {...host}
      visible
      attachment={DECK}
      loadStory={async () => 'file:///story.html'}
      footer={({ slide, surface }) => <Text>{`${slide} on ${surface.color}`}</Text>}
      endOverlay={({ replay }) => <Text onPress={replay}>Again</Text>}
    />,
  );
  const { onMessage } = (await screen.findByTestId('story-webview')).props;
  // The controls for stepping exist only once the page has reported that it is ready.
  await act(() => onMessage('{"type":"story-ready","count":2}'));
  await act(() => onMessage('{"type":"story-appearance","background":"rgb(1, 2, 3)"}'));

  await stepForward();
  expect(screen.getByText('1 on rgb(1, 2, 3)')).toBeTruthy();
  // With two slides the first step leads to index 1 and the second past the end, where the footer
  // must go and the overlay appear.
  await stepForward();
  expect(screen.queryByText(/ on rgb/)).toBeNull();
  await fireEvent.press(screen.getByText('Again'));
  // A replay returns to slide 0 and keeps the background the page reported earlier.
  expect(screen.getByText('0 on rgb(1, 2, 3)')).toBeTruthy();
  expect(host.onClose).not.toHaveBeenCalled();
});

test('a story that cannot be loaded offers its file', async () => {
  await render(<PortraitPresentationStory {...host} visible attachment={DECK} />);
  await screen.findByText(t('notif.storyLoadError'));
  await fireEvent.press(screen.getByText(t('notif.storyDetails')));
  expect(host.onViewText).toHaveBeenCalled();
});

// Each row holds the rest of the test's name, the messages the page sends before it is closed, and
// how many removals are expected.
test.each([
  ['never reported itself ready, as a login page, is fetched anew', [], 1],
  ['was shown is kept', ['{"type":"story-ready","count":1}'], 0],
])('a closed page that %s', async (_, messages, removals) => {
  jest.spyOn(files, 'readText').mockResolvedValue('<html>');
  // spyOn returns a spy that is already in place, so its calls are cleared; otherwise the first
  // row's removal could count in the second.
  const remove = jest.spyOn(files, 'remove').mockClear().mockResolvedValue();
  const loadStory = async () => 'file:///story.html';
  const story = (
    <PortraitPresentationStory {...host} visible attachment={DECK} loadStory={loadStory} />
  );
  const { unmount } = await render(story);
  const { onMessage } = (await screen.findByTestId('story-webview')).props;
  for (const message of messages) await act(() => onMessage(message));
  // Closing is what triggers the removal, so the count is checked only afterwards.
  await unmount();
  expect(remove).toHaveBeenCalledTimes(removals);
});
