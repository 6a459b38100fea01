/*
 * Draws the pins and their text labels over a feed. A pin's look picks both its fill and its
 * content, while its shape and movements are all built around the bottom left corner, the tip that
 * marks the commented spot. The label is a separate piece, positioned to one side of a pin by the
 * same box size that the geometry code uses.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { PIN_LABEL_MAX, PIN_RING, type PinLook } from '@/lib/pages/commentProtocol';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { TapButton } from '../TapButton';
import { PIN_BOX } from './pinGeometry';

/**
 * Without onPress the pin is exposed as a labelled image instead of a button.
 */
type Props = { number: number; look: PinLook; open?: boolean; label: string; onPress?: () => void };

/** One pin of the feed; a widget's page draws its own to match. */
export function PinDrop({ number, look, open, label, onPress }: Props) {
  // The ring's padding shows as the border around the coloured drop. Only a draft shows its
  // number; the other looks replace it with a spinner or a tick.
  const drop = (
    <View style={[styles.ring, open && styles.open]}>
      <View style={[styles.drop, { backgroundColor: FILLS[look] }]}>
        {look === 'draft' && <AppText style={styles.number}>{number}</AppText>}
        {look === 'work' && <RainbowSpinner size={15} />}
        {look === 'done' && <CheckIcon size={16} color={colors.card} />}
      </View>
    </View>
  );
  // The hook stands left of the &&, so it is called on every render, as hooks must be. With
  // reduced motion the pin simply appears at full size.
  return (
    <Animated.View style={[styles.fromTip, !useReducedMotion() && ENTRANCE]}>
      {onPress ? (
        <TapButton label={label} hitSlop={8} onPress={onPress}>
          {drop}
        </TapButton>
      ) : (
        <View accessible role="img" aria-label={label}>
          {drop}
        </View>
      )}
    </Animated.View>
  );
}

/**
 * The side names a style directly, and the two read crosswise: a label on the left is anchored by
 * its right edge, 4 beyond the pin's box. The outer box has a fixed width, and its alignment
 * pushes a short pill towards the pin. Longer text is cut to one line, and touches pass through.
 */
export function PinLabel({ text, side }: { text: string; side: 'left' | 'right' }) {
  return (
    <Private pointerEvents="none" style={[styles.label, styles[side]]}>
      <View style={styles.pill}>
        <AppText numberOfLines={1} style={styles.labelText}>
          {text}
        </AppText>
      </View>
    </Private>
  );
}

/**
 * Keyed by look, so a new look needs an entry here as well as its content in the drop.
 */
const FILLS = { draft: colors.brand, work: colors.card, done: colors.ok };

const ENTRANCE = {
  animationName: { from: { transform: [{ scale: 0.1 }] }, to: { transform: [{ scale: 1 }] } },
  animationDuration: 260,
};

/**
 * Both transform origins sit at the tip, so neither the entrance nor the 1.2 scale of an open pin
 * moves it off its spot. The open style comes after the ring's and replaces its shadow with a
 * halo.
 */
const styles = StyleSheet.create({
  fromTip: { transformOrigin: 'left bottom' },
  ring: {
    width: PIN_BOX,
    height: PIN_BOX,
    padding: PIN_RING,
    borderRadius: PIN_BOX / 2,
    borderBottomLeftRadius: 6,
    backgroundColor: colors.card,
    boxShadow: '0 4px 12px rgba(18, 23, 43, 0.3)',
    transformOrigin: 'left bottom',
  },
  open: { transform: [{ scale: 1.2 }], boxShadow: `0 0 0 3px ${withAlpha(colors.brand, 0.45)}` },
  drop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    borderBottomLeftRadius: 4,
  },
  number: { fontFamily: fonts.bodyBold, fontSize: 13, color: colors.card },
  label: { position: 'absolute', bottom: 3, width: PIN_LABEL_MAX },
  right: { left: PIN_BOX + 4, alignItems: 'flex-start' },
  left: { right: PIN_BOX + 4, alignItems: 'flex-end' },
  pill: {
    maxWidth: '100%',
    height: 24,
    paddingHorizontal: 10,
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.card,
    boxShadow: '0 2px 8px rgba(18, 23, 43, 0.18)',
  },
  labelText: { fontSize: 12.5 },
});
