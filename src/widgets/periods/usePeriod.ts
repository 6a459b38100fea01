/*
 * Keeps the chosen period of the dashboards and derives the selection and the query from it. There
 * are two states, one for ordinary dashboards and one for range dashboards, and each notes what it
 * belongs to: a reference day or a dashboard id. When that no longer matches, the state is
 * replaced during rendering.
 */
import { useState } from 'react';
import { track } from '@/analytics/analytics';
import { isRangeDashboard, type Dashboard } from '@/dashboards/dashboard';
import {
  DEFAULT_RANGE_CHOICE,
  rangeChoiceSelection,
  type RangeChoice,
} from '@/dashboards/rangeChoice';
import { useLocalized } from '@/i18n/useLocalized';
import { useReferenceDay } from '@/lib/calendar/referenceDay';
import { periodQuery, rangeDashboardQuery } from './dashboardQuery';
import { choiceOnNewDay, firstChoice, periodSelection, type PeriodChoice } from './periodChoice';

export type Period = ReturnType<typeof usePeriod>;

/** The current dashboard's period, and the ways to change it. */
export function usePeriod(dashboard: Dashboard | undefined) {
  const today = useReferenceDay();
  const [chosen, setChosen] = useState(() => ({ on: today, choice: firstChoice(today) }));
  const [range, setRange] = useState({ of: dashboard?.id, choice: DEFAULT_RANGE_CHOICE });
  const queryOf = useLocalized(periodQuery);
  const rangeQueryOf = useLocalized(rangeDashboardQuery);

  const { choice } = chosen;
  // Compares by identity, so useReferenceDay has to return the same object for as long as the day
  // lasts; a new one on each render would set the state without end.
  if (chosen.on !== today) {
    setChosen({ on: today, choice: choiceOnNewDay(choice, chosen.on, today) });
  }

  // A range belongs to its dashboard and is reset on switching away.
  if (range.of !== dashboard?.id) setRange({ of: dashboard?.id, choice: DEFAULT_RANGE_CHOICE });
  // In the very render that switches dashboards the state still holds the old range, so the
  // default stands in and no query is built from another dashboard's range.
  const rangeChoice = range.of === dashboard?.id ? range.choice : DEFAULT_RANGE_CHOICE;
  const isRange = isRangeDashboard(dashboard);

  function change(changed: Partial<PeriodChoice>) {
    // Only a switch of tab is tracked: a change with just a dayKey has no tab and passes silently.
    if (changed.tab && changed.tab !== choice.tab) {
      track('dashboard_period_changed', { period: changed.tab });
    }
    setChosen({ on: today, choice: { ...choice, ...changed } });
  }

  function chooseRange(chosen: RangeChoice) {
    const name = chosen.kind === 'preset' ? chosen.preset : 'custom';
    track('dashboard_period_changed', { period: `range_${name}` });
    setRange({ of: dashboard?.id, choice: chosen });
  }

  return {
    isRange,
    choice,
    rangeChoice,
    selection: isRange ? rangeChoiceSelection(rangeChoice, today) : periodSelection(choice, today),
    query: isRange ? rangeQueryOf(rangeChoice, today) : queryOf(choice, today),
    change,
    chooseRange,
  };
}
