import { push } from '@/api/account/push';
import { t } from '@/i18n/translate';
import { errorCodeOf } from '@/lib/errorCode';
import { sessionGuard } from '@/lib/state/sessionReset';
import { openBotLink } from '@/platform/system/botLink';
import { links } from '@/platform/system/links';
import { telegramIsLinked } from '../../notifications/notificationSettings';

export async function loadTelegram() {
  const account = await push.telegramStatus();
  telegramIsLinked(account.linked);
  return account;
}

/** Opens the bot, where the user confirms; false when nothing opened. Call it within the press. */
export async function linkTelegram(): Promise<boolean> {
  const bot = links.openLater(t('onb.auth.telegramOpening'));
  const isSameSession = sessionGuard();
  try {
    const { linked, link_url: url } = await push.telegramLink();
    // Whoever signs in next would confirm the account of the one before.
    if (linked || !isSameSession()) return true;
    if (!url) throw new Error('telegram link_url is empty');
    return await openBotLink(url, bot);
  } finally {
    bot.drop();
  }
}

/** False when the account has no e-mail address to sign in with instead. */
export async function unlinkTelegram(): Promise<boolean> {
  try {
    await push.telegramUnlink();
  } catch (error) {
    if (errorCodeOf(error) === 'EMAIL_REQUIRED_TO_UNLINK') return false;
    throw error;
  }
  telegramIsLinked(false);
  return true;
}
