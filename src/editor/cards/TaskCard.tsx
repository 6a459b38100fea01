/*
 * Provides the common frame of the job cards: an animated panel with a tinted icon, a title, an
 * optional subtitle and the children below. A link row to close the card is exported beside it,
 * and so is the layout transition, which lets a child move in step with the panel when the height
 * changes.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { TapTarget } from '@/ui/controls/TapTarget';
import { ChevronRightIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';

/**
 * A damping ratio of 1 is critical damping: the panel settles without bouncing past its new size.
 */
export const TASK_CARD_LAYOUT = LinearTransition.springify(380).dampingRatio(1);

/** The space above a card; 24 by default. */
export type TaskCardGap = { gap?: number };

type Props = TaskCardGap & {
  icon: ReactNode;
  /**
   * Background of the icon tile only; the panel keeps its own colour.
   */
  tint: string;
  title: string;
  subtitle?: string;
  testID: string;
  children: ReactNode;
};

/** The panel and header that all cards of a change job share. */
export function TaskCard({ gap = 24, icon, tint, title, subtitle, testID, children }: Props) {
  return (
    <Animated.View
      layout={TASK_CARD_LAYOUT}
      testID={testID}
      style={[styles.card, { marginTop: gap }]}
    >
      <View style={styles.header}>
        <IconTile size={36} radius={12} tint={tint}>
          {icon}
        </IconTile>
        <View style={styles.titles}>
          <AppText style={styles.title}>{title}</AppText>
          {subtitle ? (
            <AppText variant="caption" tabular>
              {subtitle}
            </AppText>
          ) : null}
        </View>
      </View>
      {children}
    </Animated.View>
  );
}

/**
 * Meant as the last child: its top hairline separates it from the content above.
 */
export function CardLink({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <TapTarget onPress={onPress} style={styles.link}>
      <AppText style={styles.linkText}>{label}</AppText>
      <ChevronRightIcon size={16} color={colors.brand} />
    </TapTarget>
  );
}

/**
 * The bottom padding is 6 instead of 16, because the closing row is at least 44 high and brings
 * its own space.
 */
const styles = StyleSheet.create({
  card: {
    ...cardBase,
    borderRadius: 22,
    padding: 16,
    paddingBottom: 6,
    gap: 14,
    overflow: 'hidden',
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  titles: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.bodySemi, fontSize: 17, lineHeight: 22 },
  link: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
  linkText: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.brand },
});
