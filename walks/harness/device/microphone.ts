import { fakeMicrophone } from '../../../jest/expoAudio';
import { eventually } from '../screen';
import { drag } from '../user';

/** Taps the microphone, waits for the recording, and taps again. The service then answers with a transcript. */
export async function dictate(
  labels = { start: 'Record your request', finish: 'Finish recording' },
) {
  await tapRecordButton(labels.start);
  await eventually(() => expect(fakeMicrophone.recording).toBe(true));
  await tapRecordButton(labels.finish);
}

export async function tapRecordButton(label: string) {
  // On a busy machine the tap would last long enough to count as a hold.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  await drag(label, {}).finally(() => clock.mockRestore());
}
