/*
 * Chooses the form by `kind`: 'scheduled_report' gets the sheet imported here directly, and any
 * other kind gets the wizard that sits behind a dynamic import.
 */
import { lazySheet } from '@/ui/lazy/lazySheet';
import { ReportScheduleSheet } from '../sheet/ReportScheduleSheet';
import type { WizardProps } from '../sheet/sheetProps';

const LegacyAutomationWizard = lazySheet(() => import('../wizard/LegacyAutomationWizard'));

/** The form for an automation of the given kind. */
export default function PulseAutomationWizard(props: WizardProps) {
  if (props.kind === 'scheduled_report') return <ReportScheduleSheet {...props} />;
  return <LegacyAutomationWizard {...props} />;
}
