import { isApiError } from '@/lib/errorCode';

export const CODE_LENGTH = 6;

/** The code in what was typed or pasted, such as "12-34-56". */
export function codeDigits(text: string): string {
  return text.replace(/\D/g, '').slice(0, CODE_LENGTH);
}

/** The cooldown from a rate-limit error, if that is what this is. */
export function cooldownSecondsOf(error: unknown): number {
  if (!isApiError(error) || error.code !== 'AUTH_CODE_COOLDOWN') return 0;
  const { data } = error as { data?: { retry_in_seconds?: unknown } | null };
  const wait = data?.retry_in_seconds;
  return typeof wait === 'number' && wait > 0 ? Math.ceil(wait) : 0;
}
