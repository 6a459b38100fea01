/*
 * Draws a system's square plate, hidden from screen readers, in one of three ways: the weather
 * sign, the logo image on a white card, or letters on the system's colour. The picture, corners
 * and badge are sized as shares of the plate's side, so they scale together.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CloudIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import type { SystemEntry } from './systemEntry';
import { WeatherGlyph } from './WeatherGlyph';

/** The plate's corner radius as a share of its side. */
export const LOGO_CORNER = 0.31;

/**
 * Takes just the fields that decide the look, so a caller needs no complete entry.
 */
type Props = { sys: Pick<SystemEntry, 'glyph' | 'logo' | 'bg' | 'mark' | 'badge'>; size?: number };

export function SysLogo({ sys, size = 40 }: Props) {
  // At the default size of 40 the corner radius is 40 × 0.31 = 12.4.
  const plate = [styles.centered, { width: size, height: size, borderRadius: size * LOGO_CORNER }];
  // Checked before the logo, so a glyph wins. The built-in weather row has no logo and would
  // otherwise end up as letters.
  if (sys.glyph === 'weather') {
    return (
      <View aria-hidden style={[plate, styles.white]}>
        <WeatherGlyph size={size * 0.72} />
      </View>
    );
  }
  if (!sys.logo) {
    return (
      <View aria-hidden style={[plate, { backgroundColor: sys.bg }]}>
        <AppText numberOfLines={1} style={styles.mark}>
          {sys.mark}
        </AppText>
      </View>
    );
  }
  return (
    <View aria-hidden style={[plate, styles.white]}>
      <Image
        source={sys.logo}
        resizeMode="contain"
        fadeDuration={0}
        style={{ width: size * 0.66, height: size * 0.66 }}
      />
      {sys.badge === 'cloud' && <CloudBadge plateSize={size} />}
    </View>
  );
}

function CloudBadge({ plateSize }: { plateSize: number }) {
  // On a plate of 40 the badge is 15.2 wide with a top left corner of 7.6, and its icon rounds
  // from 9.6 to 10.
  const side = plateSize * 0.38;
  const shape = {
    width: side,
    height: side,
    borderTopLeftRadius: side * 0.5,
    borderBottomRightRadius: side * 0.3,
  };
  return (
    <View style={[styles.centered, styles.badge, shape]}>
      <CloudIcon size={Math.round(plateSize * 0.24)} />
    </View>
  );
}

const styles = StyleSheet.create({
  centered: { alignItems: 'center', justifyContent: 'center' },
  white: {
    backgroundColor: colors.card,
    borderWidth: 1,
    borderColor: colors.line,
    overflow: 'hidden',
  },
  mark: { fontFamily: fonts.bodyBold, fontSize: 14, color: '#FFFFFF' },
  badge: { position: 'absolute', right: -1, bottom: -1, backgroundColor: colors.brand },
});
