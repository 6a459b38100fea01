/*
 * Writes the title and text that a sample assignment reports at a given moment. RELEASES maps a
 * subject to a writer; a writer takes a business and a time, reads the trade's figures for a
 * period derived from that time, and fills templates from PHRASES with them. Where there is
 * nothing to tell, the result is null, and callers have to treat that as a run without a release.
 * No state is kept between calls, so the same writer serves past moments as well as the latest
 * one.
 */
import { lastPeriod, requestedDays } from '../../../figures/period.ts';
import type { Trade } from '../../../figures/trade.ts';
import { sum, type VenueDay } from '../../../figures/venueDay.ts';
import { figuresOfTrade, writtenFrom } from '../../../figures/writtenFrom.ts';
import { fill, type Phrase } from '../../../language.ts';
import { growth, ofVenue, ratio } from '../../../widgets/compare.ts';
import { isRunningLow, stockLeft } from '../../../widgets/kitchen/stock.ts';
import { soldGoods } from '../../../widgets/menu/soldGoods.ts';
import type { Organisation } from '../../../world/records.ts';

export type Release = { title: Phrase; text: Phrase };

/**
 * Trade is required here, so a caller that holds a whole Organisation has to check `org.trade`
 * first, as sampleRuns does.
 */
export type Business = Pick<Organisation, 'points'> & { trade: Trade };

/** From this share on, a restaurant counts as behind its plan. */
const BEHIND = 0.1;

/**
 * The names in braces must match the keys that the writers below hand to `fill`, in every language
 * of an entry. A title and its text are filled from the same record, so a title may use just some
 * of the values: morningTitle takes `{change}` and ignores the rest. `satisfies` checks each entry
 * as a Phrase and still keeps the exact keys, so a misspelt `PHRASES.x` fails to compile.
 */
const PHRASES = {
  morningTitle: {
    ru: 'Выручка {change}',
    kk: 'Түсім {change}',
    ky: 'Киреше {change}',
    uz: 'Tushum {change}',
    en: 'Revenue {change}',
    tr: 'Ciro {change}',
  },
  morning: {
    ru: 'Вчера выручка составила **{total}**: {change} к тому же дню неделю назад. Чеков: {checks}, гостей: {guests}. Сильнее всех отклонился {place}: {deviation}.',
    kk: 'Кеше түсім **{total}** болды: бір апта бұрынғы сол күнге қарағанда {change}. Чектер: {checks}, қонақтар: {guests}. Ең көп ауытқығаны — {place}: {deviation}.',
    ky: 'Кечээ киреше **{total}** болду: бир апта мурунку ушул күнгө караганда {change}. Чектер: {checks}, коноктор: {guests}. Эң көп четтегени — {place}: {deviation}.',
    uz: 'Kecha tushum **{total}** boʻldi: bir hafta oldingi shu kunga nisbatan {change}. Cheklar: {checks}, mehmonlar: {guests}. Eng koʻp ogʻgani — {place}: {deviation}.',
    en: 'Yesterday’s revenue was **{total}**: {change} on the same day last week. There were {checks} checks and {guests} guests. {place} deviates the most: {deviation}.',
    tr: 'Dün ciro **{total}** oldu: geçen haftanın aynı gününe göre {change}. Fiş: {checks}, misafir: {guests}. En çok sapan {place}: {deviation}.',
  },
  weeklyTitle: {
    ru: 'Неделя: {plan} плана',
    kk: 'Апта: жоспардың {plan}-ы',
    ky: 'Апта: пландын {plan}ы',
    uz: 'Hafta: rejaning {plan} i',
    en: 'The week: {plan} of plan',
    tr: 'Hafta: hedef gerçekleşmesi {plan}',
  },
  weekly: {
    ru: 'План выполнен на **{plan}**. Чаще всего брали: {first} и {second}.',
    kk: 'Жоспар **{plan}**-ға орындалды. Ең жиі алынғаны: {first} және {second}.',
    ky: 'План **{plan}** аткарылды. Эң көп алынганы: {first} жана {second}.',
    uz: 'Reja **{plan}** ga bajarildi. Eng koʻp olingani: {first} va {second}.',
    en: 'The plan was met at **{plan}**. Ordered most: {first} and {second}.',
    tr: 'Hedef **{plan}** oranında tuttu. En çok sipariş edilenler: {first} ve {second}.',
  },
  planTitle: {
    ru: '{place} отстаёт',
    kk: '{place} қалып келеді',
    ky: '{place} артта калууда',
    uz: '{place} ortda qolmoqda',
    en: '{place} is behind',
    tr: '{place} geride',
  },
  plan: {
    ru: '{place} отстаёт от плана на **{gap}**.',
    kk: '{place} жоспардан **{gap}**-ға қалып келеді.',
    ky: '{place} пландан **{gap}** артта калууда.',
    uz: '{place} rejadan **{gap}** ortda qolmoqda.',
    en: '{place} is **{gap}** behind plan.',
    tr: '{place} hedefin **{gap}** gerisinde.',
  },
  stockTitle: {
    ru: 'Пора заказать: {count}',
    kk: 'Тапсырыс беру керек: {count}',
    ky: 'Буйрутма берүү керек: {count}',
    uz: 'Buyurtma berish kerak: {count}',
    en: 'To order now: {count}',
    tr: 'Sipariş edilecek: {count}',
  },
  stock: {
    ru: 'Скоро закончатся: {names}.',
    kk: 'Жақында таусылады: {names}.',
    ky: 'Жакында түгөнөт: {names}.',
    uz: 'Tez orada tugaydi: {names}.',
    en: 'Running low: {names}.',
    tr: 'Yakında bitecekler: {names}.',
  },
} satisfies Record<string, Phrase>;

const revenue = (day: VenueDay) => day.revenue;
const plan = (day: VenueDay) => day.plan;

/**
 * Target, start and end are all null, so `at` alone decides which day is meant.
 */
const todayOf = (at: number) => requestedDays('day', { target: null, start: null, end: null }, at);

/**
 * The organisation's own name for a point wins over the name in the figures, which is the fallback
 * when no point has the venue's id. Without a venue the result is undefined.
 */
export const nameOf = ({ points }: Business, venue?: { name: string; pointId: string }) =>
  points.find(({ id }) => id === venue?.pointId)?.name ?? venue?.name;

/** What assignments write, by their subject; null when there is nothing to report. */
export const RELEASES: Partial<Record<string, (org: Business, at: number) => Release | null>> = {
  morning(org, at) {
    // Called once for the title and once for the text. Both calls use the same period and the same
    // `at`, so the two agree on the numbers.
    const write = (phrase: Phrase) =>
      writtenFrom(org.trade, lastPeriod('day', at), at, (figures, { t, money, whole, change }) => {
        const { days, venues } = figures;
        // Sorted by absolute growth, so a fall counts as much as a rise: of +0.08, -0.12 and +0.05
        // the venue with -0.12 comes first, and `deviation` still shows its sign. With no venues
        // `furthest` is undefined, hence the guards below.
        const [furthest] = venues
          .map((venue) => ({ venue, share: growth(ofVenue(figures, venue.pointId), revenue) }))
          .sort((a, b) => Math.abs(b.share) - Math.abs(a.share));
        return fill(t(phrase), {
          total: money(sum(days, revenue)),
          change: change(growth(figures, revenue)),
          checks: whole(sum(days, ({ checks }) => checks)),
          guests: whole(sum(days, ({ guests }) => guests)),
          place: nameOf(org, furthest?.venue),
          deviation: furthest && change(furthest.share),
        });
      });
    return { title: write(PHRASES.morningTitle), text: write(PHRASES.morning) };
  },

  weekly({ trade }, at) {
    const write = (phrase: Phrase) =>
      writtenFrom(trade, lastPeriod('week', at), at, (figures, { t, percent }) => {
        // Best sellers first, by `sold`. With fewer than two goods `second`, or both, are
        // undefined, and the guards pass that on instead of reading a name.
        const [first, second] = soldGoods(figures).sort((a, b) => b.sold - a.sold);
        return fill(t(phrase), {
          plan: percent(ratio(figures.days, revenue, plan)),
          first: first && t(first.name),
          second: second && t(second.name),
        });
      });
    return { title: write(PHRASES.weeklyTitle), text: write(PHRASES.weekly) };
  },

  plan(org, at) {
    // Read once, outside `write`, because the decision to report at all comes before any wording.
    // The language matters little here: the venue is picked by its numbers.
    const figures = figuresOfTrade(org.trade, todayOf(at), at, 'en');
    // Ascending order, so `last` is the venue that reached the smallest part of its plan: of 0.95,
    // 0.82 and 1.1 it is the one with 0.82.
    const [last] = figures.venues
      .map((venue) => ({
        venue,
        reached: ratio(ofVenue(figures, venue.pointId).days, revenue, plan),
      }))
      .sort((a, b) => a.reached - b.reached);
    // The limit is 1 - 0.1 = 0.9. A venue at 0.93 gives null, one at 0.82 is reported with a gap
    // of about 0.18, and one at exactly 0.9 is still reported because the comparison is strict.
    if (!last || last.reached > 1 - BEHIND) return null;
    // The callback ignores its own figures and reuses `last`, so the venue and the gap stay those
    // that passed the check above, whatever the language.
    const write = (phrase: Phrase) =>
      writtenFrom(org.trade, todayOf(at), at, (_, { t, percent }) =>
        fill(t(phrase), { place: nameOf(org, last.venue), gap: percent(1 - last.reached) }),
      );
    return { title: write(PHRASES.planTitle), text: write(PHRASES.plan) };
  },

  stock({ trade }, at) {
    const write = (phrase: Phrase) =>
      writtenFrom(trade, todayOf(at), at, (figures, { t, whole }) => {
        // The count in the title and the names in the text come from the same filter, so they
        // match.
        const low = stockLeft(figures).filter(isRunningLow);
        return fill(t(phrase), {
          count: whole(low.length),
          names: low.map(({ name }) => t(name)).join(', '),
        });
      });
    return { title: write(PHRASES.stockTitle), text: write(PHRASES.stock) };
  },

  /** The sample tills delete no further orders. */
  voids: () => null,
};
