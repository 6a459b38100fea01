import type { TextKey } from '@/i18n/dictionary';
import { t } from '@/i18n/translate';
import { errorCodeOf, isApiError } from '@/lib/errorCode';

/** The AI usage limit is spent; the service's own text says when it is filled up again. */
export const CHAT_LIMIT_CODE = 'CLAUDE_LIMIT';
export const CHAT_TIMEOUT_CODE = 'CHAT_JOB_TIMEOUT';
/** The offline demo was asked for something that only a service can do. */
export const NOT_IN_DEMO_CODE = 'NOT_IN_DEMO';

/** Nobody can tell whether a source was connected or a colleague connected another one. */
export const MAYBE_CONNECTED_CODE = 'MAYBE_CONNECTED';

/** A failed API call. Its message is user-facing, in the language at the time of the failure. */
export class ApiError extends Error {
  override readonly name = 'ApiError';
  readonly code: string;
  /** The raw error text; never shown. */
  override readonly cause: string;
  readonly data: unknown;
  /** The HTTP status, when a reply came. */
  readonly status: number | undefined;

  constructor(code: string, cause: string | null | undefined, data?: unknown, status?: number) {
    // It comes from a reply, which may hold anything there.
    const text = typeof cause === 'string' ? cause : '';
    super(messageFor(code, text));
    this.code = code;
    this.cause = text;
    this.data = data;
    this.status = status;
  }
}

/** Whether the request may have been carried out although the call failed. */
export function isOutcomeUnknown(error: unknown): boolean {
  return isApiError(error) && ['NETWORK', 'TIMEOUT', 'BAD_RESPONSE'].includes(error.code);
}

/** Whether no reply came. The service may have carried the request out all the same. */
export function isTransportError(error: unknown): boolean {
  return error instanceof ApiError && ['NETWORK', 'TIMEOUT'].includes(error.code);
}

/** Whether the same call may succeed on retry. */
export function isTransientError(error: unknown): boolean {
  if (!isApiError(error)) return false;
  const { code, status = 0 } = error;
  return (
    ['NETWORK', 'TIMEOUT', 'BAD_RESPONSE', 'KEYCHAIN_UNAVAILABLE'].includes(code) ||
    status === 429 ||
    status >= 500
  );
}

/** For the `catch` of reading a picked file: it has been changed or removed since, and only picking it again helps. */
export function unreadableFile(error: unknown): never {
  throw new ApiError('CHAT_ATTACHMENT_BROKEN', String(error));
}

type Texts = ReadonlyMap<string, TextKey>;

const ATTACHMENT_TEXTS: Texts = new Map([
  ['CHAT_ATTACHMENT_TYPE_UNSUPPORTED', 'chat.errAttachmentType'],
  ['CHAT_ATTACHMENT_BROKEN', 'chat.errAttachmentBroken'],
  ['CHAT_ATTACHMENTS_TOO_BIG', 'chat.errAttachmentsTooBig'],
  ['CHAT_TOO_MANY_ATTACHMENTS', 'chat.errAttachmentsTooMany'],
]);

const CHAT_JOB_TEXTS: Texts = new Map([
  ...ATTACHMENT_TEXTS,
  ['CHAT_ANSWER_UNGROUNDED', 'chat.errAnswerUngrounded'],
  ['CHAT_VERIFICATION_UNAVAILABLE', 'chat.errVerificationUnavailable'],
  [CHAT_TIMEOUT_CODE, 'chat.errJobTimeout'],
  ['CHAT_JOB_FAILED', 'chat.errJobFailed'],
]);

const SESSION_TEXTS: Texts = new Map([
  ['ACCESS_TOKEN_INVALID', 'common.sessionExpired'],
  ['AUTH_REQUIRED', 'common.sessionExpired'],
  ['REFRESH_TOKEN_INVALID', 'common.sessionExpired'],
  ['TOKEN_TYPE_MISMATCH', 'common.sessionExpired'],
]);

const CONNECTION_TEXTS: Texts = new Map([
  ['KEYCHAIN_UNAVAILABLE', 'common.keychainUnavailable'],
  ['NETWORK', 'common.networkError'],
  ['TIMEOUT', 'common.timeoutError'],
  [NOT_IN_DEMO_CODE, 'common.notInDemo'],
  [MAYBE_CONNECTED_CODE, 'onb.connect.unclear'],
]);

/** Codes for which the service's message is better than ours. */
const SERVER_TEXT_CODES = new Set([
  'GSHEETS_RATE_LIMITED',
  'GSHEETS_UNAVAILABLE',
  'GSHEETS_EMPTY',
  'GSHEETS_SHEET_MISSING',
  'GSHEETS_HEADER_ROW_INVALID',
  'INVITE_NOT_FOUND',
  'INVITE_ALREADY_USED',
  'INVITE_ALREADY_MEMBER',
  'AUTH_CODE_COOLDOWN',
  'AUTH_CODE_EXPIRED',
  'AUTH_CODE_ATTEMPTS_EXCEEDED',
  'EMAIL_ALREADY_TAKEN',
  'EMAIL_SAME',
  CHAT_LIMIT_CODE,
  'BULK_PLAN_QUERY_FAILED',
  'BULK_PLAN_NOT_READY',
  'DASHBOARD_REVISION_CONFLICT',
  'DASHBOARD_CHANGE_PLAN_STALE',
  'ONEC_FILE_NOT_DT',
  'ONEC_FILE_EMPTY',
  'ONEC_FILE_TOO_LARGE',
  'ONEC_UPLOADS_DISABLED',
  'ONEC_UPLOAD_IN_PROGRESS',
  'REPORT_LOGO_UNREADABLE',
  'REPORT_LOGO_TOO_LARGE',
  'REPORT_THEME_NOT_READY',
  'REPORT_THEME_NOT_FOUND',
  'AGENT_CLIENT_INVALID',
  'AGENT_CLIENT_TAKEN',
  'AGENT_CLIENT_HAS_BOUND_KASSAS',
  'KASSA_DEPARTMENT_REQUIRED',
  'KASSA_DEPARTMENT_NOT_FOUND',
  'DASHBOARD_FOLDER_EXISTS',
  'DASHBOARD_FOLDER_NOT_FOUND',
  'DASHBOARD_ALREADY_SHARED',
  'DASHBOARD_PERSONAL',
  'DASHBOARD_DIRECTOR_ONLY',
  'AGENT_ASSIGNMENT_BUSY',
]);

export const unexpectedErrorMessage = () => t('common.unexpectedError');

/** The text of a chat job's failure; null for every other code, as in the two functions after it. */
export const chatJobFailureMessage = (code: string) => textOf(CHAT_JOB_TEXTS, code);
export const sessionFailureMessage = (code: string) => textOf(SESSION_TEXTS, code);
export const connectionFailureMessage = (code: string) => textOf(CONNECTION_TEXTS, code);

/** For a failure that the service has no words for: at least whether the connection or a file was to blame. */
export const failureMessage = (error: unknown) =>
  connectionFailureMessage(errorCodeOf(error)) ??
  textOf(ATTACHMENT_TEXTS, errorCodeOf(error)) ??
  unexpectedErrorMessage();

/** Whether the service turned the attachments down: asking again with the same ones is no use. */
export function isChatAttachmentFailure(code: string | null | undefined): boolean {
  return code != null && ATTACHMENT_TEXTS.has(code);
}

function textOf(texts: Texts, code: string): string | null {
  const key = texts.get(code);
  return key ? t(key) : null;
}

function messageFor(code: string, cause: string): string {
  return (
    chatJobFailureMessage(code) ??
    sessionFailureMessage(code) ??
    connectionFailureMessage(code) ??
    ((SERVER_TEXT_CODES.has(code) && cause.trim()) || unexpectedErrorMessage())
  );
}
