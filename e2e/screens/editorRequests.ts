/*
 * Gives the sentences that the editor tours type, in the language of the tour. Widget titles are
 * taken from the service's own renderer, so a request names a widget just as the service titles
 * it, and the tests pick a sentence by its purpose.
 */
import { widgetTitle } from '../../service/widgets/render.ts';
import type { Tour } from './screenTour.ts';

/** What a tour types into the editor, in words that the sample editor understands. */
export function requestsIn(language: Tour['language']) {
  const venues = widgetTitle({ name: 'venues' }, language);
  const revenue = widgetTitle({ name: 'revenue' }, language);
  // All six sets are built and one is picked by the language, so each has to offer the same five
  // keys. A new language of the tour needs its own set here, or the lookup gives `undefined`.
  return {
    en: {
      add: `Add ${venues}`,
      vague: 'Add something',
      rename: 'Call it "Takings"',
      question: 'How are the numbers calculated?',
      redraw: `${revenue}: build it again`,
    },
    ru: {
      add: `Добавь виджет ${venues}`,
      vague: 'Добавь что-нибудь',
      rename: 'Назови «Касса за день»',
      question: 'Как считаются цифры?',
      redraw: `${revenue}: сделай её заново`,
    },
    ky: {
      add: `${venues} виджетин кош`,
      vague: 'Бир нерсе кош',
      rename: '«Күндүк касса» деп ата',
      question: 'Сандар кантип эсептелет?',
      redraw: `${revenue}: кайра жаса`,
    },
    kk: {
      add: `${venues} виджетін қос`,
      vague: 'Бірдеңе қос',
      rename: '«Күндік касса» деп ата',
      question: 'Сандар қалай есептеледі?',
      redraw: `${revenue}: қайта жаса`,
    },
    uz: {
      add: `${venues} vidjetini qoʻsh`,
      vague: 'Biror narsa qoʻsh',
      rename: '«Kunlik kassa» deb nomla',
      question: 'Raqamlar qanday hisoblanadi?',
      redraw: `${revenue}: qaytadan yarat`,
    },
    tr: {
      add: `${venues} widget’ını ekle`,
      vague: 'Bir şey ekle',
      rename: 'Adı “Günlük kasa” olsun',
      question: 'Sayılar nasıl hesaplanıyor?',
      redraw: `${revenue}: yeniden oluştur`,
    },
  }[language];
}
