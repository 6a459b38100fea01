/*
 * Chooses what fills the chat between header and composer, from the state in the controller's
 * store. Waiting wins over a load error, an error over messages, and the welcome remains when none
 * of them applies. The message list receives `scroll` and takes the whole place, while the three
 * other views are followed by a spacer styled by `scroll`.
 */
import Animated from 'react-native-reanimated';
import { ConversationSkeleton } from '@/conversation/ConversationSkeleton';
import type { ChatScroll } from '@/conversation/scroll/useChatScroll';
import { useT } from '@/i18n/translate';
import { useStoreSelector } from '@/lib/state/store';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import type { ChatController } from './flow/chatController';
import { ChatWelcome } from './history/ChatWelcome';
import { MessageList } from './messages/MessageList';

type Props = {
  controller: ChatController;
  scroll: ChatScroll;
  active: boolean;
  /** Active, and not covered by the history sheet. */
  inFront: boolean;
};

/** What renders between the header and the composer. */
export function ChatBody({ controller, scroll, active, inFront }: Props) {
  const t = useT();
  const { store } = controller;
  const waiting = useStoreSelector(store, (state) => state.restoring || state.loading);
  const loadError = useStoreSelector(store, (state) => state.loadError);
  // A running `mode` counts as content even with no message in the list yet, so the welcome gives
  // way as soon as an answer is under way.
  const hasMessages = useStoreSelector(
    store,
    (state) => state.messages.length > 0 || state.mode !== null,
  );

  if (!waiting && !loadError && hasMessages) {
    return <MessageList controller={controller} scroll={scroll} inFront={inFront} />;
  }
  // `loadError` is more than a flag: it is the very argument that `openConversation` needs, so a
  // retry opens the conversation that failed.
  return (
    <>
      {waiting ? (
        <ConversationSkeleton />
      ) : loadError ? (
        <FailedBlock
          fill
          text={t('chat.loadConversationError')}
          onRetry={() => controller.openConversation(loadError)}
        />
      ) : (
        <ChatWelcome
          orgId={controller.tenant?.orgId ?? null}
          active={active}
          covered={!inFront}
          onAsk={controller.ask}
          onResume={controller.openConversation}
        />
      )}
      <Animated.View style={scroll.spacerStyle} />
    </>
  );
}
