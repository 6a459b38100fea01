import { createIntent } from '@/lib/state/intent';

/** A notification to open: by default one of the current organisation. */
export type NotificationIntent = { orgId: string | null; notificationId: string | null };

const notification = createIntent<NotificationIntent>();
const pulseNotification = createIntent<NotificationIntent>();

/** From a push or a link; the home screen finds out where the notification is shown. */
export const requestOpenNotifications = notification.post;
export const usePendingNotifications = notification.usePending;
export const clearPendingNotifications = notification.clear;

/** One that is shown in the pulse tab. */
export const requestOpenPulseNotification = pulseNotification.post;
export const usePendingPulseNotification = pulseNotification.usePending;
export const clearPendingPulseNotification = pulseNotification.clear;
