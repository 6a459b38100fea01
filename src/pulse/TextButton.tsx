import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '../ui/text/AppText';
import { colors } from '../ui/tokens/colors';
import { fonts } from '../ui/tokens/fonts';
import { tap } from '../ui/tokens/haptics';

type Props = { label: string; onPress: () => void; leading?: ReactNode; trailing?: ReactNode };

/** A link-like button in the brand colour. */
export function TextButton({ label, onPress, leading, trailing }: Props) {
  return (
    <Pressable
      role="button"
      hitSlop={8}
      onPress={() => {
        tap();
        onPress();
      }}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      {leading}
      <AppText style={styles.label}>{label}</AppText>
      {trailing}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 36 },
  pressed: { opacity: 0.6 },
  label: { flexShrink: 1, fontFamily: fonts.bodySemi, color: colors.brand },
});
