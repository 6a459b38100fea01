import { Keyboard } from 'react-native';
import { useSingleFlight } from '../lib/async/useSingleFlight';
import { notifySaveFailed } from '../ui/feedback/saveFeedback';

/** A step's save: one at a time, with a toast when it fails. */
export function useSubmit(save: () => Promise<void>) {
  const [busy, run] = useSingleFlight();

  function submit() {
    Keyboard.dismiss();
    void run(() => save().catch((error: unknown) => notifySaveFailed(error, 'bar')));
  }

  return [busy, submit] as const;
}
