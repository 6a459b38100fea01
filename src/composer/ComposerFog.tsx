/*
 * Draws a gradient in the background colour along the bottom of its parent, letting touches
 * through.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { colors, withAlpha } from '@/ui/tokens/colors';

/**
 * Clear at the top, densest at the bottom, but never opaque.
 */
const COLORS = [
  withAlpha(colors.bg, 0),
  withAlpha(colors.bg, 0.45),
  withAlpha(colors.bg, 0.6),
] as const;
/**
 * Pairs with `COLORS` by index, so both need the same length.
 */
const LOCATIONS = [0, 0.45, 1] as const;

/** Fades the content that scrolls under a floating composer. */
export function ComposerFog({ height }: { height: number }) {
  return <LinearGradient colors={COLORS} locations={LOCATIONS} style={[styles.fog, { height }]} />;
}

const styles = StyleSheet.create({
  fog: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
});
