/*
 * Holds the wording that the agent's answers share, in Russian and English, for `say` to choose
 * from by language.
 */
import type { Phrase } from '../../../language.ts';

/**
 * `satisfies` checks each entry but keeps the exact keys, so a misspelled name fails to compile.
 * The wording of `makeDeck` matters beyond display: it is offered as a prompt, and "presentation"
 * or "презентацию" in it is what makes `analystAnswer` return a deck when it is sent back.
 */
export const PHRASES = {
  figures: { ru: 'Цифры', en: 'The figures' },
  method: { ru: 'Как считали', en: 'How it was counted' },
  offer: { ru: 'Присылай это каждое утро в 9:00', en: 'Send me this every morning at 9:00' },
  makeDeck: { ru: 'Собери презентацию по продажам', en: 'Make a sales presentation' },
  deckTitle: { ru: 'Продажи за неделю', en: 'Sales of the week' },
  deckReady: {
    ru: 'Собрал презентацию: итоги, динамика, точки, блюда и что сделать дальше.',
    en: 'The presentation is ready: totals, the trend, locations, dishes and what to do next.',
  },
  unconfirmed: {
    ru: 'Отзывы с карт приходят с задержкой до суток, последние могут быть не учтены.',
    en: 'Reviews from maps arrive up to a day late, so the latest may be missing.',
  },
  shorter: { ru: 'Сделай короче', en: 'Make it shorter' },
  moreOnLocations: { ru: 'Подробнее по точкам', en: 'More on each location' },
  editNoted: {
    ru: 'Учту в следующей версии презентации.',
    en: 'I’ll put that into the next version of the presentation.',
  },
  busy: { ru: 'Агент ещё отвечает', en: 'The agent is still answering' },
  refused: { ru: 'Запрос отклонён', en: 'The request was refused' },
} satisfies Record<string, Phrase>;
