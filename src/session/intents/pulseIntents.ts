import { createIntent } from '@/lib/state/intent';
import { sameChatTenant, type ChatTenant } from '../chatTenant';
import { clearPendingPulseNotification, usePendingPulseNotification } from './notificationIntents';

/** A report's preview build to open, named by a push or by a live activity's link. */
export type ReportPreviewIntent = {
  orgId: string;
  notificationId: string | null;
  previewId: string;
};

const pulsePreview = createIntent<ReportPreviewIntent>();

/** For the pulse tab, once the organisation is current. */
export const requestOpenPulseReportPreview = pulsePreview.post;
export const usePendingPulseReportPreview = pulsePreview.usePending;
export const clearPendingPulseReportPreview = pulsePreview.clear;
export const isReportPreviewPending = () => pulsePreview.get() !== null;

/** A new schedule proposed by a chat answer. */
export type ScheduleDraft = ChatTenant & { prompt: string; name: string };

export const scheduleDraftStore = createIntent<ScheduleDraft>();
export const pulseScheduleDraftStore = createIntent<ScheduleDraft>();

/** @public The pulse tab is ready for such drafts, but no chat answer offers one. */
export const requestScheduleDraft = scheduleDraftStore.post;

/** Empties the store; a draft made for another user or organisation is dropped. */
export function consumeScheduleDraft(tenant: ChatTenant | null): ScheduleDraft | null {
  const draft = scheduleDraftStore.take();
  return draft && sameChatTenant(draft, tenant) ? draft : null;
}

/** Whether anything waits for the pulse tab to open it. */
export function usePulseRequested(): boolean {
  const waiting = [
    usePendingPulseNotification(),
    pulsePreview.usePending(),
    pulseScheduleDraftStore.usePending(),
  ];
  return waiting.some((request) => request !== null);
}

export function clearPulseRequests() {
  clearPendingPulseNotification();
  pulsePreview.clear();
  pulseScheduleDraftStore.clear();
}
