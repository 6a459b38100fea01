/*
 * Provides the journal's shared rows: the pressable header of a day or group, and the error row
 * that retries a load. The header draws its counts from summaryParts and takes its spoken label
 * from summaryText, so eye and ear get the same numbers. It keeps no state; the parent decides
 * whether it is expanded or loading.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { TapTarget } from '@/ui/controls/TapTarget';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { homeStyles } from '../../kit/rowStyles';
import { assignmentStyles as shared } from '../assignmentStyles';
import { summaryParts, summaryText } from './journalLabels';
import type { RunCounts } from './journalSections';

/**
 * Keyed by the `tone` that summaryParts gives each count, which keeps colors out of the wording
 * code.
 */
const TONES = { ok: colors.ok, warn: colors.warnInk, bad: colors.bad };

type HeaderProps = {
  title: string;
  counts: RunCounts;
  expanded: boolean;
  /**
   * Puts a spinner in place of the chevron but does not disable the press, so a day can be closed
   * again while it loads.
   */
  loading?: boolean;
  nested?: boolean;
  onPress: () => void;
};

/** The header of a day or a group of days. */
export function JournalHeader({
  title,
  counts,
  expanded,
  loading = false,
  nested = false,
  onPress,
}: HeaderProps) {
  // The visible summary is broken into nested colored texts. The label gives screen readers the
  // title and the counts as one continuous string instead.
  const spoken = useLocalized(summaryText)(counts);
  const parts = useLocalized(summaryParts)(counts);
  // Nested headers sit inside a group's card, so they get a divider and the lighter title style.
  // The tint marks a nested day while it is expanded, setting it apart from its neighbors.
  return (
    <TapTarget
      aria-label={`${title}. ${spoken}`}
      aria-expanded={expanded}
      onPress={onPress}
      style={[
        shared.row,
        styles.header,
        nested && homeStyles.divided,
        nested && expanded && styles.tinted,
      ]}
      pressedStyle={shared.pressed}
    >
      <View style={shared.grow}>
        <AppText variant="bodyMedium" style={nested ? shared.body : shared.title}>
          {title}
        </AppText>
        <AppText style={shared.caption}>
          {parts.map(({ key, tone, before, number, after }, index) => (
            <Fragment key={key}>
              {index > 0 && ' · '}
              {before}
              <AppText style={[shared.caption, styles.number, { color: TONES[tone] }]}>
                {number}
              </AppText>
              {after}
            </Fragment>
          ))}
        </AppText>
      </View>
      {loading ? <RainbowSpinner size={16} /> : <DisclosureChevron open={expanded} />}
    </TapTarget>
  );
}

export function RunsLoadError({ onRetry }: { onRetry: () => void }) {
  const t = useT();
  // The whole row is the press target, although just the retry word is styled as a link. It
  // borrows the header's padding so that its text lines up with the titles.
  return (
    <TapTarget onPress={onRetry} style={styles.header}>
      <AppText style={shared.muted}>
        {t('agent.jrLoadError')} ·{' '}
        <AppText style={[shared.muted, shared.link]}>{t('chat.retry')}</AppText>
      </AppText>
    </TapTarget>
  );
}

const styles = StyleSheet.create({
  header: { paddingVertical: 12, paddingHorizontal: 16 },
  tinted: { backgroundColor: '#F7F8FC' },
  number: { fontFamily: fonts.bodySemi },
});
