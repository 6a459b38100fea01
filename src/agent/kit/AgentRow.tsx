/*
 * Lays out one pressable list row: an avatar, the texts, and a narrow column with the time above a
 * marker. The texts are wrapped in `Private`, while the avatar, the time and the marker stay
 * outside it.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { rowStyles } from './rowStyles';

/**
 * The remaining props go to the `TapTarget`, but the row sets `style` and `pressedStyle` after the
 * spread, so its own values win.
 */
type Props = Omit<ComponentProps<typeof TapTarget>, 'children'> & {
  avatar: ReactNode;
  /** The two lines of text. */
  children: ReactNode;
  time?: string;
  /** Under the time: a dot, a pin or a count. */
  marker?: ReactNode;
};

/** The layout of a dialog or an assignment in a list. */
export function AgentRow({ avatar, children, time, marker, ...press }: Props) {
  return (
    <TapTarget {...press} style={styles.row} pressedStyle={rowStyles.pressed}>
      {avatar}
      <View style={styles.body}>
        <Private style={styles.texts}>{children}</Private>
        <View style={styles.meta}>
          <AppText style={rowStyles.time}>{time}</AppText>
          <View style={styles.marker}>{marker}</View>
        </View>
      </View>
    </TapTarget>
  );
}

/**
 * The bottom line belongs to `body`, so it starts after the avatar and runs to the right edge. The
 * marker's box is 20 high even when empty, which keeps rows with and without a marker alike.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 16 },
  body: {
    flex: 1,
    flexDirection: 'row',
    gap: 10,
    paddingVertical: 12,
    paddingRight: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  meta: { alignItems: 'flex-end', justifyContent: 'space-between' },
  marker: { height: 20, justifyContent: 'center' },
});
