/*
 * Shows the first step of the city picker: a searchable list of countries and, where allowed, a
 * button for choosing no city. The countries arrive complete from the parent, so a search only
 * filters them here and sends no request. `CountryPage` owns the query and the states around the
 * list, `CountryList` decides where the list opens, and `CountryRow` reports a tap. Loading,
 * failure and a search without results all appear in the list's empty slot.
 */
import { useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { GeoCountry } from '@/api/organisation/geo';
import { useT } from '@/i18n/translate';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { Button } from '@/ui/controls/Button';
import { SearchField } from '@/ui/controls/SearchField';
import { TapTarget } from '@/ui/controls/TapTarget';
import { CheckIcon } from '@/ui/icons/icons';
import { DISMISS_ON_DRAG } from '@/ui/keyboard/dismissOnDrag';
import { SheetFlatList } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { filterCountries, flagEmoji } from './countries';
import {
  NoRows,
  PICKER_PADDING,
  pickerStyles,
  ROW_HEIGHT,
  useListBottomPadding,
} from './pickerParts';

/**
 * `selectedCode` is compared with the countries' codes exactly, including case. Null marks no row.
 */
type Choice = { selectedCode: string | null; onPick: (country: GeoCountry) => void };

type Props = Choice & {
  countries: GeoCountry[];
  status: 'loading' | 'ready' | 'error';
  onRetry: () => void;
  onPickNone?: () => void;
};

export function CountryPage({ countries, status, onRetry, onPickNone, ...choice }: Props) {
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  // The space for the bottom inset is added once: by the footer when it is shown, with 12 left for
  // the list, and otherwise by the list itself.
  const bottomPadding = useListBottomPadding();
  const [query, setQuery] = useState('');
  // The button is withheld while the countries load, after a failure and during a search. A query
  // of spaces alone doesn't count as a search.
  const pickNone = status === 'ready' && !query.trim() ? onPickNone : undefined;
  return (
    <View style={pickerStyles.fill}>
      <View style={pickerStyles.header}>
        <SearchField
          value={query}
          onChangeText={setQuery}
          placeholder={t('mng.geo.countrySearch')}
        />
      </View>
      <CountryList
        // The list takes its first position when it mounts.
        key={status}
        {...choice}
        rows={filterCountries(countries, query)}
        bottomPadding={pickNone ? 12 : bottomPadding}
        empty={
          <NoRows flag status={status} hint={t('mng.geo.emptyCountryHint')} onRetry={onRetry} />
        }
      />
      {pickNone && (
        <View style={[styles.footer, { paddingBottom: Math.max(bottom, 12) + 4 }]}>
          <Button variant="ghost" label={t('onb.points.cityNone')} onPress={pickNone} />
        </View>
      )}
    </View>
  );
}

type ListProps = Choice & { rows: GeoCountry[]; bottomPadding: number; empty: ReactElement };

function CountryList({ rows, selectedCode, onPick, bottomPadding, empty }: ListProps) {
  // Taken once at mount and never updated, so later searches are compared with the full list. Two
  // rows are left above the selected one: position 40 opens at 38. Position 1 would give -1 and a
  // code that isn't found gives -3, and both become 0.
  const [opened] = useState({
    count: rows.length,
    index: Math.max(0, rows.findIndex(({ code }) => code === selectedCode) - 2),
  });
  // An equal row count stands for the unfiltered list. Narrowing 200 rows to 5 changes the key to
  // 'found' and starts a new list at its top; clearing the search mounts 'all' again, at the
  // opening position.
  return (
    <SheetFlatList
      // A list that started further down keeps rendering from there, even when a search has left fewer rows.
      key={rows.length === opened.count ? 'all' : 'found'}
      data={rows}
      keyExtractor={({ code }) => code}
      renderItem={({ item }) => (
        <CountryRow country={item} selected={item.code === selectedCode} onPick={onPick} />
      )}
      getItemLayout={(_, index) => ({ index, length: ROW_HEIGHT, offset: ROW_HEIGHT * index })}
      initialScrollIndex={
        rows.length === opened.count && rows.length > FIRST_ROWS ? opened.index : undefined
      }
      initialNumToRender={FIRST_ROWS}
      windowSize={9}
      maxToRenderPerBatch={12}
      keyboardDismissMode={DISMISS_ON_DRAG}
      contentContainerStyle={{ paddingHorizontal: PICKER_PADDING, paddingBottom: bottomPadding }}
      ListEmptyComponent={empty}
    />
  );
}

/**
 * Also the limit below which the list opens at its top: with 16 rows or fewer no start index is
 * passed. It may stand below its use, since it is read only when the list renders.
 */
const FIRST_ROWS = 16;

function CountryRow({
  country,
  selected,
  onPick,
}: Pick<Choice, 'onPick'> & { country: GeoCountry; selected: boolean }) {
  return (
    <TapTarget
      aria-label={country.name}
      {...selectedProps(selected)}
      onPress={() => onPick(country)}
      style={[pickerStyles.row, styles.row]}
      pressedStyle={pickerStyles.pressed}
    >
      <AppText style={styles.flag}>{flagEmoji(country.code)}</AppText>
      <AppText numberOfLines={1} style={[styles.name, selected && styles.selected]}>
        {country.name}
      </AppText>
      {selected && <CheckIcon />}
    </TapTarget>
  );
}

/**
 * The row height must stay the one that `getItemLayout` counts with, or the opening position would
 * miss the selected country.
 */
const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT },
  flag: { width: 28, fontSize: 22 },
  name: { flex: 1, fontSize: 16 },
  selected: { fontFamily: fonts.bodySemi, color: colors.brand },
  footer: {
    paddingHorizontal: PICKER_PADDING,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.card,
  },
});
