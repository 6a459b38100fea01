/*
 * Lists the organisation's points and edits one at a time in a form kept in the draft. Moving on,
 * opening another point and starting a new one all go through `saveThen`, which first deals with
 * the open form and then applies the next draft fields. That way a filled form is submitted before
 * another takes its place.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LogoRowSeparator } from '@/data/layout/LogoRow';
import { PointsLoadState, reloadPoints } from '@/data/layout/PointsLoadState';
import { emptyPointForm, PointFields } from '@/data/points/PointFields';
import { useT } from '@/i18n/translate';
import { usePoints, usePointsLoadState, type Point } from '@/session/points';
import { Button } from '@/ui/controls/Button';
import { RowGroup } from '@/ui/lists/RowGroup';
import { Revealed } from '@/ui/screen/revealed';
import { cardBase } from '@/ui/tokens/shape';
import { editDraft, saveDraft, type Draft } from './draft';
import { SetupPointRow } from './SetupPointRow';
import { formOfPoint, NO_POINT, pointInForm, submitPoint } from './setupPoints';
import { StepPage } from './StepPage';
import { useSubmit } from './useSubmit';

type Props = { orgId: string; draft: Draft; onQuit: () => void };

/** The organisation's points, and a form for one more or for the one that is being changed. */
export function PointsStep({ orgId, draft, onQuit }: Props) {
  const t = useT();
  const all = usePoints();
  const { status } = usePointsLoadState();
  const edited = pointInForm(draft, all);
  // Compares by identity, so the point in the form leaves the list only because `pointInForm` is
  // given the same array.
  const others = all.filter((point) => point !== edited);
  const blank = emptyPointForm(draft.country);
  // An empty form opens by itself only after loading has shown that there are no points. Before
  // that, `PointsLoadState` takes its place.
  const form = draft.point ?? (status === 'ready' && all.length === 0 ? blank : null);
  const filled = Boolean(form?.name.trim());
  // An empty form is simply closed, unless that would leave nothing or keep a name that was erased.
  const mayLeave = filled || (others.length > 0 && !draft.pointId);
  // `next` is spread last, so a new `point` or `pointId` wins over the cleared fields of
  // `NO_POINT`.
  const [busy, saveThen] = useSubmit(async (next: Partial<Draft>) => {
    if (form && filled) await submitPoint(orgId, form, next);
    else saveDraft({ ...NO_POINT, ...next });
  });
  // Fetches the points again once each time the step mounts.
  useEffect(reloadPoints, []);

  // Saves the open form first and then puts this point into it.
  const edit = (point: Point) => saveThen({ point: formOfPoint(point), pointId: point.id });

  // With two saved points, an empty new form still allows the next step, but erasing the name of
  // one of them disables both the button and the other rows. The button for another point is
  // hidden while an empty form is open. The form is keyed by `pointId`, so changing to another
  // point mounts it afresh.
  return (
    <StepPage
      step={2}
      title={t('onb.points.title')}
      lead={t('onb.points.lead')}
      busy={busy}
      onQuit={onQuit}
      action={
        <Button
          label={t('onb.next')}
          disabled={!mayLeave}
          loading={busy}
          onPress={() => saveThen({ step: 3 })}
        />
      }
    >
      {others.length > 0 && (
        <RowGroup separator={<LogoRowSeparator />} style={styles.spaced}>
          {others.map((point) => (
            <SetupPointRow
              key={point.id}
              point={point}
              disabled={busy || !mayLeave}
              onEdit={() => edit(point)}
            />
          ))}
        </RowGroup>
      )}
      {form ? (
        <Revealed key={draft.pointId}>
          <View style={[styles.card, styles.spaced]}>
            <PointFields
              disabled={busy}
              value={form}
              homeCountry={draft.country}
              onChange={(point) => editDraft({ point })}
            />
          </View>
        </Revealed>
      ) : (
        all.length === 0 && <PointsLoadState />
      )}
      {(filled || (!form && all.length > 0)) && (
        <Button
          variant="ghost"
          label={t('onb.points.another')}
          disabled={busy}
          onPress={() => saveThen({ point: blank })}
          style={styles.spaced}
        />
      )}
    </StepPage>
  );
}

const styles = StyleSheet.create({
  spaced: { marginTop: 14 },
  card: { ...cardBase, paddingHorizontal: 16, paddingTop: 14, paddingBottom: 2 },
});
