/*
 * A one-row card whose whole surface is the button; the action text on the right is only a label,
 * not a press target of its own.
 */
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { cardBase } from '../tokens/shape';

/**
 * Message and action are joined into one spoken label: "Not loaded" and "Retry" are read as "Not
 * loaded. Retry".
 */
type Props = {
  message: string;
  actionLabel: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Says that something didn't load, and loads it again when pressed. */
export function RetryBanner({ message, actionLabel, onPress, style }: Props) {
  return (
    <Pressable
      role="button"
      aria-label={`${message}. ${actionLabel}`}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed, style]}
    >
      <AppText style={styles.message}>{message}</AppText>
      <AppText variant="bodyMedium" style={styles.action}>
        {actionLabel}
      </AppText>
    </Pressable>
  );
}

/**
 * The message takes the free width, which pushes the action to the right edge and lets long
 * messages wrap.
 */
const styles = StyleSheet.create({
  card: {
    ...cardBase,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 12,
  },
  pressed: { opacity: 0.6 },
  message: { flex: 1, fontSize: 14, color: colors.textSecondary },
  action: { fontSize: 14, color: colors.brand },
});
