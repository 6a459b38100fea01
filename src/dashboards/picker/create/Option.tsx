/*
 * Draws a card with an icon, a title and a line of text that serves either as a radio or as a
 * button leading onward. Whether `selected` is given decides the role, the mark at the end and the
 * highlight; the card keeps no state, so the parent must pass the new value after a press.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { TapTarget } from '@/ui/controls/TapTarget';
import { ChevronRightIcon } from '@/ui/icons/icons';
import type { IconProps } from '@/ui/icons/lineIcon';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { TickCircle } from '../sharing/TickCircle';

type Props = {
  icon: ComponentType<IconProps>;
  title: string;
  text: string;
  /** Makes the card one of several choices; without it the card leads to the next step. */
  selected?: boolean;
  onPress: () => void;
};

export function Option({ icon: Icon, title, text, selected, onPress }: Props) {
  // Tested against undefined because false has a meaning of its own: `selected={false}` is an
  // unticked radio, while a card without the prop is a button.
  const isChoice = selected !== undefined;
  return (
    <TapTarget
      role={isChoice ? 'radio' : 'button'}
      aria-checked={selected}
      aria-label={`${title}. ${text}`}
      style={[styles.card, selected && styles.selected]}
      pressedStyle={styles.pressed}
      onPress={onPress}
    >
      <View style={[styles.iconBox, selected && styles.iconBoxSelected]}>
        <Icon size={24} color={colors.brand} />
      </View>
      <View style={styles.texts}>
        <AppText style={styles.title}>{title}</AppText>
        <AppText style={styles.text}>{text}</AppText>
      </View>
      {isChoice ? <TickCircle on={selected} /> : <ChevronRightIcon />}
    </TapTarget>
  );
}

/**
 * The border is 1.5 wide in both states and only its colour changes, so selecting a card doesn't
 * shift its content. The icon box switches to the card colour because the selected card takes on
 * `brandSoft`, the box's usual background.
 */
const styles = StyleSheet.create({
  card: {
    ...cardBase,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginBottom: 10,
    padding: 14,
    borderWidth: 1.5,
  },
  selected: { borderColor: colors.brand, backgroundColor: colors.brandSoft },
  pressed: { opacity: 0.7 },
  iconBox: {
    width: 48,
    height: 48,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brandSoft,
  },
  iconBoxSelected: { backgroundColor: colors.card },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.bodySemi, fontSize: 16 },
  text: { fontSize: 13, lineHeight: 17, color: colors.textSecondary },
});
