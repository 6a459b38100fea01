/*
 * Shows the floating button in three statuses, three time wheels and a loading skeleton. The
 * wheels are controlled from here: the two hour wheels share one value, while the minutes have
 * their own.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Fab } from '@/ui/controls/Fab';
import { HOURS, HOURS_00, MINUTES_5, TimeWheel } from '@/ui/controls/TimeWheel';
import { Skeleton, SkeletonLines, SkeletonShell } from '@/ui/placeholders/Skeleton';
import { cardBase } from '@/ui/tokens/shape';
import { State, States } from '../States';

const nothing = () => {};

export default function ControlsSection() {
  const t = useT();
  // Passed to both "Hours" and "From", each with its own list of values, so turning either wheel
  // moves the other as well.
  const [hour, setHour] = useState(0);
  // Nothing links this to the hour, so turning the minutes past their end doesn't carry over.
  const [minute, setMinute] = useState(7);
  return (
    <States>
      <State name="AI editor: still, busy, waiting" row>
        <Fab label="AI editor" onPress={nothing} />
        <Fab label="AI editor" status="busy" onPress={nothing} />
        <Fab label="ИИ редактору" status="attention" onPress={nothing} />
      </State>
      <State name="time wheels">
        <View style={{ ...cardBase, padding: 12, flexDirection: 'row', gap: 12 }}>
          <TimeWheel label="Hours" values={HOURS} selected={hour} onChange={setHour} />
          <TimeWheel label="Minutes" values={MINUTES_5} selected={minute} onChange={setMinute} />
          <TimeWheel label="From" values={HOURS_00} selected={hour} onChange={setHour} />
        </View>
      </State>
      <State name="skeletons">
        <SkeletonShell label={t('common.loading')} bodyStyle={{ gap: 10 }}>
          <Skeleton height={90} />
          <SkeletonLines widths={[100, 82, 54]} />
        </SkeletonShell>
      </State>
    </States>
  );
}
