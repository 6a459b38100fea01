import { readFigures, type Figures } from '../../figures/figures.ts';
import { requestedDays, type PeriodType } from '../../figures/period.ts';
import { RESTAURANTS } from '../../figures/restaurants.ts';
import { sum } from '../../figures/venueDay.ts';
import { say } from '../../language.ts';
import { money, signedPercent, whole } from '../../numbers.ts';
import type { Clock } from '../../world/clock.ts';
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
    story('ai_report', 3.5, (language) => report(language, 'day', clock)),
    story('widget_done', 20, finished, { target_id: 'network' }),
    story('new_member', 40, joined),
    story('ai_report', 27.5, (language) => report(language, 'week', clock)),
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

function report(language: StoryLanguage, type: PeriodType, clock: Clock) {
  const yesterday = clock.ago({ hours: 24 }).slice(0, 10);
  const asked = requestedDays(type, { target: yesterday, start: null, end: null }, clock.ms());
  const everywhere = RESTAURANTS.venues.map(({ pointId }) => pointId);
  const figures = readFigures(RESTAURANTS, everywhere, asked, clock.ms(), language);
  if (!figures) throw new Error('The sample restaurants have no figures');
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

function reportInRussian(figures: Figures, type: PeriodType) {
  const { revenue, change, checks, bill, leader, last, dishes } = facts(figures);
  return {
    title: type === 'day' ? 'Итоги вчерашнего дня' : 'Итоги недели',
    body: `**Выручка сети: ${revenue}**, это ${change} к прошлой неделе.

Чеков ${checks}, средний чек ${bill}. Больше всех продал ${leader?.name}, меньше всех ${last?.name}.

### Что заказывали чаще
${dishes}

### На что посмотреть
В ${last?.name} вечером остаются свободные столы. Попробуйте там бизнес-ланч до 16:00 и проверьте, хватает ли официантов в час пик.`,
  };
}

function reportInEnglish(figures: Figures, type: PeriodType) {
  const { revenue, change, checks, bill, leader, last, dishes } = facts(figures);
  return {
    title: type === 'day' ? 'Yesterday in numbers' : 'The week in numbers',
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
