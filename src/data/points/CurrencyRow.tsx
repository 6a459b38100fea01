/*
 * Shows the chosen currency in a row and opens a sheet to change it. The currency belongs to the
 * parent, and only the sheet's open state is kept here.
 */
import { useState } from 'react';
import { useT } from '@/i18n/translate';
import { CurrencySheet } from '../places/CurrencySheet';
import { currencyLabel } from '../places/regions';
import { PickerRow } from './PickerRow';

type Props = {
  currency: string;
  stacked?: boolean;
  disabled?: boolean;
  onChange: (code: string) => void;
};

export function CurrencyRow({ currency, stacked, disabled, onChange }: Props) {
  const t = useT();
  const [picking, setPicking] = useState(false);
  return (
    <>
      <PickerRow
        stacked={stacked}
        disabled={disabled}
        label={t('onb.points.currency')}
        value={currencyLabel(currency)}
        onPress={() => setPicking(true)}
      />
      <CurrencySheet
        visible={picking}
        selected={currency}
        onPick={(code) => {
          // The row shows the new currency only once the parent passes it back as `currency`.
          onChange(code);
          setPicking(false);
        }}
        onClose={() => setPicking(false)}
      />
    </>
  );
}
