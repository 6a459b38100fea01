import { createStore } from '../lib/store';

/** A notification to open: by default one of the current organisation. */
export type NotificationIntent = { orgId: string | null; notificationId: string | null };

const notification = createStore<NotificationIntent | null>(null);
const pulseNotification = createStore<NotificationIntent | null>(null);

/** From a push or a link; the home screen finds out where the notification is shown. */
export const requestOpenNotifications = notification.set;
export const usePendingNotifications = notification.useValue;
export const clearPendingNotifications = () => notification.set(null);

/** One that is shown in the pulse tab. */
export const requestOpenPulseNotification = pulseNotification.set;
export const usePendingPulseNotification = pulseNotification.useValue;
export const clearPendingPulseNotification = () => pulseNotification.set(null);
