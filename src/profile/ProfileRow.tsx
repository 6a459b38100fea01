import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { GroupSep } from '../ui/lists/InsetGroup';
import { AppText } from '../ui/text/AppText';
import { colors, pressedFill } from '../ui/tokens/colors';
import { tap } from '../ui/tokens/haptics';

type Props = {
  label: string;
  value?: string;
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
        <AppText numberOfLines={1} style={[styles.label, destructive && styles.destructive]}>
          {label}
        </AppText>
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
  label: { flex: 1, fontSize: 16 },
  destructive: { color: colors.bad },
});
