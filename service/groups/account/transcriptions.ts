/*
 * Returns a ready question in place of recognised speech. Texts queued through dictation are used
 * first, in the order they were added; after that an empty recording counts as silence, and others
 * get the next sample question.
 */
import type { transcriptions as transcriptionsApi } from '../../../src/api/account/transcriptions.ts';
import { Failure } from '../../http/failure.ts';
import { route, type Reply } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';

/** Nothing here recognises speech: each recording is "heard" as the next of these. */
const QUESTIONS = [
  {
    ru: 'Какая выручка была вчера?',
    en: 'What was the revenue yesterday?',
    kk: 'Кеше түсім қандай болды?',
    ky: 'Кечээ киреше канча болду?',
    uz: 'Kecha tushum qancha boʻldi?',
    tr: 'Dün ciro ne kadardı?',
  },
  {
    ru: 'Сравни точки по среднему чеку за неделю.',
    en: 'Compare the locations by average check for the week.',
    kk: 'Нүктелерді апталық орташа чек бойынша салыстыр.',
    ky: 'Объекттерди апталык орточо чек боюнча салыштыр.',
    uz: 'Nuqtalarni haftalik oʻrtacha chek boʻyicha solishtir.',
    tr: 'Lokasyonları haftalık ortalama fişe göre karşılaştır.',
  },
] as const;

/** Lets a test say what the next recordings are heard as; a blank text is silence. */
export const dictation = () => {
  // An empty queue gives undefined, which the route tells apart from a queued blank text.
  const queued: string[] = [];
  return { willHear: (text: string) => void queued.push(text), next: () => queued.shift() };
};

export const transcriptions: Group = (service) => {
  let heard = 0;
  return [
    route('POST /transcriptions', ({ files, language }) => {
      if (!files.has('audio')) {
        throw new Failure('AUDIO_REQUIRED', 422, { ru: 'Нет записи', en: 'There is no recording' });
      }
      const silent = files.get('audio')?.bytes.length === 0;
      // The counter moves on with each recording, even if a queued text or silence is used
      // instead. With two questions, the first three recordings take indexes 0, 1 and 0.
      const question = QUESTIONS[heard++ % QUESTIONS.length] ?? QUESTIONS[0];
      // The ?? operator matters here: with || a queued blank text would be replaced by a question,
      // and a test could not ask for silence.
      const text = service.stateOf(dictation).next() ?? (silent ? '' : say(question, language));
      return { text } satisfies Reply<typeof transcriptionsApi.audio>;
    }),
  ];
};
