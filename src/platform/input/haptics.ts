/*
 * Fires haptic feedback without making the caller wait or handle errors: every call hands its
 * promise to one helper that drops a failure.
 */
import * as Haptics from 'expo-haptics';

function quietly(request: Promise<void>) {
  // Without this, a failed request would surface as an unhandled rejection.
  request.catch(() => {});
}

const { ImpactFeedbackStyle: Impact, NotificationFeedbackType: Outcome } = Haptics;

/** Haptic feedback; a no-op on devices without it. */
export const haptics = {
  soft: () => quietly(Haptics.impactAsync(Impact.Soft)),
  light: () => quietly(Haptics.impactAsync(Impact.Light)),
  medium: () => quietly(Haptics.impactAsync(Impact.Medium)),
  heavy: () => quietly(Haptics.impactAsync(Impact.Heavy)),
  selection: () => quietly(Haptics.selectionAsync()),
  success: () => quietly(Haptics.notificationAsync(Outcome.Success)),
  failure: () => quietly(Haptics.notificationAsync(Outcome.Error)),
};
