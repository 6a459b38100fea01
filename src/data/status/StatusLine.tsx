import type { ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';
import type { SourceProblem } from '../../api/data/connection';
import { useT, type Translate } from '../../i18n/translate';
import { RainbowSpinner } from '../../ui/motion/RainbowSpinner';
import { AppText } from '../../ui/text/AppText';
import { colors } from '../../ui/tokens/colors';
import { fonts } from '../../ui/tokens/fonts';
import { Dot } from './Dot';
import { problemStatusKey } from './problems';
import { minutesSince } from './times';

/** Warning text on a light background, where `colors.warn` is too faint to read. */
export const WARN_TEXT = '#9A5B00';

type Props = {
  status: string;
  lastSyncAt?: string | null;
  percent?: number | null;
  problem?: SourceProblem | null;
  center?: boolean;
};

export function StatusLine({ status, lastSyncAt, percent, problem, center }: Props) {
  const t = useT();
  if (status === 'syncing') {
    return (
      <Line center={center} lead={<RainbowSpinner size={11} />} text={syncingText(percent, t)} />
    );
  }
  if (status === 'error') {
    const text = t(problemStatusKey(problem));
    return <Line center={center} lead={<Dot color={colors.bad} />} text={text} look={styles.bad} />;
  }
  if (status === 'stale')
    return <StatusTextLine center={center} tone="warn" text={t('mng.src.statusDelay')} />;
  if (minutesSince(lastSyncAt) === null) {
    return (
      <Line
        center={center}
        lead={<Dot color={colors.textTertiary} />}
        text={t('mng.src.statusNoData')}
      />
    );
  }
  return <StatusTextLine center={center} tone="ok" text={t('mng.src.statusOkShort')} />;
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
  const look = tone === 'warn' ? styles.warn : undefined;
  return <Line center={center} lead={<Dot color={colors[tone]} />} text={text} look={look} />;
}

export function syncingText(percent: number | null | undefined, t: Translate): string {
  if (percent == null) return t('mng.src.statusSyncing');
  return t('mng.src.statusSyncingPct', { pct: Math.round(percent) });
}

type LineProps = { lead: ReactNode; text: string; look?: TextStyle; center?: boolean };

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
