/** Stands in for expo-audio, which has no mock of its own. */
import { File, Paths } from 'expo-file-system';
import { useState } from 'react';

/** A test may change `granted` and `heard`, and can read whether something is recording. */
export const fakeMicrophone = { granted: true, heard: true, recording: false };

export const RecordingPresets = { HIGH_QUALITY: {} };
export const setAudioModeAsync = async () => {};
export const getRecordingPermissionsAsync = async () => ({ granted: fakeMicrophone.granted });
/**
 * Asking gives the same answer as reading: a request never changes `granted`, only a test does.
 */
export const requestRecordingPermissionsAsync = getRecordingPermissionsAsync;

/**
 * The initialiser runs once per mounted component, so the recorder survives later renders.
 */
export function useAudioRecorder() {
  return useState(createRecorder)[0];
}

function createRecorder() {
  // Private to one recorder, whereas `recording` is shared by all of them through
  // `fakeMicrophone`.
  let prepared = false;
  const recorder = {
    uri: null as string | null,
    async prepareToRecordAsync() {
      if (prepared) throw new Error('The recorder has already been prepared');
      prepared = true;
    },
    record() {
      // Without a preparation beforehand this leaves `recording` false instead of throwing.
      fakeMicrophone.recording = prepared;
    },
    async stop() {
      // Each recording needs its own preparation, so a second `prepareToRecordAsync` is allowed
      // only after a stop.
      prepared = false;
      fakeMicrophone.recording = false;
      const file = new File(Paths.cache, 'recording.m4a');
      file.create({ overwrite: true });
      await file.write('speech');
      recorder.uri = file.uri;
      // The file is written and `uri` set even when nothing was heard; only the returned `url` is
      // missing.
      return fakeMicrophone.heard ? { url: file.uri } : {};
    },
    getStatus: () => ({ isRecording: fakeMicrophone.recording, metering: -30 }),
  };
  return recorder;
}
