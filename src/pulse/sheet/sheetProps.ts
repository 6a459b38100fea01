import type { ReportPreview, ReportScheduleChange } from '@/api/assistant/reportSchedules';
import type { Point } from '@/session/points';
import type { ModalHost } from '@/ui/sheet/sheetProps';
import type { Automation, AutomationDraft, AutomationKind } from '../schedules/automation';
import type { PulseRecipient } from '../schedules/recipients';
import type { OpenReport } from '../schedules/useScheduleReport';

/** The sheet edits a draft; every operation on the schedule comes from its caller. */
export type ScheduleSheetProps = {
  visible: boolean;
  mode: 'create' | 'edit';
  initialAutomation?: Automation;
  initialName?: string;
  initialPrompt?: string;
  /** Opens straight into the build view. */
  initialPreview?: ReportPreview;
  points?: readonly Point[];
  recipients: readonly PulseRecipient[];
  onClose: () => void;
  /** Gets a change in edit mode. Reports its own failure and rejects; closes the sheet on success. */
  onSave: (draft: AutomationDraft, change?: ReportScheduleChange) => Promise<void>;
  onResolveEligibleRecipients?: (pointIds: string[]) => Promise<string[]>;
  /** Without it a new schedule is saved at once. */
  onPreview?: (draft: AutomationDraft) => Promise<ReportPreview>;
  onGetPreview?: (previewId: string) => Promise<ReportPreview>;
  onOpenReport?: OpenReport;
  reportHost?: ModalHost;
  onDelete?: () => void;
  /** The caller is deleting the schedule. */
  externalBusy?: boolean;
  /** For a caller that opens the sheet before it has the schedule. */
  loadStatus?: 'loading' | 'ready' | 'error';
  /** Of the schedule that is still loading. */
  scheduleId?: string | null;
  onRetryLoad?: () => void;
  scaleApp?: boolean;
  onDismissed?: () => void;
};

export type WizardProps = ScheduleSheetProps & { kind: AutomationKind };
