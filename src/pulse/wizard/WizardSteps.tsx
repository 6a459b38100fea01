/*
 * Renders the wizard page from a list of steps, each a title key with a component. The kind of
 * draft picks the list, and the step index picks the one entry to show; in edit mode the index is
 * ignored and all entries are stacked on one page. The step components get the same state, editing
 * flag and onOpen, so they share one form.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { InsetGroup } from '@/ui/lists/InsetGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { groupLabelText, listGroupTitle } from '@/ui/tokens/textStyles';
import { deliveryLabel } from '../schedules/labels';
import { EVENT_STEPS } from './eventSteps';
import { REPORT_STEPS } from './reportSteps';
import { SwitchRow, type StepProps } from './wizardFields';

/** One step under its progress header, or all three under the status switch when editing. */
export function WizardSteps({ step, ...props }: StepProps & { step: number }) {
  const t = useT();
  const { form, draft, change } = props.state;
  // buildDraft sets report only for a scheduled report, so its presence tells the two kinds apart
  // here.
  const steps = draft.report ? REPORT_STEPS : EVENT_STEPS;
  // step counts from 0: at step 1 the text gets 2 as the current step, and segments 0 and 1 are
  // coloured.
  return (
    <>
      {props.editing ? (
        <InsetGroup variant="card">
          <SwitchRow
            label={t(draft.report ? 'pulse.enabled' : 'pulse.eventEnabled')}
            caption={draft.report && deliveryLabel(t, draft.report)}
            value={form.active}
            onChange={(active) => change({ active })}
          />
        </InsetGroup>
      ) : (
        <>
          <AppText style={groupLabelText}>{t('pulse.wizardStep', { current: step + 1 })}</AppText>
          <View style={styles.track}>
            {steps.map(({ title }, index) => (
              <View key={title} style={[styles.segment, index <= step && styles.reached]} />
            ))}
          </View>
        </>
      )}
      {steps.map(
        ({ title, Step }, index) =>
          (props.editing || index === step) && (
            <Fragment key={title}>
              <AppText role="heading" style={styles.title}>
                {t(title)}
              </AppText>
              <Step {...props} />
            </Fragment>
          ),
      )}
    </>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', gap: 6, marginTop: 8 },
  segment: { flex: 1, height: 4, borderRadius: 2, backgroundColor: colors.line },
  reached: { backgroundColor: colors.brand },
  title: { ...listGroupTitle, marginTop: 24 },
});
