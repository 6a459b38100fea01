/*
 * Drives the period picker from a single `period` object. One segmented control chooses which of
 * two sample dashboards the hook receives, and the other changes the tab. The JSON dump, the
 * button label and the sheets all read that same object, so they stay in step.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { fromApi } from '@/dashboards/dashboard';
import { Button } from '@/ui/controls/Button';
import { Segmented } from '@/ui/controls/Segmented';
import { AppText } from '@/ui/text/AppText';
import PeriodSheets from '@/widgets/periods/sheets/PeriodSheets';
import { usePeriod } from '@/widgets/periods/usePeriod';

/**
 * The sample record has the snake_case fields of an API reply and goes through `fromApi`, so the
 * hook gets a converted dashboard and not a hand-built one.
 */
const dashboard = (id: string, period_mode: string) =>
  fromApi({ id, name: id, created_at: '2026-07-01T00:00:00Z', period_mode });
const DASHBOARDS = [dashboard('tabs', 'tabs'), dashboard('range', 'range')];
const TABS = ['day', 'week', 'month', 'custom'] as const;

export default function PeriodSheetsSection() {
  const [shown, setShown] = useState('tabs');
  const [open, setOpen] = useState(false);
  // `shown` starts as 'tabs' and later holds an id offered by the control, so `find` has a match
  // among the samples.
  const period = usePeriod(DASHBOARDS.find(({ id }) => id === shown));
  return (
    <View style={{ padding: 20, gap: 20 }}>
      <Segmented
        options={DASHBOARDS.map(({ id }) => ({ value: id, label: id }))}
        value={shown}
        onChange={setShown}
      />
      <Segmented
        options={TABS.map((value) => ({ value, label: value }))}
        value={period.choice.tab}
        onChange={(tab) => period.change({ tab })}
      />
      <AppText>{JSON.stringify([period.selection, period.query], null, 2)}</AppText>
      <Button label={period.query.label} onPress={() => setOpen(true)} />
      <PeriodSheets period={period} visible={open} onClose={() => setOpen(false)} />
    </View>
  );
}
