/*
 * Draws a card with the switch for quiet hours and, under it, one wheel for the start and one for
 * the end. A change goes to the shared settings as a patch with one field. The card keeps no state
 * of its own: what it shows comes back through `settings`.
 */
import { StyleSheet, View } from 'react-native';
import type { NotificationSettings } from '@/api/assistant/reports';
import { useT } from '@/i18n/translate';
import { HOURS_00, TimeWheel } from '@/ui/controls/TimeWheel';
import { RowGroup } from '@/ui/lists/RowGroup';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { changeNotificationSettings as change } from './notificationSettings';
import { SwitchRow } from './SwitchRow';

/** Between which hours no notification comes; each picked hour is saved at once. */
export function QuietHours({ settings }: { settings: NotificationSettings | null }) {
  const t = useT();
  // Only a known `false` hides the wheels. With null settings `quiet_enabled` is undefined, which
  // isn't false, so their places are already drawn while loading.
  return (
    <RowGroup style={styles.card}>
      <SwitchRow
        label={t('nset.quiet')}
        value={settings?.quiet_enabled}
        onChange={(quiet_enabled) => change({ quiet_enabled })}
      />
      {settings?.quiet_enabled !== false && (
        <View style={styles.wheels}>
          <HourWheel
            label={t('nset.from')}
            hour={settings?.quiet_from_hour}
            onChange={(quiet_from_hour) => void change({ quiet_from_hour })}
          />
          <HourWheel
            label={t('nset.to')}
            hour={settings?.quiet_to_hour}
            onChange={(quiet_to_hour) => void change({ quiet_to_hour })}
          />
        </View>
      )}
    </RowGroup>
  );
}

type WheelProps = {
  label: string;
  /** Undefined while it is loading. */
  hour: number | undefined;
  onChange: (hour: number) => void;
};

function HourWheel({ label, hour, onChange }: WheelProps) {
  // Compared with undefined and not tested for truth, because 0 is a valid hour and would
  // otherwise look like one that is still loading.
  return (
    <View style={styles.wheel}>
      <AppText variant="caption">{label}</AppText>
      {hour === undefined ? (
        <View style={styles.loading}>
          <Skeleton width={110} height={44} />
        </View>
      ) : (
        <TimeWheel label={label} values={HOURS_00} selected={hour} onChange={onChange} />
      )}
    </View>
  );
}

/**
 * Height of the box that stands in for a wheel while its hour loads. The skeleton in it is 44 high
 * and centred, which leaves 58 above and 58 below.
 */
const WHEEL_HEIGHT = 160;

const styles = StyleSheet.create({
  card: { marginTop: 22 },
  wheels: { flexDirection: 'row', justifyContent: 'center', gap: 24, paddingVertical: 14 },
  wheel: { width: 130, flexShrink: 1, alignItems: 'center' },
  loading: { height: WHEEL_HEIGHT, justifyContent: 'center' },
});
