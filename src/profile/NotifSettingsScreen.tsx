import { useEffect, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { PUSH_TYPES, type NotificationSettings } from '../api/assistant/reports';
import { DataPage } from '../data/layout/DataPage';
import { RowsCard } from '../data/layout/RowsCard';
import { useT } from '../i18n/translate';
import type { ScreenProps } from '../lib/routes';
import { useCurrentOrgObject } from '../session/currentOrg';
import { HOURS_00 } from '../ui/controls/TimeWheel';
import { GroupFooter, GroupLabel, GroupRow } from '../ui/lists/InsetGroup';
import { RowSwitch } from '../ui/lists/ListRow';
import { ResourceLoadState } from '../ui/placeholders/ResourceLoadState';
import {
  changeNotificationSettings as change,
  isPushTypeOn,
  refreshNotificationSettings,
  useNotificationSettings,
  useNotificationSettingsLoadState,
} from './notifications/notificationSettings';
import { QuietHoursSheet } from './notifications/QuietHoursSheet';
import { ProfileRow } from './ProfileRow';

/** How the user wants to hear from the current organisation. */
export default function NotifSettingsScreen({ navigation }: ScreenProps<'notif-settings'>) {
  const t = useT();
  const org = useCurrentOrgObject();
  const orgId = org?.id;
  const settings = useNotificationSettings();
  const { status } = useNotificationSettingsLoadState();
  useEffect(() => {
    if (orgId) refreshNotificationSettings();
  }, [orgId]);

  return (
    <DataPage
      masked
      title={t('screen.notif-settings')}
      caption={org?.name}
      onBack={navigation.goBack}
    >
      {settings ? (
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
    </DataPage>
  );
}

const hourLabel = (hour: number) => HOURS_00.find(({ value }) => value === hour)?.label ?? hour;

function Settings({ settings }: { settings: NotificationSettings }) {
  const t = useT();
  const [editsHours, setEditsHours] = useState(false);
  return (
    <>
      <RowsCard>
        <SwitchRow
          label={t('nset.push')}
          value={settings.push_enabled}
          onChange={(push_enabled) => change({ push_enabled })}
        />
      </RowsCard>
      {Platform.OS === 'web' && <GroupFooter>{t('nset.browser')}</GroupFooter>}
      {settings.push_enabled && (
        <>
          <GroupLabel>{t('nset.about')}</GroupLabel>
          <RowsCard>
            {PUSH_TYPES.map((type) => (
              <SwitchRow
                key={type}
                label={t(`nset.type.${type}`)}
                value={isPushTypeOn(settings, type)}
                onChange={(on) => change({ push_types: { [type]: on } })}
              />
            ))}
          </RowsCard>
          <RowsCard style={styles.group}>
            <SwitchRow
              label={t('nset.quiet')}
              value={settings.quiet_enabled}
              onChange={(quiet_enabled) => change({ quiet_enabled })}
            />
            {settings.quiet_enabled && (
              <ProfileRow
                label={t('nset.quietTime')}
                value={`${hourLabel(settings.quiet_from_hour)} – ${hourLabel(settings.quiet_to_hour)}`}
                onPress={() => setEditsHours(true)}
              />
            )}
          </RowsCard>
        </>
      )}
      {settings.telegram_linked && (
        <RowsCard style={styles.group}>
          <SwitchRow
            label={t('nset.telegram')}
            value={settings.telegram_releases ?? false}
            onChange={(telegram_releases) => change({ telegram_releases })}
          />
        </RowsCard>
      )}
      <QuietHoursSheet
        visible={editsHours}
        settings={settings}
        onClose={() => setEditsHours(false)}
      />
    </>
  );
}

type RowProps = { label: string; value: boolean; onChange: (value: boolean) => Promise<unknown> };

function SwitchRow({ label, value, onChange }: RowProps) {
  return (
    <GroupRow label={label}>
      <RowSwitch label={label} value={value} onToggle={() => void onChange(!value)} />
    </GroupRow>
  );
}

const styles = StyleSheet.create({ group: { marginTop: 22 } });
