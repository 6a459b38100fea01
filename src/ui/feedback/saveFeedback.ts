import { reportClientError } from '@/analytics/analytics';
import { unexpectedErrorMessage } from '@/api/errors';
import { isApiError } from '@/lib/errorCode';
import { sessionGuard } from '@/lib/state/sessionReset';
import { orgGuard } from '@/session/orgGuard';
import { failure, success } from '../tokens/haptics';
import { showToast, type ToastPlacement } from './toast';

export type SaveOutcome<T> = { ok: true; value: T } | { ok: false; error: unknown };

type SaveTexts = {
  saved?: string;
  /** For failures that the service doesn't explain. */
  failed?: string;
  placement?: ToastPlacement;
};

export function notifySaved(message: string, placement: ToastPlacement = 'edge') {
  success();
  showToast(message, placement, 'success');
}

export function notifyFailed(message: string, placement: ToastPlacement = 'edge') {
  failure();
  showToast(message, placement, 'error');
}

export function notifySaveFailed(
  error: unknown,
  placement: ToastPlacement = 'edge',
  fallback?: string,
) {
  reportClientError(error, 'save_failed');
  notifyFailed(saveErrorMessage(error, fallback), placement);
}

/** The service's message if it sent one, else the fallback. */
export function saveErrorMessage(error: unknown, fallback?: string): string {
  const unexplained = unexpectedErrorMessage();
  if (isApiError(error) && error.message !== unexplained) return error.message;
  return fallback || unexplained;
}

/**
 * Runs a save and shows a toast for the outcome. Never throws: check `ok`. After an organisation switch only a
 * failure is still reported, or the user would believe the change was made; after a sign-out nothing is.
 */
export async function saveWithFeedback<T>(
  operation: () => Promise<T>,
  { saved, failed, placement }: SaveTexts,
): Promise<SaveOutcome<T>> {
  const isSameSession = sessionGuard();
  const isSameOrg = orgGuard();
  try {
    const value = await operation();
    if (saved && isSameOrg()) notifySaved(saved, placement);
    return { ok: true, value };
  } catch (error) {
    if (isSameSession()) notifySaveFailed(error, placement, failed);
    return { ok: false, error };
  }
}
