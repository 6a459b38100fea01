/*
 * Offers preset ranges and, below them, a calendar for a custom one. A preset is reported at once,
 * while picked days go through nextRangePick into a local draft that only apply reports.
 */
import { useState } from 'react';
import {
  nextRangePick,
  RANGE_PRESETS,
  rangeChoiceDraft,
  type RangeChoice,
} from '@/dashboards/rangeChoice';
import { useT } from '@/i18n/translate';
import { dateFromKey } from '@/lib/calendar/dayKey';
import { useReferenceKey } from '@/lib/calendar/referenceDay';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { PresetChips } from './PresetChips';
import { RangeCalendar } from './RangeCalendar';

type Props = { choice: RangeChoice; onChoose: (choice: RangeChoice) => void };

/** For a range dashboard: the picked days are a draft until applied. */
export function RangePeriodChoice({ choice, onChoose }: Props) {
  const t = useT();
  const today = useReferenceKey();
  // Read from the choice at mounting only, so a choice that changes later leaves the draft as it
  // is.
  const [draft, setDraft] = useState(() => rangeChoiceDraft(choice));
  // Opens at the month in which the draft ends, or at today's if it has no end. Months count from
  // 0, so an end in July gives 6.
  const [month, showMonth] = useState(() => {
    const last = dateFromKey(draft.end ?? today);
    return { year: last.getFullYear(), month: last.getMonth() };
  });

  function apply() {
    const { start, end } = draft;
    if (start && end) onChoose({ kind: 'custom', startKey: start, endKey: end });
  }

  return (
    <SheetScroll>
      <PresetChips
        presets={RANGE_PRESETS}
        chosenId={choice.kind === 'preset' ? choice.preset : null}
        onChoose={(preset) => onChoose({ kind: 'preset', preset })}
      />
      <RangeCalendar
        title={t('dash.range.custom')}
        draft={draft}
        shown={month}
        onShow={showMonth}
        onPickDay={(day) => setDraft(nextRangePick(draft, day))}
        onApply={apply}
      />
    </SheetScroll>
  );
}
