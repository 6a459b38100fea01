/*
 * Draws one pressable row of a list, with its texts in the middle and an ending chosen by two
 * flags. A busy row ends in a spinner and is disabled, a destructive one has no chevron, and any
 * other row ends in a chevron.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { TapTarget } from '@/ui/controls/TapTarget';
import { IconTile } from '@/ui/icons/IconTile';
import type { IconProps } from '@/ui/icons/lineIcon';
import { RowChevron } from '@/ui/lists/RowChevron';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors, pressedFill } from '@/ui/tokens/colors';

type Props = {
  label: string;
  /** Under the label. */
  caption?: string;
  /** At the right end. */
  value?: string;
  /**
   * A component and not an element, so that the row itself sets the icon's size and colour.
   */
  Icon?: ComponentType<IconProps>;
  /** An action, where the other rows lead somewhere. */
  destructive?: boolean;
  /** Shows a spinner and ignores presses. */
  busy?: boolean;
  onPress: () => void;
};

export function ProfileRow(props: Props) {
  const { label, caption, value, Icon, destructive = false, busy = false, onPress } = props;
  // Caption and value are tested with a ternary, because `'' && ...` would leave a bare string
  // inside a view, where React Native expects text to stand in a Text.
  return (
    <TapTarget
      disabled={busy}
      aria-busy={busy}
      onPress={onPress}
      style={styles.row}
      pressedStyle={styles.pressed}
    >
      {Icon && (
        <IconTile size={34} radius={11}>
          <Icon size={19} color={colors.brand} />
        </IconTile>
      )}
      <View style={styles.texts}>
        <AppText style={[styles.label, destructive && styles.destructive]}>{label}</AppText>
        {caption ? <AppText variant="caption">{caption}</AppText> : null}
      </View>
      {value ? <AppText variant="caption">{value}</AppText> : null}
      {busy && <RainbowSpinner size={18} />}
      {!destructive && !busy && <RowChevron />}
    </TapTarget>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 9,
  },
  pressed: { backgroundColor: pressedFill },
  texts: { flex: 1, minWidth: 0 },
  label: { fontSize: 16 },
  destructive: { color: colors.bad, textAlign: 'center' },
});
