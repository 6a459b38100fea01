import type { ReportEditorChange } from '../../../src/api/assistant/reportEditor.ts';
import type { Slide } from '../../decks/deck.ts';
import { say, type Language, type Phrase } from '../../language.ts';
import { currentSlides, type ReportDeck, type ReportSlide } from './reportDeck.ts';

export type DeckEdit = {
  answer: Phrase;
  /** Null when nothing was changed. */ slides: ReportSlide[] | null;
};

const SHORTEN = /short|сократ|короч|қысқар|кыскар|qisqar|kısalt/i;
const ADD = /\badd\b|добав|қосу|кошуу|qo.shish|ekle/i;
const REMOVE = /remove|delete|удал|убер|убра/i;
const QUOTED = /["“«]([^"”»]+)["”»]/;

/** Stands in for the AI: it knows a few kinds of request by their words, and puts any other on the slide as its note. */
export function editDeck(report: ReportDeck, request: string, slideId: string | null): DeckEdit {
  const slides = currentSlides(report);
  const place = Math.max(
    0,
    slides.findIndex(({ id }) => id === slideId),
  );
  const rewritten = (edit: (slide: Slide) => Partial<Slide>) =>
    slides.map((slide, index) => {
      const { ru, en } = slide.content;
      return index === place
        ? { id: slide.id, content: { ru: { ...ru, ...edit(ru) }, en: { ...en, ...edit(en) } } }
        : slide;
    });

  const headline = QUOTED.exec(request)?.[1];
  if (headline) {
    return {
      slides: rewritten(() => ({ headline })),
      answer: { ru: 'Заменил заголовок слайда.', en: 'I changed the slide’s headline.' },
    };
  }
  if (SHORTEN.test(request)) {
    return {
      slides: rewritten(({ note }) => ({ note: /^.+?\.(?= )/.exec(note)?.[0] ?? '' })),
      answer: {
        ru: 'Сократил текст: осталось только главное.',
        en: 'I shortened the text to what matters most.',
      },
    };
  }
  if (REMOVE.test(request)) {
    return slides.length > 1
      ? {
          slides: slides.toSpliced(place, 1),
          answer: { ru: 'Убрал этот слайд.', en: 'I removed that slide.' },
        }
      : {
          slides: null,
          answer: { ru: 'Последний слайд убрать нельзя.', en: 'The last slide has to stay.' },
        };
  }
  if (ADD.test(request)) {
    const spare = report.spareSlides.find(({ id }) => !slides.some((slide) => slide.id === id));
    return spare
      ? {
          slides: slides.toSpliced(place + 1, 0, spare),
          answer: {
            ru: 'Добавил слайд с новым показателем.',
            en: 'I added a slide with a new metric.',
          },
        }
      : {
          slides: null,
          answer: {
            ru: 'Все доступные показатели уже в отчёте.',
            en: 'The report has every available metric already.',
          },
        };
  }
  return {
    slides: rewritten(() => ({ note: request })),
    answer: { ru: 'Добавил ваш комментарий на слайд.', en: 'I put your comment on the slide.' },
  };
}

const DESCRIPTIONS = {
  created: { ru: 'Новый слайд', en: 'New slide' },
  removed: { ru: 'Слайд убран из отчёта', en: 'Removed from the report' },
  edited: { ru: 'Изменён текст', en: 'The text was changed' },
  moved: { ru: 'Слайд на новом месте', en: 'Moved to another place' },
};

export function changesBetween(
  before: ReportSlide[],
  after: ReportSlide[],
  language: Language,
): ReportEditorChange[] {
  const placeIn = (slides: ReportSlide[], id: string) => {
    const place = slides.findIndex((slide) => slide.id === id);
    return place === -1 ? null : place;
  };
  const change = (kind: keyof typeof DESCRIPTIONS, { id, content }: ReportSlide) => ({
    kind,
    title: say(content, language).title,
    description: say(DESCRIPTIONS[kind], language),
    slide_index: placeIn(after, id),
    previous_slide_index: placeIn(before, id),
  });
  // Among the slides that both have: one that merely made room has not moved.
  const keptBefore = before.filter(({ id }) => placeIn(after, id) !== null);
  const keptAfter = after.filter(({ id }) => placeIn(before, id) !== null);

  return [
    ...after.filter((slide) => !keptAfter.includes(slide)).map((slide) => change('created', slide)),
    ...keptAfter.flatMap((slide, place) => {
      if (!before.includes(slide)) return change('edited', slide);
      return keptBefore[place] === slide ? [] : change('moved', slide);
    }),
    ...before
      .filter((slide) => !keptBefore.includes(slide))
      .map((slide) => change('removed', slide)),
  ];
}
