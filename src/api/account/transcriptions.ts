import type { LocaleCode } from '@/i18n/locales';
import { apiForm } from '../client';
import { formWithFile } from '../uploads';

/** Recorded speech as text. */
export const transcriptions = {
  // Russian is assumed unless the caller names a language. If the form can't be built, no request
  // goes out.
  audio: async (fileUri: string, language: LocaleCode = 'ru') =>
    apiForm<{ text: string }>(
      '/transcriptions',
      await formWithFile('audio', fileUri, { language }),
    ),
};
