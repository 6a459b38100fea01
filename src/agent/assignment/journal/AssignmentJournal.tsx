/*
 * Shows an assignment's past runs as recent days and collapsible groups of older days, either all
 * of them or the problems. Each mounted journal owns one store: refreshes fill it, selectors read
 * from it, and the day blocks load their runs through it. journalSections turns the stored
 * journal, the filter and the current minute into the sections to draw. Reloads come from a mount,
 * a new `version`, a return to the foreground, a retry and a poll that runs while something is
 * unfinished.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import type { RunJournal } from '@/api/agent/run';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useStoreSelector } from '@/lib/state/store';
import { Segmented } from '@/ui/controls/Segmented';
import { Private } from '@/ui/feedback/Private';
import { LazyRows } from '@/ui/lists/LazyRows';
import { Collapsible } from '@/ui/motion/Collapsible';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { useForegroundReload } from '@/ui/timing/appActive';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { useMinute } from '@/ui/timing/useMinute';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { assignmentStyles as shared } from '../assignmentStyles';
import type { OpenRelease } from './DayRunsList';
import { JournalDayBlock, type JournalContext } from './JournalDayBlock';
import { dayTitle, groupTitle, recentDayTitle } from './journalLabels';
import { JournalHeader, RunsLoadError } from './journalParts';
import {
  journalGoing,
  journalSections,
  journalToday,
  type JournalFilter,
  type JournalSection,
} from './journalSections';
import { createJournalStore, hasOutdatedRuns } from './journalStore';

const POLL_MS = 3_000;

type Props = {
  orgId: string;
  assignmentId: string;
  /** Any change reloads the journal. */
  version: string;
  onOpenRelease?: OpenRelease;
};

export function AssignmentJournal(props: Props) {
  // The store is created once per mount, so another organization or assignment needs a new mount.
  // Without the key, the old assignment's runs would stay on screen. The filter returns to "all"
  // as well.
  return <Journal key={`${props.orgId}:${props.assignmentId}`} {...props} />;
}

function Journal({ orgId, assignmentId, version, onOpenRelease }: Props) {
  const t = useT();
  // The initializer form matters: a store created on each render would lose the loaded days and
  // the selectors' subscription.
  const [store] = useState(() => createJournalStore(orgId, assignmentId));
  const [filter, setFilter] = useState<JournalFilter>('all');
  const journal = useStoreSelector(store.state, (state) => state.journal);
  const failed = useStoreSelector(store.state, (state) => state.failed);
  const outdated = useStoreSelector(store.state, hasOutdatedRuns);

  // `void` discards the promise, since an effect may return nothing but a cleanup function.
  // `version` is not read here; listing it is what makes a change reload the journal.
  useEffect(() => void store.refresh(), [store, version]);
  useForegroundReload(store.refresh);
  // Two separate reasons keep the poll alive: the journal itself is still going, or a loaded day
  // holds outdated runs. The second covers a day whose reload failed after its counts had become
  // final. With neither, polling stops.
  useForegroundPoll(store.refresh, {
    enabled: outdated || journalGoing(journal),
    intervalMs: POLL_MS,
  });

  // The error and the spinner appear just while there is no journal, so a failed refresh later
  // leaves the known days in place. Sections is keyed by the filter: switching it mounts the days
  // and groups anew, so they take their starting open state for that filter.
  return (
    <Private testID="assignment-journal" style={styles.column}>
      <AppText role="heading" style={styles.title}>
        {t('agent.asgRuns')}
      </AppText>
      {!journal &&
        (failed ? (
          <RunsLoadError onRetry={() => void store.refresh()} />
        ) : (
          <RainbowSpinner size={22} style={styles.spinner} />
        ))}
      {journal?.days.length === 0 && (
        <AppText style={shared.muted}>{t('agent.asgRunsEmpty')}</AppText>
      )}
      {journal && journal.days.length > 0 && (
        <>
          <Segmented
            options={[
              { value: 'all', label: t('agent.jrAll') },
              { value: 'problems', label: t('agent.jrProblems') },
            ]}
            value={filter}
            onChange={setFilter}
          />
          <Sections
            key={filter}
            journal={journal}
            store={store}
            filter={filter}
            onOpenRelease={onOpenRelease}
          />
        </>
      )}
    </Private>
  );
}

function Sections({ journal, ...context }: JournalContext & { journal: RunJournal }) {
  const t = useT();
  // Passing time alone can change the sections: after midnight a day's age grows, and its title or
  // group may change with it.
  const now = useMinute();
  const recentTitle = useLocalized(recentDayTitle);
  const sections = journalSections(journal, context.filter, now);
  // `startsOpen` is an initial value: the first section's day opens, and with the problems filter
  // so does each day that stands outside a group. A day that later loses first place stays as the
  // user left it. When no section remains, the closing note says there are no problems and leaves
  // out how long runs are kept.
  return (
    <Animated.View entering={FadeIn.duration(250)} style={styles.column}>
      {sections.map((section, index) => (
        <View key={section.key} style={shared.list}>
          {section.kind === 'day' ? (
            <JournalDayBlock
              {...context}
              title={recentTitle(section.age)}
              day={section.day}
              startsOpen={index === 0 || context.filter === 'problems'}
            />
          ) : (
            <JournalGroup {...context} group={section} today={journalToday(journal, now)} />
          )}
        </View>
      ))}
      <AppText style={[shared.caption, styles.note]}>
        {sections.length === 0
          ? t('agent.jrNoProblems')
          : // 0 when the service doesn't say for how long.
            journal.keep_days > 0 &&
            t('agent.jrKeep', { days: t('agent.asgDays', { n: journal.keep_days }) })}
      </AppText>
    </Animated.View>
  );
}

type GroupProps = JournalContext & {
  group: Extract<JournalSection, { kind: 'group' }>;
  /**
   * An ISO day that the nested titles are formatted against. It comes from the journal and not
   * straight from the device's clock, which may lag behind the newest day.
   */
  today: string;
};

function JournalGroup({ group, today, ...context }: GroupProps) {
  // Groups start closed, and their days are given no `startsOpen`. Opening a group therefore lists
  // day summaries, and runs are requested as single days are opened.
  const [open, setOpen] = useState(false);
  const title = useLocalized(groupTitle)(group.span);
  // The hook is called once here and the function it returns is used for each day, since hooks may
  // not be called inside the loop below.
  const titleOf = useLocalized(dayTitle);
  return (
    <>
      <JournalHeader
        title={title}
        counts={group.totals}
        expanded={open}
        onPress={() => setOpen(!open)}
      />
      <Collapsible open={open} surface={colors.card}>
        <LazyRows>
          {group.days.map((day) => (
            <JournalDayBlock
              key={day.date}
              {...context}
              nested
              title={titleOf(day.date, today)}
              day={day}
            />
          ))}
        </LazyRows>
      </Collapsible>
    </>
  );
}

const styles = StyleSheet.create({
  column: { gap: 10 },
  title: { marginTop: 12, fontFamily: fonts.bodyBold, fontSize: 20 },
  spinner: { alignSelf: 'center', marginVertical: 16 },
  note: { textAlign: 'center', paddingVertical: 4 },
});
