/*
 * Runs the choice of a place as two steps within one sheet, first the country and then a place in
 * it. `CityPicker` keeps the chosen country and whether the city page is open, and derives the
 * title, the back button and the page from them. A picked place goes through `finish`, which
 * remembers its country, reports the place and then closes. The outer component keys the picker
 * with `useOpeningKey`, so a new key starts it again without the earlier choice.
 */
import { useState } from 'react';
import type { GeoCountry, GeoPlace } from '@/api/organisation/geo';
import { useT } from '@/i18n/translate';
import { deviceRegion } from '@/platform/system/deviceLocale';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { PageSheetTransition } from '@/ui/sheet/paging/PageSheetTransition';
import { Sheet } from '@/ui/sheet/Sheet';
import { CityPage } from './CityPage';
import { pickInitialCountry } from './countries';
import { CountryPage } from './CountryPage';
import { lastCountry, useGeoCountries } from './geoSource';

type Props = {
  visible: boolean;
  /** May be called more than once. */
  onClose: () => void;
  /** Null for "no city". Called before `onClose`. */
  onPick: (place: GeoPlace | null) => void;
  /** Of the value being edited; preselected ahead of `homeCountry`. */
  currentCountry?: string | null;
  /**
   * Preselected ahead of the device's region and the country last used.
   */
  homeCountry?: string | null;
  allowNone?: boolean;
  scaleApp?: boolean;
};

/** Picks a country, then a place in it. */
export function CityPickerSheet(props: Props) {
  return <CityPicker key={useOpeningKey(props.visible)} {...props} />;
}

function CityPicker({
  visible,
  onClose,
  onPick,
  currentCountry,
  homeCountry,
  allowNone = false,
  scaleApp,
}: Props) {
  const t = useT();
  const { data, status, retry } = useGeoCountries(visible);
  const [chosen, setChosen] = useState<GeoCountry | null>(null);
  // Kept apart from `chosen`, so that going back closes the city page but leaves the country
  // marked in the list.
  const [onCityPage, setOnCityPage] = useState(false);
  const cityOf = onCityPage ? chosen : null;
  // The first candidate found in the list wins. It only marks a row: the city page still waits for
  // a tap on a country.
  const initial = data
    ? pickInitialCountry(data.countries, [currentCountry, homeCountry, deviceRegion(), data.last])
    : null;

  function finish(place: GeoPlace | null) {
    // Picking "no city" leaves the remembered country as it was. The write is not awaited, so it
    // doesn't hold up closing.
    if (place && chosen) void lastCountry.set(chosen.code.toUpperCase());
    onPick(place);
    onClose();
  }

  const showCountries = () => setOnCityPage(false);

  return (
    <Sheet
      card
      visible={visible}
      scaleApp={scaleApp}
      title={t(cityOf ? 'onb.points.city' : 'onb.org.country')}
      onBack={cityOf ? showCountries : undefined}
      onClose={onClose}
    >
      <PageSheetTransition
        pageKey={cityOf ? 'city' : 'country'}
        direction={cityOf ? 'forward' : 'backward'}
      >
        {cityOf ? (
          <CityPage country={cityOf} onChangeCountry={showCountries} onPick={finish} />
        ) : (
          <CountryPage
            countries={data?.countries ?? []}
            status={status}
            selectedCode={chosen?.code ?? initial}
            onRetry={retry}
            onPick={(country) => {
              setChosen(country);
              setOnCityPage(true);
            }}
            onPickNone={allowNone ? () => finish(null) : undefined}
          />
        )}
      </PageSheetTransition>
    </Sheet>
  );
}
