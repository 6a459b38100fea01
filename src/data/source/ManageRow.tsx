/*
 * Draws one pressable management row: a tinted icon, a title, an optional caption and a mark at
 * the end that shows whether it leads on or is at work.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconTile } from '@/ui/icons/IconTile';
import type { IconProps } from '@/ui/icons/lineIcon';
import { RowChevron } from '@/ui/lists/RowChevron';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { LogoRow } from '../layout/LogoRow';

/**
 * Exported because the separators between rows are inset by the width of this tile.
 */
export const MANAGE_TILE = 32;

type Props = {
  Icon: ComponentType<IconProps>;
  title: string;
  caption?: string;
  /**
   * Turns the icon, its tile and the title red and drops the chevron, so an idle row of this kind
   * ends in nothing. The spinner still appears while it works.
   */
  danger?: boolean;
  /** Shows a spinner in place of the chevron. */
  working?: boolean;
  /**
   * Independent of `working`: the upload row spins while it can still be pressed.
   */
  disabled?: boolean;
  onPress: () => void;
};

export function ManageRow({
  Icon,
  title,
  caption,
  danger = false,
  working = false,
  disabled,
  onPress,
}: Props) {
  return (
    <LogoRow disabled={disabled} onPress={onPress}>
      <IconTile size={MANAGE_TILE} radius={10} tint={danger ? colors.badSoft : undefined}>
        <Icon size={18} color={danger ? colors.bad : colors.brand} />
      </IconTile>
      <View style={styles.texts}>
        <AppText style={[styles.title, danger && styles.danger]}>{title}</AppText>
        {caption && <AppText variant="caption">{caption}</AppText>}
      </View>
      {working ? <RainbowSpinner size={16} /> : !danger && <RowChevron />}
    </LogoRow>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 16 },
  danger: { color: colors.bad },
});
