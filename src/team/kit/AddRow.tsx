/*
 * Draws a card with a single pressable row: a plus sign in a round tile, then the label and an
 * optional caption. It keeps no state, and the caller sets the outer spacing through `style`.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PlusIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { RowButton } from '@/ui/lists/RowButton';
import { RowGroup } from '@/ui/lists/RowGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

type Props = {
  label: string;
  /**
   * An empty caption counts as none, so no blank line is left under the label.
   */
  caption?: string;
  /**
   * The tile's diameter. Its radius and the plus sign are half of it: 36 gives 18 for both.
   */
  tileSize: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/** A card with one row that creates something. */
export function AddRow({ label, caption, tileSize, style, onPress }: Props) {
  return (
    <RowGroup style={style}>
      <RowButton label={label} onPress={onPress}>
        <View style={styles.row}>
          <IconTile size={tileSize} radius={tileSize / 2}>
            <PlusIcon size={tileSize / 2} color={colors.brand} />
          </IconTile>
          <View style={styles.texts}>
            <AppText style={styles.label}>{label}</AppText>
            {caption ? <AppText variant="caption">{caption}</AppText> : null}
          </View>
        </View>
      </RowButton>
    </RowGroup>
  );
}

/**
 * `texts` takes the width beside the tile, so a long label wraps inside the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  texts: { flex: 1 },
  label: { fontFamily: fonts.bodySemi, fontSize: 16, color: colors.brand },
});
