/*
 * Shows the second step of the city picker: the chosen country as a button that leads back, a
 * search field, and a list of places that grows as it is scrolled. The typed text goes to
 * `useGeoPlaces`, which returns the rows with two separate states, `status` for the first page and
 * `more` for the pages after it. `NoRows` presents the first state when there are no rows, and
 * `MoreFooter` presents the second below the list. A tapped row hands its place straight to
 * `onPick`; the page itself keeps nothing but the query text.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { GeoCountry, GeoPlace } from '@/api/organisation/geo';
import { useT } from '@/i18n/translate';
import { SearchField } from '@/ui/controls/SearchField';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { DISMISS_ON_DRAG } from '@/ui/keyboard/dismissOnDrag';
import { RowChevron } from '@/ui/lists/RowChevron';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { SheetFlatList } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { flagEmoji } from './countries';
import {
  NoRows,
  PICKER_PADDING,
  pickerStyles,
  ROW_HEIGHT,
  useListBottomPadding,
} from './pickerParts';
import { useGeoPlaces } from './placeSearch';

/**
 * Used both as the height of a row and in `getItemLayout`, which computes positions without
 * measuring: row 10 is taken to begin at 620. If the two differed, the list would scroll to wrong
 * places and render the wrong rows.
 */
const PLACE_ROW_HEIGHT = 62;

type Props = {
  country: GeoCountry;
  /**
   * Leads back to the country list, where the sheet still marks the present country as selected.
   */
  onChangeCountry: () => void;
  onPick: (place: GeoPlace) => void;
};

export function CityPage({ country, onChangeCountry, onPick }: Props) {
  const t = useT();
  const paddingBottom = useListBottomPadding();
  const [query, setQuery] = useState('');
  // The raw text is passed on, since the hook trims and delays it. `generation` rises with each
  // first page received but not with further pages. As the key of the list it therefore remounts
  // it for a new search, while loading more keeps the scroll position.
  const { items, status, more, generation, loadMore, retry } = useGeoPlaces(country.code, query);
  // Rows of the previous query stay visible but dimmed until the new ones arrive. An empty list
  // keeps full opacity, because it shows the loading skeleton instead.
  const opacity = status === 'loading' && items.length > 0 ? 0.45 : 1;
  return (
    <View style={pickerStyles.fill}>
      <View style={pickerStyles.header}>
        <TapTarget
          aria-label={`${t('onb.org.country')}, ${country.name}`}
          onPress={onChangeCountry}
          style={styles.country}
          pressedStyle={pickerStyles.pressed}
        >
          <AppText style={styles.countryLabel}>{t('onb.org.country')}</AppText>
          <AppText style={styles.flag}>{flagEmoji(country.code)}</AppText>
          <AppText numberOfLines={1} style={styles.countryName}>
            {country.name}
          </AppText>
          <RowChevron />
        </TapTarget>
        <SearchField
          value={query}
          onChangeText={setQuery}
          placeholder={t('onb.points.citySearch')}
        />
      </View>
      <Animated.View
        style={{ flex: 1, opacity, transitionProperty: 'opacity', transitionDuration: 160 }}
      >
        <SheetFlatList
          // New results start at their top.
          key={generation}
          data={items}
          renderItem={({ item }) => <PlaceRow place={item} onPick={onPick} />}
          getItemLayout={(_, index) => ({
            index,
            length: PLACE_ROW_HEIGHT,
            offset: PLACE_ROW_HEIGHT * index,
          })}
          initialNumToRender={14}
          windowSize={7}
          maxToRenderPerBatch={10}
          keyboardDismissMode={DISMISS_ON_DRAG}
          // After a failure the footer's own layout would trigger this again, in a loop.
          onEndReached={() => more === 'idle' && void loadMore()}
          onEndReachedThreshold={0.6}
          contentContainerStyle={{ paddingHorizontal: PICKER_PADDING, paddingBottom }}
          ListEmptyComponent={
            <NoRows status={status} hint={t('mng.geo.emptyCityHint')} onRetry={retry} />
          }
          ListFooterComponent={
            more === 'idle' ? undefined : <MoreFooter failed={more === 'failed'} onRetry={retry} />
          }
        />
      </Animated.View>
    </View>
  );
}

function PlaceRow({ place, onPick }: Pick<Props, 'onPick'> & { place: GeoPlace }) {
  // A region that only repeats the name is left out, both on screen and in the spoken label. A
  // place and region both called "Geneva" show one line, whereas "Lausanne" in "Vaud" shows two
  // and is read as "Lausanne, Vaud".
  const region = place.region === place.name ? null : place.region;
  return (
    <TapTarget
      aria-label={region ? `${place.name}, ${region}` : place.name}
      onPress={() => onPick(place)}
      style={[pickerStyles.row, styles.place]}
      pressedStyle={pickerStyles.pressed}
    >
      <Private style={styles.texts}>
        <AppText numberOfLines={1} style={styles.name}>
          {place.name}
        </AppText>
        {region ? (
          <AppText variant="caption" numberOfLines={1}>
            {region}
          </AppText>
        ) : null}
      </Private>
    </TapTarget>
  );
}

/**
 * Rendered only while `more` is 'loading' or 'failed', so a false `failed` means that a page is on
 * its way.
 */
function MoreFooter({ failed, onRetry }: { failed: boolean; onRetry: () => void }) {
  const t = useT();
  if (!failed) {
    return (
      <View style={styles.footer}>
        <RainbowSpinner size={16} accessibilityLabel={t('common.loading')} />
      </View>
    );
  }
  // The whole footer is the button. The first page has succeeded by now, so `retry` doesn't
  // restart the search but asks again for the page that failed, and the rows above stay.
  return (
    <Pressable
      role="button"
      aria-label={t('mng.geo.retry')}
      onPress={onRetry}
      style={styles.footer}
    >
      <AppText variant="caption">{t('mng.geo.moreError')}</AppText>
      <AppText style={styles.countryName}>{t('mng.geo.retry')}</AppText>
    </Pressable>
  );
}

/**
 * The footer has the same minimum height for the spinner and the error, so that switching between
 * them hardly moves the end of the list.
 */
const styles = StyleSheet.create({
  country: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: colors.bg,
  },
  countryLabel: { flexGrow: 1, color: colors.textSecondary },
  flag: { fontSize: 18 },
  countryName: { flexShrink: 1, fontFamily: fonts.bodySemi, color: colors.brand },
  place: { height: PLACE_ROW_HEIGHT },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: fonts.bodyMedium, fontSize: 16 },
  footer: { alignItems: 'center', justifyContent: 'center', gap: 4, minHeight: ROW_HEIGHT },
});
