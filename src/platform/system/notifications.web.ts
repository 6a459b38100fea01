/*
 * Answers for a browser as a phone without pushes would: permission is refused and can't be asked
 * for, and listeners are dropped without being called.
 */
import type { Notifications } from './notifications.types';

const nothing = () => {};

export const notifications: Notifications = {
  available: false,
  showWhileInUse: nothing,
  nameChannel: () => Promise.resolve(),
  permission: () => Promise.resolve({ granted: false, canAsk: false }),
  askPermission: () => Promise.resolve(false),
  // Rejects, unlike its neighbours, because no string could stand for a missing token.
  token: () => Promise.reject(new Error('A browser has no push token.')),
  dropToken: () => Promise.resolve(),
  setBadge: nothing,
  onReceived: () => nothing,
  onTapped: () => nothing,
  launchTap: () => Promise.resolve(null),
};
