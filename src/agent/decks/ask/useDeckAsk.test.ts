/*
 * Checks what becomes of a question whose sending fails after its deck was closed: the text comes
 * back in the same deck only, and the failure is announced only within the same session. Both
 * tests run the real hook through `failAfterClosing`, with a mocked handler and mocked notices.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { AgentDeck } from '@/api/agent/deck';
import { resetSessionState } from '@/lib/state/sessionReset';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { useDeckAsk } from './useDeckAsk';

jest.mock('@/ui/feedback/saveFeedback');

const send = jest.fn();

/** Two answers may give their decks the same path, and no id. */
function open(slideId: string) {
  const deck = { file_id: null, path: 'deck.pdf', slides: [{ file_id: slideId, path: '1.png' }] };
  return renderHook(() => useDeckAsk(deck as AgentDeck, { send, openReview() {} }));
}

async function failAfterClosing(meanwhile?: () => void) {
  // Stays pending, so that the hook can unmount before the outcome is known.
  const reply = Promise.withResolvers();
  send.mockReturnValue(reply.promise);
  const { result, unmount } = await open('mine');
  await act(() => result.current.setText('Why so?'));
  // Not awaited yet: it can't settle before the reply is rejected below.
  const sent = result.current.send(0);
  await unmount();
  meanwhile?.();
  reply.reject(new Error('offline'));
  await sent;
}

beforeEach(() => {
  resetSessionState();
  jest.mocked(notifyFailed).mockClear();
});

// Both decks have the path `deck.pdf`, so only the file id of the first slide tells them apart.
test('a question that fails after its deck has closed returns to that deck only', async () => {
  await failAfterClosing();
  expect(notifyFailed).toHaveBeenCalledTimes(1);
  expect((await open('other')).result.current.text).toBe('');
  expect((await open('mine')).result.current.text).toBe('Why so?');
});

test('the next user is not told of its failure', async () => {
  await failAfterClosing(resetSessionState);
  expect(notifyFailed).not.toHaveBeenCalled();
});
