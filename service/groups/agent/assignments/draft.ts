/*
 * Builds a draft assignment from one request in a dialog. The wording decides three things:
 * whether the draft wakes on a schedule or on events, what it watches, and the condition, which is
 * the request itself as a sentence. A watched theme found by word stems supplies the title and
 * icon; otherwise the topic of the conversation does, and failing that the kind of wake. The draft
 * is only returned here; storing and launching it is the caller's work.
 */
import { randomUUID } from 'node:crypto';
import { topicOf } from '../../../analyst/question.ts';
import type { Phrase } from '../../../language.ts';
import { WORDS } from '../../../widgets/words.ts';
import type { Asked } from '../answers/responders.ts';
import type { StoredAssignment } from '../records.ts';
import { WATCHED } from '../samples/watched.ts';
import { asSentence } from './changes.ts';
import { readSchedule, scheduleText } from './schedule.ts';

const ON_EVENT: Phrase = {
  ru: 'Сразу, как случится',
  kk: 'Болған бойда',
  ky: 'Болоору менен',
  uz: 'Sodir boʻlishi bilan',
  en: 'As soon as it happens',
  tr: 'Olur olmaz',
};

type Subject = { title: Phrase; short_title: Phrase; icon: string; color: string };

/**
 * The keys are looked up with `topic ?? wake.kind`, so they have to cover the topics that topicOf
 * can return as well as both kinds of wake. `satisfies` checks the shape of the entries yet keeps
 * the exact keys, so a missing one fails type checking at the lookup in draftFor.
 */
const SUBJECTS = {
  revenue: {
    icon: '3d:money_bag',
    color: 'teal',
    title: {
      ru: 'Выручка и средний чек',
      kk: 'Түсім және орташа чек',
      ky: 'Киреше жана орточо чек',
      uz: 'Tushum va oʻrtacha chek',
      en: 'Revenue and the average check',
      tr: 'Ciro ve ortalama fiş',
    },
    short_title: WORDS.revenue,
  },
  bestSellers: {
    icon: '3d:trophy',
    color: 'amber',
    title: {
      ru: 'Что продаётся лучше всего',
      kk: 'Не жақсы сатылады',
      ky: 'Эмне жакшы сатылат',
      uz: 'Nima yaxshi sotiladi',
      en: 'What sells best',
      tr: 'En çok ne satıyor',
    },
    short_title: {
      ru: 'Хиты',
      kk: 'Хиттер',
      ky: 'Хиттер',
      uz: 'Xitlar',
      en: 'Best sellers',
      tr: 'Çok satanlar',
    },
  },
  comparePoints: {
    icon: '3d:bar_chart',
    color: 'blue',
    title: {
      ru: 'Сравнение объектов',
      kk: 'Нүктелерді салыстыру',
      ky: 'Объекттерди салыштыруу',
      uz: 'Nuqtalarni solishtirish',
      en: 'Locations side by side',
      tr: 'Lokasyon karşılaştırması',
    },
    short_title: {
      ru: 'Объекты',
      kk: 'Нүктелер',
      ky: 'Объекттер',
      uz: 'Nuqtalar',
      en: 'Locations',
      tr: 'Lokasyonlar',
    },
  },
  reviews: {
    icon: '3d:star',
    color: 'violet',
    title: {
      ru: 'Новые отзывы гостей',
      kk: 'Қонақтардың жаңа пікірлері',
      ky: 'Коноктордун жаңы пикирлери',
      uz: 'Mehmonlarning yangi sharhlari',
      en: 'New guest reviews',
      tr: 'Yeni misafir yorumları',
    },
    short_title: {
      ru: 'Новые отзывы',
      kk: 'Жаңа пікірлер',
      ky: 'Жаңы пикирлер',
      uz: 'Yangi sharhlar',
      en: 'New reviews',
      tr: 'Yeni yorumlar',
    },
  },
  schedule: {
    icon: '3d:spiral_calendar',
    color: 'blue',
    title: {
      ru: 'Главное за период',
      kk: 'Кезеңнің ең маңыздысы',
      ky: 'Мезгилдин эң маанилүүсү',
      uz: 'Davrning eng muhimlari',
      en: 'The highlights',
      tr: 'Dönemin öne çıkanları',
    },
    short_title: {
      ru: 'Главное',
      kk: 'Ең маңызды',
      ky: 'Эң маанилүү',
      uz: 'Eng muhimi',
      en: 'Highlights',
      tr: 'Öne çıkanlar',
    },
  },
  event: {
    icon: '3d:bell',
    color: 'coral',
    title: {
      ru: 'Сигнал об отклонении',
      kk: 'Ауытқу туралы белгі',
      ky: 'Четтөө тууралуу белги',
      uz: 'Ogʻish haqida signal',
      en: 'Deviation alert',
      tr: 'Sapma uyarısı',
    },
    short_title: {
      ru: 'Отклонения',
      kk: 'Ауытқулар',
      ky: 'Четтөөлөр',
      uz: 'Ogʻishlar',
      en: 'Deviations',
      tr: 'Sapmalar',
    },
  },
} satisfies Record<string, Subject>;

/** Word stems in all six languages that tell what an assignment is to watch. */
const WATCHES: [keyof typeof WATCHED, RegExp][] = [
  ['voids', /cashier|кассир|kassir|kasiyer/i],
  ['plan', /behind.*plan|план|жоспар|reja|hedef/i],
  [
    'stock',
    /\bstock|inventory|\brice|запас|склад|риса|қойма|қор (аз|біт)|таусыл|күріш|кампа|түгөн|күрүч|zaxira|ombor|guruch|\bstok|pirinç/i,
  ],
];

/**
 * Keyed by the kind of wake, so a new kind cannot be added to the records without a text for it
 * here.
 */
const WHAT: Record<StoredAssignment['wake']['kind'], Phrase> = {
  schedule: {
    ru: 'Главные цифры и сравнение с прошлым периодом',
    kk: 'Басты сандар және өткен кезеңмен салыстыру',
    ky: 'Негизги сандар жана өткөн мезгил менен салыштыруу',
    uz: 'Asosiy raqamlar va oʻtgan davr bilan solishtirish',
    en: 'The key figures, compared with the period before',
    tr: 'Temel rakamlar ve önceki dönemle karşılaştırma',
  },
  event: {
    ru: 'Что случилось, где и на какую сумму',
    kk: 'Не болды, қайда және қандай сомаға',
    ky: 'Эмне болду, кайда жана канча суммага',
    uz: 'Nima boʻldi, qayerda va qancha summaga',
    en: 'What happened, where, and for how much',
    tr: 'Ne oldu, nerede ve hangi tutarda',
  },
};

/** The draft that a request describes: on a schedule if it names one, else woken by events. */
export function draftFor(
  { org, dialog, question, personId }: Asked,
  now: string,
): StoredAssignment {
  // One named part is enough for a schedule, and the defaults fill in the rest: “every Monday”
  // gives Mondays at 9:00, and “at 18:30” gives every day at 18:30. A time without a colon, such
  // as “6 pm”, is not read, so that request alone stays on events.
  const asked = readSchedule(question);
  const wake: StoredAssignment['wake'] =
    Object.keys(asked).length > 0
      ? { kind: 'schedule', text: scheduleText({ every: 'day', hour: 9, minute: 0, ...asked }) }
      : { kind: 'event', text: ON_EVENT };
  // "Send me this…" is about the question before it.
  const topic = dialog.messages
    .map(({ role, text }) => (role === 'user' && typeof text === 'string' ? topicOf(text) : null))
    .findLast(Boolean);
  // The first entry that matches wins, so a request naming both a cashier and stock is about
  // voids. In the stems, `\b` keeps “price” from matching “rice”. It stands only before Latin
  // stems because JavaScript does not count Cyrillic letters as word characters, so it would fail
  // between a space and a Cyrillic letter.
  const watched = WATCHES.find(([, stems]) => stems.test(question))?.[0];
  // Fields after the spread override those of the watched entry, while `what` stands before it and
  // can be overridden. `runs` starts as an empty list, not undefined: runsOf would otherwise fill
  // in sample runs, and catchUp looks for an empty list at the first event check. `checked_at` and
  // `next_run_at` stay null until activation sets the one that fits the wake. The backtest of an
  // event draft is a fixed figure, not a calculation.
  return {
    what: WHAT[wake.kind],
    ...(watched ? WATCHED[watched] : SUBJECTS[topic ?? wake.kind]),
    about: watched,
    id: randomUUID(),
    status: 'draft',
    proposedIn: dialog.id,
    wake,
    condition: asSentence(question),
    backtest: wake.kind === 'event' ? { days: 30, would_fire: 8 } : null,
    attachments: [],
    point_ids: org.points.map(({ id }) => id),
    ownerId: personId,
    recipientIds: [personId],
    mutedBy: [],
    runs: [],
    running: false,
    broken_reason: null,
    paused_until: null,
    created_at: now,
    checked_at: null,
    last_run_at: null,
    next_run_at: null,
  };
}
