import type { LocaleCode } from '../../i18n/locales';
import { api } from '../client';

/** Questions about the client itself. */
export const help = {
  ask: (question: string, locale: LocaleCode) =>
    api<{ text: string; resolved?: boolean }>('/help/ask', {
      method: 'POST',
      body: { question, locale },
    }),
};
