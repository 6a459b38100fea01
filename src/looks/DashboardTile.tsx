/*
 * Draws a square dashboard tile over a colour fill, with letters if the look has them and its icon
 * otherwise. Empty letters count as none. The caller sets both the tile and icon sizes, while the
 * letters scale with the tile.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { ColorFill } from './color/ColorFill';
import { lettersInk } from './letters';
import type { TileLook } from './look';
import { CenteredSprite } from './sprites/Sprite';

type Props = {
  look: TileLook;
  size: number;
  radius: number;
  /** The size of the icon. */
  inner: number;
};

export function DashboardTile({ look: { icon, letters, color }, size, radius, inner }: Props) {
  // At size 50 a single letter is 25 high and two or more are 20, on a line of 28. `Array.from`
  // counts code points, so an emoji made of a surrogate pair is still one letter.
  return (
    <ColorFill
      aria-hidden
      testID="dashboard-tile"
      color={color}
      style={[
        styles.tile,
        color === 'neutral' && styles.outlined,
        { width: size, height: size, borderRadius: radius },
      ]}
    >
      {letters ? (
        <AppText
          allowFontScaling={false}
          style={[
            styles.letters,
            {
              color: lettersInk(color),
              fontSize: Math.round(size * (Array.from(letters).length > 1 ? 0.4 : 0.5)),
              lineHeight: Math.round(size * 0.56),
            },
          ]}
        >
          {letters}
        </AppText>
      ) : (
        <CenteredSprite n={icon} size={inner} />
      )}
    </ColorFill>
  );
}

/**
 * `outlined` comes after `tile` in the style list, so its full border replaces the hairline.
 */
const styles = StyleSheet.create({
  tile: {
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: withAlpha(colors.text, 0.06),
  },
  outlined: { borderWidth: 1, borderColor: colors.line },
  letters: { fontFamily: fonts.bodySemi, letterSpacing: -0.3, textAlign: 'center' },
});
