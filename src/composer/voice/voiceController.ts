import type { AppStateStatus } from 'react-native';
import { track } from '@/analytics/analytics';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { createTaskChain } from '@/lib/async/taskChain';
import { microphone } from '@/platform/audio/microphone';
import type { MicrophoneAccess } from '@/platform/audio/microphone.types';
import type { Recorder } from '@/platform/audio/recorder';
import { files } from '@/platform/files/files';
import { failure, success } from '@/ui/tokens/haptics';
import { EmptyTranscript, reportTranscriptionFailure, transcribe } from './transcribe';
import { notifyVoiceFailed, transcriptionProblem } from './voiceFailures';

/** `failed` keeps the recording for another try. */
export type VoicePhase = 'idle' | 'preparing' | 'recording' | 'transcribing' | 'failed';

export type VoiceOptions = {
  /** Turning false interrupts a recording. */
  enabled: boolean;
  /** Gets a trimmed text that is never empty. */
  onTranscript: (transcript: string) => void;
  /** `onTranscript` also works once the field is gone: what was said in full is then still written down. */
  outlivesField?: boolean;
  /** A recording has become visible. */
  onStart?: () => void;
  /** The user let go before anything could be recorded. */
  onHoldHint?: () => void;
};

/** How long a press lasts before the voice UI shows. */
export const HOLD_SHOW_MS = 300;
/** A shorter press is a tap: the recording goes on hands-free until the next one. */
const TAP_LATCH_MS = 300;

/** The press-and-hold rules of dictation. `showPhase` gets the phase to render, which stays idle early in a press. */
export function createVoiceController(
  recorder: Recorder,
  options: () => VoiceOptions,
  showPhase: (phase: VoicePhase) => void,
) {
  const attempts = createLatestRequest();
  const recorderQueue = createTaskChain();
  let innerPhase: VoicePhase = 'idle';
  let phaseShown = false;
  let latched = false;
  let askingPermission = false;
  let pressedAt = 0;
  /** Kept until it is transcribed or given up. */
  let recording: string | null = null;
  let showTimer: ReturnType<typeof setTimeout> | undefined;
  let disposed = false;

  function beginAttempt(): () => boolean {
    const isLatest = attempts.begin();
    return () => isLatest() && options().enabled;
  }

  function setInnerPhase(phase: VoicePhase) {
    innerPhase = phase;
    if (phase === 'idle') {
      latched = false;
      phaseShown = false;
      clearTimeout(showTimer);
    }
    if (phase === 'idle' || phaseShown) showPhase(phase);
    if (phase === 'recording' && phaseShown) options().onStart?.();
  }

  function revealPhase() {
    clearTimeout(showTimer);
    if (innerPhase === 'idle' || phaseShown) return;
    phaseShown = true;
    setInnerPhase(innerPhase);
  }

  function discardRecording(): Promise<void> {
    if (innerPhase !== 'recording') return Promise.resolve();
    return recorderQueue(recorder.stop).then(removeRecording, () => {});
  }

  /** Nothing reads it again, and it shouldn't stay on the device. */
  function forgetRecording() {
    removeRecording(recording);
    recording = null;
  }

  function abortVoice(reason: 'user' | 'interrupted') {
    if (innerPhase === 'idle') return;
    const isCurrent = beginAttempt();
    const stopped = discardRecording();
    forgetRecording();
    track('voice_input_cancelled', { reason, phase: innerPhase });
    setInnerPhase('idle');
    // Phones mute haptics while they record.
    if (reason === 'user') void stopped.then(() => isCurrent() && failure());
  }

  async function askPermission(): Promise<MicrophoneAccess> {
    if (await microphone.isGranted()) return { granted: true };
    askingPermission = true;
    return microphone.request().finally(() => (askingPermission = false));
  }

  async function startRecorder(isCurrent: () => boolean) {
    if (isCurrent()) await recorder.allowRecording();
    if (!isCurrent()) return;
    await recorder.prepare();
    let started = false;
    try {
      if (!isCurrent()) return;
      recorder.record();
      started = true;
    } finally {
      // A recorder left prepared holds the microphone and refuses the next attempt.
      if (!started) await recorder.stop().then(removeRecording, () => {});
    }
    setInnerPhase('recording');
  }

  async function start() {
    pressedAt = Date.now();
    disposed = false;
    if (!options().enabled || innerPhase !== 'idle') return;
    const isCurrent = beginAttempt();
    setInnerPhase('preparing');
    showTimer = setTimeout(revealPhase, HOLD_SHOW_MS);
    try {
      const access = await askPermission();
      if (!isCurrent()) return;
      if (access.granted) {
        track('voice_input_started');
        await recorderQueue(() => startRecorder(isCurrent));
      } else {
        setInnerPhase('idle');
        track('voice_input_finished', { ok: false, code: 'PERMISSION_DENIED' });
        notifyVoiceFailed(access.problem);
      }
    } catch (error) {
      if (!isCurrent()) return;
      setInnerPhase('idle');
      notifyVoiceFailed(microphone.problemOf(error));
    }
  }

  async function finish() {
    if (innerPhase === 'preparing') abortVoice('user');
    if (innerPhase !== 'recording') return;
    const wasLatched = latched;
    const isLatest = attempts.begin();
    revealPhase();
    setInnerPhase('transcribing');
    const uri = await recorderQueue(recorder.stop).catch(() => null);
    if (!isLatest()) return removeRecording(uri);
    recording = uri;
    await transcribeRecording(wasLatched);
  }

  async function transcribeRecording(wasLatched: boolean) {
    const isLatest = attempts.begin();
    try {
      const transcript = await transcribe(recording);
      if (!isLatest()) return;
      if (transcript === '') throw new EmptyTranscript();
      options().onTranscript(transcript);
      forgetRecording();
      setInnerPhase('idle');
      success();
      track('voice_input_finished', { ok: true, latched: wasLatched });
    } catch (error) {
      reportTranscriptionFailure(error, wasLatched);
      if (!isLatest()) return;
      const problem = transcriptionProblem(error);
      // Any other problem than the connection's would be the same at the next try.
      if (problem) forgetRecording();
      // There is no field left to try again from.
      if (disposed) forgetRecording();
      setInnerPhase(recording ? 'failed' : 'idle');
      notifyVoiceFailed(problem);
    }
  }

  /** What has been said in full is still transcribed. */
  function interrupt() {
    if (innerPhase === 'preparing' || innerPhase === 'recording') abortVoice('interrupted');
  }

  const isTap = () => Date.now() - pressedAt < TAP_LATCH_MS;

  function showHoldHint() {
    if (!askingPermission) options().onHoldHint?.();
  }

  const actions = {
    /** A press began. */
    start,
    /** Stops and transcribes now. */
    finish,
    cancel: () => abortVoice('user'),
    /** Transcribes the recording of a failed attempt. */
    async retry() {
      if (innerPhase !== 'failed') return;
      setInnerPhase('transcribing');
      await transcribeRecording(false);
    },
    /** The finger lifted. */
    release() {
      if (innerPhase !== 'preparing' && innerPhase !== 'recording') return;
      if (!latched && isTap()) {
        latched = true;
        revealPhase();
        return;
      }
      if (innerPhase === 'preparing') showHoldHint();
      void finish();
    },
    /** The system took the touch away. */
    drop() {
      if (innerPhase === 'preparing' || (innerPhase === 'recording' && isTap())) showHoldHint();
      abortVoice('user');
    },
    /** Starts with the UI shown at once, or finishes: for screen readers and tap-to-dictate buttons. */
    toggle(): Promise<void> {
      if (innerPhase !== 'idle') return finish();
      const started = start();
      revealPhase();
      return started;
    },
  };

  return {
    actions,
    interrupt,
    onAppState(state: AppStateStatus) {
      // Android's permission dialog itself sends the app to the background.
      if (askingPermission) return;
      if (state === 'background' || (state === 'inactive' && innerPhase === 'recording'))
        interrupt();
    },
    dispose() {
      disposed = true;
      if (innerPhase === 'transcribing' && recording && options().outlivesField) return;
      attempts.drop();
      void discardRecording();
      forgetRecording();
      setInnerPhase('idle');
    },
  };
}

function removeRecording(uri: string | null) {
  if (uri) files.remove(uri).catch(() => {});
}
