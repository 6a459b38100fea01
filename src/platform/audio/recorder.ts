import {
  RecordingPresets,
  setAudioModeAsync,
  useAudioRecorder,
  type AudioRecorder,
} from 'expo-audio';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useState } from 'react';
import { Platform } from 'react-native';
import { files } from '../files/files';
import { openBlob } from '../files/localBlobs';

/** Records one take at a time, and keeps the screen on meanwhile: dictation ends when it goes off. Its asynchronous calls must not overlap. */
export type Recorder = {
  allowRecording(): Promise<void>;
  prepare(): Promise<void>;
  record(): void;
  /** Releases the microphone, also when it was only prepared, and gives the recording's URI. */
  stop(): Promise<string | null>;
  /** The input level in decibels; undefined while nothing is being recorded. */
  metering(): number | undefined;
};

const AUDIO_MODE = {
  allowsRecording: true,
  playsInSilentMode: true,
  interruptionMode: 'mixWithOthers',
  shouldPlayInBackground: false,
  shouldRouteThroughEarpiece: false,
} as const;
const AWAKE_FOR = 'recording';
const OPTIONS = { ...RecordingPresets.HIGH_QUALITY, isMeteringEnabled: true };

/** The same recorder for as long as the component is mounted. */
export function useRecorder(): Recorder {
  const audio = useAudioRecorder(OPTIONS);
  const [recorder] = useState(() => wrap(audio));
  return recorder;
}

function wrap(audio: AudioRecorder): Recorder {
  let awake = Promise.resolve();
  /** What a browser recorded until the microphone was unplugged. */
  let cutShort: Blob | null = null;
  return {
    allowRecording: () => setAudioModeAsync(AUDIO_MODE),
    async prepare() {
      cutShort = null;
      await audio.prepareToRecordAsync();
      // The library doesn't keep a recording that ends by itself.
      const { mediaRecorder } = audio as unknown as { mediaRecorder?: MediaRecorder };
      mediaRecorder?.addEventListener('dataavailable', ({ data }) => (cutShort = data));
    },
    record() {
      audio.record();
      awake = activateKeepAwakeAsync(AWAKE_FOR).catch(() => {});
    },
    async stop() {
      void awake.then(() => deactivateKeepAwake(AWAKE_FOR)).catch(() => {});
      if (cutShort) return openBlob(cutShort);
      // In a browser, stopping a recorder that never started hangs and leaves the microphone on.
      if (Platform.OS === 'web' && !audio.isRecording) audio.record();
      const stopped = (await audio.stop()) as { url?: string } | undefined;
      if (Platform.OS === 'web' || stopped?.url) return audio.uri;
      // Stopped before Android had recorded anything: the file is broken.
      if (audio.uri) files.remove(audio.uri).catch(() => {});
      return null;
    },
    metering() {
      const { isRecording, metering } = audio.getStatus();
      return isRecording ? metering : undefined;
    },
  };
}
