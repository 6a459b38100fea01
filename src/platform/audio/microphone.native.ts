/*
 * Asks expo-audio for the recording permission. A refusal is the only problem reported here, so
 * `problemOf` gives null for every error.
 */
import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import type { Microphone } from './microphone.types';

export const microphone: Microphone = {
  isGranted: async () => (await getRecordingPermissionsAsync()).granted,
  async request() {
    const { granted } = await requestRecordingPermissionsAsync();
    return granted ? { granted } : { granted, problem: 'denied' };
  },
  problemOf: () => null,
};
