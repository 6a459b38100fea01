/*
 * Lets the user pick the start and end of the quiet hours in a sheet and saves the two together.
 * The wheels change local state, and nothing is sent until the button is pressed. A successful
 * save closes the sheet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NotificationSettings } from '../../api/assistant/reports';
import { useT } from '../../i18n/translate';
import { useSingleFlight } from '../../lib/async/useSingleFlight';
import { Button } from '../../ui/controls/Button';
import { HOURS_00, TimeWheel } from '../../ui/controls/TimeWheel';
import { Sheet } from '../../ui/sheet/Sheet';
import { AppText } from '../../ui/text/AppText';
import { changeNotificationSettings } from './notificationSettings';

type Props = { visible: boolean; settings: NotificationSettings; onClose: () => void };

export function QuietHoursSheet({ visible, ...form }: Props) {
  const t = useT();
  return (
    <Sheet visible={visible} name="quiet_hours" title={t('nset.quiet')} onClose={form.onClose}>
      <QuietHoursForm {...form} />
    </Sheet>
  );
}

function QuietHoursForm({ settings, onClose }: Omit<Props, 'visible'>) {
  const t = useT();
  // `useState` takes the settings when the form mounts and ignores them afterwards, so a later
  // refresh doesn't overwrite the hours being picked.
  const [from, setFrom] = useState(settings.quiet_from_hour);
  const [to, setTo] = useState(settings.quiet_to_hour);
  const [saving, run] = useSingleFlight();

  // Both hours travel in one patch, so a new start is never sent without the end that was picked
  // with it.
  async function save() {
    // Stays open after a failure, with the picked hours.
    if (await changeNotificationSettings({ quiet_from_hour: from, quiet_to_hour: to })) onClose();
  }

  // Equal hours, such as 22 and 22, can't be saved: the hint appears and the button is disabled. A
  // start after the end, such as 23 to 8, is accepted, since only equality is checked. The hint
  // stays in place with an empty text and a minimum height of 28, so that the button needn't move
  // when a short hint appears.
  return (
    <>
      <View style={styles.wheels}>
        <HourWheel label={t('nset.from')} hour={from} onChange={setFrom} />
        <HourWheel label={t('nset.to')} hour={to} onChange={setTo} />
      </View>
      <AppText variant="caption" style={styles.hint}>
        {from === to ? t('nset.sameHour') : ''}
      </AppText>
      <Button
        label={t('common.save')}
        disabled={from === to}
        loading={saving}
        onPress={() => void run(save)}
      />
    </>
  );
}

type WheelProps = { label: string; hour: number; onChange: (hour: number) => void };

function HourWheel({ label, hour, onChange }: WheelProps) {
  // The label names the group, so a screen reader can tell the two wheels apart.
  return (
    <View role="group" aria-label={label} style={styles.wheel}>
      <AppText variant="caption">{label}</AppText>
      <TimeWheel values={HOURS_00} selected={hour} onChange={onChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', justifyContent: 'center', gap: 24, marginTop: 8 },
  wheel: { flexShrink: 1, alignItems: 'center' },
  hint: { minHeight: 28, textAlign: 'center' },
});
