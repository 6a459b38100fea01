/*
 * Provides the three steps of an event notification: the condition with its name and sources, the
 * message, and the recipients with the cooldown. The steps keep no state of their own; edits go
 * through change or changePart into the shared form and come back through state. The list at the
 * end sets the order on screen.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { GroupFooter, GroupRow, GroupSep, InsetGroup } from '@/ui/lists/InsetGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { disc } from '@/ui/tokens/shape';
import { groupLabelText } from '@/ui/tokens/textStyles';
import { Field } from '../sheet/parts/Field';
import {
  LabelledField,
  NameAndSources,
  Options,
  RecipientSelectionRow,
  SwitchRow,
  wizardStyles,
  type StepProps,
} from './wizardFields';

/**
 * The keys are the values stored in the event, and their order is the order of the segments.
 */
const CONDITIONS = {
  above: 'pulse.conditionAbove',
  below: 'pulse.conditionBelow',
  changed: 'pulse.conditionChangedShort',
} as const;
/**
 * Keys such as '15m' are not integer-like, so Object.keys keeps this order; a plain '15' would be
 * moved to the front.
 */
const COOLDOWNS = {
  '15m': 'pulse.cooldown15m',
  '1h': 'pulse.oneHour',
  '6h': 'pulse.cooldown6h',
  '24h': 'pulse.cooldown24h',
} as const;

/**
 * The threshold is kept as typed text, so '2.' survives while the user is still writing;
 * buildDraft trims it later.
 */
function ConditionStep({ state }: StepProps) {
  const t = useT();
  const { event } = state.form;
  return (
    <>
      <NameAndSources state={state} />
      <LabelledField
        label={t('pulse.metricLabel')}
        placeholder={t('pulse.metricPlaceholder')}
        value={event.metric}
        onChangeText={(metric) => state.changePart('event', { metric })}
      />
      <Options
        label={t('pulse.conditionLabel')}
        labels={CONDITIONS}
        value={event.condition}
        onChange={(condition) => state.changePart('event', { condition })}
      />
      <InsetGroup variant="card" style={wizardStyles.block}>
        <GroupRow label={t('pulse.conditionValue')} caption={t('pulse.thresholdUnit')}>
          <Field
            label={t('pulse.conditionValue')}
            inputMode="decimal"
            value={event.threshold}
            onChangeText={(threshold) => state.changePart('event', { threshold })}
            style={styles.threshold}
          />
        </GroupRow>
      </InsetGroup>
    </>
  );
}

/**
 * The card under the field repeats the form's name and up to three lines of the instruction, so it
 * follows the typing without a call to the service.
 */
function MessageStep({ state: { form, changePart } }: StepProps) {
  const t = useT();
  const { messagePrompt } = form.event;
  return (
    <>
      <LabelledField
        multiline
        label={t('pulse.messageInstruction')}
        value={messagePrompt}
        onChangeText={(text) => changePart('event', { messagePrompt: text })}
      />
      <InsetGroup variant="card" style={wizardStyles.block}>
        <GroupRow
          masked
          bold
          label={form.name}
          leading={<View style={styles.dot} />}
          below={
            <AppText numberOfLines={3} style={groupLabelText}>
              {messagePrompt}
            </AppText>
          }
        />
      </InsetGroup>
    </>
  );
}

/**
 * In edit mode WizardSteps already shows the status switch at the top, so the switch and its
 * separator appear here only while creating. Both write the same form.active. With nobody chosen a
 * footer says so, and isComplete blocks the button.
 */
function RecipientsStep(props: StepProps) {
  const { form, change, changePart } = props.state;
  const t = useT();
  return (
    <>
      <InsetGroup variant="card" style={wizardStyles.block}>
        <RecipientSelectionRow {...props} />
        {!props.editing && <GroupSep />}
        {!props.editing && (
          <SwitchRow
            label={t('pulse.eventEnabled')}
            value={form.active}
            onChange={(active) => change({ active })}
          />
        )}
      </InsetGroup>
      <Options
        label={t('pulse.cooldown')}
        labels={COOLDOWNS}
        value={form.event.cooldown}
        onChange={(cooldown) => changePart('event', { cooldown })}
      />
      {form.recipientIds.length === 0 && <GroupFooter>{t('pulse.noRecipients')}</GroupFooter>}
    </>
  );
}

/**
 * title is a text key and also the React key of the step, so it must be unique within the list.
 */
export const EVENT_STEPS = [
  { title: 'pulse.eventStepCondition', Step: ConditionStep },
  { title: 'pulse.eventStepMessage', Step: MessageStep },
  { title: 'pulse.eventStepRecipients', Step: RecipientsStep },
] as const;

const styles = StyleSheet.create({
  threshold: { width: 88, padding: 10, textAlign: 'center' },
  dot: { ...disc(8), backgroundColor: colors.brand },
});
