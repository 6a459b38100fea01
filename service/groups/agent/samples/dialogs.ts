/*
 * Creates past conversations with the agent for two people, each with a service announcement and
 * one dialog per prepared exchange. An exchange holds its texts and its age in hours; where the
 * answer has gaps, its `write` fills them from the trade figures as they stood when the answer was
 * given, not as they are now. The dish list attached to the menu answer is computed from the same
 * period and moment as the text, so the two agree. Both people get the same content under ids of
 * their own.
 */
import { toCsv } from '../../../analyst/csv.ts';
import type { Figures } from '../../../figures/figures.ts';
import { lastPeriod, requestedDays } from '../../../figures/period.ts';
import { sum, type VenueDay } from '../../../figures/venueDay.ts';
import { figuresOfTrade, writtenFrom } from '../../../figures/writtenFrom.ts';
import { fill, type Phrase } from '../../../language.ts';
import { growthOf, ofVenue, ratio } from '../../../widgets/compare.ts';
import { soldGoods } from '../../../widgets/menu/soldGoods.ts';
import { sellers } from '../../../widgets/people/sellers.ts';
import type { Clock } from '../../../world/clock.ts';
import { answerFile, createDialog } from '../dialog.ts';
import type { StoredDialog } from '../records.ts';
import { nameOf, type Business } from './releases.ts';

type Exchange = {
  id: string;
  /**
   * Age of the answer in hours; the question is placed slightly earlier. It also fixes the moment
   * for which the figures are computed.
   */
  hours: number;
  title: Phrase;
  question: Phrase;
  /**
   * Names in braces are gaps, and each language must use the names that the exchange's `write`
   * passes to `fill`. Without a `write` the text is shown as it stands, so it must have no gaps.
   */
  answer: Phrase;
  /** Puts the figures of that time into the answer's gaps. */
  write?: (answer: Phrase, org: Business, at: number) => Phrase;
};

/**
 * These two selectors are passed together to `ratio` and `growthOf`, in this order: revenue over
 * checks gives the average check.
 */
const revenue = (day: VenueDay) => day.revenue;
const checks = (day: VenueDay) => day.checks;

/**
 * With target, start and end all null, the period depends on nothing but the word month and `at`.
 * For an answer nine days old, that is the month as seen nine days ago.
 */
const thisMonth = (at: number) =>
  requestedDays('month', { target: null, start: null, end: null }, at);

/**
 * Lowest revenue first, at most four goods; fewer if fewer were sold. The menu answer and its file
 * both use this, so a change to the order or the limit reaches both.
 */
const leastSold = (figures: Figures) =>
  soldGoods(figures)
    .sort((a, b) => a.revenue - b.revenue)
    .slice(0, 4);

/**
 * The ids `bill` and `menu` are more than labels: sampleDialogs compares against them to choose
 * the unread dialog, the pinned one and the one with a file. Since they are plain strings,
 * renaming one compiles and silently drops that treatment.
 */
export const EXCHANGES: Exchange[] = [
  {
    id: 'bill',
    hours: 0.3,
    title: {
      ru: 'Средний чек в Астане',
      kk: 'Астанадағы орташа чек',
      ky: 'Астанадагы орточо чек',
      uz: 'Ostonadagi oʻrtacha chek',
      en: 'Average check in Astana',
      tr: 'Astana’da ortalama fiş',
    },
    question: {
      ru: 'Как меняется средний чек в Астане?',
      kk: 'Астанада орташа чек қалай өзгеріп жатыр?',
      ky: 'Астанада орточо чек кандай өзгөрүүдө?',
      uz: 'Ostonada oʻrtacha chek qanday oʻzgarmoqda?',
      en: 'How is the average check changing in Astana?',
      tr: 'Astana’da ortalama fiş nasıl değişiyor?',
    },
    answer: {
      ru: 'За прошлую неделю — **{bill}**, {change} к неделе раньше. По ресторанам: {places}.',
      kk: 'Өткен аптада **{bill}** болды, одан бұрынғы аптаға қарағанда {change}. Мейрамханалар: {places}.',
      ky: 'Өткөн аптада **{bill}** болду, андан мурунку аптага караганда {change}. Ресторандар: {places}.',
      uz: 'Oʻtgan haftada **{bill}** boʻldi, undan oldingi haftaga nisbatan {change}. Restoranlar: {places}.',
      en: 'Last week it was **{bill}**, {change} on the week before. By restaurant: {places}.',
      tr: 'Geçen hafta **{bill}** oldu, önceki haftaya göre {change}. Restoranlar: {places}.',
    },
    // The callback returns one text, with `t` picking the wording and the helpers formatting the
    // numbers, and writtenFrom makes the Phrase from it. The overall check is taken from the days
    // of all the figures rather than by averaging the restaurants' own checks, so a busy
    // restaurant isn't reduced to the same weight as a quiet one. The ids at the end name the two
    // points this answer is about.
    write: (answer, org, at) =>
      writtenFrom(
        org.trade,
        lastPeriod('week', at),
        at,
        (figures, { t, money, change }) =>
          fill(t(answer), {
            bill: money(ratio(figures.days, revenue, checks)),
            change: change(growthOf(figures, revenue, checks)),
            places: figures.venues
              .map((venue) => {
                // Same calculation as the overall check, but on the days of this venue alone, so
                // the listed values can be compared with the total.
                const bill = ratio(ofVenue(figures, venue.pointId).days, revenue, checks);
                return `${nameOf(org, venue)} — ${money(bill)}`;
              })
              .join(', '),
          }),
        ['esil', 'mangilik'],
      ),
  },
  {
    id: 'waiters',
    hours: 25,
    title: {
      ru: 'Лучшие официанты',
      kk: 'Үздік даяшылар',
      ky: 'Мыкты официанттар',
      uz: 'Eng yaxshi ofitsiantlar',
      en: 'Top waiters of the month',
      tr: 'Ayın en iyi garsonları',
    },
    question: {
      ru: 'Кто из официантов продаёт больше всех?',
      kk: 'Қай даяшы ең көп сатады?',
      ky: 'Кайсы официант эң көп сатат?',
      uz: 'Qaysi ofitsiant eng koʻp sotadi?',
      en: 'Which waiters sell the most?',
      tr: 'En çok satışı hangi garsonlar yapıyor?',
    },
    answer: {
      ru: 'Впереди **{first}** ({place}): средний чек — {bill}. Дальше идут {second} и {third}.',
      kk: 'Алда **{first}** ({place}): орташа чегі — {bill}. Одан кейін {second} және {third}.',
      ky: 'Алдыда **{first}** ({place}): орточо чеги — {bill}. Андан кийин {second} жана {third}.',
      uz: 'Oldinda **{first}** ({place}): oʻrtacha cheki — {bill}. Keyin {second} va {third}.',
      en: '**{first}** of {place} leads with an average check of {bill}. {second} and {third} come next.',
      tr: 'Önde **{first}** ({place}): ortalama fişi {bill}. Ardından {second} ve {third} geliyor.',
    },
    write: (answer, org, at) =>
      writtenFrom(org.trade, thisMonth(at), at, (figures, { t, money }) => {
        // Takes the order from `sellers` as it is, so the answer's claim about who leads rests on
        // that order. With fewer than three sellers the missing ones are undefined; the optional
        // chaining and the `&&` keep this from throwing and from formatting a bill that doesn't
        // exist.
        const [first, second, third] = sellers(figures);
        return fill(t(answer), {
          first: first?.person,
          place: nameOf(org, first?.venue),
          bill: first && money(first.bill),
          second: second?.person,
          third: third?.person,
        });
      }),
  },
  {
    id: 'delivery',
    hours: 24 * 4,
    title: {
      ru: 'Опоздания доставки',
      kk: 'Жеткізудің кешігуі',
      ky: 'Жеткирүүнүн кечигиши',
      uz: 'Yetkazishdagi kechikishlar',
      en: 'Late deliveries',
      tr: 'Geciken teslimatlar',
    },
    question: {
      ru: 'Когда доставка опаздывает чаще всего?',
      kk: 'Жеткізу қашан жиі кешігеді?',
      ky: 'Жеткирүү качан көп кечигет?',
      uz: 'Yetkazish qachon koʻproq kechikadi?',
      en: 'When are deliveries late most often?',
      tr: 'Teslimatlar en çok ne zaman gecikiyor?',
    },
    answer: {
      ru: 'По пятницам и субботам около 19:00, когда на кухнях больше всего заказов.',
      kk: 'Жұма және сенбі күндері 19:00 шамасында, ас үйлерде тапсырыс ең көп кезде.',
      ky: 'Жума жана ишемби күндөрү саат 19:00 чамасында, ашканаларда буйрутма эң көп учурда.',
      uz: 'Juma va shanba kunlari soat 19:00 atrofida, oshxonalarda buyurtma eng koʻp paytda.',
      en: 'On Fridays and Saturdays around 19:00, when the kitchens are busiest.',
      tr: 'Cuma ve cumartesi günleri saat 19:00 civarında, mutfaklar en yoğunken.',
    },
  },
  {
    id: 'menu',
    hours: 24 * 9,
    title: {
      ru: 'Что убрать из меню',
      kk: 'Мәзірден нені алып тастау керек',
      ky: 'Менюдан эмнени алып салуу керек',
      uz: 'Menyudan nimani olib tashlash kerak',
      en: 'What to take off the menu',
      tr: 'Menüden ne çıkmalı',
    },
    question: {
      ru: 'Какие блюда стоит убрать?',
      kk: 'Қай тағамдарды алып тастаған жөн?',
      ky: 'Кайсы тамактарды алып салуу керек?',
      uz: 'Qaysi taomlarni olib tashlash kerak?',
      en: 'Which dishes should go?',
      tr: 'Hangi yemekler menüden çıkmalı?',
    },
    answer: {
      ru: 'Меньше всего за месяц принесли: {names}. Вместе это {share} выручки. Список в файле.',
      kk: 'Бұл айда ең аз түсім әкелгендері: {names}. Барлығы түсімнің {share}-ын құрайды. Тізім файлда.',
      ky: 'Бул айда эң аз киреше алып келгендери: {names}. Баары биригип кирешенин {share}ын түзөт. Тизме файлда.',
      uz: 'Bu oy eng kam tushum keltirganlari: {names}. Birgalikda ular tushumning {share} ini beradi. Roʻyxat faylda.',
      en: 'These brought in the least this month: {names}. Together they make {share} of revenue. The list is in the file.',
      tr: 'Bu ay en az kazandıranlar: {names}. Toplam ciro payları {share}. Liste dosyada.',
    },
    write: (answer, org, at) =>
      writtenFrom(org.trade, thisMonth(at), at, (figures, { t, percent }) => {
        // The share divides the revenue of these goods by the revenue of all days in the same
        // figures. If the four brought in 100,000 out of 4,000,000, `percent` receives 0.025.
        const goods = leastSold(figures);
        return fill(t(answer), {
          names: goods.map(({ name }) => t(name)).join(', '),
          share: percent(sum(goods, (good) => good.revenue) / sum(figures.days, revenue)),
        });
      }),
  },
  {
    id: 'banquets',
    hours: 24 * 21,
    title: {
      ru: 'Прогноз по банкетам',
      kk: 'Банкеттер болжамы',
      ky: 'Банкеттер боюнча божомол',
      uz: 'Banketlar prognozi',
      en: 'Banquet forecast',
      tr: 'Ziyafet tahmini',
    },
    question: {
      ru: 'Сколько принесут банкеты в этом месяце?',
      kk: 'Осы айда банкеттер қанша әкеледі?',
      ky: 'Бул айда банкеттер канча алып келет?',
      uz: 'Bu oy banketlar qancha keltiradi?',
      en: 'How much will banquets bring this month?',
      tr: 'Ziyafetler bu ay ne kadar getirecek?',
    },
    answer: {
      ru: 'Около **18 млн ₸**, если загрузка выходных останется такой же.',
      kk: 'Демалыс күндері осылай толса, шамамен **18 млн ₸**.',
      ky: 'Дем алыш күндөрү ушундай толсо, болжол менен **18 млн ₸**.',
      uz: 'Dam olish kunlari shunday toʻla boʻlsa, taxminan **18 mln ₸**.',
      en: 'About **18M ₸**, if weekends stay as full as they are.',
      tr: 'Hafta sonları böyle dolu kalırsa yaklaşık **18 milyon ₸**.',
    },
  },
];

/**
 * Has no gaps, so it goes into the message without passing through `fill`.
 */
const NEWS = {
  ru: 'Спрашивайте и поручайте в одном месте: агенты отвечают на вопросы и присылают отчёты.',
  kk: 'Бір жерден сұраңыз және тапсырыңыз: агенттер сұрақтарға жауап беріп, есептер жібереді.',
  ky: 'Бир жерден сураңыз жана тапшырыңыз: агенттер суроолорго жооп берип, отчетторду жөнөтөт.',
  uz: 'Bir joyda soʻrang va topshiring: agentlar savollarga javob beradi va hisobotlarni yuboradi.',
  en: 'Ask and assign in one place: agents answer questions and send reports.',
  tr: 'Tek yerden sorun ve görev verin: ajanlar soruları yanıtlar ve rapor gönderir.',
};

/**
 * `at` must be the moment the answer was written for, otherwise the file could list other dishes
 * than the text beside it.
 */
function slowDishes({ trade }: Business, at: number): Buffer {
  const goods = leastSold(figuresOfTrade(trade, thisMonth(at), at, 'en'));
  // Names are taken in English and numbers are written plainly, without currency or grouping, so
  // one file serves readers of every language. Renaming `revenue` to `total` keeps it from hiding
  // the selector of that name.
  const rows = goods.map(({ name, sold, revenue: total }) => [name.en, `${sold}`, `${total}`]);
  return Buffer.from(toCsv([['dish', 'sold', 'revenue'], ...rows]));
}

/** The dialogs of the owner and of the support team's member; the newest answer is unread. */
export function sampleDialogs(org: Business, clock: Clock): StoredDialog[] {
  return ['aigerim', 'marina'].flatMap((personId) => {
    // One value serves as creation, message and last-read time, so the announcement counts as
    // read.
    const newsAt = clock.ago({ hours: 24 * 6 });
    const news = createDialog({
      id: `news-${personId}`,
      personId,
      kind: 'service',
      created_at: newsAt,
      last_read_at: newsAt,
      messages: [
        {
          id: `news-${personId}-1`,
          role: 'assistant',
          text: NEWS,
          created_at: newsAt,
          extras: () => ({ service: { cover: 'tabs_merge', action: 'whats_new_agents' } }),
        },
      ],
    });
    const dialogs = EXCHANGES.map(({ id: name, hours, title, question, answer, write }) => {
      // The person is part of the id, as in `bill-aigerim`, because the same exchanges are used
      // for both people and would otherwise collide.
      const id = `${name}-${personId}`;
      // The question precedes the answer by 0.02 hours, or 72 seconds. For `bill` that means asked
      // 19.2 minutes ago and answered 18 minutes ago.
      const [asked, answered] = [clock.ago({ hours: hours + 0.02 }), clock.ago({ hours })];
      const file = { id: 'dishes', path: 'results/slow-dishes.csv', mime: 'text/csv' };
      // The bytes are computed for the menu exchange alone; the others get an empty list. Parsing
      // `answered` gives the same moment that `write` receives below.
      const files =
        name === 'menu' ? [{ ...file, bytes: slowDishes(org, Date.parse(answered)) }] : [];
      // Reading up to `asked` leaves the answer of `bill` later than the last-read time, hence
      // unread. The other dialogs are read up to the answer itself.
      return createDialog({
        id,
        personId,
        title,
        pinned: name === 'menu',
        created_at: asked,
        last_read_at: name === 'bill' ? asked : answered,
        messages: [
          { id: `${id}-1`, role: 'user', text: question, created_at: asked },
          {
            id: `${id}-2`,
            role: 'assistant',
            text: write ? write(answer, org, Date.parse(answered)) : answer,
            created_at: answered,
            // Runs when the extras are requested and reads the local `files`. The dialog is given
            // a copy of that array, so files added to the dialog later don't appear under this
            // answer.
            extras: () => ({ files: files.map(answerFile) }),
          },
        ],
        files: [...files],
      });
    });
    // The announcement comes first although it is six days old and `bill` is minutes old, so this
    // list isn't sorted by time. flatMap joins both people's lists into one.
    return [news, ...dialogs];
  });
}
