import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Place } from '../../api/organisation/geo';
import { useT } from '../../i18n/translate';
import { useMountGuard } from '../../lib/useMountGuard';
import { useCurrentOrgObject } from '../../session/currentOrg';
import { Button } from '../../ui/controls/Button';
import { Private } from '../../ui/feedback/Private';
import { notifySaved, saveWithFeedback } from '../../ui/feedback/saveFeedback';
import { Sheet } from '../../ui/sheet/Sheet';
import { SheetTextInput } from '../../ui/sheet/sheetContent';
import { AppText } from '../../ui/text/AppText';
import { colors } from '../../ui/tokens/colors';
import { CityPickerSheet } from '../places/CityPickerSheet';
import { currencyForCountry } from '../places/regions';
import { CurrencyRow } from './CurrencyRow';
import { PickerRow, pointFormStyles } from './PickerRow';
import { savePointAt } from './pointActions';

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
  const [name, setName] = useState('');
  const [place, setPlace] = useState<Place | null>(null);
  const [currency, setCurrency] = useState(currencyForCountry(homeCountry));
  const [pickingCity, setPickingCity] = useState(false);
  const [busy, setBusy] = useState(false);
  const isMounted = useMountGuard();

  async function add() {
    setBusy(true);
    const { ok } = await saveWithFeedback(
      () => savePointAt({ name: name.trim(), currency }, place),
      {},
    );
    // Stays busy after a success: a press on the closing sheet would add the point again.
    if (!ok) return setBusy(false);
    // The sheet may have been closed and opened again meanwhile, with another point typed in.
    if (isMounted()) onAdded();
    notifySaved(t('mng.pt.addedToast'));
  }

  return (
    <>
      <Private>
        <AppText style={pointFormStyles.stackedLabel}>{t('onb.points.name')}</AppText>
        <SheetTextInput
          aria-label={t('onb.points.name')}
          value={name}
          onChangeText={setName}
          editable={!busy}
          placeholder={t('onb.points.namePlaceholder')}
          placeholderTextColor={colors.textTertiary}
          returnKeyType="done"
          style={[pointFormStyles.value, styles.input]}
        />
        <View style={styles.line} />
        <PickerRow
          stacked
          label={t('onb.points.city')}
          value={place?.name ?? null}
          placeholder={t('onb.points.cityOptional')}
          caption={place?.region}
          disabled={busy}
          onPress={() => setPickingCity(true)}
        />
        <View style={styles.line} />
        <CurrencyRow stacked disabled={busy} currency={currency} onChange={setCurrency} />
      </Private>
      <Button
        label={t('mng.pt.addBtn')}
        haptic={false}
        disabled={!name.trim()}
        loading={busy}
        onPress={add}
        style={styles.button}
      />
      <CityPickerSheet
        allowNone
        scaleApp={false}
        visible={pickingCity}
        currentCountry={place?.country_code}
        homeCountry={homeCountry}
        onPick={(picked) => {
          setPlace(picked);
          setCurrency(currencyForCountry(picked?.country_code ?? homeCountry));
        }}
        onClose={() => setPickingCity(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  input: { paddingHorizontal: 0, paddingTop: 6, paddingBottom: 12 },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.line },
  button: { marginTop: 14 },
});
