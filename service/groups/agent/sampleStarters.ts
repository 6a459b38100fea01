/*
 * Holds fixed Russian and English texts that offer a reader something to begin with: ready
 * prompts, notable questions with a reason, and goals that group further questions. They all use
 * the same pair of strings per language, and what the second string means depends on the list it
 * stands in. Nothing here is computed: numbers such as discounts of 4.6% set against a limit of 5%
 * are part of the wording and stay the same whatever the sales figures show. The kind on a focus
 * entry separates questions from a standing request to be notified.
 */
import type { StarterKind } from '../../../src/api/agent/starters.ts';
import type { Localized, Phrase } from '../../language.ts';

/**
 * The pair is read by position, so swapping its two strings still type-checks but turns a label
 * into a prompt. Entries below give ru and en, so a reader of another language depends on a
 * fallback to one of these.
 */
type TwoTexts = Localized<[string, string]>;

/** A chip's label and its prompt. */
export const SUGGESTIONS: TwoTexts[] = [
  {
    ru: ['Алматы или Астана?', 'Сравни выручку Алматы и Астаны за месяц'],
    en: ['Almaty or Astana?', 'Compare this month’s revenue in Almaty and Astana'],
  },
  {
    ru: ['Как идёт доставка?', 'Как менялась выручка доставки за четыре недели?'],
    en: ['How is delivery doing?', 'How has delivery revenue changed over four weeks?'],
  },
  {
    ru: ['Где больше списаний?', 'В каком ресторане больше всего списаний и почему?'],
    en: ['Where is the most waste?', 'Which restaurant has the most waste, and why?'],
  },
];

/** A question and why it is worth asking. */
export const FOCUS: (TwoTexts & { kind: StarterKind })[] = [
  {
    kind: 'question',
    ru: ['Почему в Mindal Navoi меньше гостей?', 'Минус 11 % за две недели'],
    en: ['Why does Mindal Navoi have fewer guests?', 'Down 11% in two weeks'],
  },
  {
    kind: 'question',
    ru: ['Что даёт рост в Mindal Esil?', 'Лучшая неделя за квартал'],
    en: ['What drives the growth at Mindal Esil?', 'Its best week this quarter'],
  },
  {
    kind: 'assignment',
    ru: ['Сообщай, если скидки превысят 5 % выручки', 'Вчера было 4,6 %'],
    en: ['Tell me if discounts exceed 5% of revenue', 'Yesterday they were 4.6%'],
  },
];

type Goal = {
  id: string;
  icon: string;
  palette: string;
  title: Phrase;
  /**
   * The second string refines the first and can't stand alone: "Count it in money for the month"
   * makes sense only after "What do we write off most". An entry without `partial` reads as
   * undefined, so a check has to treat absent and false alike; the questions on weather, raising
   * prices and returning guests set it.
   */
  questions: (TwoTexts & { partial?: boolean })[];
};

/**
 * Goals differ in length: revenue has six questions and the last three have two each, so a layout
 * can't assume equal groups. Each goal has its own id, icon and palette, which a new one should
 * keep distinct.
 */
export const GOALS: Goal[] = [
  {
    id: 'revenue',
    icon: 'chart',
    palette: 'blue',
    title: { ru: 'Поднять выручку', en: 'Grow revenue' },
    questions: [
      {
        ru: ['В какие часы мы недозарабатываем', 'Сравни часы с лучшей неделей'],
        en: ['Which hours earn too little', 'Compare the hours with our best week'],
      },
      {
        ru: ['Какой ресторан растёт быстрее', 'Возьми последние 3 месяца'],
        en: ['Which restaurant grows fastest', 'Take the last 3 months'],
      },
      {
        ru: ['Выполним ли план месяца', 'Дай прогноз по каждому ресторану'],
        en: ['Will we meet this month’s plan', 'Forecast each restaurant'],
      },
      {
        ru: ['Что поднимает средний чек', 'Разбери напитки, десерты и закуски'],
        en: ['What lifts the average bill', 'Look at drinks, desserts and starters'],
      },
      {
        ru: ['Окупаются ли скидки', 'Сравни чеки со скидкой и без'],
        en: ['Do discounts pay off', 'Compare bills with and without them'],
      },
      {
        partial: true,
        ru: ['Как погода влияет на выручку', 'Сравни дождливые и ясные дни'],
        en: ['How does weather affect revenue', 'Compare rainy and clear days'],
      },
    ],
  },
  {
    id: 'menu',
    icon: 'dish',
    palette: 'amber',
    title: { ru: 'Улучшить меню', en: 'Improve the menu' },
    questions: [
      {
        ru: ['Какие блюда приносят больше всего', 'Учти себестоимость'],
        en: ['Which dishes earn the most', 'Take their cost into account'],
      },
      {
        ru: ['Что заказывают вместе', 'Предложи 3 комбо'],
        en: ['What is ordered together', 'Suggest 3 combos'],
      },
      {
        partial: true,
        ru: ['Где пора поднять цену', 'Найди блюда с упавшей наценкой'],
        en: ['Where should prices go up', 'Find dishes whose margin has fallen'],
      },
    ],
  },
  {
    id: 'losses',
    icon: 'shield',
    palette: 'coral',
    title: { ru: 'Сократить потери', en: 'Cut losses' },
    questions: [
      {
        ru: ['Кто чаще удаляет заказы', 'Покажи по кассирам и сменам'],
        en: ['Who deletes orders most often', 'Show cashiers and shifts'],
      },
      {
        ru: ['Что мы списываем больше всего', 'Посчитай в деньгах за месяц'],
        en: ['What do we write off most', 'Count it in money for the month'],
      },
    ],
  },
  {
    id: 'guests',
    icon: 'star',
    palette: 'green',
    title: { ru: 'Вернуть гостей', en: 'Bring guests back' },
    questions: [
      {
        ru: ['На что жалуются гости', 'Сгруппируй отзывы за месяц'],
        en: ['What do guests complain about', 'Group this month’s reviews'],
      },
      {
        partial: true,
        ru: ['Сколько гостей приходит снова', 'Сравни рестораны'],
        en: ['How many guests return', 'Compare the restaurants'],
      },
    ],
  },
  {
    id: 'team',
    icon: 'flag',
    palette: 'violet',
    title: { ru: 'Усилить команду', en: 'Strengthen the team' },
    questions: [
      {
        ru: ['Кому из официантов нужна помощь', 'Сравни чек и скорость'],
        en: ['Which waiters need help', 'Compare their bills and speed'],
      },
      {
        ru: ['Хватает ли людей в часы пик', 'Сопоставь смены и заказы'],
        en: ['Are there enough people at peak hours', 'Match shifts against orders'],
      },
    ],
  },
];
