/*
 * Edits a time string with an hour wheel and a minute wheel. It holds no state: the string is
 * split on each render, and a turn of either wheel joins the new part with the other, unchanged
 * one and reports the whole time.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { HOURS, MINUTES_5, TimeWheel } from '@/ui/controls/TimeWheel';
import { AppText } from '@/ui/text/AppText';
import { joinTime, splitTime } from '../../schedules/sendTime';

export function SendTimeWheels({
  time,
  onChange,
}: {
  time: string;
  onChange: (time: string) => void;
}) {
  const t = useT();
  // For '21:00', turning the minute wheel keeps 21 as the hour.
  const parts = splitTime(time);
  return (
    <View style={styles.wheels}>
      <TimeWheel
        label={t('pulse.sendHour')}
        values={HOURS}
        selected={parts.hour}
        onChange={(hour) => onChange(joinTime({ ...parts, hour }))}
      />
      <AppText variant="title">:</AppText>
      <TimeWheel
        label={t('pulse.sendMinute')}
        values={MINUTES_5}
        selected={parts.minute}
        onChange={(minute) => onChange(joinTime({ ...parts, minute }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 16,
  },
});
