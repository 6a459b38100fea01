/*
 * Offers card or invoice as two rows and hands the choice to onPick. It doesn't hide itself after
 * a choice: visible belongs to the parent, which has to set it to false both there and in onClose.
 */
import { useT } from '@/i18n/translate';
import { GroupFooter } from '@/ui/lists/InsetGroup';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetRow } from '@/ui/sheet/SheetRow';
import type { PaymentMethod } from './billing';

type Props = { visible: boolean; onClose: () => void; onPick: (method: PaymentMethod) => void };

/** Asks how to pay. */
export function PaySheet({ visible, onClose, onPick }: Props) {
  const t = useT();
  return (
    <Sheet visible={visible} name="tariff_pay" title={t('mng.trf.payTitle')} onClose={onClose}>
      <SheetRow
        label={t('mng.trf.optCard')}
        sub={t('mng.trf.optCardCaption')}
        onPress={() => onPick('card')}
      />
      <SheetRow
        label={t('mng.trf.optInvoice')}
        sub={t('mng.trf.optInvoiceCaption')}
        onPress={() => onPick('invoice')}
      />
      <GroupFooter>{t('mng.trf.payNote')}</GroupFooter>
    </Sheet>
  );
}
