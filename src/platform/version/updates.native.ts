/*
 * Mirrors the expo-updates runtime into a store and wraps its actions. Facts about the launch are
 * read once at load, while progress and errors flow from the runtime's context through `stateOf`
 * into the store.
 */
import { reloadAppAsync } from 'expo';
import * as ExpoUpdates from 'expo-updates';
import { createStore } from '@/lib/state/store';
import type { Updates, UpdatesState } from './updates.types';

const state = createStore<UpdatesState>({});

// With updates disabled the store stays empty, so its fields read as undefined, not false.
if (ExpoUpdates.isEnabled) {
  // The listener hears only of later changes, so the present context is copied first.
  state.set(stateOf(ExpoUpdates.latestContext));
  ExpoUpdates.addUpdatesStateChangeListener(({ context }) => state.set(stateOf(context)));
}

export const updates: Updates = {
  enabled: ExpoUpdates.isEnabled,
  emergency: ExpoUpdates.isEmergencyLaunch,
  embedded: ExpoUpdates.isEmbeddedLaunch,
  createdAt: ExpoUpdates.createdAt ?? undefined,
  runtimeVersion: ExpoUpdates.runtimeVersion ?? undefined,
  channel: ExpoUpdates.channel ?? undefined,
  updateId: ExpoUpdates.updateId ?? undefined,
  state,
  async check() {
    const { isAvailable, isRollBackToEmbedded } = await ExpoUpdates.checkForUpdateAsync();
    // A withdrawn update is undone by downloading the order to roll back.
    return isAvailable || isRollBackToEmbedded;
  },
  download: async () => void (await ExpoUpdates.fetchUpdateAsync()),
  // expo-updates refuses to reload while it is disabled, so expo itself restarts the app then.
  reload: () => (ExpoUpdates.isEnabled ? ExpoUpdates.reloadAsync() : reloadAppAsync()),
};

/**
 * Builds the whole state anew from each context, so `failed` goes back to false once the context
 * holds neither error.
 */
function stateOf(context: typeof ExpoUpdates.latestContext): UpdatesState {
  return {
    startingUp: context.isStartupProcedureRunning,
    checking: context.isChecking,
    downloading: context.isDownloading,
    progress: context.downloadProgress,
    restarting: context.isRestarting,
    available: context.isUpdateAvailable,
    pending: context.isUpdatePending,
    failed: Boolean(context.downloadError ?? context.checkError),
    lastCheckedAt: context.lastCheckForUpdateTime,
  };
}
