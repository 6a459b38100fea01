import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import * as icons from '../../src/ui/icons/icons';
import { colors } from '../../src/ui/tokens/colors';
import { State, States } from '../States';

type Icon = ComponentType<{ size?: number; color?: string }>;

const all: [string, Icon][] = Object.entries(icons);
const white = new Set(['SendIcon', 'CloseIcon', 'PlusGlyph', 'CloudIcon']);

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
  dark: { backgroundColor: colors.brand },
});
