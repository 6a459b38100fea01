import { createSessionMap } from '@/lib/state/sessionReset';
import { getCurrentOrgId } from './currentOrg';
import { getMe } from './me';

/** One user in one organisation: what belongs to another tenant must never show or act here. */
export type ChatTenant = { orgId: string; userId: string };

export function chatTenantScope(
  orgId: string | null | undefined,
  userId: string | null | undefined,
): ChatTenant | null {
  const tenant = { orgId: orgId?.trim() ?? '', userId: userId?.trim() ?? '' };
  return tenant.orgId && tenant.userId ? tenant : null;
}

export function currentChatTenantScope(): ChatTenant | null {
  return chatTenantScope(getCurrentOrgId(), getMe().userId);
}

/** A text for storage keys and maps. */
export function chatTenantKey({ orgId, userId }: ChatTenant): string {
  return JSON.stringify([orgId, userId]);
}

export function sameChatTenant(one: ChatTenant, other: ChatTenant | null): boolean {
  return one.orgId === other?.orgId && one.userId === other.userId;
}

const lastConversations = createSessionMap<string, string>();

/** The conversation to come back to, until logout. */
export function getLastConversation(tenant: ChatTenant): string | null {
  return lastConversations.get(chatTenantKey(tenant)) ?? null;
}

export function setLastConversation(tenant: ChatTenant, conversationId: string): void {
  lastConversations.set(chatTenantKey(tenant), conversationId);
}

export function clearLastConversation(tenant: ChatTenant): void {
  lastConversations.delete(chatTenantKey(tenant));
}
