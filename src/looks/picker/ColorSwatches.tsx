/*
 * Draws a row of palette colours with one more swatch at the end for the user's own colour. The
 * parent owns the choice: `color` decides which swatch is ringed, and a press only calls back. In
 * the large row the last swatch takes on the own colour in use; in the small one it stays a
 * rainbow around the remembered colour.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { PipetteGlyph, PlusIcon } from '@/ui/icons/icons';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { disc } from '@/ui/tokens/shape';
import { ColorFill } from '../color/ColorFill';
import { isHexColor } from '../color/hls';
import { AVATAR_COLOR_LABELS, SCHEDULE_AVATAR_COLORS, type PaletteColor } from '../color/palette';
import { lettersInk } from '../letters';
import { OWN_COLOR_RAINBOW } from './OwnColorPanel';

const SIZE = 34;
const SMALL_SIZE = 28;
/**
 * The ring's outer size is the disc plus twice this: 42 around a large disc, 36 around a small
 * one.
 */
const RING_GAP = 4;
/**
 * Leaves a disc of 28 - 2 * 6 = 16 inside the rainbow.
 */
const OWN_INSET = 6;

type Props = {
  /**
   * A palette name or a hex colour. Any other value leaves the whole row without a ring.
   */
  color: string;
  onPaletteColor: (color: PaletteColor) => void;
  /**
   * Gets no colour: the last swatch only asks the parent to act, even when it already shows one.
   */
  onOwnColor: () => void;
  /** Smaller discs, the last of which shows the remembered own colour. */
  small?: boolean;
  /**
   * Read only in the small row; null or absent shows a plus instead.
   */
  own?: string | null;
};

export function ColorSwatches(props: Props) {
  const { color, onPaletteColor, onOwnColor, small = false } = props;
  const t = useT();
  // Also picks the pipette's ink: on an own colour it follows the brightness, on the rainbow it is
  // white.
  const isOwn = isHexColor(color);
  const face = disc(small ? SMALL_SIZE : SIZE);
  return (
    <View style={styles.row}>
      {SCHEDULE_AVATAR_COLORS.map((name) => (
        <Swatch
          key={name}
          on={name === color}
          small={small}
          label={t(AVATAR_COLOR_LABELS[name])}
          onPress={() => onPaletteColor(name)}
        >
          <ColorFill
            color={name}
            style={[styles.face, face, name === 'neutral' && styles.outlined]}
          />
        </Swatch>
      ))}
      <Swatch on={isOwn} small={small} label={t('agent.iconOwnColor')} onPress={onOwnColor}>
        {isOwn && !small ? (
          <ColorFill color={color} style={[styles.face, face]} />
        ) : (
          <Image source={OWN_COLOR_RAINBOW} style={[styles.face, face]} />
        )}
        {small ? (
          <OwnDisc color={props.own ?? null} />
        ) : (
          <View>
            <PipetteGlyph color={isOwn ? lettersInk(color) : '#FFFFFF'} />
          </View>
        )}
      </Swatch>
    </View>
  );
}

/** The remembered own colour inside the rainbow, or the offer to choose one. */
function OwnDisc({ color }: { color: string | null }) {
  const size = disc(SMALL_SIZE - 2 * OWN_INSET);
  return color ? (
    <ColorFill color={color} style={size} />
  ) : (
    <View style={[size, styles.add]}>
      <PlusIcon size={12} color={colors.text} />
    </View>
  );
}

type SwatchProps = {
  on: boolean;
  small: boolean;
  label: string;
  onPress: () => void;
  children: ReactNode;
};

function Swatch({ on, small, label, onPress, children }: SwatchProps) {
  // Sets the layout box only. The ring lies outside it, so selecting a swatch doesn't shift its
  // neighbours.
  const size = small ? SMALL_SIZE : SIZE;
  function press() {
    // Gives the haptic tick for palette and own colours alike, so callers needn't add one.
    tap();
    onPress();
  }
  return (
    <Pressable
      role="button"
      aria-label={label}
      {...selectedProps(on)}
      hitSlop={small ? 8 : 4}
      onPress={press}
      style={[styles.swatch, { width: size, height: size }]}
    >
      {children}
      {on && (
        <View
          style={[styles.ring, disc(size + 2 * RING_GAP), small && { borderColor: colors.brand }]}
        />
      )}
    </Pressable>
  );
}

/**
 * `face` and `ring` are absolute and have no offsets, so the centring in `swatch` places them; the
 * pipette or the small disc is then drawn over the face. `outlined` gives the neutral disc a
 * visible edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 382,
    paddingHorizontal: 14,
    paddingVertical: 14,
  },
  swatch: { alignItems: 'center', justifyContent: 'center' },
  face: { position: 'absolute' },
  add: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.card },
  outlined: { borderWidth: 1, borderColor: colors.line },
  ring: {
    position: 'absolute',
    borderWidth: 2.5,
    borderColor: colors.text,
  },
});
