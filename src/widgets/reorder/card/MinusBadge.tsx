/*
 * Draws a round minus button whose touch area is larger than the visible badge. While it is
 * pressed, the badge inside fades and shrinks, but the touch area keeps its size.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/platform/display/svg';
import { colors } from '@/ui/tokens/colors';

type MinusBadgeProps = { label: string; disabled: boolean; onPress: () => void };

/** The remove button on a card's corner. */
export function MinusBadge({ label, disabled, onPress }: MinusBadgeProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      style={styles.target}
    >
      {({ pressed }) => (
        <View style={[styles.badge, pressed && styles.pressed]}>
          <Svg width={13} height={13} viewBox="0 0 13 13">
            <Path d="M1.25 6.5h10.5" stroke={colors.text} strokeWidth={1.9} strokeLinecap="round" />
          </Svg>
        </View>
      )}
    </Pressable>
  );
}

/**
 * With the margin on both sides the touch area measures 24 + 2 × 12 = 48 across.
 */
const SIZE = 24;
/** The hit slop. */
const MARGIN = 12;

/**
 * The negative margin takes back what the padding adds, so in the layout the button counts as 24
 * wide and its owner can place it by the visible badge. The outline offset of 2 - 12 = -10 pulls
 * the ring inwards to 2 outside the badge.
 */
const styles = StyleSheet.create({
  target: {
    margin: -MARGIN,
    padding: MARGIN,
    alignSelf: 'flex-start',
    borderRadius: SIZE / 2 + MARGIN,
    // The focus ring goes around the visible badge.
    outlineOffset: 2 - MARGIN,
  },
  badge: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(229, 232, 242, 0.96)',
  },
  pressed: { opacity: 0.76, transform: [{ scale: 0.88 }] },
});
