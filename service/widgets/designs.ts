/*
 * Turns a finished card into one of three designs, each with a description in six languages. Cards
 * come in two shapes, blocks for the client's kit or ready markup, and `inDesign` rearranges
 * either without computing any figures again. The card passed in is left unchanged: a different
 * design is a new object.
 */
import type { Phrase } from '../language.ts';
import type { KitCard } from './kitCard.ts';
import { html } from './markup.ts';
import type { Card } from './page.ts';

/** The ways in which any widget can be drawn, with the art director's words for each. */
export const DESIGNS = {
  classic: {
    ru: '«Всё сразу» — главное число и график на одном экране, подробности открываются по нажатию.',
    kk: '«Бәрі бірден» — басты сан мен график бір экранда, толығырағы басқанда ашылады.',
    ky: '«Баары бир жерде» — негизги сан менен график бир экранда, чоо-жайы басканда ачылат.',
    uz: 'Bir qarashda: asosiy raqam va grafik bitta ekranda, tafsilotlar bosganda ochiladi.',
    en: 'At a glance: the main figure and its chart together, with the breakdown one tap away.',
    tr: 'Bir bakışta: ana rakam ve grafiği bir arada, ayrıntılar bir dokunuş uzakta.',
  },
  contrast: {
    ru: '«Контраст» — та же композиция на противоположном фоне, чтобы карточка выделялась среди соседних.',
    kk: '«Контраст» — карточка көршілерінен ерекшеленуі үшін сол құрылым қарама-қарсы фонда.',
    ky: '«Контраст» — карточка кошуналарынан айырмаланышы үчүн ошол эле түзүлүш карама-каршы фондо.',
    uz: 'Kontrast: kartochka qoʻshnilaridan ajralib turishi uchun oʻsha tuzilma qarama-qarshi fonda.',
    en: 'Contrast: the same layout on the opposite background, so that the card stands out from its neighbours.',
    tr: 'Kontrast: kart komşularından ayrılsın diye aynı düzen zıt arka planda.',
  },
  breakdown: {
    ru: '«Разбор» — вместо графика сразу разбивка по строкам: видно, кто тянет результат вверх, а кто вниз.',
    kk: '«Талдау» — графиктің орнында жолдар: нәтижені не көтеріп, не түсіретіні бірден көрінеді.',
    ky: '«Талдоо» — графиктин ордунда саптар: натыйжаны эмне көтөрүп, эмне түшүрөрү дароо көрүнөт.',
    uz: 'Tahlil: grafik oʻrnida qatorlar, natijani nima koʻtarib, nima tushirayotgani darhol koʻrinadi.',
    en: 'Breakdown: the rows take the place of the chart, so you see at once what lifts the result and what drags it down.',
    tr: 'Döküm: grafiğin yerinde satırlar var; sonucu neyin yükseltip neyin düşürdüğü hemen görülür.',
  },
} satisfies Record<string, Phrase>;

/**
 * A new key in DESIGNS widens this type, but `inDesign` treats whatever is neither classic nor
 * contrast as a breakdown, so it needs a branch of its own there.
 */
export type Design = keyof typeof DESIGNS;

export function inDesign(card: Card | KitCard, design: Design): Card | KitCard {
  if (design === 'classic') return card;
  if ('theme' in card) {
    // For a breakdown the first block stays and the details move up beside it: compact [hero,
    // chart] with details [list] becomes compact [hero, list] with details [chart].
    const [lead, ...rest] = card.compact;
    return design === 'contrast'
      ? { ...card, theme: card.theme === 'aurora' ? 'porcelain' : 'aurora' }
      : { ...card, compact: [...(lead ? [lead] : []), ...card.details], details: rest };
  }
  // Only the beginning of the name counts, so 'porcelain-05' becomes 'aurora-02', and applying the
  // contrast again gives 'porcelain-02', not the first background.
  if (design === 'contrast') {
    return {
      ...card,
      background: card.background.startsWith('aurora') ? 'porcelain-02' : 'aurora-02',
    };
  }
  // Picture and details change places. The picture gets the wrapper that `section` gives to
  // details, but no heading; a card without a picture passes its empty value on.
  const details = card.picture && html`<div class="dsection">${card.picture}</div>`;
  return { ...card, background: 'porcelain-05', picture: card.details, details };
}
