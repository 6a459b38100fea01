/*
 * Draws one choice of a radio group as a card with a round mark, a title and a smaller text. It
 * holds no state: the parent says whether it is selected and hears of each press through onPress.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CheckIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { chevronColor, colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { cardBase, radii } from '@/ui/tokens/shape';

type Props = { selected: boolean; title: string; sub: string; onPress: () => void };

export function ScopeOption({ selected, title, sub, onPress }: Props) {
  // The label joins both texts for screen readers, and the checked state tells them what sighted
  // users see from the colours.
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      aria-label={`${title}. ${sub}`}
      style={[styles.card, selected && styles.selectedCard]}
      onPress={() => {
        // Only a press that changes the selection is felt. The parent still hears of the others,
        // because a card may be selected by suggestion alone and a press then makes it a firm
        // pick.
        if (!selected) tap();
        onPress();
      }}
    >
      <View style={[styles.radio, selected && styles.selectedRadio]}>
        {selected && <CheckIcon size={12} color={colors.card} />}
      </View>
      <AppText style={[styles.title, selected && styles.selectedTitle]}>{title}</AppText>
      <AppText variant="caption">{sub}</AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, flex: 1, gap: 2, padding: 12, borderRadius: radii.control },
  selectedCard: { borderColor: colors.brand, backgroundColor: colors.brandSoft },
  radio: {
    width: 20,
    height: 20,
    marginBottom: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 1.5,
    borderColor: chevronColor,
  },
  selectedRadio: { borderColor: colors.brand, backgroundColor: colors.brand },
  title: { fontFamily: fonts.bodySemi, fontSize: 14 },
  selectedTitle: { color: colors.brand },
});
