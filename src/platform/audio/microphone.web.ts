/*
 * Finds out whether the browser lets the page record, and translates the names of its errors into
 * problems. A name that the table lacks gives null, which `request` reports as blocked.
 */
import type { Microphone, MicrophoneAccess, MicrophoneProblem } from './microphone.types';

const PROBLEMS: Record<string, MicrophoneProblem | undefined> = {
  NotFoundError: 'missing',
  DevicesNotFoundError: 'missing',
  OverconstrainedError: 'missing',
  NotReadableError: 'busy',
  TrackStartError: 'busy',
  AbortError: 'busy',
  NotAllowedError: 'blocked',
};

export const microphone: Microphone = { isGranted, request: requestWebMicrophone, problemOf };

async function isGranted(): Promise<boolean> {
  try {
    return (await navigator.permissions.query({ name: 'microphone' })).state === 'granted';
  } catch {
    // Not every browser can be asked without prompting.
    return false;
  }
}

async function requestWebMicrophone(): Promise<MicrophoneAccess> {
  // Browsers offer `mediaDevices` only in a secure context, such as a page served over HTTPS.
  if (!navigator.mediaDevices?.getUserMedia) return { granted: false, problem: 'insecure' };
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    // The stream was needed only for the prompt; left running, it would keep the microphone in
    // use.
    for (const track of stream.getTracks()) track.stop();
    return { granted: true };
  } catch (error) {
    return { granted: false, problem: problemOf(error) ?? 'blocked' };
  }
}

function problemOf(error: unknown): MicrophoneProblem | null {
  return PROBLEMS[(error as { name?: string } | null)?.name ?? ''] ?? null;
}
