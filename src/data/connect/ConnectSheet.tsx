/*
 * Shows the connect form for one system in a sheet of its own. The system doubles as the
 * visibility switch, and the form's busy reports come back up to mark the sheet dirty and hide its
 * close button while a request runs.
 */
import { useState } from 'react';
import { useT } from '@/i18n/translate';
import { Sheet } from '@/ui/sheet/Sheet';
import { colors } from '@/ui/tokens/colors';
import type { SystemEntry } from '../catalogue/systemEntry';
import { useSysName } from '../catalogue/systemTexts';
import { ConnectForm, type ConnectFormProps } from './ConnectForm';

type Props = Omit<ConnectFormProps, 'sys' | 'onDone' | 'onBusyChange'> & {
  /** Null hides the sheet. */
  sys: SystemEntry | null;
  /**
   * Also serves as the form's onDone, so a success closes the sheet by itself after the short
   * delay in useConnect.
   */
  onClose: () => void;
};

export function ConnectSheet({ sys, onClose, ...form }: Props) {
  const t = useT();
  const sysName = useSysName();
  const [busy, setBusy] = useState(false);
  return (
    <Sheet
      card
      visible={sys !== null}
      name="source_connect"
      title={form.reauth ? t('mng.src.reauth') : sys ? sysName(sys) : ''}
      backgroundColor={colors.bg}
      dirty={busy}
      showClose={!busy}
      onClose={onClose}
      // The owner may hide the sheet midway, and a form that is gone reports nothing.
      onDismissed={() => setBusy(false)}
    >
      {sys && (
        <ConnectForm key={sys.id} {...form} sys={sys} onDone={onClose} onBusyChange={setBusy} />
      )}
    </Sheet>
  );
}
