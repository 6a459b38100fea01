/*
 * Turns a dashboard query into four ready-made widgets with invented but repeatable figures. The
 * period picks one of four layouts; the layout gets its figures from a seeded generator, hands
 * them to the HTML builders and returns entries, whose placement hints buildDashboardFor then
 * turns into full placements. Nothing is stored between calls, and the query's label is only
 * displayed, so changing it alone leaves the figures as they were.
 */
import { fmtMillions, fmtNumber, fmtPercent } from '@/i18n/numbers';
import { DEMO_POINT_NAMES } from '@/lib/demoPoints';
import type { DashboardQuery } from '@/widgets/periods/dashboardQuery';
import {
  darkWeekWidget,
  DEMO_WEEKDAYS,
  hoursCompareWidget,
  lightBarsWidget,
} from './documents/barWidgets';
import {
  areaTrendWidget,
  donutWidget,
  kpiQuadWidget,
  planFactWidget,
} from './documents/figureWidgets';
import { thousandsLabel, type DemoDocument } from './documents/frame';
import { aiInsightsWidget, hbarListWidget, topListWidget } from './documents/listWidgets';
import {
  dayDemo,
  monthDemo,
  OPENING_HOUR,
  rangeDemo,
  weekDemo,
  type DemoKpi,
  type DishRow,
  type ShareRow,
} from './figures';

export type WidgetPlacements = {
  /** The edited dashboard comes first. */
  dashboards: string[];
  /** How many more dashboards the user can't see. */
  restricted?: number;
};

export type DemoWidget = DemoDocument & {
  id: string;
  placements: WidgetPlacements;
  thumb: 'kpi' | 'bars' | 'line' | 'list' | 'donut' | 'insight';
  /**
   * The dark look of the page itself comes from the glow its builder passes; this flag is set
   * separately in the layouts, so the two have to be changed together.
   */
  dark?: true;
  /** The same chart with last week behind it. */
  compareHtml?: string;
};

/** A widget before it is placed; `also` names its other dashboards. */
type Entry = Omit<DemoWidget, 'placements'> & { also?: string[]; restricted?: number };

export const TOP_DISHES_ID = 'top-dishes';

const OVERVIEW = 'Сводный';
const VS_WEEK = 'к пр. неделе';
const VS_MONTH = 'к пр. месяцу';

/**
 * Restricted dashboards count although they have no names here: two named ones and one restricted
 * give 3.
 */
export const placementsCount = ({ dashboards, restricted = 0 }: WidgetPlacements) =>
  dashboards.length + restricted;

/** The four widgets of the offline demo; the same query always gives the same figures. */
export function buildDashboardFor(query: DashboardQuery): DemoWidget[] {
  // The figure functions add their own period prefix to this key, so a day and a week with the
  // same key draw unrelated figures.
  const key = [query.org, query.dashboard, query.token].join('|');
  const layout = { day, week, month, custom: range }[query.period];
  // The edited dashboard goes in front of the entry's own list, as WidgetPlacements promises. A
  // restricted count of 0 or undefined spreads to nothing, so the property is then absent.
  return layout(key, query).map(({ also = [], restricted, ...widget }) => ({
    ...widget,
    placements: { dashboards: [query.dashboard, ...also], ...(restricted && { restricted }) },
  }));
}

/**
 * The switch to millions comes at exactly 10,000,000: a month's 19,000,000 is shown in millions, a
 * week's 5,000,000 in full.
 */
function amount(tenge: number) {
  return tenge >= 10_000_000
    ? { value: fmtMillions(tenge), unit: 'млн ₸' }
    : { value: fmtNumber(tenge), unit: '₸' };
}

/**
 * The comparison holds for the four deltas but is printed only beside revenue. The cells fill a
 * two-by-two grid row by row, so their order is their position.
 */
function summary(title: string, sub: string, kpi: DemoKpi, comparison: string): Entry {
  const cells = [
    { label: 'Выручка', ...amount(kpi.revenue), delta: kpi.dRevenue, ctx: comparison, brand: true },
    { label: 'Чеки', value: fmtNumber(kpi.checks), delta: kpi.dChecks },
    { label: 'Средний чек', ...amount(kpi.avg), delta: kpi.dAvg },
    { label: 'Гости', value: fmtNumber(kpi.guests), delta: kpi.dGuests },
  ];
  return { id: 'summary', ...kpiQuadWidget({ title, sub, cells }), thumb: 'kpi' };
}

const topDishes = (sub: string, rows: DishRow[]): Entry => ({
  id: TOP_DISHES_ID,
  ...topListWidget({ title: 'Топ-5 блюд', sub, rows }),
  thumb: 'list',
});

const byPoint = (sub: string, rows: ShareRow[]): Entry => ({
  id: 'points',
  ...hbarListWidget({ title: 'Объекты сети', sub, rows }),
  thumb: 'bars',
  also: [OVERVIEW],
  restricted: 1,
});

const withTips = (vals: number[]) => ({ vals, tips: vals.map(thousandsLabel) });

function day(key: string, { label }: DashboardQuery): Entry[] {
  const { kpi, hours, hoursPrev, channels, insights } = dayDemo(key);
  const { harbour, linden } = DEMO_POINT_NAMES;
  // Thirteen hourly values give the labels 10 to 22. The card's subtitle has the same hours as
  // fixed text, so a new opening hour or number of hours has to reach it too.
  const labels = hours.map((_, index) => OPENING_HOUR + index);
  return [
    summary('Сводка дня', label, kpi, VS_WEEK),
    {
      id: 'hours',
      ...lightBarsWidget({
        title: 'Выручка по часам',
        sub: '10:00 – 22:00',
        delta: kpi.dRevenue,
        deltaVs: VS_WEEK,
        labels,
        ...withTips(hours),
      }),
      compareHtml: hoursCompareWidget({ sub: label, cur: hours, prev: hoursPrev }).html,
      thumb: 'bars',
      also: [harbour, linden],
      restricted: 1,
    },
    {
      id: 'channels',
      ...hbarListWidget({ title: 'Каналы продаж', sub: label, rows: channels }),
      thumb: 'donut',
      also: [harbour],
    },
    {
      id: 'ai-insights',
      ...aiInsightsWidget({ sub: 'за день', items: insights }),
      thumb: 'insight',
      dark: true,
    },
  ];
}

function week(key: string, { label }: DashboardQuery): Entry[] {
  const { kpi, days, bestIdx, dishes, points } = weekDemo(key);
  // The best day is named only when revenue did not fall; its bar is marked in either case through
  // altIdx.
  const best = kpi.dRevenue >= 0 ? ` — лучший день ${DEMO_WEEKDAYS[bestIdx]}` : '';
  const note = `${fmtPercent(kpi.dRevenue)} к прошлой неделе${best}`;
  return [
    {
      id: 'week',
      ...darkWeekWidget({
        range: label,
        total: fmtMillions(kpi.revenue, 2),
        totalUnit: 'млн ₸',
        note,
        altIdx: bestIdx,
        ...withTips(days),
      }),
      thumb: 'bars',
      dark: true,
      also: [OVERVIEW],
    },
    summary('Сводка недели', label, kpi, VS_WEEK),
    topDishes('за неделю', dishes),
    byPoint(label, points),
  ];
}

function month(key: string, { label }: DashboardQuery): Entry[] {
  // What is left after the named fields is plan, fact and forecast. The percentage in the donut's
  // centre does not come from the category shares but from the check count, and lies between 28
  // and 32: 3,001 checks give 28 + 1 = 29%.
  const { kpi, weeks, weekLabels, foodcost, ...planFact } = monthDemo(key);
  return [
    summary('Итоги месяца', label, kpi, VS_MONTH),
    {
      id: 'month-weeks',
      ...lightBarsWidget({
        title: 'Выручка по неделям',
        sub: label,
        delta: kpi.dRevenue,
        deltaVs: VS_MONTH,
        labels: weekLabels,
        ...withTips(weeks),
      }),
      thumb: 'bars',
      also: [OVERVIEW],
    },
    { id: 'plan-fact', ...planFactWidget({ month: label, ...planFact }), thumb: 'line' },
    {
      id: 'foodcost',
      ...donutWidget({
        title: 'Фудкост по категориям',
        sub: label,
        centerLabel: `${28 + (kpi.checks % 5)}%`,
        centerSub: 'общий фудкост',
        cats: foodcost,
      }),
      thumb: 'donut',
      also: ['Кухня'],
    },
  ];
}

function range(key: string, { label, days: length = 30 }: DashboardQuery): Entry[] {
  // The length is part of the seed, so two custom periods of equal length with the same key show
  // the same figures.
  const { kpi, days, points, dishes } = rangeDemo(key, length);
  return [
    summary('За период', label, kpi, 'к пр. периоду'),
    {
      id: 'trend',
      ...areaTrendWidget({
        title: 'Динамика выручки',
        sub: `${length} дней`,
        vals: days,
        startLabel: 'начало периода',
        endLabel: 'сегодня',
      }),
      thumb: 'line',
    },
    byPoint(label, points),
    topDishes('за период', dishes),
  ];
}
