import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useT } from '../../i18n/translate';
import { selectedProps } from '../../platform/accessibility/selectedProps';
import { PipetteGlyph } from '../../ui/icons/icons';
import { colors } from '../../ui/tokens/colors';
import { tap } from '../../ui/tokens/haptics';
import { ColorFill } from '../color/ColorFill';
import { isHexColor } from '../color/hls';
import { AVATAR_COLOR_LABELS, SCHEDULE_AVATAR_COLORS, type PaletteColor } from '../color/palette';
import { lettersInk } from '../letters';
import { OWN_COLOR_RAINBOW } from './OwnColorPanel';

const SIZE = 34;
const RING_GAP = 4;

type Props = {
  color: string;
  onPaletteColor: (color: PaletteColor) => void;
  onOwnColor: () => void;
};

export function ColorSwatches({ color, onPaletteColor, onOwnColor }: Props) {
  const t = useT();
  const own = isHexColor(color);
  return (
    <View style={styles.row}>
      {SCHEDULE_AVATAR_COLORS.map((name) => (
        <Swatch
          key={name}
          on={name === color}
          label={t(AVATAR_COLOR_LABELS[name])}
          onPress={() => onPaletteColor(name)}
        >
          <ColorFill color={name} style={[styles.face, name === 'neutral' && styles.outlined]} />
        </Swatch>
      ))}
      <Swatch on={own} label={t('agent.iconOwnColor')} onPress={onOwnColor}>
        {own ? (
          <ColorFill color={color} style={styles.face} />
        ) : (
          <Image source={OWN_COLOR_RAINBOW} style={styles.face} />
        )}
        <View>
          <PipetteGlyph color={own ? lettersInk(color) : '#FFFFFF'} />
        </View>
      </Swatch>
    </View>
  );
}

type SwatchProps = { on: boolean; label: string; onPress: () => void; children: ReactNode };

function Swatch({ on, label, onPress, children }: SwatchProps) {
  function press() {
    tap();
    onPress();
  }
  return (
    <Pressable
      role="button"
      aria-label={label}
      {...selectedProps(on)}
      hitSlop={4}
      onPress={press}
      style={styles.swatch}
    >
      {children}
      {on && <View style={styles.ring} />}
    </Pressable>
  );
}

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
  swatch: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  face: { position: 'absolute', width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  outlined: { borderWidth: 1, borderColor: colors.line },
  ring: {
    position: 'absolute',
    width: SIZE + 2 * RING_GAP,
    height: SIZE + 2 * RING_GAP,
    borderRadius: SIZE / 2 + RING_GAP,
    borderWidth: 2.5,
    borderColor: colors.text,
  },
});
