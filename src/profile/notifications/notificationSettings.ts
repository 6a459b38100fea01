/*
 * Holds the notification settings of the current organisation in one org-scoped store and funnels
 * edits through a single optimistic save. Screens read through the two hooks, and an edit is
 * merged by the same helper into the held copy and into the newest copy that the request works on.
 * A failed save is reported here, so callers just get a boolean.
 */
import { reports, type NotificationSettings } from '@/api/assistant/reports';
import { t } from '@/i18n/translate';
import { errorCodeOf } from '@/lib/errorCode';
import { sessionGuard } from '@/lib/state/sessionReset';
import { sameJson } from '@/lib/state/store';
import { createOrgScopedStore } from '@/session/orgs/orgScopedStore';
import { notifyFailed, notifySaveFailed } from '@/ui/feedback/saveFeedback';

/**
 * The linked flag can't be edited: it follows the Telegram account and is corrected below.
 */
type Change = Partial<Omit<NotificationSettings, 'telegram_linked'>>;

const settings = createOrgScopedStore<NotificationSettings | null>({
  load: reports.notificationSettings,
  empty: null,
  demo: { push_enabled: true, quiet_enabled: true, quiet_from_hour: 23, quiet_to_hour: 8 },
});

export const useNotificationSettings = settings.useValue;
export const useNotificationSettingsLoadState = settings.useLoadState;

export function refreshNotificationSettings(): void {
  settings.refresh().catch(() => {});
}

/** Reloads the settings when they were loaded before Telegram was linked or unlinked. */
export function telegramIsLinked(linked: boolean): void {
  const held = settings.get();
  // A missing flag counts as false, so settings without it are not reloaded when linked is false.
  if (held && (held.telegram_linked ?? false) !== linked) refreshNotificationSettings();
}

/** Shows a change at once and saves it; a refused one is rolled back with a toast, and gives false. */
export async function changeNotificationSettings(change: Change): Promise<boolean> {
  const before = settings.get();
  if (!before) return false;
  // Both sides pass through the same merge, so an absent push_types becomes an empty object on
  // each and doesn't count as a difference. Setting push_enabled to true when it is true already
  // sends nothing and gives true.
  if (sameJson(changed(before, change), changed(before, {}))) return true;
  const isSameSession = sessionGuard();
  try {
    await settings.mutateOptimistically(
      (orgId) => reports.changeNotificationSettings(orgId, (newest) => changed(newest, change)),
      (held) => held && changed(held, change),
    );
    return true;
  } catch (error) {
    // A late failure from an earlier session must neither touch the store nor show a toast to
    // whoever is signed in now.
    if (!isSameSession()) return false;
    if (errorCodeOf(error) === 'TELEGRAM_NOT_LINKED') {
      // The refusal itself tells that the link is gone, so the held copy is corrected without a
      // reload.
      settings.update(
        (held) => held && { ...held, telegram_linked: false, telegram_releases: false },
      );
      notifyFailed(t('nset.telegramUnlinked'));
    } else {
      notifySaveFailed(error, 'edge', t('nset.saveFailed'));
    }
    return false;
  }
}

function changed(old: NotificationSettings, change: Change): NotificationSettings {
  // A plain spread would replace push_types whole; merging it separately lets a change carry one
  // type and keep the rest.
  return { ...old, ...change, push_types: { ...old.push_types, ...change.push_types } };
}
