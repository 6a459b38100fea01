import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { chat } from '@/api/assistant/chat';
import { isAnswerInViewport } from '@/conversation/scroll/answerInViewport';
import type { ChatScroll } from '@/conversation/scroll/useChatScroll';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useStoreSelector } from '@/lib/state/store';
import { dismissViewedChatLiveActivities } from '@/platform/system/nativeWidgets';
import type { ChatController } from '../flow/chatController';
import type { AnswerTarget } from '../flow/chatState';
import type { RowSpans } from './rowSpans';

/**
 * Reports the latest answer as read once it has been on screen after its reveal. Call the result whenever the
 * list scrolls or is laid out.
 */
export function useReadReceipt(
  controller: ChatController,
  scroll: ChatScroll,
  rows: RowSpans,
  inFront: boolean,
) {
  const target = useStoreSelector(controller.store, ({ answerTarget, unseenAnswer }) =>
    answerTarget?.messageId === unseenAnswer ? null : answerTarget,
  );
  const [seen, setSeen] = useState<AnswerTarget | null>(null);
  const [reported, setReported] = useState<AnswerTarget | null>(null);
  const watching = inFront && !scroll.positioning && target !== seen;

  const check = useStableCallback(() => {
    if (!watching || !target) return;
    const index = controller.store.get().messages.findIndex(({ id }) => id === target.messageId);
    const viewport = { y: scroll.scrollOffset(), height: scroll.viewportHeight() };
    if (isAnswerInViewport(rows.spanOf(index), viewport)) setSeen(target);
  });

  useEffect(() => {
    if (!watching || !target) return undefined;
    // A frame later: the scroll controller sets its offset after it ends positioning.
    const frame = requestAnimationFrame(check);
    return () => cancelAnimationFrame(frame);
  }, [watching, target, check]);

  const orgId = controller.tenant?.orgId;
  useEffect(() => {
    if (!inFront || !orgId || !seen || seen === reported) return undefined;
    void dismissViewedChatLiveActivities(orgId);
    const send = () => {
      if (AppState.currentState !== 'active') return;
      chat.markRead(orgId, seen.conversationId, seen.messageId).then(
        () => {
          setReported(seen);
          controller.reloadHistory();
        },
        // Sent again when the app or the tab next comes to the front.
        () => {},
      );
    };
    send();
    const appState = AppState.addEventListener('change', send);
    return () => appState.remove();
  }, [inFront, orgId, seen, reported, controller]);

  return check;
}
