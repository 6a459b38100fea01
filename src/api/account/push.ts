/*
 * Maps the actions on a device's push token and on the Telegram link to one HTTP request apiece.
 * The status and link calls pass their replies through a `shape` reader, while the others hand
 * back whatever `api` resolves to.
 */
import { api } from '../client';
import { boolean, shape, textOrNull } from '../reply';

/** Push notifications of this device, and the messenger that can carry them too. */
export const push = {
  register: (token: string, platform: string, timezone?: string) =>
    api('/push/tokens', {
      method: 'POST',
      body: { token, platform, timezone },
      repeats: true,
    }),

  revoke: (token: string) =>
    api('/push/tokens/revoke', { method: 'POST', body: { token }, repeats: true }),

  telegramStatus: () =>
    api('/push/telegram').then(
      shape<{ linked: boolean; username: string | null }>({
        linked: boolean,
        username: textOrNull,
      }),
    ),

  telegramLink: () =>
    api('/push/telegram/link', { method: 'POST', repeats: true }).then(
      shape<{ linked: boolean; link_url: string | null }>({
        linked: boolean,
        link_url: textOrNull,
      }),
    ),

  telegramUnlink: () => api('/push/telegram', { method: 'DELETE' }),

  // Sends the wanted state and not a toggle, so the same call made twice asks for the same thing.
  telegramEnabled: (enabled: boolean) =>
    api('/push/telegram', { method: 'PATCH', body: { enabled } }),
};
