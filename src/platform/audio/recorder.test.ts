/*
 * Runs the recorder against a fake microphone and a mocked keep-awake module, to check what `stop`
 * returns for a failed take and when the screen is held on.
 */
import { renderHook } from '@testing-library/react-native';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useRecorder } from './recorder';

jest.mock('expo-keep-awake');
const { fakeMicrophone } = jest.requireMock<{ fakeMicrophone: { heard: boolean } }>('expo-audio');

beforeEach(() => {
  // The recorder chains `catch` and `then` on these calls, so the mocks have to return promises.
  jest.mocked(activateKeepAwakeAsync).mockResolvedValue();
  jest.mocked(deactivateKeepAwake).mockResolvedValue();
});

test('a recording that Android could not finish is none', async () => {
  const recorder = (await renderHook(useRecorder)).result.current;
  await recorder.prepare();
  recorder.record();
  fakeMicrophone.heard = false;
  expect(await recorder.stop()).toBeNull();
  // The fake is shared by the tests of this file, so the flag goes back.
  fakeMicrophone.heard = true;
});

test('the screen stays on for as long as something is being recorded', async () => {
  const screen: string[] = [];
  jest.mocked(activateKeepAwakeAsync).mockImplementation(async () => void screen.push('on'));
  jest.mocked(deactivateKeepAwake).mockImplementation(async () => void screen.push('free'));
  const recorder = (await renderHook(useRecorder)).result.current;

  await recorder.prepare();
  // Preparing doesn't hold the screen yet; `record` does.
  expect(screen).toEqual([]);
  recorder.record();
  expect(screen).toEqual(['on']);
  await recorder.stop();
  expect(screen).toEqual(['on', 'free']);
});
