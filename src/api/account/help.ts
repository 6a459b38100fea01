/*
 * Sends a question about the client to the service and reads the answer, with `resolved` falling
 * back to true. The request is a POST marked as a read, under the time limit for slow operations.
 */
import type { LocaleCode } from '@/i18n/locales';
import { api } from '../client';
import { boolean, orElse, shape, string } from '../reply';
import { SLOW_OPERATION_MS } from '../transport/timeLimits';

/** Questions about the client itself. */
export const help = {
  ask: (question: string, locale: LocaleCode) =>
    api('/help/ask', {
      method: 'POST',
      body: { question, locale },
      reads: true,
      silenceMs: SLOW_OPERATION_MS,
    }).then(
      shape<{ text: string; resolved: boolean }>({ text: string, resolved: orElse(boolean, true) }),
    ),
};
