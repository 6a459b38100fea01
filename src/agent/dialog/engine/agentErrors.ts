/*
 * Maps error codes of agent questions to translated texts, and tells the dialog whether a failure
 * may offer a retry. One table serves both purposes, so a code's wording and its `final` flag
 * change together.
 */
import type { AgentJob } from '@/api/agent/message';
import { CHAT_LIMIT_CODE, unexpectedErrorMessage } from '@/api/errors';
import { t, type Translate } from '@/i18n/translate';
import { isApiError } from '@/lib/errorCode';

export const AGENT_JOB_TIMEOUT_CODE = 'AGENT_JOB_TIMEOUT';

type Known = { text: Parameters<Translate>[0]; final?: true };

/**
 * `Partial` makes every lookup possibly undefined, which forces a fallback on each reader.
 */
const ERRORS: Partial<Record<string, Known>> = {
  AGENT_DIALOG_BUSY: { text: 'agent.errBusy' },
  AGENT_FORBIDDEN: { text: 'agent.errForbidden', final: true },
  WORKSPACE_FILE_TOO_BIG: { text: 'agent.errFileTooBig', final: true },
  WORKSPACE_FULL: { text: 'agent.errFolderFull', final: true },
  WORKSPACE_TOO_MANY_FILES: { text: 'agent.errFolderFull', final: true },
  CHAT_ATTACHMENTS_TOO_BIG: { text: 'agent.errFileTooBig', final: true },
  CHAT_ATTACHMENT_BROKEN: { text: 'chat.errAttachmentBroken', final: true },
  AGENT_ATTACHMENT_NOT_FOUND: { text: 'agent.errUpload' },
  [AGENT_JOB_TIMEOUT_CODE]: { text: 'agent.errFailed' },
  AGENT_JOB_FAILED: { text: 'agent.errFailed' },
};

export function agentErrorMessage(error: unknown): string {
  const key = isApiError(error) && ERRORS[error.code]?.text;
  return key ? t(key) : unexpectedErrorMessage();
}

export function agentJobFailureText({ error_code, error_message }: AgentJob): string {
  // `||` also skips a message that is blank after trimming; the code's text comes next, then the
  // general one.
  return error_message?.trim() || t(ERRORS[error_code ?? '']?.text ?? 'agent.errFailed');
}

export function canRetryAgentError(code: string | null): boolean {
  // Null and unlisted codes stay retryable; only `final` entries refuse.
  return !ERRORS[code ?? '']?.final;
}

export function isTechFailure(code: string | null): boolean {
  return code === CHAT_LIMIT_CODE || code === 'CLAUDE_PROVIDER_UNAVAILABLE';
}
