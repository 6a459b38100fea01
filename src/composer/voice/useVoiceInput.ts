/*
 * Ties a voice controller to a component's life. The controller holds the press rules and reports
 * the phase to render through `setPhase`; visibility, `enabled` and app state flow back into it as
 * interruptions. Its actions are returned along with the phase and the recorder.
 */
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useRecorder } from '@/platform/audio/recorder';
import { useUnloadGuard } from '@/platform/system/unloadGuard';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { useScreenFocused } from '@/ui/navigation/screenFocus';
import { createVoiceController, type VoiceOptions, type VoicePhase } from './voiceController';

export type VoiceInput = ReturnType<typeof useVoiceInput>;

/** Dictation for one field. It stops by itself when the field's screen, its tab or the app goes out of sight. */
export function useVoiceInput(options: VoiceOptions) {
  const recorder = useRecorder();
  const [phase, setPhase] = useState<VoicePhase>('idle');
  const latestOptions = useStableCallback(() => options);
  // Built once per mount, so it gets a getter for the options rather than the object of the first
  // render.
  const [controller] = useState(() => createVoiceController(recorder, latestOptions, setPhase));
  const focused = useScreenFocused();
  const sceneActive = useSceneActive();
  // Covers `failed` too, where a recording still waits for another try.
  useUnloadGuard(phase !== 'idle');
  const allowed = options.enabled && focused && sceneActive;

  useEffect(() => {
    // Harmless while idle, and it lets a running transcription go on.
    if (!allowed) controller.interrupt();
  }, [allowed, controller]);

  useEffect(() => {
    const listener = AppState.addEventListener('change', controller.onAppState);
    return () => {
      listener.remove();
      // On unmount this stops a recording, but a transcription may go on if `outlivesField` is
      // set.
      controller.dispose();
    };
  }, [controller]);

  return { phase, recorder, ...controller.actions };
}
