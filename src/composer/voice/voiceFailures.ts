/*
 * Maps failures of the microphone and of the transcription to one set of user messages.
 */
import { NOT_IN_DEMO_CODE, unexpectedErrorMessage } from '@/api/errors';
import { t } from '@/i18n/translate';
import { errorCodeOf } from '@/lib/errorCode';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { EmptyTranscript } from './transcribe';

/**
 * The keys are the reasons `notifyVoiceFailed` accepts, so a new reason needs a text here first.
 */
const FAILURE_TEXTS = {
  denied: 'reportEditor.permission',
  blocked: 'chat.micPermissionWeb',
  insecure: 'chat.micInsecureWeb',
  missing: 'chat.micMissingWeb',
  busy: 'chat.micBusyWeb',
  notHeard: 'chat.voiceNotHeard',
  notInDemo: 'common.notInDemo',
} as const;

/**
 * The result also decides the recording's fate: the controller deletes it for a named problem and
 * keeps it for null, so that the user can retry.
 */
export function transcriptionProblem(error: unknown) {
  if (error instanceof EmptyTranscript) return 'notHeard';
  return errorCodeOf(error) === NOT_IN_DEMO_CODE ? 'notInDemo' : null;
}

/** Tells the user why a dictation failed; null when there is no better explanation than the generic one. */
export function notifyVoiceFailed(reason: keyof typeof FAILURE_TEXTS | null) {
  notifyFailed(reason ? t(FAILURE_TEXTS[reason]) : unexpectedErrorMessage(), 'bar');
}
