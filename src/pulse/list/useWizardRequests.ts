import { useEffect, useEffectEvent, useState } from 'react';
import { track } from '@/analytics/analytics';
import type { ReportPreview } from '@/api/assistant/reportSchedules';
import { ApiError } from '@/api/errors';
import { t } from '@/i18n/translate';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { canManageOperationalData } from '@/lib/roles';
import { currentChatTenantScope, sameChatTenant } from '@/session/chatTenant';
import { getCurrentOrgId, getCurrentOrgObject, useCurrentOrgId } from '@/session/currentOrg';
import { markFeedRead } from '@/session/feed';
import {
  clearPendingPulseReportPreview,
  isReportPreviewPending,
  pulseScheduleDraftStore,
  usePendingPulseReportPreview,
  type ReportPreviewIntent,
} from '@/session/intents/pulseIntents';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { keepOpenInput } from '@/ui/navigation/keptInput';
import type { Automation } from '../schedules/automation';
import { getReportPreview, getReportSchedules } from '../schedules/reportSchedules';
import { previewToAutomation } from '../schedules/scheduleDraft';

export type PulseWizardRequest = {
  mode: 'create' | 'edit';
  /** Every preview build of one opening sends it, so that a retry doesn't make a second schedule. */
  contextId: string;
  automation?: Automation;
  initialPreview?: ReportPreview;
  initialPrompt?: string;
  initialName?: string;
};

export type WizardRequests = ReturnType<typeof useWizardRequests>;

/** Everything that opens the schedule sheet: the create menu, a card, a push or link, a chat answer. */
export function useWizardRequests(onHandOff?: () => void) {
  const orgId = useCurrentOrgId();
  // The request outlives `open`: the sheet animates out with its content.
  const [state, setState] = useState<{
    request?: PulseWizardRequest;
    orgId?: string | null;
    open: boolean;
  }>({ open: false });
  if (state.open && state.orgId !== orgId) setState({ ...state, open: false });
  const [turns] = useState(createLatestRequest);
  useEffect(() => turns.drop, [turns, orgId]);

  function open(request: PulseWizardRequest) {
    turns.drop();
    setState({ request, orgId: getCurrentOrgId(), open: true });
  }

  /** For a push or a link, which may come while another schedule is being typed. */
  function openOver(request: PulseWizardRequest) {
    if (request.automation?.id !== state.request?.automation?.id) keepOpenInput(SCHEDULE_FORMS);
    open(request);
  }

  async function edit(automation: Automation) {
    track('report_schedule_edit_started', { mode: 'edit' });
    const isLatest = turns.begin();
    const initialPreview = await unfinishedFirstPreview(automation.id).catch(() => null);
    if (!isLatest()) return;
    if (initialPreview === null) notifyFailed(t('common.unexpectedError'), 'tabbar');
    else open({ ...editing(automation), initialPreview });
  }

  const openPreview = useEffectEvent(async ({ previewId, notificationId }: ReportPreviewIntent) => {
    const isLatest = turns.begin();
    onHandOff?.();
    const initialPreview = await getReportPreview(previewId).catch(() => null);
    // A newer link or notification withdraws the request.
    if (!isLatest() || !isReportPreviewPending()) return;
    clearPendingPulseReportPreview();
    if (!initialPreview) return notifyFailed(t('common.unexpectedError'));
    if (notificationId) void markFeedRead(notificationId);
    const automation = previewToAutomation(initialPreview);
    openOver({
      ...(initialPreview.schedule_id ? editing(automation) : creating('create')),
      automation,
      initialPreview,
    });
  });
  const preview = usePendingPulseReportPreview();
  useEffect(() => {
    if (preview?.orgId === orgId) queueMicrotask(() => void openPreview(preview));
  }, [preview, orgId]);

  const openDraft = useEffectEvent(() => {
    const draft = pulseScheduleDraftStore.take();
    if (!draft || !sameChatTenant(draft, currentChatTenantScope())) return;
    if (!canManageOperationalData(getCurrentOrgObject()?.role)) return;
    open({ ...creating('chat'), initialPrompt: draft.prompt, initialName: draft.name });
    onHandOff?.();
  });
  const draft = pulseScheduleDraftStore.usePending();
  useEffect(() => {
    if (draft) queueMicrotask(() => openDraft());
  }, [draft]);

  return {
    request: state.request,
    visible: state.open,
    edit,
    create: () => open(creating('create')),
    /** Closes the sheet for a report that would open behind it. */
    giveWay() {
      turns.drop();
      clearPendingPulseReportPreview();
      keepOpenInput(SCHEDULE_FORMS);
      setState((now) => (now.open ? { ...now, open: false } : now));
    },
    /** Closes the sheet, unless it shows a newer request by now. */
    close: (request: PulseWizardRequest | undefined) =>
      setState((now) => (now.open && now.request === request ? { ...now, open: false } : now)),
  };
}

/** How the names of the sheet's forms start. */
const SCHEDULE_FORMS = 'schedule/';

const creating = (origin: 'create' | 'chat'): PulseWizardRequest => ({
  mode: 'create',
  contextId: `${origin}:${Date.now()}`,
});

const editing = (automation: Automation): PulseWizardRequest => ({
  mode: 'edit',
  contextId: `schedule:${automation.id}`,
  automation,
});

/** The build that made a schedule, while it is running or has failed. */
async function unfinishedFirstPreview(scheduleId: string): Promise<ReportPreview | undefined> {
  const previewId = getReportSchedules().find(({ id }) => id === scheduleId)?.initial_preview_id;
  if (!previewId) return undefined;
  try {
    const preview = await getReportPreview(previewId);
    return preview.status === 'succeeded' ? undefined : preview;
  } catch (error) {
    // Otherwise a schedule whose preview is gone could never be opened again, nor deleted.
    if (error instanceof ApiError && error.status === 404) return undefined;
    throw error;
  }
}
