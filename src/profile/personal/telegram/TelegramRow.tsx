/*
 * Shows the state of the user's Telegram link in one row and changes it on a press. The account is
 * loaded when the row appears and again when the app returns to the foreground. Linking and
 * unlinking share one single flight, so they can't overlap.
 */
import { useT } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { sameJson } from '@/lib/state/store';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { notifyFailed, notifySaved, saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { useForegroundReload } from '@/ui/timing/appActive';
import { ProfileRow } from '../../ProfileRow';
import { linkTelegram, loadTelegram, unlinkTelegram } from './telegramAccount';

/** The Telegram account that gets the user's reports; a press links or unlinks it. */
export function TelegramRow() {
  const t = useT();
  // Compared by content, so a reload that brings the same account counts as no change.
  const account = useLoad('telegram', loadTelegram, { isSame: sameJson });
  const [busy, run] = useSingleFlight();
  // Both are undefined until data arrives, which reads as not linked.
  const { linked, username } = account.data ?? {};

  // People confirm in Telegram, and come back.
  useForegroundReload(account.refresh);

  async function link() {
    const opened = await saveWithFeedback(linkTelegram, {});
    // Success with a false value means that Telegram couldn't be opened; a thrown error has been
    // reported already.
    if (opened.ok && !opened.value) notifyFailed(t('profile.telegramOpenFailed'));
    if (opened.ok) await account.refresh().catch(() => {});
  }

  async function unlink() {
    const outcome = await saveWithFeedback(unlinkTelegram, {});
    if (!outcome.ok) return;
    // Here a false value is a refusal: the user needs an e-mail address first, and the account
    // stays linked.
    if (!outcome.value) return notifyFailed(t('profile.telegramNeedsEmail'));
    // The outcome is known, so the row is updated without another request.
    account.setData(() => ({ linked: false, username: null }));
    notifySaved(t('profile.telegramUnlinked'));
  }

  function press() {
    // Must come first: after a failed load linked may be undefined, and the press would start
    // linking instead of retrying.
    if (account.status === 'error') return account.retry();
    if (!linked) return void run(link);
    confirmSheet({
      title: t('profile.telegramUnlinkQuestion'),
      actions: [
        { label: t('profile.telegramUnlink'), destructive: true, onPress: () => void run(unlink) },
      ],
    });
  }

  // Loading and error are handled before linked for the same reason. A linked account without a
  // username gets a general text instead of a bare @.
  function caption() {
    if (account.status === 'loading') return t('common.loading');
    if (account.status === 'error') return t('profile.telegramLoadFailed');
    if (!linked) return t('profile.telegramLink');
    return username ? `@${username}` : t('profile.telegramLinked');
  }

  return (
    <ProfileRow
      label="Telegram"
      caption={caption()}
      busy={busy || account.status === 'loading'}
      onPress={press}
    />
  );
}
