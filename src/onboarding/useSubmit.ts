import { Keyboard } from 'react-native';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';

/** A step's save: one at a time, with a toast when it fails. */
export function useSubmit<Args extends unknown[]>(save: (...args: Args) => Promise<void>) {
  const [busy, run] = useSingleFlight();

  function submit(...args: Args) {
    Keyboard.dismiss();
    void run(async () => void (await saveWithFeedback(() => save(...args), { placement: 'bar' })));
  }

  return [busy, submit] as const;
}
