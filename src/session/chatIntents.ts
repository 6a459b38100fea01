import { createStore } from '../lib/store';
import { currentChatTenantScope, type ChatTenant } from './chatTenant';

/**
 * What other screens want of the chat tab. The home screen brings the tab to the front and the chat takes the
 * request, unless its tenant is no longer the one on screen.
 */
export type ChatQuestionIntent = { q: string; tenant: ChatTenant };
export type ConversationIntent = { id: string; tenant: ChatTenant };

const question = createStore<ChatQuestionIntent | null>(null);
const chatTab = createStore(false);
const conversation = createStore<ConversationIntent | null>(null);

export function askInChat(q: string): void {
  const tenant = currentChatTenantScope();
  if (tenant) question.set({ q, tenant });
}

export const usePendingChat = question.useValue;
export const clearPendingChat = () => question.set(null);

export const requestChatTab = () => chatTab.set(true);
export const usePendingChatTab = chatTab.useValue;
export const clearPendingChatTab = () => chatTab.set(false);

/** False when nobody is signed in to an organisation. */
export function requestConversation(id: string): boolean {
  const tenant = currentChatTenantScope();
  if (tenant) conversation.set({ id, tenant });
  return tenant !== null;
}

/** Opens a conversation, or at least the chat. */
export function openConversation(id: string): void {
  if (!requestConversation(id)) requestChatTab();
}

export const usePendingConversationRequest = conversation.useValue;
export const usePendingConversation = () =>
  conversation.useSelector((intent) => intent?.id ?? null);
export const clearPendingConversation = () => conversation.set(null);

export function resetChatBridgeSessionState(): void {
  clearPendingChat();
  clearPendingChatTab();
  clearPendingConversation();
}
