/*
 * Uploads a recording, returns its text, and reports failures. Silence comes back as an empty
 * string; the caller turns it into `EmptyTranscript`, so that it passes through the same failure
 * path as other errors.
 */
import { reportClientError, track } from '@/analytics/analytics';
import { transcriptions } from '@/api/account/transcriptions';
import { startWithRetry } from '@/api/jobs/startJob';
import { getLocale } from '@/i18n/locale';
import { errorCodeOf } from '@/lib/errorCode';

/** The service heard nothing. */
export class EmptyTranscript extends Error {
  readonly code = 'TRANSCRIPTION_EMPTY';

  constructor() {
    super('Empty transcript');
  }
}

/** The recording's text in the interface language, trimmed. A lost upload is repeated once. */
export async function transcribe(recordingUri: string | null): Promise<string> {
  if (!recordingUri) throw new Error('Missing recording');
  const reply = await startWithRetry(() => transcriptions.audio(recordingUri, getLocale()), {
    attempts: 2,
  });
  // Also catches a null reply, which would otherwise fail at `trim`.
  if (typeof reply?.text !== 'string') throw new Error('Transcription reply has no text');
  return reply.text.trim();
}

/**
 * Silence is counted in analytics but not reported as a client error, since nothing malfunctioned.
 */
export function reportTranscriptionFailure(error: unknown, latched: boolean) {
  track('voice_input_finished', { ok: false, code: errorCodeOf(error), latched });
  if (!(error instanceof EmptyTranscript)) reportClientError(error, 'voice_transcribe');
}
