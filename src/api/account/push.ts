import { api } from '../client';

/** Push notifications of this device, and the messenger that can carry them too. */
export const push = {
  register: (token: string, platform: string, timezone?: string) =>
    api('/push/tokens', { method: 'POST', body: { token, platform, timezone } }),

  revoke: (token: string) => api('/push/tokens/revoke', { method: 'POST', body: { token } }),

  telegramStatus: () => api<{ linked: boolean; username?: string | null }>('/push/telegram'),

  telegramLink: () =>
    api<{ linked: boolean; link_url?: string | null }>('/push/telegram/link', { method: 'POST' }),

  telegramUnlink: () => api('/push/telegram', { method: 'DELETE' }),

  telegramEnabled: (enabled: boolean) =>
    api('/push/telegram', { method: 'PATCH', body: { enabled } }),
};
