/*
 * Turns a typed request into the next list of slides, and describes how two lists of slides
 * differ. A request is tried against patterns in a fixed order (quoted headline, shorten, remove,
 * add), and one that matches none becomes the slide's note. An edit leaves the given list and its
 * slides alone and builds a new list, in which untouched slides stay the same objects. The
 * comparison relies on that: it tells new and removed slides by id, but edited ones by object
 * identity.
 */
import type { ReportEditorChange } from '../../../src/api/assistant/reportEditor.ts';
import type { Slide } from '../../decks/deck.ts';
import { inEveryLanguage, say, type Language, type Phrase } from '../../language.ts';
import { currentSlides, type ReportDeck, type ReportSlide } from './reportDeck.ts';

export type DeckEdit = {
  answer: Phrase;
  /** Null when nothing was changed. */ slides: ReportSlide[] | null;
};

/**
 * These are word fragments in any letter case, so "short" also catches "shorten" and "shorter".
 */
const SHORTEN = /short|сократ|короч|қысқар|кыскар|qisqar|kısalt/i;
/**
 * The boundaries keep "address" from counting as "add". They work on ASCII word characters, so
 * they could not delimit the Cyrillic fragments.
 */
const ADD = /\badd\b|добав|қосу|кошуу|qo.shish|ekle/i;
const REMOVE = /remove|delete|удал|убер|убра/i;
const QUOTED = /["“«]([^"”»]+)["”»]/;

/** Stands in for the AI: it knows a few kinds of request by their words, and puts any other on the slide as its note. */
export function editDeck(report: ReportDeck, request: string, slideId: string | null): DeckEdit {
  const slides = currentSlides(report);
  // findIndex gives -1 for a null or unknown id, which becomes 0 here, so the edit falls on the
  // first slide.
  const place = Math.max(
    0,
    slides.findIndex(({ id }) => id === slideId),
  );
  // The edit runs once per language, and its fields are laid over that language's slide, so what
  // it leaves out stays. Keeping the id makes the comparison see an edited slide and not a new
  // one.
  const rewritten = (edit: (slide: Slide) => Partial<Slide>) =>
    slides.map((slide, index) => {
      if (index !== place) return slide;
      const content = inEveryLanguage((language) => {
        const before = say(slide.content, language);
        return { ...before, ...edit(before) };
      });
      return { id: slide.id, content };
    });

  // Quotes win over the words around them: remove "Sales" sets the headline to Sales in every
  // language and removes nothing.
  const headline = QUOTED.exec(request)?.[1];
  if (headline) {
    return {
      slides: rewritten(() => ({ headline })),
      answer: {
        ru: 'Заменил заголовок слайда.',
        kk: 'Слайд тақырыбын ауыстырдым.',
        ky: 'Слайддын аталышын алмаштырдым.',
        uz: 'Slayd sarlavhasini almashtirdim.',
        en: 'I changed the slide’s headline.',
        tr: 'Slaytın başlığını değiştirdim.',
      },
    };
  }
  // Keeps the note up to the first period that a space follows, so decimals don't cut it: "Sales
  // hit 3.5 million. Costs fell." becomes "Sales hit 3.5 million." A note without such a period
  // becomes empty.
  if (SHORTEN.test(request)) {
    return {
      slides: rewritten(({ note }) => ({ note: /^.+?\.(?= )/.exec(note)?.[0] ?? '' })),
      answer: {
        ru: 'Сократил текст: осталось только главное.',
        kk: 'Мәтінді қысқарттым: тек бастысы қалды.',
        ky: 'Текстти кыскарттым: негизгиси гана калды.',
        uz: 'Matnni qisqartirdim: faqat asosiysi qoldi.',
        en: 'I shortened the text to what matters most.',
        tr: 'Metni kısalttım: yalnızca en önemlisi kaldı.',
      },
    };
  }
  // Tested before adding, so "delete this and add another" only removes.
  if (REMOVE.test(request)) {
    return slides.length > 1
      ? {
          slides: slides.toSpliced(place, 1),
          answer: {
            ru: 'Убрал этот слайд.',
            kk: 'Бұл слайдты алып тастадым.',
            ky: 'Бул слайдды алып салдым.',
            uz: 'Bu slaydni olib tashladim.',
            en: 'I removed that slide.',
            tr: 'Bu slaytı kaldırdım.',
          },
        }
      : {
          slides: null,
          answer: {
            ru: 'Последний слайд убрать нельзя.',
            kk: 'Соңғы слайдты алып тастауға болмайды.',
            ky: 'Акыркы слайдды алып салууга болбойт.',
            uz: 'Oxirgi slaydni olib tashlab boʻlmaydi.',
            en: 'The last slide has to stay.',
            tr: 'Son slayt kaldırılamaz.',
          },
        };
  }
  if (ADD.test(request)) {
    // Takes the first spare whose id is not in the deck now, so a spare that was removed can be
    // added again. It goes right after the selected slide.
    const spare = report.spareSlides.find(({ id }) => !slides.some((slide) => slide.id === id));
    return spare
      ? {
          slides: slides.toSpliced(place + 1, 0, spare),
          answer: {
            ru: 'Добавил слайд с новым показателем.',
            kk: 'Жаңа көрсеткіші бар слайд қостым.',
            ky: 'Жаңы көрсөткүчү бар слайд коштум.',
            uz: 'Yangi koʻrsatkichli slayd qoʻshdim.',
            en: 'I added a slide with a new metric.',
            tr: 'Yeni bir gösterge içeren slayt ekledim.',
          },
        }
      : {
          slides: null,
          answer: {
            ru: 'Все доступные показатели уже в отчёте.',
            kk: 'Қолжетімді көрсеткіштердің бәрі есепте бар.',
            ky: 'Жеткиликтүү көрсөткүчтөрдүн баары отчетто бар.',
            uz: 'Mavjud koʻrsatkichlarning barchasi hisobotda bor.',
            en: 'The report has every available metric already.',
            tr: 'Mevcut tüm göstergeler zaten raporda.',
          },
        };
  }
  return {
    slides: rewritten(() => ({ note: request })),
    answer: {
      ru: 'Добавил ваш комментарий на слайд.',
      kk: 'Пікіріңізді слайдқа қостым.',
      ky: 'Пикириңизди слайдга коштум.',
      uz: 'Izohingizni slaydga qoʻshdim.',
      en: 'I put your comment on the slide.',
      tr: 'Yorumunuzu slayta ekledim.',
    },
  };
}

const DESCRIPTIONS = {
  created: {
    ru: 'Новый слайд',
    kk: 'Жаңа слайд',
    ky: 'Жаңы слайд',
    uz: 'Yangi slayd',
    en: 'New slide',
    tr: 'Yeni slayt',
  },
  removed: {
    ru: 'Слайд убран из отчёта',
    kk: 'Есептен алынды',
    ky: 'Отчеттон алынды',
    uz: 'Hisobotdan olib tashlandi',
    en: 'Removed from the report',
    tr: 'Rapordan kaldırıldı',
  },
  edited: {
    ru: 'Изменён текст',
    kk: 'Мәтін өзгерді',
    ky: 'Текст өзгөрдү',
    uz: 'Matn oʻzgardi',
    en: 'The text was changed',
    tr: 'Metin değişti',
  },
  moved: {
    ru: 'Слайд на новом месте',
    kk: 'Басқа орынға жылжыды',
    ky: 'Башка орунга жылды',
    uz: 'Boshqa joyga koʻchirildi',
    en: 'Moved to another place',
    tr: 'Yeri değişti',
  },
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
  // Both kept lists hold the same ids, so their positions can be compared: from A B C to B C, both
  // are B C, and only A is reported, as removed.
  const keptAfter = after.filter(({ id }) => placeIn(before, id) !== null);

  return [
    ...after.filter((slide) => !keptAfter.includes(slide)).map((slide) => change('created', slide)),
    ...keptAfter.flatMap((slide, place) => {
      // An edited slide is a new object under an old id, so identity does not find it in the
      // earlier list. One that was both edited and moved is reported once, as edited.
      if (!before.includes(slide)) return change('edited', slide);
      // From A B C to C A B, all three positions differ, so all three slides are reported as
      // moved.
      return keptBefore[place] === slide ? [] : change('moved', slide);
    }),
    ...before
      .filter((slide) => !keptBefore.includes(slide))
      .map((slide) => change('removed', slide)),
  ];
}
