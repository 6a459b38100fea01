import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { useCurrentOrgObject } from '@/session/currentOrg';
import { Button } from '@/ui/controls/Button';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { Sheet } from '@/ui/sheet/Sheet';
import { savePointAt } from './pointActions';
import { emptyPointForm, PointFields } from './PointFields';

/** Adds a point to the current organisation. */
export function PointSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const t = useT();
  return (
    <Sheet visible={visible} name="point_edit" title={t('mng.pt.addTitle')} onClose={onClose}>
      <NewPointForm onAdded={onClose} />
    </Sheet>
  );
}

function NewPointForm({ onAdded }: { onAdded: () => void }) {
  const t = useT();
  const homeCountry = useCurrentOrgObject()?.country ?? 'kz';
  const [form, setForm, settle] = useKeptInput('newPoint', emptyPointForm(homeCountry));
  const { name, place, currency } = form;
  const isMounted = useMountGuard();
  const [busy, setBusy] = useState(false);

  async function add() {
    setBusy(true);
    const { ok } = await saveWithFeedback(
      () => savePointAt({ name: name.trim(), currency }, place),
      { saved: t('mng.pt.addedToast') },
    );
    settle(ok);
    // Stays busy after a success: a press on the closing sheet would add the point again.
    if (!ok) return setBusy(false);
    // The sheet may have been closed and opened again meanwhile, with another point typed in.
    if (isMounted()) onAdded();
  }

  return (
    <>
      <PointFields disabled={busy} value={form} homeCountry={homeCountry} onChange={setForm} />
      <Button
        label={t('mng.pt.addBtn')}
        haptic={false}
        disabled={!name.trim()}
        loading={busy}
        onPress={add}
        style={styles.button}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: 14 },
});
