import { DECK_THEMES } from '../../decks/deck.ts';
import { readFigures, type Figures } from '../../figures/figures.ts';
import { requestedDays } from '../../figures/period.ts';
import { RESTAURANTS } from '../../figures/restaurants.ts';
import { sum } from '../../figures/venueDay.ts';
import { say } from '../../language.ts';
import { money, signedPercent, whole } from '../../numbers.ts';
import type { Clock } from '../../world/clock.ts';
import { salesReportDeck } from '../reports/reportDeck.ts';
import type { Notification } from './notification.ts';

type StoryLanguage = 'ru' | 'en';
type Story = (language: StoryLanguage) => { title: string; body: string };

/** The notification feed of the restaurants; its reports tell the figures that the dashboards show. */
export function sampleNotifications(clock: Clock): Notification[] {
  const story = (
    kind: string,
    hours: number,
    write: Story,
    more: Partial<Notification> = {},
  ): Notification => ({
    id: `${kind}-${hours}`,
    kind,
    texts: { ru: write('ru'), en: write('en') },
    created_at: clock.ago({ hours }),
    target_id: null,
    readBy: hours > 24 ? ['aigerim'] : [],
    ...more,
  });

  return [
    story('source_health', 1.2, trouble, { source_items: [LOST_SOURCE] }),
    story('ai_report', 3.5, (language) => report(language, 'day', clock), {
      id: 'daily-report',
      deck: sampleDeck('day', clock),
    }),
    story('ai_report', 5, preparing, {
      preparation: { status: 'retrying', stage: 'insights_ready' },
      readBy: ['aigerim'],
    }),
    story('widget_done', 20, finished, { target_id: 'network' }),
    story('new_member', 40, joined),
    story('ai_report', 27.5, (language) => report(language, 'week', clock), {
      deck: sampleDeck('week', clock),
    }),
    story('news', 75, news),
  ].sort((a, b) => b.created_at.localeCompare(a.created_at));
}

const LOST_SOURCE = {
  binding_id: 'reviews-mangilik',
  point_id: 'mangilik',
  point_name: 'Mindal Mangilik El',
  plugin: 'reviews',
  plugin_title: 'Reviews',
  reason: 'auth',
  login: 'mangilik@mindal.example',
};

type ReportType = 'day' | 'week';

const TITLES = {
  day: { ru: 'Итоги вчерашнего дня', en: 'Yesterday in numbers' },
  week: { ru: 'Итоги недели', en: 'The week in numbers' },
};

/** The day's report is a portrait story, the week's a landscape deck. */
export function sampleDeck(type: ReportType, clock: Clock) {
  return salesReportDeck({
    id: `${type}-deck`,
    title: TITLES[type],
    orgName: 'Mindal',
    scheduleId: `${type}-schedule`,
    orientation: type === 'day' ? 'portrait' : 'landscape',
    theme: type === 'day' ? DECK_THEMES.aurora : DECK_THEMES.paper,
    figures: (language) => reportFigures(language, type, clock),
  });
}

function reportFigures(language: StoryLanguage, type: ReportType, clock: Clock): Figures {
  // The last day, or the last week, that is over.
  const target = clock.ago({ hours: type === 'day' ? 24 : 7 * 24 }).slice(0, 10);
  const asked = requestedDays(type, { target, start: null, end: null }, clock.ms());
  const everywhere = RESTAURANTS.venues.map(({ pointId }) => pointId);
  const figures = readFigures(RESTAURANTS, everywhere, asked, clock.ms(), language);
  if (!figures) throw new Error('The sample restaurants have no figures');
  return figures;
}

function report(language: StoryLanguage, type: ReportType, clock: Clock) {
  const figures = reportFigures(language, type, clock);
  return language === 'ru' ? reportInRussian(figures, type) : reportInEnglish(figures, type);
}

function facts({ trade, venues, days, before, language }: Figures) {
  const revenue = sum(days, (day) => day.revenue);
  const checks = sum(days, (day) => day.checks);
  const best = venues
    .map(({ name, pointId }) => ({
      name,
      revenue: sum(days, (day) => (day.venue.pointId === pointId ? day.revenue : 0)),
    }))
    .sort((a, b) => b.revenue - a.revenue);
  const dishes = trade.goods
    .map(({ name }, index) => ({
      name: say(name, language),
      sold: sum(days, (day) => day.sold[index] ?? 0),
    }))
    .sort((a, b) => b.sold - a.sold);
  return {
    revenue: money(revenue, language),
    change: signedPercent(revenue / sum(before, (day) => day.revenue) - 1, language),
    checks: whole(checks, language),
    bill: money(revenue / checks, language),
    leader: best[0],
    last: best.at(-1),
    dishes: dishes
      .slice(0, 3)
      .map(({ name, sold }) => `- ${name}: ${whole(sold, language)}`)
      .join('\n'),
  };
}

function reportInRussian(figures: Figures, type: ReportType) {
  const { revenue, change, checks, bill, leader, last, dishes } = facts(figures);
  return {
    title: TITLES[type].ru,
    body: `**Выручка сети: ${revenue}**, это ${change} к прошлой неделе.

Чеков ${checks}, средний чек ${bill}. Больше всех продал ${leader?.name}, меньше всех ${last?.name}.

### Что заказывали чаще
${dishes}

### На что посмотреть
В ${last?.name} вечером остаются свободные столы. Попробуйте там бизнес-ланч до 16:00 и проверьте, хватает ли официантов в час пик.`,
  };
}

function reportInEnglish(figures: Figures, type: ReportType) {
  const { revenue, change, checks, bill, leader, last, dishes } = facts(figures);
  return {
    title: TITLES[type].en,
    body: `**Revenue of all restaurants: ${revenue}**, ${change} on the week before.

${checks} checks, ${bill} on average. ${leader?.name} sold most, ${last?.name} least.

### Ordered most
${dishes}

### Worth a look
${last?.name} has free tables in the evening. Try a business lunch until 16:00 there, and check that there are enough waiters at the busiest hour.`,
  };
}

const trouble: Story = (language) =>
  language === 'ru'
    ? {
        title: 'Отзывы не обновляются',
        body: 'Для Mindal Mangilik El нужно заново войти в источник отзывов.',
      }
    : {
        title: 'Reviews are not updating',
        body: 'Sign in to the review source of Mindal Mangilik El again.',
      };

const preparing: Story = (language) => ({
  title: language === 'ru' ? 'Итоги месяца' : 'The month in numbers',
  body: '',
});

const finished: Story = (language) =>
  language === 'ru'
    ? { title: 'Виджет готов', body: '«Загрузка по часам» добавлен на дашборд «Вся сеть».' }
    : { title: 'Your widget is ready', body: '“Busy hours” is now on “All restaurants”.' };

const joined: Story = (language) =>
  language === 'ru'
    ? { title: 'Новый участник', body: 'София Петренко теперь в команде Mindal.' }
    : { title: 'Someone joined', body: 'Sofia Petrenko is now in the Mindal team.' };

const news: Story = (language) =>
  language === 'ru'
    ? {
        title: 'Дашборды теперь можно раскладывать по папкам',
        body: 'Откройте список дашбордов, задержите палец на нужном и выберите **«Переместить»**.',
      }
    : {
        title: 'Dashboards can now live in folders',
        body: 'Open the list of dashboards, hold the one you want and choose **Move**.',
      };
