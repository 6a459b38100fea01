/*
 * Shows a form for a single point and submits it for the organisation. Edits are kept in the
 * draft, so the form is there again when the step is reopened.
 */
import { StyleSheet, View } from 'react-native';
import { emptyPointForm, PointFields } from '../data/points/PointFields';
import { useT } from '../i18n/translate';
import { Button } from '../ui/controls/Button';
import { cardBase } from '../ui/tokens/shape';
import { editDraft, type Draft } from './draft';
import { submitPoint } from './setupActions';
import { StepPage } from './StepPage';
import { useSubmit } from './useSubmit';

type Props = { orgId: string; draft: Draft; onQuit: () => void };

export function PointStep({ orgId, draft, onQuit }: Props) {
  const t = useT();
  // Until the first edit the draft has no point, and the form is built anew from the draft's
  // country. The first change stores the whole form.
  const form = draft.point ?? emptyPointForm(draft.country);
  // Submits the same `form` that the fields show, including the fallback values.
  const [busy, submit] = useSubmit(() => submitPoint(orgId, form));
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
          disabled={!form.name.trim()}
          loading={busy}
          onPress={submit}
        />
      }
    >
      <View style={styles.card}>
        <PointFields
          disabled={busy}
          value={form}
          homeCountry={draft.country}
          onChange={(point) => editDraft({ point })}
        />
      </View>
    </StepPage>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, marginTop: 14, paddingHorizontal: 16, paddingTop: 14, paddingBottom: 2 },
});
