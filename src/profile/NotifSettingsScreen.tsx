/*
 * Draws the notification settings of the current organisation and saves each switch as it is
 * turned. The settings come from a shared store, which is asked to refresh when the organisation
 * changes and through the foreground reload hook. The rows write back through `change`, with a
 * patch that holds just the field that was touched. Until settings arrive, the same rows are drawn
 * with undefined values.
 */
import { useEffect } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { isPushTypeOn, PUSH_TYPES, type NotificationSettings } from '@/api/assistant/reports';
import { useT } from '@/i18n/translate';
import type { ScreenProps } from '@/lib/routes';
import { useCurrentOrgObject } from '@/session/currentOrg';
import { GroupFooter, GroupLabel } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { ResourceLoadState } from '@/ui/placeholders/ResourceLoadState';
import { PushPage } from '@/ui/screen/PushPage';
import { useForegroundReload } from '@/ui/timing/appActive';
import {
  changeNotificationSettings as change,
  refreshNotificationSettings,
  useNotificationSettings,
  useNotificationSettingsLoadState,
} from './notifications/notificationSettings';
import { QuietHours } from './notifications/QuietHours';
import { SwitchRow } from './notifications/SwitchRow';

/** How the user wants to hear from the current organisation. */
export default function NotifSettingsScreen({ navigation }: ScreenProps<'notif-settings'>) {
  const t = useT();
  const org = useCurrentOrgObject();
  const orgId = org?.id;
  const settings = useNotificationSettings();
  const { status } = useNotificationSettingsLoadState();
  // Depends on the id and not on the organisation object, so a new object for the same
  // organisation doesn't start another load. Without an organisation nothing is requested here.
  useEffect(() => {
    if (orgId) refreshNotificationSettings();
  }, [orgId]);
  useForegroundReload(async () => refreshNotificationSettings());

  // Settings that are already here stay on screen when a later refresh fails, because the first
  // branch wins whenever `settings` is set. The error with its retry needs both: no settings and
  // the status 'error'.
  return (
    <PushPage
      masked
      title={t('screen.notif-settings')}
      caption={org?.name}
      onBack={navigation.goBack}
    >
      {settings || status !== 'error' ? (
        <Settings settings={settings} />
      ) : (
        <ResourceLoadState
          status={status}
          loadingText={t('common.loading')}
          errorText={t('nset.loadFailed')}
          retryText={t('dash.retry')}
          onRetry={refreshNotificationSettings}
        />
      )}
    </PushPage>
  );
}

/** Without settings, what they will look like once they are loaded. */
function Settings({ settings }: { settings: NotificationSettings | null }) {
  const t = useT();
  // Null settings aren't the same as push turned off: `push_enabled !== false` also holds for
  // null, so the types and the quiet hours are drawn while loading and go once push is known to be
  // off. The Telegram row waits for a true `telegram_linked` instead. A type's switch sends one
  // key, such as `{ push_types: { releases: false } }`, and relies on `change` to keep the other
  // types.
  return (
    <>
      <RowGroup>
        <SwitchRow
          label={t('nset.push')}
          value={settings?.push_enabled}
          onChange={(push_enabled) => change({ push_enabled })}
        />
      </RowGroup>
      {Platform.OS === 'web' && <GroupFooter>{t('nset.browser')}</GroupFooter>}
      {settings?.push_enabled !== false && (
        <>
          <GroupLabel>{t('nset.about')}</GroupLabel>
          <RowGroup>
            {PUSH_TYPES.map((type) => (
              <SwitchRow
                key={type}
                label={t(`nset.type.${type}`)}
                value={settings ? isPushTypeOn(settings, type) : undefined}
                onChange={(on) => change({ push_types: { [type]: on } })}
              />
            ))}
          </RowGroup>
          <QuietHours settings={settings} />
        </>
      )}
      {settings?.telegram_linked && (
        <RowGroup style={styles.group}>
          <SwitchRow
            label={t('nset.telegram')}
            value={settings.telegram_releases ?? false}
            onChange={(telegram_releases) => change({ telegram_releases })}
          />
        </RowGroup>
      )}
    </>
  );
}

const styles = StyleSheet.create({ group: { marginTop: 22 } });
