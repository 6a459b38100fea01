/*
 * Keeps one updater for the life of the provider, merges its record with the runtime's state, and
 * passes the derived status and two actions down through context. Coming back to the app starts an
 * unforced check, while checkNow starts a forced one. Once an update is pending, a system dialog
 * offers to install it, at most once per mounted provider and only when prompting is allowed.
 */
import { createContext, useContext, useEffect, useRef, useState, type ReactNode } from 'react';
import { t } from '@/i18n/translate';
import { useStoreSelector } from '@/lib/state/store';
import { showSystemDialog } from '@/platform/system/dialog';
import { useUnloadGuarded } from '@/platform/system/unloadGuard';
import { updates } from '@/platform/version/updates';
import { onAppActiveChange, useAppActive } from '@/ui/timing/appActive';
import { deriveOtaUiState, shouldPromptReadyUpdate, type OtaUiState } from './otaStatus';
import { createOtaUpdater } from './otaUpdater';

export type OtaUpdateState = OtaUiState & {
  lastCheckedAt?: Date;
  checkNow(): Promise<void>;
  installUpdate(): Promise<void>;
};

export const OtaUpdateContext = createContext<OtaUpdateState | null>(null);

/**
 * The context defaults to null, so a component outside the provider fails here at once instead of
 * showing a made-up status.
 */
export function useOtaUpdate(): OtaUpdateState {
  const state = useContext(OtaUpdateContext);
  if (!state) throw new Error('useOtaUpdate must be used inside OtaUpdateProvider');
  return state;
}

type Props = {
  /** False until the language is known: the prompt is shown once, and must be readable. */
  canPrompt: boolean;
  children: ReactNode;
};

export function OtaUpdateProvider({ canPrompt, children }: Props) {
  // Created in the state initializer because the updater holds the running check and the time of
  // the last attempt. A new one per render would forget both and resubscribe the effect below.
  const [updater] = useState(() => createOtaUpdater(updates));
  const runtime = useStoreSelector(updates.state, (state) => state);
  const own = useStoreSelector(updater.own, (state) => state);

  // No check at mount: the runtime makes its own at launch.
  useEffect(
    () =>
      onAppActiveChange((active) => {
        if (active) void updater.check({ forced: false });
      }),
    [updater],
  );
  // The restart would close a form that is being filled in.
  const unsaved = useUnloadGuarded();
  // An unsaved form only postpones the prompt: when the guard is released, the argument turns true
  // and the effect runs again.
  useReadyPrompt(canPrompt && runtime.pending === true && !unsaved, updater.install);

  const lastCheckedAt = runtime.lastCheckedAt ?? own.lastCheckedAt;
  // The fields after `...runtime` override it on purpose: a failure or restart counts whether the
  // runtime or the updater noticed it.
  const state: OtaUpdateState = {
    ...deriveOtaUiState({
      ...runtime,
      enabled: updates.enabled,
      emergency: updates.emergency,
      restarting: own.restarting || runtime.restarting,
      failed: own.failed || runtime.failed,
      lastCheckedAt,
    }),
    lastCheckedAt,
    checkNow: () => updater.check({ forced: true }),
    installUpdate: updater.install,
  };
  return <OtaUpdateContext value={state}>{children}</OtaUpdateContext>;
}

function useReadyPrompt(pending: boolean, install: () => void) {
  const foreground = useAppActive();
  const prompted = useRef(false);
  useEffect(() => {
    if (!shouldPromptReadyUpdate({ pending, foreground, promptedThisLaunch: prompted.current }))
      return;
    // Set before the dialog opens, so that leaving the app and returning, which reruns this
    // effect, can't open a second one. After "later" the update stays pending and can still be
    // installed from the card.
    prompted.current = true;
    showSystemDialog({
      title: t('profile.updatePromptTitle'),
      message: t('profile.updatePromptSub'),
      actions: [
        { label: t('profile.updateLaterAction'), onPress: () => {} },
        { label: t('profile.updateInstallAction'), onPress: install },
      ],
    });
  }, [pending, foreground, install]);
}
