/*
 * Checks that chat state belongs to one user in one organisation: how a tenant is built from ids,
 * how a conversation is remembered for it, and what requests from other screens do without one.
 */
import { renderHook } from '@testing-library/react-native';
import { chatTenantScope, getLastConversation, setLastConversation } from './chatTenant';
import {
  askInChat,
  openConversation,
  usePendingChat,
  usePendingChatTab,
} from './intents/chatIntents';
import { getMe, setMe } from './me';

test('a tenant needs both an organisation and a user', () => {
  expect(chatTenantScope(' o ', 'u ')).toEqual({ orgId: 'o', userId: 'u' });
  // A blank id is empty after the trim and counts as missing, just like null.
  expect([chatTenantScope('  ', 'u'), chatTenantScope('o', null)]).toEqual([null, null]);
});

test('another user does not come back to the conversation of the last one', () => {
  setLastConversation({ orgId: 'o', userId: 'ann' }, 'c1');
  expect(getLastConversation({ orgId: 'o', userId: 'ann' })).toBe('c1');
  expect(getLastConversation({ orgId: 'o', userId: 'bo' })).toBeNull();
});

test('without a tenant a question is dropped and a conversation becomes the chat tab', async () => {
  // Without a user id `currentChatTenantScope` gives null, whatever the organisation.
  setMe({ ...getMe(), userId: null });
  askInChat('Why?');
  openConversation('c1');
  const { result } = await renderHook(() => [usePendingChat(), usePendingChatTab()]);
  expect(result.current).toEqual([null, true]);
});
