import * as ExpoUpdates from 'expo-updates';
import type { Updates } from './updates.types';

export const updates: Updates = {
  enabled: ExpoUpdates.isEnabled,
  emergency: ExpoUpdates.isEmergencyLaunch,
  embedded: ExpoUpdates.isEmbeddedLaunch,
  createdAt: ExpoUpdates.createdAt ?? undefined,
  runtimeVersion: ExpoUpdates.runtimeVersion ?? undefined,
  channel: ExpoUpdates.channel ?? undefined,
  updateId: ExpoUpdates.updateId ?? undefined,
  reload: () => ExpoUpdates.reloadAsync(),
};
