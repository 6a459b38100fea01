/*
 * Provides the three steps of a scheduled report: content, schedule with recipients, and format
 * with the avatar. Edits go into the shared form through changePart, which merges the given fields
 * into one part, and the new values come back through state. The only state kept here is whether
 * the send time is unfolded in edit mode. The schedule step also shows the progress of the access
 * check, while the wizard's footer decides whether that check blocks the button.
 */
import { useState } from 'react';
import { useT } from '@/i18n/translate';
import { SCHEDULE_AVATAR_ICONS, ScheduleAvatar } from '@/looks/avatars/ScheduleAvatar';
import { Button } from '@/ui/controls/Button';
import { CheckIcon } from '@/ui/icons/icons';
import { GroupFooter, GroupLabel, GroupRow, GroupSep, InsetGroup } from '@/ui/lists/InsetGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { ColorChoices, GlyphChoices } from '../avatar/choices';
import { CADENCE_HINTS, CADENCE_LABELS } from '../schedules/labels';
import { PressableRow } from '../sheet/parts/PressableRow';
import { SendTimeWheels } from '../sheet/parts/SendTimeWheels';
import { TextButton } from '../TextButton';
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
 * The preview is only asked for here: onOpen('preview') changes the page, and the wizard starts
 * the build from the current draft.
 */
function ContentStep({ state, onOpen }: StepProps) {
  const t = useT();
  return (
    <>
      <NameAndSources state={state} />
      <LabelledField
        multiline
        label={t('pulse.reportRequest')}
        value={state.form.report.prompt}
        onChangeText={(prompt) => state.changePart('report', { prompt })}
      />
      <Button
        variant="ghost"
        label={t('pulse.previewReportText')}
        style={wizardStyles.block}
        onPress={() => onOpen('preview')}
      />
    </>
  );
}

/**
 * While creating, the wheels stand open under their label; while editing, where all steps share
 * one page, they unfold from a row that shows the time. Below the recipients one message wins, in
 * this order: check running, check failed with a retry, nobody chosen.
 */
function ScheduleStep(props: StepProps) {
  const { state, editing } = props;
  const t = useT();
  const [expanded, setExpanded] = useState(false);
  const { cadence, time } = state.form.report;
  const hint = CADENCE_HINTS[cadence];
  // Built once and placed in one of two spots, so both layouts edit the same report time.
  const wheels = (
    <SendTimeWheels time={time} onChange={(next) => state.changePart('report', { time: next })} />
  );
  return (
    <>
      <Options
        labels={CADENCE_LABELS}
        value={cadence}
        onChange={(next) => state.changePart('report', { cadence: next })}
      />
      {hint && <GroupFooter>{t(hint)}</GroupFooter>}
      {!editing && <GroupLabel>{t('pulse.sendTime')}</GroupLabel>}
      {!editing && wheels}
      <InsetGroup variant="card" style={wizardStyles.block}>
        {editing && (
          <>
            <PressableRow
              label={t('pulse.sendTime')}
              control={{ 'aria-expanded': expanded }}
              onPress={() => setExpanded(!expanded)}
            >
              <AppText variant="bodyMedium">{time}</AppText>
            </PressableRow>
            {expanded && wheels}
            <GroupSep />
          </>
        )}
        <RecipientSelectionRow {...props} />
      </InsetGroup>
      {state.checking ? (
        <GroupFooter>{t('pulse.checkingRecipientAccess')}</GroupFooter>
      ) : state.checkFailed ? (
        <TextButton label={t('pulse.retryRecipientAccess')} onPress={state.retryCheck} />
      ) : (
        state.form.recipientIds.length === 0 && <GroupFooter>{t('pulse.noRecipients')}</GroupFooter>
      )}
    </>
  );
}

/**
 * Choosing icon or text changes only avatar.mode, so the value of the other choice stays in the
 * form and returns when the user switches back. The orientation likewise keeps its value while the
 * presentation is off.
 */
function FormatStep({ state: { form, draft, changePart } }: StepProps) {
  const t = useT();
  const { avatar, report } = form;
  // The draft's text is null in icon mode and '' when the field is blank. Only the blank case gets
  // 'AI', and only on screen; the draft keeps '', which isComplete refuses.
  const shown = { ...draft.avatar, text: draft.avatar.text === '' ? 'AI' : draft.avatar.text };
  return (
    <>
      <InsetGroup variant="card" style={wizardStyles.block}>
        <GroupRow label={t('pulse.textVersion')} caption={t('pulse.textAlwaysOn')}>
          <CheckIcon size={20} color={colors.ok} />
        </GroupRow>
        <GroupSep />
        <SwitchRow
          label={t('pulse.addPresentation')}
          caption={t('pulse.presentationHint')}
          value={report.presentationEnabled}
          onChange={(presentationEnabled) => changePart('report', { presentationEnabled })}
        />
      </InsetGroup>
      <GroupLabel>{t('pulse.scheduleAvatar')}</GroupLabel>
      <InsetGroup variant="card">
        <GroupRow
          bold
          label={form.name}
          caption={t('pulse.scheduleAvatarHint')}
          leading={<ScheduleAvatar avatar={shown} size={68} />}
        />
      </InsetGroup>
      <Options
        labels={{ icon: 'pulse.icon', text: 'pulse.twoSymbols' }}
        value={avatar.mode}
        onChange={(mode) => changePart('avatar', { mode })}
      />
      {avatar.mode === 'icon' ? (
        <>
          <GroupLabel>{t('pulse.icon')}</GroupLabel>
          <GlyphChoices
            glyphs={SCHEDULE_AVATAR_ICONS}
            value={avatar.icon}
            onChange={(icon) => changePart('avatar', { icon })}
          />
        </>
      ) : (
        <LabelledField
          label={t('pulse.twoSymbols')}
          maxLength={2}
          autoCapitalize="characters"
          autoCorrect={false}
          value={avatar.text}
          onChangeText={(text) => changePart('avatar', { text })}
        />
      )}
      <GroupLabel>{t('pulse.background')}</GroupLabel>
      <ColorChoices value={avatar.color} onChange={(color) => changePart('avatar', { color })} />
      {report.presentationEnabled && (
        <Options
          label={t('pulse.presentation')}
          labels={{ landscape: 'pulse.horizontal', portrait: 'pulse.vertical' }}
          value={report.orientation}
          onChange={(orientation) => changePart('report', { orientation })}
        />
      )}
    </>
  );
}

/**
 * The wizard relies on this order: index 1 must stay the step with the recipients, because
 * RECIPIENTS_STEP holds the button there until the access check has passed.
 */
export const REPORT_STEPS = [
  { title: 'pulse.reportStepContent', Step: ContentStep },
  { title: 'pulse.reportStepSchedule', Step: ScheduleStep },
  { title: 'pulse.reportStepFormat', Step: FormatStep },
] as const;
