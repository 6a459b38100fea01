/*
 * Lists the known currencies in a sheet and reports the code of the tapped one. It keeps no state
 * of its own: visibility and selection come from the caller.
 */
import { useT } from '@/i18n/translate';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { CURRENCIES, currencyLabel } from './regions';

type Props = {
  visible: boolean;
  /**
   * A code that isn't among `CURRENCIES` leaves every row unmarked.
   */
  selected: string;
  /** The caller closes the sheet. */
  onPick: (code: string) => void;
  onClose: () => void;
};

export function CurrencySheet({ visible, selected, onPick, onClose }: Props) {
  const t = useT();
  return (
    <Sheet visible={visible} title={t('onb.points.currencyTitle')} onClose={onClose}>
      {CURRENCIES.map(({ code }) => (
        <SheetRow
          key={code}
          label={currencyLabel(code)}
          selected={code === selected}
          onPress={() => onPick(code)}
        />
      ))}
    </Sheet>
  );
}
