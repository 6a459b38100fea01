import type { Figures } from '../figures/figures.ts';
import { sum, type VenueDay } from '../figures/venueDay.ts';
import { createFormatter } from '../formatter.ts';
import type { Amount, Slide } from './deck.ts';

export type SalesSlideId = keyof ReturnType<typeof salesSlides>;

/** The slides that a sales report can have, from the figures that the dashboards show. */
export function salesSlides({ trade, venues, days, before, period, language }: Figures) {
  const { t, money, whole, percent, change, weekday, longWeekday } = createFormatter(language);
  const revenue = (of: VenueDay[]) => sum(of, (day) => day.revenue);
  const checks = (of: VenueDay[]) => sum(of, (day) => day.checks);
  const guests = (of: VenueDay[]) => sum(of, (day) => day.guests);
  const newGuests = (of: VenueDay[]) => sum(of, (day) => day.newGuests);
  const trend = (measure: (of: VenueDay[]) => number) =>
    change(measure(days) / measure(before) - 1);
  const metric = (
    label: string,
    measure: (of: VenueDay[]) => number,
    format: (value: number) => string,
  ) => ({
    label,
    text: format(measure(days)),
    change: trend(measure),
  });
  const takings = (label: string, value: number): Amount => ({ label, value, text: money(value) });
  const ranked = <Item extends Amount>(items: Item[]) =>
    items.toSorted((a, b) => b.value - a.value);
  const shareOf = (item?: Amount) => percent((item?.value ?? 0) / revenue(days));

  const byVenue = ranked(
    venues.map((venue) => takings(venue.name, revenue(days.filter((day) => day.venue === venue)))),
  );
  const hours = days.flatMap((day) => day.hours);
  const overTime =
    period.spans.length > 1
      ? period.spans.map(({ day }) => ({
          ...takings(
            period.spans.length > 7 ? day.slice(8) : weekday(day),
            revenue(days.filter((other) => other.day === day)),
          ),
          name: longWeekday(day),
        }))
      : [...new Set(hours.map(({ hour }) => hour))]
          .sort((a, b) => a - b)
          .map((hour) => ({
            ...takings(
              String(hour),
              sum(hours, (other) => (other.hour === hour ? other.revenue : 0)),
            ),
            name: `${hour}:00–${hour + 1}:00`,
          }));
  const [peak] = ranked(overTime);
  const goods = ranked(
    trade.goods.map(({ name }, index) => {
      const value = sum(days, (day) => day.sold[index] ?? 0);
      return { label: t(name), value, text: whole(value) };
    }),
  ).slice(0, 5);
  const [leader, last] = [byVenue[0], byVenue.at(-1)];
  const plan = percent(revenue(days) / sum(days, (day) => day.plan));
  const channel = (name: keyof VenueDay['takings']) => sum(days, (day) => day.takings[name]);
  const delivery = takings(t({ ru: 'Доставка', en: 'Delivery' }), channel('delivery'));

  return {
    summary: {
      title: t({ ru: 'Главное', en: 'Summary' }),
      headline: t({
        ru: `Выручка ${trend(revenue)} к прошлой неделе`,
        en: `Revenue is ${trend(revenue)} on the week before`,
      }),
      figure: {
        kind: 'metrics',
        items: [
          metric(t({ ru: 'Выручка', en: 'Revenue' }), revenue, money),
          metric(t({ ru: 'Чеки', en: 'Checks' }), checks, whole),
          metric(
            t({ ru: 'Средний чек', en: 'Average check' }),
            (of) => revenue(of) / checks(of),
            money,
          ),
        ],
      },
      note: t({
        ru: `План выполнен на ${plan}. Сравниваем с теми же днями и часами неделей раньше.`,
        en: `That is ${plan} of the plan. We compare with the same days and hours a week earlier.`,
      }),
    },
    time: {
      title: t({ ru: 'Загрузка', en: 'Busy times' }),
      headline: t({ ru: `Пик продаж: ${peak?.name}`, en: `Sales peaked: ${peak?.name}` }),
      figure: { kind: 'columns', items: overTime },
      note: t({
        ru: `На пик пришлось ${shareOf(peak)} выручки. В это время нужна полная смена.`,
        en: `The peak brought ${shareOf(peak)} of the revenue. It needs a full shift.`,
      }),
    },
    venues: {
      title: t({ ru: 'Точки', en: 'Locations' }),
      headline: t({
        ru: `Больше всех продал ${leader?.label}`,
        en: `${leader?.label} sold the most`,
      }),
      figure: { kind: 'ranking', items: byVenue.slice(0, 5) },
      note: t({
        ru: `Лидер дал ${shareOf(leader)} выручки. У ${last?.label} только ${shareOf(last)}.`,
        en: `The leader made ${shareOf(leader)} of the revenue. ${last?.label} made only ${shareOf(last)}.`,
      }),
    },
    goods: {
      title: t({ ru: 'Хиты продаж', en: 'Bestsellers' }),
      headline: t({
        ru: `Чаще всего брали: ${goods[0]?.label}`,
        en: `Ordered most: ${goods[0]?.label}`,
      }),
      figure: { kind: 'ranking', items: goods },
      note: t({
        ru: 'Пять самых частых позиций, в штуках. Их не должно быть в стоп-листе.',
        en: 'The five most frequent items, by count. None of them should ever run out.',
      }),
    },
    actions: {
      title: t({ ru: 'Что сделать', en: 'Next steps' }),
      headline: t({ ru: 'Три шага на ближайшие дни', en: 'Three things for the coming days' }),
      figure: {
        kind: 'steps',
        items: [
          t({
            ru: `Усилить смену в пик: ${peak?.name}`,
            en: `Add staff for the peak: ${peak?.name}`,
          }),
          t({
            ru: `Попробовать дневное предложение в ${last?.label}`,
            en: `Try a daytime offer at ${last?.label}`,
          }),
          t({
            ru: `Проверить запасы для позиции «${goods[0]?.label}»`,
            en: `Check the stock for “${goods[0]?.label}”`,
          }),
        ],
      },
      note: t({
        ru: 'Начните с первого. Результат будет виден уже в следующем отчёте.',
        en: 'Start with the first. The next report will already show the result.',
      }),
    },
    guests: {
      title: t(trade.guests),
      headline: t({
        ru: `Поток ${trend(guests)} к прошлой неделе`,
        en: `Traffic is ${trend(guests)} on the week before`,
      }),
      figure: {
        kind: 'metrics',
        items: [
          metric(t({ ru: 'Всего', en: 'In all' }), guests, whole),
          metric(t({ ru: 'Впервые', en: 'First visits' }), newGuests, whole),
          metric(
            t({ ru: 'Вернулись', en: 'Came back' }),
            (of) => guests(of) - newGuests(of),
            whole,
          ),
        ],
      },
      note: t({
        ru: `Впервые пришли ${percent(newGuests(days) / guests(days))}. Остальные уже были у вас раньше.`,
        en: `${percent(newGuests(days) / guests(days))} came for the first time. The others had been before.`,
      }),
    },
    channels: {
      title: t({ ru: 'Каналы', en: 'Channels' }),
      headline: t({
        ru: `Доставка дала ${shareOf(delivery)} выручки`,
        en: `Delivery made ${shareOf(delivery)} of the revenue`,
      }),
      figure: {
        kind: 'ranking',
        items: ranked([
          takings(t({ ru: 'На месте', en: 'On site' }), channel('hall')),
          delivery,
          takings(t({ ru: 'С собой', en: 'Pickup' }), channel('pickup')),
        ]),
      },
      note: t({
        ru: 'Выручка по способу заказа. Комиссии сервисов доставки не вычтены.',
        en: 'Revenue by the way of ordering. Delivery fees are not taken off.',
      }),
    },
  } satisfies Record<string, Slide>;
}
