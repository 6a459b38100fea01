/*
 * Edits an existing point's name, city and currency, and offers its kassas and its removal. Edits
 * are held in local state, and comparing them with `point` gives `dirty`, which enables the save
 * button and is handed to the leave guard. The button and the guard's dialog both go through
 * `saveThen`, which runs the step it was given only after a successful save.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import type { GeoPlace } from '@/api/organisation/geo';
import { useT } from '@/i18n/translate';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { canBindKassas } from '@/lib/roles';
import type { Org } from '@/session/orgs/org';
import type { Point } from '@/session/points';
import { Button } from '@/ui/controls/Button';
import { confirmUnsaved } from '@/ui/feedback/confirmUnsaved';
import { Private } from '@/ui/feedback/Private';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { GroupFooter, InsetGroup } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { useLeaveGuard } from '@/ui/navigation/leaveGuard';
import { PushPage } from '@/ui/screen/PushPage';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { FrontolKassasSection, KassasSection } from '../kassas/sections';
import { LogoRow } from '../layout/LogoRow';
import { CityPickerSheet } from '../places/CityPickerSheet';
import { CurrencyRow } from './CurrencyRow';
import { PickerRow, pointFormStyles } from './PickerRow';
import { confirmRemovePoint, savePointAt } from './pointActions';

export function ObjectForm({ org, point, onBack }: { org: Org; point: Point; onBack: () => void }) {
  const t = useT();
  // What wasn't touched follows the point: a colleague may change it under the open form.
  const [typedName, setName] = useState<string | null>(null);
  // Null means not picked here. Picking a city leaves the currency alone in this form, unlike in
  // `PointFields`.
  const [pickedCurrency, setCurrency] = useState<string | null>(null);
  /** Undefined keeps the saved city, null clears it. */
  const [place, setPlace] = useState<GeoPlace | null>();
  const [pickingCity, setPickingCity] = useState(false);
  const [saving, setSaving] = useState(false);
  const isMounted = useMountGuard();

  // With `??` an emptied field stays empty and makes the form invalid; `||` would bring the saved
  // name back while the user is deleting it.
  const name = typedName ?? point.name;
  const currency = pickedCurrency ?? point.currency;
  // Undefined shows the saved city and region, null shows neither, and a picked place shows its
  // own.
  const keepsCity = place === undefined;
  const city = keepsCity ? point.city : (place?.name ?? null);
  const region = keepsCity ? point.cityRegion : place?.region;
  const valid = name.trim() !== '';
  // Clearing is a change only if there was a city to clear. Picking a place is one even when it is
  // the saved city again.
  const cityChanged = place === null ? Boolean(point.city) : !keepsCity;
  // The name is compared as it would be saved, so 'Shop ' typed over a saved 'Shop' is no change.
  const dirty = name.trim() !== point.name || cityChanged || currency !== point.currency;

  async function saveThen(next: () => void) {
    // With an empty name or a save under way, `next` is not run and the screen stays open.
    if (!valid || saving) return;
    setSaving(true);
    // An untouched city travels in the draft, with an empty id turned into null, and `savePointAt`
    // gets no place. For a picked place the draft has no city fields, and `savePointAt` adds them.
    // For a cleared city neither of the two carries one.
    const savedCity = keepsCity ? { cityId: point.cityId || null, city } : null;
    const draft = { id: point.id, name: name.trim(), currency, ...savedCity };
    const { ok } = await saveWithFeedback(() => savePointAt(draft, place ?? null), {
      saved: t('mng.pt.savedToast'),
    });
    // This happens after a failed save too, so that the fields can be edited again and the save
    // repeated.
    setSaving(false);
    // Replayed after the screen has gone, a held-back "back" would close another one.
    if (ok && isMounted()) next();
  }

  // While the name is empty or a save is running, the dialog gets no `onSave`, so from there the
  // edits can only be discarded.
  const releaseGuard = useLeaveGuard(dirty, (leave) =>
    confirmUnsaved({
      onSave: valid && !saving ? () => void saveThen(leave) : undefined,
      onDiscard: leave,
    }),
  );

  function close() {
    // The form can still be dirty here, for example when the point is removed with edits pending.
    // The guard has to go first, or it would ask about them on the way out.
    releaseGuard();
    onBack();
  }

  // The region is left out when it equals the city's name, so that the row does not say it twice.
  // The city sheet is given the country of the place picked here, or else the point's own.
  return (
    <PushPage
      keyboardAware
      title={t('mng.obj.title')}
      onBack={onBack}
      action={
        <Button
          label={t('common.save')}
          haptic={false}
          disabled={!dirty || !valid}
          loading={saving}
          onPress={() => void saveThen(close)}
        />
      }
    >
      {/* The screen closes after a save, which would drop anything edited meanwhile. */}
      <Private>
        <RowGroup>
          <View style={pointFormStyles.row}>
            <AppText style={pointFormStyles.label}>{t('mng.obj.name')}</AppText>
            <TextInput
              aria-label={t('mng.obj.name')}
              value={name}
              onChangeText={setName}
              editable={!saving}
              maxLength={255}
              returnKeyType="done"
              style={[pointFormStyles.value, styles.input]}
            />
          </View>
          <PickerRow
            label={t('onb.points.city')}
            value={city}
            placeholder={t('onb.points.cityOptional')}
            caption={region === city ? null : region}
            disabled={saving}
            onPress={() => setPickingCity(true)}
          />
          <CurrencyRow disabled={saving} currency={currency} onChange={setCurrency} />
        </RowGroup>
      </Private>
      <GroupFooter>{t('mng.obj.cityFooter')}</GroupFooter>
      {canBindKassas(org.role) && (
        <>
          <KassasSection orgId={org.id} pointId={point.id} />
          <FrontolKassasSection orgId={org.id} pointId={point.id} />
        </>
      )}
      <InsetGroup variant="card" style={styles.remove}>
        <LogoRow onPress={() => confirmRemovePoint(point, close)}>
          <AppText style={styles.removeText}>{t('mng.pt.remove')}</AppText>
        </LogoRow>
      </InsetGroup>
      <CityPickerSheet
        allowNone
        visible={pickingCity}
        currentCountry={place?.country_code ?? point.country}
        homeCountry={org.country}
        onPick={setPlace}
        onClose={() => setPickingCity(false)}
      />
    </PushPage>
  );
}

const styles = StyleSheet.create({
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0 },
  remove: { marginTop: 28 },
  removeText: { flex: 1, fontSize: 16, color: colors.bad, textAlign: 'center' },
});
