/*
 * Edits the name and the data sources of a dashboard copy, then creates it. The fields start from
 * values worked out from the source, the names in use and the loaded points, unless input was kept
 * for the same source dashboard. Pressing the footer button locks the form through the caller's
 * creating flag and saves. A success closes the sheet and hands the new dashboard on, while a
 * failure leaves the form open with its input.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { track } from '@/analytics/analytics';
import { useT } from '@/i18n/translate';
import { toggleId } from '@/lib/idLists';
import { getPoints, usePoints } from '@/session/points';
import { notifySaved, saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { LazyRows } from '@/ui/lists/LazyRows';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { SheetScroll, SheetTextInput } from '@/ui/sheet/sheetContent';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { groupLabelText } from '@/ui/tokens/textStyles';
import type { Dashboard } from '../dashboard';
import { addDashboard } from '../dashboardChanges';
import { getDashboardNames } from '../dashboards';
import { prefilledForm, type CopySource } from './copySource';

type Props = {
  source: CopySource;
  onDropSource: () => void;
  /**
   * Owned by the sheet, which hides its close button and counts as dirty while this is true.
   */
  creating: boolean;
  onCreating: (creating: boolean) => void;
  onClose: () => void;
  onCreated: (dashboard: Dashboard) => void;
};

/** What the copy is called and whose data it shows. */
export function NewDashboardForm(props: Props) {
  const { source, onDropSource, creating, onCreating, onClose, onCreated } = props;
  const t = useT();
  const points = usePoints();
  const { dashboard, org } = source;
  // Worked out once, at mount: a list that changes later must not overwrite what the user has
  // typed. With Sales and Sales 2 taken, a copy of Sales starts as Sales 3.
  const [prefilled] = useState(() => prefilledForm(source, getDashboardNames(), getPoints()));
  // The key holds the id of the source dashboard, so input for one source doesn't turn up in the
  // copy of another.
  const [form, setForm, settle] = useKeptInput(`newDashboard/${dashboard.id}`, prefilled);
  const { name, pointIds } = form;

  // The footer button is disabled for a blank name or without a point, so neither is checked again
  // here. The name is passed on as typed; a taken one such as Sales still reaches the service as
  // Sales 3.
  async function create() {
    onCreating(true);
    const outcome = await saveWithFeedback(
      () => addDashboard({ name, pointIds, source: { id: dashboard.id, orgId: org?.id } }),
      { placement: 'edge' },
    );
    // Told of the result before the form unlocks. After a refused save the typed text has to stay
    // for another try.
    settle(outcome.ok);
    onCreating(false);
    // A save can succeed without a value, and then there is no dashboard to announce or open.
    if (!outcome.ok || !outcome.value) return;
    const created = outcome.value;
    track('dashboard_created', {
      via: org ? 'copy_other_org' : 'copy',
      dashboard_id: created.id,
    });
    // The sheet is asked to close before the caller gets the dashboard. The toast takes the name
    // from the created dashboard, as it can differ from the typed one.
    onClose();
    onCreated(created);
    notifySaved(t('dash.newCreatedToast', { name: created.name }), 'edge');
  }

  // While creating, the source row, the name field and the point rows ignore input, so the form
  // keeps showing what was sent. The hint below the points gives way in order: no points at all,
  // then a copy from another organisation, then the usual footer.
  return (
    <>
      <SheetScroll contentContainerStyle={styles.form}>
        <SheetRow
          masked
          label={
            org
              ? t('dash.newBasedOnOrg', { name: dashboard.name, org: org.name })
              : t('dash.newBasedOn', { name: dashboard.name })
          }
          haptic={!creating}
          onPress={() => !creating && onDropSource()}
        />
        <AppText style={styles.label}>{t('dash.newNameLabel')}</AppText>
        <SheetTextInput
          autoFocus
          aria-label={t('dash.newNameLabel')}
          value={name}
          onChangeText={(typed) => setForm({ ...form, name: typed })}
          placeholder={t('dash.newNamePlaceholder')}
          placeholderTextColor={colors.textTertiary}
          returnKeyType="done"
          editable={!creating}
          style={styles.field}
        />
        <AppText style={styles.label}>{t('dash.newSourcesLabel')}</AppText>
        <LazyRows>
          {points.map((point) => (
            <SheetRow
              key={point.id}
              masked
              label={point.name}
              sub={point.city ?? undefined}
              selected={pointIds.includes(point.id)}
              haptic={!creating}
              onPress={() =>
                !creating && setForm({ ...form, pointIds: toggleId(pointIds, point.id) })
              }
            />
          ))}
        </LazyRows>
        <AppText style={styles.hint}>
          {t(
            points.length === 0
              ? 'empty.noPointsHint'
              : org
                ? 'dash.newOtherOrgFooter'
                : 'mng.acc.srcFooter',
          )}
        </AppText>
      </SheetScroll>
      <SheetFooter
        haptic={false}
        label={t(creating ? 'dash.newCreatingBtn' : 'dash.newCreateBtn')}
        loading={creating}
        disabled={name.trim() === '' || pointIds.length === 0}
        onPress={create}
      />
    </>
  );
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: 20, paddingTop: 6 },
  label: { ...groupLabelText, marginTop: 20, marginBottom: 8 },
  field: {
    paddingHorizontal: 14,
    paddingVertical: 13,
    borderRadius: 12,
    backgroundColor: colors.bg,
    fontFamily: fonts.bodyMedium,
    fontSize: 17,
    color: colors.text,
  },
  hint: {
    marginTop: 12,
    marginBottom: 20,
    fontSize: 13,
    lineHeight: 18,
    color: colors.textSecondary,
  },
});
