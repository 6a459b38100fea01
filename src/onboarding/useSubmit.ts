import { Keyboard } from 'react-native';
import { useSingleFlight } from '../lib/async/useSingleFlight';
import { saveWithFeedback } from '../ui/feedback/saveFeedback';

/** A step's save: one at a time, with a toast when it fails. */
export function useSubmit(save: () => Promise<void>) {
  const [busy, run] = useSingleFlight();

  function submit() {
    Keyboard.dismiss();
    void run(async () => void (await saveWithFeedback(save, { placement: 'bar' })));
  }

  return [busy, submit] as const;
}
