/*
 * Draws every export of the icons module twice, first with its own size and colour and then
 * enlarged in the text colour, with the logo, its lockup and an icon tile in between. The list is
 * read from the module, so a new icon shows up without an edit here.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import * as icons from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { PelmoraLogoMark } from '@/ui/icons/PelmoraLogoMark';
import { Wordmark } from '@/ui/icons/Wordmark';
import { colors } from '@/ui/tokens/colors';
import { State, States } from '../States';

/**
 * Both props are optional because the first grid passes neither.
 */
type Icon = ComponentType<{ size?: number; color?: string }>;

/**
 * The annotation requires each export of that module to be a component that fits Icon; a helper or
 * constant exported there would fail the type check.
 */
const all: [string, Icon][] = Object.entries(icons);
/**
 * These get the brand colour behind them in the first grid. The strings must equal the export
 * names, as a renamed icon would lose its backing without an error.
 */
const white = new Set(['SendIcon', 'CloseIcon', 'PlusGlyph', 'CloudIcon']);

/**
 * SoundIcon is added by hand after each map, since the maps never pass `off` and would show only
 * its default form.
 */
export default function IconsSection() {
  return (
    <States>
      <State name="as they are" row>
        {all.map(([name, Icon]) => (
          <View key={name} style={[styles.cell, white.has(name) && styles.dark]}>
            <Icon />
          </View>
        ))}
        <icons.SoundIcon off />
      </State>
      <State name="logo" row>
        {[16, 20, 48, 64].map((size) => (
          <PelmoraLogoMark key={size} size={size} />
        ))}
        <IconTile>
          <icons.GearIcon />
        </IconTile>
        <View style={styles.lockup}>
          <PelmoraLogoMark size={40} />
          <Wordmark height={23.1} />
        </View>
      </State>
      <State name="enlarged" row>
        {all.map(([name, Icon]) => (
          <Icon key={name} size={62} color={colors.text} />
        ))}
        <icons.SoundIcon off size={62} color={colors.text} />
      </State>
    </States>
  );
}

const styles = StyleSheet.create({
  cell: { padding: 6, borderRadius: 10 },
  lockup: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: colors.splashMid,
  },
  dark: { backgroundColor: colors.brand },
});
