import { createIntent } from '@/lib/state/intent';

/** A notification to open: by default one of the current organisation. */
export type NotificationIntent = { orgId: string | null; notificationId: string | null };

const pulseNotification = createIntent<NotificationIntent>();

/** One that is shown in the pulse tab. */
export const requestOpenPulseNotification = pulseNotification.post;
export const usePendingPulseNotification = pulseNotification.usePending;
export const clearPendingPulseNotification = pulseNotification.clear;
