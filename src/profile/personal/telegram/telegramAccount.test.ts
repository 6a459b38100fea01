/*
 * Checks that a reply to the link request opens the bot only if the session it was asked in still
 * lasts. Holding the promise open lets each case act between the request and its answer.
 */
import { push } from '@/api/account/push';
import { resetSessionState } from '@/lib/state/sessionReset';
import { openBotLink } from '@/platform/system/botLink';
import { linkTelegram } from './telegramAccount';

jest.mock('@/platform/system/botLink', () => ({ openBotLink: jest.fn(async () => true) }));

test.each([
  ['opens the bot', 1, () => {}],
  ['opens nothing after a sign-out', 0, resetSessionState],
])('a late reply %s', async (_, times, meanwhile) => {
  // Both cases share the module mock, so its call count has to start from zero.
  jest.mocked(openBotLink).mockClear();
  const { promise, resolve } =
    Promise.withResolvers<Awaited<ReturnType<typeof push.telegramLink>>>();
  jest.spyOn(push, 'telegramLink').mockReturnValue(promise);
  const linked = linkTelegram();
  meanwhile();
  resolve({ linked: false, link_url: 'https://bot.example' });
  await linked;
  expect(openBotLink).toHaveBeenCalledTimes(times);
});
