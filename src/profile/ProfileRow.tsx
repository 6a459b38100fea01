import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GroupSep } from '../ui/lists/InsetGroup';
import { AppText } from '../ui/text/AppText';
import { colors, pressedFill } from '../ui/tokens/colors';
import { tap } from '../ui/tokens/haptics';

type Props = {
  label: string;
  value?: string;
  /** A second line, for a hint too long to stand beside the label. */
  sub?: string;
  first?: boolean;
  /** Given for one of several choices. */
  selected?: boolean;
  destructive?: boolean;
  onPress: () => void;
  children?: ReactNode;
};

export function ProfileRow(props: Props) {
  const { label, value, first = false, selected, destructive = false, onPress, children } = props;
  return (
    <>
      {!first && <GroupSep />}
      <Pressable
        role={selected === undefined ? 'button' : 'radio'}
        aria-checked={selected}
        onPress={() => {
          tap();
          onPress();
        }}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={[styles.label, destructive && styles.destructive]}>
            {label}
          </AppText>
          {props.sub && <AppText variant="caption">{props.sub}</AppText>}
        </View>
        {value && <AppText variant="caption">{value}</AppText>}
        {children}
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
  },
  pressed: { backgroundColor: pressedFill },
  texts: { flex: 1, gap: 1, paddingVertical: 8 },
  label: { fontSize: 16 },
  destructive: { color: colors.bad },
});
