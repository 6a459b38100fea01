/*
 * Shows the automation sheet as one of three pages, the wizard itself, the recipient list or the
 * report preview, and decides when the footer button may act. The form hook owns the fields and
 * the draft made from them, the preview hook owns the build, and the component keeps only the
 * place and the saving flag. Opening a page leaves the step alone, so going back lands on the same
 * step. In create mode the button walks through the steps and saves on the last; in edit mode it
 * saves at once.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { PageSheetTransition } from '@/ui/sheet/paging/PageSheetTransition';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { colors } from '@/ui/tokens/colors';
import { FormFooter } from '../sheet/parts/FormFooter';
import type { WizardProps } from '../sheet/sheetProps';
import { usePreviewBuild } from '../sheet/usePreviewBuild';
import { useWizardForm } from './useWizardForm';
import { wizardStyles } from './wizardFields';
import { isComplete } from './wizardForm';
import { WizardPreview } from './WizardPreview';
import { WizardRecipients } from './WizardRecipients';
import { WizardSteps } from './WizardSteps';

/**
 * Steps count from 0. A report picks its recipients on step 1, so that is where the access check
 * holds the button.
 */
const RECIPIENTS_STEP = 1;
const LAST_STEP = 2;
const PREVIEW_POLL_MS = 3000;
const PREVIEW_POLL_AFTER_FAILURE_MS = 5000;

const TEXTS = {
  scheduled_report: {
    create: 'pulse.newReport',
    edit: 'pulse.editReport',
    recipients: 'pulse.reportRecipientsHeader',
    finish: 'pulse.createReportAction',
  },
  event_notification: {
    create: 'pulse.newEventNotification',
    edit: 'pulse.editEventNotification',
    recipients: 'pulse.eventRecipientsHeader',
    finish: 'pulse.createNotificationAction',
  },
} as const;

/**
 * Page, step and direction are set together, so the transition gets its direction in the same
 * render as the new page.
 */
type Place = {
  page: 'wizard' | 'recipients' | 'preview';
  step: number;
  direction: 'forward' | 'backward';
};

/** Creates an automation in three steps, or edits one on a single page. */
export default function LegacyAutomationWizard(props: WizardProps) {
  // Kind, mode and id name what is open, such as 'scheduled_report:create:new'. A new key remounts
  // OpenedWizard, which resets the form, the place and the saving flag.
  const subject = `${props.kind}:${props.mode}:${props.initialAutomation?.id ?? 'new'}`;
  return <OpenedWizard key={useOpeningKey(props.visible, subject)} {...props} />;
}

function OpenedWizard(props: WizardProps) {
  const { kind, mode, onDelete } = props;
  const t = useT();
  const state = useWizardForm(props);
  const build = usePreviewBuild(props, PREVIEW_POLL_MS, PREVIEW_POLL_AFTER_FAILURE_MS);
  const [{ page, step, direction }, setPlace] = useState<Place>({
    page: props.initialPreview ? 'preview' : 'wizard',
    step: 0,
    direction: 'forward',
  });
  const [saving, setSaving] = useState(false);

  const texts = TEXTS[kind];
  const editing = mode === 'edit';
  const isReport = kind === 'scheduled_report';
  const busy = saving || props.externalBusy === true;
  const continues = !editing && step < LAST_STEP;
  // A report being created can leave step 0 while the check is still running. The last step needs
  // no such test, because it is reached only through step 1.
  const checksRecipients = isReport && (editing || step === RECIPIENTS_STEP);
  const blocked =
    busy || !isComplete(state.draft, props.points) || (checksRecipients && !state.recipientsValid);

  function open(next: 'recipients' | 'preview') {
    setPlace({ page: next, step, direction: 'forward' });
    if (next === 'preview') void build.start(state.draft);
  }

  // The build is forgotten on each way back, also between steps, because the draft may be edited
  // before the next preview.
  function backTo(toStep: number) {
    build.forget();
    setPlace({ page: 'wizard', step: toStep, direction: 'backward' });
  }

  async function finishOrContinue() {
    // Only the wizard page shows this button, so page is 'wizard' here and only the step moves.
    if (continues) return setPlace({ page, step: step + 1, direction: 'forward' });
    setSaving(true);
    // Catching the rejection lets the next line run, so after a failed save the button works again
    // and the entries stay.
    await props.onSave(state.draft).catch(() => {});
    setSaving(false);
  }

  return (
    <Sheet
      card
      visible={props.visible}
      name={`automation_${page}`}
      title={t(
        page === 'preview'
          ? 'pulse.reportPreviewTitle'
          : texts[page === 'recipients' ? page : mode],
      )}
      backgroundColor={colors.bg}
      dirty={busy}
      showClose={!busy || page === 'wizard'}
      onBack={page === 'wizard' ? undefined : () => backTo(step)}
      onClose={props.onClose}
      onDismissed={props.onDismissed}
    >
      <PageSheetTransition pageKey={editing ? 'edit' : `${page}:${step}`} direction={direction}>
        <SheetScroll key={page} contentContainerStyle={styles.content}>
          {page === 'wizard' && (
            <WizardSteps step={step} state={state} editing={editing} onOpen={open} />
          )}
          {page === 'wizard' && editing && isReport && onDelete && (
            <Button
              variant="ghost"
              label={t('pulse.deleteReport')}
              disabled={busy}
              style={wizardStyles.block}
              onPress={onDelete}
            />
          )}
          {page === 'recipients' && <WizardRecipients state={state} />}
          {page === 'preview' && <WizardPreview state={state} build={build} />}
        </SheetScroll>
      </PageSheetTransition>
      {page === 'recipients' && (
        <FormFooter
          label={t('common.done')}
          disabled={state.form.recipientIds.length === 0}
          onPress={() => backTo(step)}
        />
      )}
      {page === 'wizard' && (
        <FormFooter
          label={t(editing ? 'common.save' : continues ? 'pulse.continue' : texts.finish)}
          haptic={continues}
          disabled={blocked}
          leading={
            step > 0 && (
              <Button
                variant="ghost"
                label={t('pulse.back')}
                style={styles.back}
                onPress={() => backTo(step - 1)}
              />
            )
          }
          onPress={() => void finishOrContinue()}
        />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { padding: 20, paddingTop: 8 },
  back: { paddingHorizontal: 24 },
});
