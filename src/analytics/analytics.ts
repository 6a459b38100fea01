import { isApiError } from '@/lib/errorCode';
import { createAnalytics } from './createAnalytics';
import { getPostHogSink } from './postHogSink';

export const { track, screen, identify, setOrg, reset, captureError } = createAnalytics({
  getSink: getPostHogSink,
});

/** Reports an unexpected failure; `where` names what was being done. */
export function reportClientError(
  error: unknown,
  where: string,
  props?: Record<string, unknown>,
): void {
  // The service's own failures are reported with their request.
  if (!isApiError(error)) captureError(error, { where, ...props });
}

/** The size of a text, for events that must not carry the text itself. */
export function lengthBucket(length: number): string {
  if (length <= 0) return '0';
  if (length <= 20) return '1-20';
  if (length <= 100) return '21-100';
  return length <= 500 ? '101-500' : '500+';
}
