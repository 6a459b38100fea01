/*
 * Shows an unseen answer first covered and then in front, and checks that it is announced once and
 * then no longer marked as unseen.
 */
import { render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { createChatController } from '../flow/chatController';
import { AnswerMessage } from './AnswerMessage';

jest.mock('react-native-gesture-handler', () => ({}));
// The rest of the library stays real. Only the hook is replaced, so the answer is shown as for a
// user who has asked for reduced motion.
jest.mock('react-native-reanimated', () => ({
  ...jest.requireActual<object>('react-native-reanimated'),
  useReducedMotion: jest.fn(() => true),
}));

test('without motion too, a covered answer is announced once it is seen', async () => {
  const announced = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const controller = createChatController(null, () => {});
  controller.update({ unseenAnswer: 'a' });

  // `reveal` is read from the store, so clearing `unseenAnswer` comes back as a changed prop, as
  // it does in the message list.
  function Shown({ covered }: { covered: boolean }) {
    const reveal = controller.store.useValue().unseenAnswer === 'a';
    return (
      <AnswerMessage
        controller={controller}
        message={{ kind: 'ai', id: 'a', text: 'Revenue grew.' }}
        isLast
        busy={false}
        reveal={reveal}
        revealPaused={reveal && covered}
      />
    );
  }
  const { rerender } = await render(<Shown covered />);
  expect(announced).not.toHaveBeenCalled();
  await rerender(<Shown covered={false} />);
  // Comparing the whole list of calls also fails on a second announcement.
  expect(announced.mock.calls).toEqual([['Revenue grew.']]);
  expect(controller.store.get().unseenAnswer).toBeNull();
});
