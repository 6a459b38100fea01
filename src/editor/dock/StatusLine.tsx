/*
 * Lays out a job's status as one row: an icon, a title, a detail, an optional clock and an
 * optional action. The row itself opens the history, while the action is a separate button beside
 * it. The two marks are ready-made icons for finished and failed states.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { AppText } from '@/ui/text/AppText';
import { useElapsedLabel } from '@/ui/timing/elapsedLabel';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { radii } from '@/ui/tokens/shape';
import { ExclamationIcon } from '../cards/ExclamationIcon';
import { TapButton } from '../TapButton';

type Props = {
  icon: ReactNode;
  title: string;
  /**
   * May be empty; the spoken label is then the title alone, without a trailing full stop.
   */
  sub: string;
  /** Shows a running clock. */
  since?: string;
  /**
   * Disabling the action leaves the rest of the row tappable.
   */
  action?: { label: string; onPress: () => void; disabled?: boolean };
  /** Opens the history. */
  onPress: () => void;
};

/**
 * The two buttons are siblings, not nested, so a tap on the action doesn't also open the history.
 */
export function StatusLine({ icon, title, sub, since, action, onPress }: Props) {
  const t = useT();
  // Called without a start time too, since hooks must run on every render; an empty label draws no
  // clock.
  const elapsed = useElapsedLabel(since);
  return (
    <View style={styles.line}>
      <TapButton
        label={sub ? `${title}. ${sub}` : title}
        accessibilityHint={t('dashEditor.openHistory')}
        style={styles.main}
        onPress={onPress}
      >
        {icon}
        <AppText numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <Private style={styles.sub}>
          <AppText numberOfLines={1} style={styles.subText}>
            {sub}
          </AppText>
        </Private>
        {elapsed ? (
          <AppText tabular style={styles.subText}>
            {elapsed}
          </AppText>
        ) : null}
        <DisclosureChevron open size={14} />
      </TapButton>
      {action && (
        <TapButton
          disabled={action.disabled}
          hitSlop={6}
          style={styles.action}
          onPress={action.onPress}
        >
          <AppText style={styles.actionText}>{action.label}</AppText>
        </TapButton>
      )}
    </View>
  );
}

/**
 * A radius of 11 on a size of 22 makes a circle.
 */
export function OkMark() {
  return (
    <IconTile size={22} radius={11} tint={colors.okSoft}>
      <CheckIcon size={13} color={colors.ok} />
    </IconTile>
  );
}

/**
 * Has the same size as OkMark, so titles start at the same place after success and failure.
 */
export function FailMark() {
  return (
    <IconTile size={22} radius={11} tint={colors.badSoft}>
      <ExclamationIcon size={14} color={colors.bad} />
    </IconTile>
  );
}

/**
 * The detail takes the width that the title leaves. A long title can shrink, and both are cut to
 * one line, so the row keeps its height of 44.
 */
const styles = StyleSheet.create({
  line: { height: 44, flexDirection: 'row', alignItems: 'center' },
  main: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
  },
  title: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 14 },
  sub: { flex: 1 },
  subText: { fontSize: 13, color: colors.textTertiary },
  action: {
    height: 32,
    marginRight: 6,
    paddingHorizontal: 13,
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.brandSoft,
  },
  actionText: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.brand },
});
