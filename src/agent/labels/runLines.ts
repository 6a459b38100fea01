/*
 * Words one assignment run as two lines: a head made of its time and trigger, and an outcome
 * picked by its status. A blank title or reason counts as missing and selects the shorter text.
 */
import type { AssignmentRun } from '../../api/agent/run';
import { t } from '../../i18n/translate';
import { whenLabel } from './timeLabels';

export function isRunGoing({ status }: AssignmentRun): boolean {
  return status === 'pending' || status === 'running';
}

export function runLines(run: AssignmentRun, now = new Date()) {
  // The furthest stage with a time wins: a run that has started but not finished shows started_at,
  // not scheduled_for.
  const time = run.finished_at ?? run.started_at ?? run.scheduled_for ?? run.created_at;
  return { head: `${whenLabel(time, now)} · ${triggerLabel(run)}`, outcome: outcomeLabel(run) };
}

function triggerLabel({ trigger }: AssignmentRun): string {
  if (trigger === 'event') return t('agent.asgTriggerEvent');
  if (trigger === 'manual') return t('agent.asgTriggerManual');
  return t(trigger === 'preview' ? 'agent.asgTriggerPreview' : 'agent.asgTriggerSchedule');
}

function outcomeLabel(run: AssignmentRun): string {
  const title = run.title?.trim();
  const reason = run.reason?.trim();
  switch (run.status) {
    case 'sent':
      return title ? t('agent.asgRunSentTitle', { title }) : t('agent.asgRunSent');
    case 'skipped':
      return reason ? t('agent.asgRunSkippedReason', { reason }) : t('agent.asgRunSkipped');
    case 'failed':
      return reason ? t('agent.asgRunFailedReason', { reason }) : t('agent.asgRunFailed');
    // Takes pending and running, and also any status without a case of its own.
    default:
      return t('agent.asgRunGoing');
  }
}
