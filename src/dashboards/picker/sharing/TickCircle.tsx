/*
 * Draws an empty ring, or a filled one with a tick when `on`. It handles no presses and carries no
 * accessibility state; the row around it has to do both.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/tokens/colors';
import { TickGlyph } from '../glyphs';

export function TickCircle({ on }: { on: boolean }) {
  return <View style={[styles.ring, on && styles.on]}>{on && <TickGlyph />}</View>;
}

const styles = StyleSheet.create({
  ring: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 1.8,
    borderColor: '#C5CAD8',
    alignItems: 'center',
    justifyContent: 'center',
  },
  on: { borderColor: colors.brand, backgroundColor: colors.brand },
});
