import { createIntent } from '@/lib/state/intent';
import { currentChatTenantScope, type ChatTenant } from '../chatTenant';

/**
 * Intents for the chat tab. The home screen switches to it and the chat consumes the intent, unless its tenant is
 * stale.
 */
export type ChatQuestionIntent = { text: string; tenant: ChatTenant };
export type ConversationIntent = { id: string; tenant: ChatTenant };

const question = createIntent<ChatQuestionIntent>();
const chatTab = createIntent<true>();
const conversation = createIntent<ConversationIntent>();

export function askInChat(text: string): void {
  const tenant = currentChatTenantScope();
  if (tenant) question.post({ text, tenant });
}

export const usePendingChat = question.usePending;
export const clearPendingChat = question.clear;

export const requestChatTab = () => chatTab.post(true);
export const usePendingChatTab = () => chatTab.usePending() !== null;
export const clearPendingChatTab = chatTab.clear;

/** False when nobody is signed in to an organisation. */
export function requestConversation(id: string): boolean {
  const tenant = currentChatTenantScope();
  if (tenant) conversation.post({ id, tenant });
  return tenant !== null;
}

/** Opens a conversation, or at least the chat. */
export function openConversation(id: string): void {
  if (!requestConversation(id)) requestChatTab();
}

export const usePendingConversationRequest = conversation.usePending;
export const usePendingConversation = () => conversation.usePending()?.id ?? null;
export const clearPendingConversation = conversation.clear;
