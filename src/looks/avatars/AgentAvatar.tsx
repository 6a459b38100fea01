/*
 * Draws an agent's round avatar: a coloured disc with the catalogue picture and, around it, a sign
 * of the agent's state. The stored icon is first turned into a catalogue number, with a default
 * picture for values that don't resolve. A dashed avatar returns early with the picture alone.
 * Otherwise `off` swaps the whole disc for a greyed one with a pause glyph, and the other states
 * lay a ring, spinner or badge over it without changing the layout.
 */
import { StyleSheet, View } from 'react-native';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { avatarIconNumber } from '../catalogue/agentIcons';
import { ColorFill } from '../color/ColorFill';
import { desaturate, isHexColor, luma, rgbOf } from '../color/hls';
import { colorGradient, paletteEntry } from '../color/palette';
import { CenteredSprite } from '../sprites/Sprite';
import { AgentGlyph } from './AgentGlyph';

export type AvatarState = 'new' | 'run' | 'err' | 'off' | null;

type Props = {
  /** A stored icon value. */
  icon?: string | null;
  color?: string | null;
  size?: number;
  state?: AvatarState;
  /** The placeholder of an assignment that doesn't exist yet; it ignores colour and state. */
  dashed?: boolean;
};

/**
 * Used both for the ring's size and for its negative offset in `around`; the two must agree or the
 * ring is off centre.
 */
const RING_GAP = 5;
const RING_WIDTH = 2.5;

/** Takes up `size` × `size`; rings and the badge reach outside that. */
export function AgentAvatar({ icon, color, size = 48, state = null, dashed = false }: Props) {
  const n = avatarIconNumber(icon);
  if (dashed) {
    return (
      <View style={[disc(size), styles.dashed]}>
        <CenteredSprite n={n} size={Math.round(size * 0.58)} />
      </View>
    );
  }
  // For size 48 the ring box is 58 and starts at -5. The border of 2.5 lies inside that box, which
  // leaves 2.5 free between ring and disc.
  const ringSize = size + 2 * RING_GAP;
  return (
    <View style={{ width: size, height: size }}>
      {state === 'off' ? (
        <PausedDisc color={color} size={size} />
      ) : (
        <ColorFill color={color} style={disc(size)}>
          <CenteredSprite n={n} size={Math.round(size * 0.62)} />
        </ColorFill>
      )}
      {state === 'new' && <View style={[styles.around, styles.ring, disc(ringSize)]} />}
      {state === 'run' && (
        <RainbowSpinner
          size={ringSize}
          thickness={RING_WIDTH}
          periodMs={1600}
          style={styles.around}
        />
      )}
      {state === 'err' && <AvatarErrBadge />}
    </View>
  );
}

/** Places itself at the lower right of its parent. */
export function AvatarErrBadge() {
  // The badge stays 27 across whatever the avatar's size. Its border in the page colour takes 2.5
  // on each side, so 22 of red remain.
  return (
    <View style={[disc(27), styles.badge]}>
      <AppText allowFontScaling={false} style={styles.mark}>
        !
      </AppText>
    </View>
  );
}

function PausedDisc({ color, size }: { color: Props['color']; size: number }) {
  const [top, bottom] = colorGradient(color);
  // A custom hex colour has no ink in the palette, so the lower gradient colour decides: above
  // 0.62 of full luma, about 158 of 255, the glyph takes the neutral ink, below that white.
  const ownInk = luma(rgbOf(bottom)) / 255 > 0.62 ? paletteEntry('neutral').ink : '#FFFFFF';
  const ink = isHexColor(color) ? ownInk : paletteEntry(color).ink;
  return (
    <ColorFill colors={[desaturate(top), desaturate(bottom)]} style={[disc(size), styles.paused]}>
      <AgentGlyph name="pause" color={desaturate(ink)} size={Math.round(size * 0.5)} />
    </ColorFill>
  );
}

function disc(size: number) {
  return { width: size, height: size, borderRadius: size / 2 };
}

/**
 * The signs let touches through, since they reach past the avatar and would otherwise catch taps
 * meant for what is around it.
 */
const styles = StyleSheet.create({
  dashed: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: '#AEB6D8',
  },
  paused: { opacity: 0.55 },
  around: { position: 'absolute', left: -RING_GAP, top: -RING_GAP, pointerEvents: 'none' },
  ring: { borderWidth: RING_WIDTH, borderColor: colors.brand },
  badge: {
    position: 'absolute',
    right: -5.5,
    bottom: -5.5,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2.5,
    borderColor: colors.bg,
    backgroundColor: colors.bad,
    pointerEvents: 'none',
  },
  mark: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 18, color: '#FFFFFF' },
});
