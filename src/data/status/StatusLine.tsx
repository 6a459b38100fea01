/*
 * Turns the state of a source into a short status text with a coloured dot or a spinner before it.
 * The text and the look are chosen separately but test the statuses in the same order, so a new
 * status needs a branch in both. The text functions are exported for use without the line, and all
 * variants end in one private layout component.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';
import type { SourceProblem } from '@/api/data/connection';
import { useT, type Translate } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { Dot } from './Dot';
import { problemStatusKey } from './problems';
import { minutesSince } from './times';

/** Warning text on a light background, where `colors.warn` is too faint to read. */
export const WARN_TEXT = '#9A5B00';

type SourceState = {
  status: string;
  lastSyncAt?: string | null;
  percent?: number | null;
  problem?: SourceProblem | null;
};

/**
 * `center` only concerns the layout, so it is split off and the rest goes to `statusText` as it
 * is.
 */
export function StatusLine({ center, ...state }: SourceState & { center?: boolean }) {
  const line = { center, text: statusText(state, useT()) };
  if (state.status === 'syncing') return <Line {...line} lead={<RainbowSpinner size={11} />} />;
  if (state.status === 'error')
    return <Line {...line} lead={<Dot color={colors.bad} />} look={styles.bad} />;
  if (state.status === 'stale') return <StatusTextLine {...line} tone="warn" />;
  // Any other status ends here: the dot is in the ok colour if the source has synced before and
  // grey if not.
  return <Line {...line} lead={<Dot color={hasData(state) ? colors.ok : colors.textTertiary} />} />;
}

export function statusText(state: SourceState, t: Translate): string {
  if (state.status === 'syncing') return syncingText(state.percent, t);
  if (state.status === 'error') return t(problemStatusKey(state.problem));
  if (state.status === 'stale') return t('mng.src.statusDelay');
  return t(hasData(state) ? 'mng.src.statusOkShort' : 'mng.src.statusNoData');
}

/**
 * Compares with null because 0 minutes, a sync just now, also counts as having data.
 */
function hasData({ lastSyncAt }: SourceState): boolean {
  return minutesSince(lastSyncAt) !== null;
}

export function StatusTextLine({
  tone,
  text,
  center,
}: {
  tone: 'ok' | 'warn';
  text: string;
  center?: boolean;
}) {
  // The dot takes the tone's own colour, while warning text takes the darker `WARN_TEXT`. An 'ok'
  // text keeps the usual secondary colour.
  const look = tone === 'warn' ? styles.warn : undefined;
  return <Line center={center} lead={<Dot color={colors[tone]} />} text={text} look={look} />;
}

export function syncingText(percent: number | null | undefined, t: Translate): string {
  // The loose comparison catches both null and undefined but lets 0 through, which shows as 0
  // percent. A value of 12.5 is shown as 13.
  if (percent == null) return t('mng.src.statusSyncing');
  return t('mng.src.statusSyncingPct', { pct: Math.round(percent) });
}

type LineProps = { lead: ReactNode; text: string; look?: TextStyle; center?: boolean };

/**
 * `look` comes after the base text style so that its font and colour win.
 */
function Line({ lead, text, look, center = false }: LineProps) {
  return (
    <View style={[styles.line, center && styles.centered]}>
      {lead}
      <AppText style={[styles.text, look]}>{text}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 2 },
  centered: { justifyContent: 'center' },
  text: { flexShrink: 1, fontSize: 13, color: colors.textSecondary },
  bad: { fontFamily: fonts.bodySemi, color: colors.bad },
  warn: { fontFamily: fonts.bodySemi, color: WARN_TEXT },
});
