/*
 * Shows the assignment's avatar with color swatches, an icon search, category chips and the icon
 * hive. The parent owns the choice, and every pick goes up through onChoice as a whole icon and
 * color pair. The typed text becomes a query after a pause, and search results take precedence
 * over the selected category in the hive. The own-color panel lies over the search and hive area,
 * with veils that close it when pressed.
 */
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useLocale } from '@/i18n/locale';
import { useT } from '@/i18n/translate';
import { AgentAvatar } from '@/looks/avatars/AgentAvatar';
import { ICON_COUNT, iconValue } from '@/looks/catalogue/agentIcons';
import { iconCategories, type IconCategory } from '@/looks/catalogue/iconCategories';
import { iconName } from '@/looks/catalogue/iconNames';
import { searchIcons } from '@/looks/catalogue/iconSearch';
import { IconHive } from '@/looks/hive/IconHive';
import { ColorSwatches } from '@/looks/picker/ColorSwatches';
import { OwnColorPanel } from '@/looks/picker/OwnColorPanel';
import { useOwnColorPalette } from '@/looks/picker/useOwnColorPalette';
import { usePop } from '@/looks/picker/usePop';
import { Veil } from '@/looks/picker/Veil';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { SearchField } from '@/ui/controls/SearchField';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha, mixColors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { selection, tap } from '@/ui/tokens/haptics';
import { disc, radii, absoluteFill } from '@/ui/tokens/shape';
import { assignmentStyles as shared } from '../assignmentStyles';

/**
 * Typing restarts this wait: keys at 0, 100 and 200 ms give one query, at 340 ms.
 */
const ICON_SEARCH_DELAY_MS = 140;

/** `icon` is a number in the catalogue. */
export type IconChoice = { icon: number; color: string };

type Props = {
  title: string;
  choice: IconChoice;
  onChoice: (choice: IconChoice) => void;
  /** The sheet has opened; mounting the honeycomb earlier would make it stutter. */
  arrived: boolean;
};

export function IconSheetBody({ title, choice, onChoice, arrived }: Props) {
  const t = useT();
  const locale = useLocale();
  const { icon, color } = choice;
  // Built from the icon the sheet opened with and then kept, so later picks do not rebuild the
  // chips. Chips compares categories by identity, so `category` has to be one of these same
  // objects.
  const [categories] = useState(() => iconCategories(icon));
  // An empty category list leaves this undefined, which the hive below turns into an empty id
  // list.
  const [category, setCategory] = useState(categories[0]);
  // `text` follows the field at once, while `query` lags behind it and drives the search. Keeping
  // them apart lets typing stay immediate without a search for each key.
  const [text, setText] = useState('');
  const [query, setQuery] = useState('');
  const { pop, popStyle } = usePop('in');
  // onChoice replaces the whole choice, so the current icon is sent along with the own color.
  // Unlike a swatch pick, this path does not start the avatar's pop animation.
  const palette = useOwnColorPalette(color, (own) => onChoice({ icon, color: own }));
  // An empty array still counts as a result: it deactivates the chips and passes an empty list to
  // the hive, which has `emptyText` for that case. A null or undefined result falls back to the
  // category.
  const found = searchIcons(query);

  useEffect(() => {
    const timer = setTimeout(() => setQuery(text), ICON_SEARCH_DELAY_MS);
    // Clearing the timer on each change, and on unmount, keeps an earlier text from becoming the
    // query after a newer one.
    return () => clearTimeout(timer);
  }, [text]);

  function pickIcon(picked: number) {
    // Pressing the current icon again gives no haptic, no update and no animation.
    if (picked === icon) return;
    tap();
    onChoice({ icon: picked, color });
    pop();
  }

  function pickColor(picked: string) {
    // A swatch replaces an own color, so the panel for mixing one is closed first. There is no
    // check for an unchanged color here: pressing the same swatch again still pops the avatar.
    palette.close();
    onChoice({ icon, color: picked });
    pop();
  }

  // Leaves search mode as well as switching category, because a remaining search result would hide
  // the category just picked.
  function pickCategory(picked: IconCategory) {
    selection();
    setCategory(picked);
    setText('');
    // Set directly and not left to the delayed effect, which would keep the old results on screen
    // for another 140 ms.
    setQuery('');
  }

  // Both veils and the color panel get the same two values, so they appear and leave together. One
  // veil covers the search field and chips, the other the hive; they are mounted separately
  // because those areas are separate views.
  const veil = { shown: palette.shown, open: palette.open };
  return (
    <View style={styles.fill}>
      <View style={styles.head}>
        <Animated.View style={[styles.avatar, popStyle]}>
          <AgentAvatar icon={iconValue(icon)} color={color} size={68} />
        </Animated.View>
        <Private style={shared.grow}>
          <AppText numberOfLines={1} style={shared.title}>
            {title}
          </AppText>
          <AppText numberOfLines={1} style={shared.muted}>
            {iconName(icon, locale)}
          </AppText>
        </Private>
      </View>
      <ColorSwatches
        small
        color={color}
        own={palette.own}
        onPaletteColor={pickColor}
        onOwnColor={palette.toggle}
      />
      <View style={styles.fill}>
        <View>
          <SearchField
            value={text}
            onChangeText={setText}
            placeholder={t('agent.iconSearch')}
            style={styles.search}
          />
          <Chips
            categories={categories}
            active={found ? undefined : category}
            onPick={pickCategory}
          />
          {palette.mounted && <Veil {...veil} solid onPress={palette.close} />}
        </View>
        <View style={styles.hive}>
          {arrived && (
            <IconHive
              ids={found ?? category?.ids ?? []}
              selected={icon}
              color={color}
              labelOf={(one) => iconName(one, locale)}
              emptyText={t('agent.iconEmpty')}
              onPick={pickIcon}
            />
          )}
          <View style={styles.fade} />
          {palette.mounted && <Veil {...veil} onPress={palette.close} />}
        </View>
        {palette.mounted && (
          <OwnColorPanel {...veil} color={color} onColor={palette.pick} onClose={palette.close} />
        )}
      </View>
    </View>
  );
}

type ChipsProps = {
  categories: IconCategory[];
  /**
   * Undefined while search results are shown, so that no chip looks selected.
   */
  active?: IconCategory;
  onPick: (category: IconCategory) => void;
};

function Chips({ categories, active, onPick }: ChipsProps) {
  const t = useT();
  // With "handled", a tap on a chip works while the keyboard is up; by default the first tap would
  // just dismiss the keyboard.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.chips}
    >
      {categories.map((category) => (
        <Pressable
          key={category.key}
          role="button"
          {...selectedProps(category === active)}
          onPress={() => onPick(category)}
          style={[styles.chip, category === active && styles.activeChip]}
        >
          <AppText style={[styles.chipText, category === active && styles.activeText]}>
            {t(`agent.iconCat.${category.key}`, { n: ICON_COUNT })}
          </AppText>
        </Pressable>
      ))}
    </ScrollView>
  );
}

/**
 * `fade` is a strip along the top edge of the hive: clearing `bottom` lets its height of 18 apply
 * where a full fill would stretch it. It ignores pointer events so that the icons beneath it stay
 * pressable. The hive's gradient and the fade both start from the card color, which hides the seam
 * with the chips above.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 20,
    paddingTop: 16,
  },
  avatar: { ...disc(68), boxShadow: `0 4px 14px ${withAlpha(colors.text, 0.16)}` },
  search: { marginHorizontal: 16 },
  chips: { gap: 6, paddingHorizontal: 16, paddingVertical: 10 },
  chip: {
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: radii.pill,
    backgroundColor: colors.bg,
  },
  activeChip: { backgroundColor: colors.text },
  chipText: { fontFamily: fonts.bodyMedium, fontSize: 14 },
  activeText: { color: colors.card },
  hive: {
    flex: 1,
    backgroundImage: `linear-gradient(to bottom, ${colors.card}, ${mixColors(colors.card, colors.bg, 0.75)})`,
  },
  fade: {
    ...absoluteFill,
    bottom: undefined,
    height: 18,
    pointerEvents: 'none',
    backgroundImage: `linear-gradient(to bottom, ${colors.card}, ${withAlpha(colors.card, 0)})`,
  },
});
