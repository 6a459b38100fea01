import { useEffect, useState } from 'react';
import { useStoreSelector } from '@/lib/state/store';
import { sameChatTenant, type ChatTenant } from '@/session/chatTenant';
import {
  clearPendingChat,
  clearPendingConversation,
  usePendingChat,
  usePendingConversationRequest,
} from '@/session/intents/chatIntents';
import type { ChatController } from './chatController';

/** Mounts the controller and hands it the questions and conversations that other screens post for this tenant. */
export function useChatIntents(controller: ChatController, tenant: ChatTenant | null) {
  const question = usePendingChat();
  const conversation = usePendingConversationRequest();
  const restoring = useStoreSelector(controller.store, (state) => state.restoring);
  const busy = useStoreSelector(controller.store, controller.isBusy);

  const [reopenLast] = useState(!question && !conversation);
  useEffect(() => controller.mount({ reopenLast }), [controller, reopenLast]);

  useEffect(() => {
    if (!question || !tenant || busy) return;
    clearPendingChat();
    if (!sameChatTenant(question.tenant, tenant)) return;
    // Behind the load error nobody would see the question or its answer.
    if (controller.store.get().loadError) controller.newDialog();
    controller.ask(question.text);
  }, [question, busy, controller, tenant]);

  useEffect(() => {
    if (!conversation || !tenant || restoring) return;
    clearPendingConversation();
    if (sameChatTenant(conversation.tenant, tenant))
      controller.openConversation(conversation.id, 'push');
  }, [conversation, restoring, controller, tenant]);
}
