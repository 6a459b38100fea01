/*
 * Draws the fields for a new point and reports each edit as a whole new form value. The parent
 * owns that value, starts it from `emptyPointForm` and passes it back after `onChange`; only the
 * open state of the city sheet lives here. City and currency are linked one way: picking a city
 * sets the currency, but picking a currency leaves the city alone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GeoPlace } from '@/api/organisation/geo';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { SheetTextInput } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { CityPickerSheet } from '../places/CityPickerSheet';
import { currencyForCountry } from '../places/regions';
import { CurrencyRow } from './CurrencyRow';
import { PickerRow, pointFormStyles } from './PickerRow';

/**
 * A null `place` means no city, which is allowed. `name` is kept as typed, and `NewPointForm`
 * trims it when saving.
 */
export type PointForm = { name: string; place: GeoPlace | null; currency: string };

/**
 * A home country of 'kz' starts the form with KZT, and one that is in no currency list starts it
 * with USD.
 */
export function emptyPointForm(homeCountry: string): PointForm {
  return { name: '', place: null, currency: currencyForCountry(homeCountry) };
}

type Props = {
  value: PointForm;
  homeCountry: string;
  disabled: boolean;
  onChange: (value: PointForm) => void;
};

/** A new point's name, city and currency. Picking a city also picks its country's currency. */
export function PointFields({ value, homeCountry, disabled, onChange }: Props) {
  const t = useT();
  const [pickingCity, setPickingCity] = useState(false);
  // Handlers spread the current `value`, so the other fields survive an edit. City and currency
  // must change in a single `onChange`, because a second call would spread the same old value and
  // undo the first. With 'kz' as home, picking a place in 'uz' turns KZT into UZS, and clearing it
  // brings KZT back, even over a currency picked by hand.
  return (
    <>
      <Private>
        <AppText style={pointFormStyles.stackedLabel}>{t('onb.points.name')}</AppText>
        <SheetTextInput
          aria-label={t('onb.points.name')}
          value={value.name}
          onChangeText={(name) => onChange({ ...value, name })}
          editable={!disabled}
          maxLength={255}
          placeholder={t('onb.points.namePlaceholder')}
          placeholderTextColor={colors.textTertiary}
          returnKeyType="done"
          style={[pointFormStyles.value, styles.input]}
        />
        <View style={styles.line} />
        <PickerRow
          disabled={disabled}
          stacked
          label={t('onb.points.city')}
          value={value.place?.name ?? null}
          placeholder={t('onb.points.cityOptional')}
          caption={value.place?.region}
          onPress={() => setPickingCity(true)}
        />
        <View style={styles.line} />
        <CurrencyRow
          disabled={disabled}
          stacked
          currency={value.currency}
          onChange={(currency) => onChange({ ...value, currency })}
        />
      </Private>
      <CityPickerSheet
        allowNone
        scaleApp={false}
        visible={pickingCity}
        currentCountry={value.place?.country_code}
        homeCountry={homeCountry}
        onPick={(place) =>
          onChange({
            ...value,
            place,
            currency: currencyForCountry(place?.country_code ?? homeCountry),
          })
        }
        onClose={() => setPickingCity(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  input: {
    paddingHorizontal: 0,
    paddingTop: 6,
    paddingBottom: 12,
    // The caret shows the focus; a ring would run through the label.
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.line },
});
