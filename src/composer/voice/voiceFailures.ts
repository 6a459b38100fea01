import { unexpectedErrorMessage } from '../../api/errors';
import { t } from '../../i18n/translate';
import type { MicrophoneProblem } from '../../platform/audio/microphone.types';
import { notifyFailed } from '../../ui/feedback/saveFeedback';

const FAILURE_TEXTS = {
  denied: 'reportEditor.permission',
  blocked: 'chat.micPermissionWeb',
  insecure: 'chat.micInsecureWeb',
  missing: 'chat.micMissingWeb',
  busy: 'chat.micBusyWeb',
  notHeard: 'chat.voiceNotHeard',
} as const;

/** Tells the user why a dictation failed; null when there is no better explanation than the generic one. */
export function notifyVoiceFailed(reason: MicrophoneProblem | 'notHeard' | null) {
  notifyFailed(reason ? t(FAILURE_TEXTS[reason]) : unexpectedErrorMessage(), 'bar');
}
