/*
 * Draws rows of glyphs or colours to choose from, as radio buttons. Both rows are controlled: the
 * caller holds `value`, and a press only reports the new name through `onChange`. They share
 * `Choice`, which adds the haptic tap, the outline and the radio state, while the rows supply the
 * picture and its spoken label.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { ScheduleAvatarGlyph } from '@/looks/avatars/ScheduleAvatar';
import { ColorFill } from '@/looks/color/ColorFill';
import { paletteEntry, SCHEDULE_AVATAR_COLORS } from '@/looks/color/palette';
import { CheckIcon } from '@/ui/icons/icons';
import { colors as tokens } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { colorLabel, glyphLabel } from './avatarLabels';

/**
 * A `value` that is null, or isn't among the offered names, leaves every choice unselected.
 */
type Chosen = { value: string | null; onChange: (value: string) => void };

export function GlyphChoices({ glyphs, value, onChange }: Chosen & { glyphs: readonly string[] }) {
  const t = useT();
  return (
    <View style={styles.row}>
      {glyphs.map((glyph) => (
        <Choice
          key={glyph}
          label={t(glyphLabel(glyph))}
          selected={glyph === value}
          style={[styles.cell, styles.glyph]}
          onPress={() => onChange(glyph)}
        >
          <ScheduleAvatarGlyph
            name={glyph}
            size={24}
            color={glyph === value ? tokens.brand : tokens.textSecondary}
          />
        </Choice>
      ))}
    </View>
  );
}

/**
 * `ring` is the outline colour of the chosen swatch; left out, it stays undefined here and
 * `Choice` falls back to the brand colour.
 */
type ColorProps = Chosen & { colors?: readonly string[]; ring?: string };

export function ColorChoices({
  colors = SCHEDULE_AVATAR_COLORS,
  ring,
  value,
  onChange,
}: ColorProps) {
  const t = useT();
  return (
    <View style={styles.row}>
      {colors.map((color) => (
        <Choice
          key={color}
          label={t(colorLabel(color))}
          selected={color === value}
          ring={ring}
          style={[styles.cell, styles.round]}
          onPress={() => onChange(color)}
        >
          <ColorFill color={color} style={styles.swatch}>
            {color === value && <CheckIcon size={16} color={paletteEntry(color).ink} />}
          </ColorFill>
        </Choice>
      ))}
    </View>
  );
}

type ChoiceProps = {
  label: string;
  selected: boolean;
  ring?: string;
  style: StyleProp<ViewStyle>;
  onPress: () => void;
  children: ReactNode;
};

/** One of several pictures to choose from, outlined while it is chosen. */
export function Choice({
  label,
  selected,
  ring = tokens.brand,
  style,
  onPress,
  children,
}: ChoiceProps) {
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={selected}
      onPress={() => {
        // The haptic comes with each press, even on the choice that is already selected.
        tap();
        onPress();
      }}
      style={[styles.choice, style, selected && { borderColor: ring }]}
    >
      {children}
    </Pressable>
  );
}

/**
 * The border is always 2 wide and merely transparent until chosen, so selecting a choice doesn't
 * shift its content. The radii of a colour follow from the largest cell: 44 wide gives 22 outside,
 * and 44 less 2 of border and 2 of padding on each side leaves a swatch of 36, hence 18.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 4 },
  choice: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: 'transparent',
  },
  cell: { flex: 1, maxWidth: 44, aspectRatio: 1 },
  glyph: { borderRadius: 13, backgroundColor: tokens.bg },
  round: { borderRadius: 22, padding: 2 },
  swatch: {
    flex: 1,
    alignSelf: 'stretch',
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: tokens.line,
  },
});
