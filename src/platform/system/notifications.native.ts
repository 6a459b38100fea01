/*
 * Carries out the notifications contract with expo-notifications and passes on little more than
 * identifiers, payloads and badges. A tap arrives either through the live listener or, at a start,
 * from the last response that the library holds; both go through the same mapping, so callers can
 * compare them by identifier.
 */
import * as Device from 'expo-device';
import * as Expo from 'expo-notifications';
import { buildSettings } from '../version/buildSettings';
import type { Notifications, PushTap } from './notifications.types';

function tapOf({ notification }: Expo.NotificationResponse): PushTap {
  const { identifier, content } = notification.request;
  return { identifier, data: content.data };
}

export const notifications: Notifications = {
  available: Device.isDevice,
  showWhileInUse(shows) {
    Expo.setNotificationHandler({
      handleNotification: async ({ request }) => {
        // The payload alone decides. When `shows` says false, the banner and the list entry are
        // both dropped, yet the badge may still change.
        const shown = shows(request.content.data);
        return {
          shouldShowBanner: shown,
          shouldShowList: shown,
          shouldPlaySound: false,
          shouldSetBadge: true,
        };
      },
    });
  },
  async nameChannel(name) {
    // The channel's id stays the same whatever the name, so a later call renames the one channel
    // instead of adding another.
    const importance = Expo.AndroidImportance.DEFAULT;
    await Expo.setNotificationChannelAsync('default', { name, importance });
  },
  async permission() {
    const { granted, canAskAgain } = await Expo.getPermissionsAsync();
    return { granted, canAsk: canAskAgain };
  },
  askPermission: async () => (await Expo.requestPermissionsAsync()).granted,
  async token() {
    // An empty setting counts as absent: the library gets undefined, not an empty id.
    const projectId = buildSettings.pushProjectId || undefined;
    return (await Expo.getExpoPushTokenAsync({ projectId })).data;
  },
  async dropToken() {
    // The service still has the push address. At the next start the library would connect it to the device again.
    await Expo.setAutoServerRegistrationEnabledAsync(false);
    // Comes second, so that a failure here still leaves the automatic registration off. The
    // rejection reaches the caller.
    await Expo.unregisterForNotificationsAsync();
  },
  // Nobody waits for the result, so a failure is swallowed here instead of surfacing as an
  // unhandled rejection.
  setBadge: (count) => void Expo.setBadgeCountAsync(count).catch(() => {}),
  onReceived(listener) {
    const subscription = Expo.addNotificationReceivedListener(({ request }) =>
      listener({ badge: request.content.badge ?? null, data: request.content.data }),
    );
    return () => subscription.remove();
  },
  onTapped(listener) {
    const subscription = Expo.addNotificationResponseReceivedListener((tap) =>
      listener(tapOf(tap)),
    );
    return () => subscription.remove();
  },
  async launchTap() {
    const response = await Expo.getLastNotificationResponseAsync();
    return response ? tapOf(response) : null;
  },
};
