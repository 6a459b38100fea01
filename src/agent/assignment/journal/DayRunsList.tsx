/*
 * Lists one day's runs page by page, with a button that loads, reveals or folds away the pages
 * after the first. The store's entry supplies the pages and the cursor, while this component keeps
 * just whether the further pages are revealed. Folding them leaves them loaded, so revealing them
 * again needs no request. Each run becomes a line through runRow, and a sent run with a message
 * can be pressed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AssignmentRun } from '@/api/agent/run';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Collapsible } from '@/ui/motion/Collapsible';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { homeStyles } from '../../kit/rowStyles';
import { assignmentStyles as shared } from '../assignmentStyles';
import { runRow } from './journalLabels';
import type { DayRuns } from './journalStore';

export type OpenRelease = (run: AssignmentRun) => void;

type Props = {
  entry: DayRuns;
  count: number;
  onLoadMore: () => Promise<void>;
  onOpenRelease?: OpenRelease;
};

/** A day's first runs, and a button for the rest. */
export function DayRunsList({
  entry: { pages, cursor, loading },
  count,
  onLoadMore,
  onOpenRelease,
}: Props) {
  const t = useT();
  const [revealed, setRevealed] = useState(false);
  // The default covers an entry with no pages yet, which JournalDayBlock renders inside its closed
  // Collapsible.
  const [first = [], ...further] = pages;
  const loaded = pages.flat().length;
  const shown = revealed ? loaded : first.length;
  const hidden = loaded - shown;
  // How many runs the button offers. With a count of 55, a first page of 5 and a cursor, this is
  // 50. Once the other 50 are loaded and revealed and the cursor is gone, it is 0 and the button
  // folds. After folding, 50 are hidden and it is 50 again. The minimum of 1 keeps the button when
  // a cursor remains although the count is already reached.
  const more = hidden > 0 || cursor ? Math.max(count - shown, hidden, 1) : 0;
  const lines = (runs: AssignmentRun[]) =>
    runs.map((run) => <RunLine key={run.id} run={run} onOpen={onOpenRelease} />);

  async function toggle() {
    // A request is needed only if nothing loaded is hidden. Waiting for it before revealing lets
    // the new page arrive in a closed Collapsible, which then opens with its content.
    if (more > 0 && hidden === 0) await onLoadMore();
    // `more` is still the value from the press, not the one after loading. So a press on "more"
    // reveals, and a press on "less", where it was 0, folds.
    setRevealed(more > 0);
  }

  // The button outlives `more` reaching 0 as long as there are further pages, since it is then the
  // way to fold them.
  return (
    <View>
      {lines(first)}
      {further.map((page, index) => (
        <Collapsible key={index} open={revealed} surface={colors.card}>
          {lines(page)}
        </Collapsible>
      ))}
      {(more > 0 || further.length > 0) && (
        <TapTarget
          aria-expanded={revealed}
          aria-busy={loading}
          disabled={loading}
          onPress={() => void toggle()}
          style={[styles.line, styles.more]}
        >
          <AppText style={[shared.link, shared.grow]}>
            {more > 0 ? t('agent.jrMore', { n: more }) : t('chat.less')}
          </AppText>
          {loading ? (
            <RainbowSpinner size={16} />
          ) : (
            <DisclosureChevron open={more === 0} color={colors.brand} />
          )}
        </TapTarget>
      )}
    </View>
  );
}

function RunLine({ run, onOpen }: { run: AssignmentRun; onOpen?: OpenRelease }) {
  const t = useT();
  const { time, kind, mark, text } = useLocalized(runRow)(run);
  // The dimming follows two rules: the time is dimmed for runs with a mark, the text for those not
  // sent. A run still going has no mark, so its time stays dark beside a dimmed text. The dash
  // appears just between a mark and a reason, so a missing reason leaves no loose dash.
  const content = (
    <>
      <AppText tabular numberOfLines={1} style={[shared.body, mark !== null && styles.dimmed]}>
        {time}
      </AppText>
      <AppText style={[shared.body, shared.grow, kind !== 'sent' && styles.dimmed]}>
        {mark && (
          <AppText variant="bodyMedium" style={kind === 'failed' ? styles.failed : styles.skipped}>
            {mark}
          </AppText>
        )}
        {mark && text ? ` — ${text}` : text}
      </AppText>
    </>
  );
  // A run opens only with a handler, a sent status and a message id. Otherwise it is a plain view,
  // so it is not offered as something to press.
  if (!onOpen || kind !== 'sent' || !run.message_id)
    return <View style={styles.line}>{content}</View>;
  return (
    <TapTarget
      accessibilityHint={t('agent.jrOpenRelease')}
      onPress={() => onOpen(run)}
      style={styles.line}
      pressedStyle={shared.pressed}
    >
      {content}
    </TapTarget>
  );
}

const styles = StyleSheet.create({
  line: {
    ...homeStyles.divided,
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 11,
    paddingHorizontal: 16,
  },
  more: { alignItems: 'center' },
  dimmed: { color: colors.textTertiary },
  skipped: { color: colors.warnInk },
  failed: { color: colors.bad },
});
