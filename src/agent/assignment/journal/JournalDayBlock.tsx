/*
 * Draws one day's header and, beneath it, its runs or a load error. Opening the block makes an
 * effect ask the store for the day, and the selector brings the answer back as an entry for this
 * date and filter. Until that entry holds pages or a failure, the header shows a spinner and the
 * block stays collapsed.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { JournalDay } from '@/api/agent/run';
import { useStoreSelector } from '@/lib/state/store';
import { Collapsible } from '@/ui/motion/Collapsible';
import { colors } from '@/ui/tokens/colors';
import { DayRunsList, type OpenRelease } from './DayRunsList';
import { JournalHeader, RunsLoadError } from './journalParts';
import { dayRunCount, type JournalFilter } from './journalSections';
import { runsOf, type JournalStore } from './journalStore';

/** What every day of the journal needs. */
export type JournalContext = {
  store: JournalStore;
  filter: JournalFilter;
  onOpenRelease?: OpenRelease;
};

type Props = JournalContext & {
  title: string;
  day: JournalDay;
  nested?: boolean;
  startsOpen?: boolean;
};

/** A day's summary; its runs are loaded when it is first opened. */
export function JournalDayBlock({
  store,
  filter,
  onOpenRelease,
  title,
  day,
  nested,
  startsOpen = false,
}: Props) {
  const { date } = day;
  // `startsOpen` is read at mount alone; later changes to it do not open or close the day.
  const [open, setOpen] = useState(startsOpen);
  const entry = useStoreSelector(store.state, (state) => runsOf(state, date, filter));
  // A failure counts as data, or the spinner would stay and the error with its retry would remain
  // hidden.
  const hasData = entry.pages.length > 0 || entry.failed;

  useEffect(() => {
    // Runs at mount too, so a day that starts open loads without a press. Closing the day cancels
    // nothing. The retry below passes `true` as third argument to force a new load.
    if (open) void store.loadDay(date, filter);
  }, [open, store, date, filter]);

  return (
    <View>
      <JournalHeader
        title={title}
        counts={day}
        nested={nested}
        expanded={open && hasData}
        loading={open && !hasData}
        onPress={() => setOpen(!open)}
      />
      <Collapsible open={open && hasData} surface={colors.card}>
        {entry.failed ? (
          <RunsLoadError onRetry={() => void store.loadDay(date, filter, true)} />
        ) : (
          <DayRunsList
            entry={entry}
            count={dayRunCount(day, filter)}
            onLoadMore={() => store.loadMore(date, filter)}
            onOpenRelease={onOpenRelease}
          />
        )}
      </Collapsible>
    </View>
  );
}
