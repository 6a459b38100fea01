import * as Haptics from 'expo-haptics';

function quietly(request: Promise<void>) {
  request.catch(() => {});
}

const { ImpactFeedbackStyle: Impact, NotificationFeedbackType: Outcome } = Haptics;

/** Requests to the phone's vibration motor; a phone without one stays still. */
export const haptics = {
  soft: () => quietly(Haptics.impactAsync(Impact.Soft)),
  light: () => quietly(Haptics.impactAsync(Impact.Light)),
  medium: () => quietly(Haptics.impactAsync(Impact.Medium)),
  heavy: () => quietly(Haptics.impactAsync(Impact.Heavy)),
  selection: () => quietly(Haptics.selectionAsync()),
  success: () => quietly(Haptics.notificationAsync(Outcome.Success)),
  failure: () => quietly(Haptics.notificationAsync(Outcome.Error)),
};
