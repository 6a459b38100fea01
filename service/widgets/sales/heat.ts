import { sum } from '../../figures/venueDay.ts';
import { shift, weekday as weekdayOf } from '../../figures/period.ts';
import { chart, COUNT } from '../chart.ts';
import type { Drawing } from '../drawing.ts';
import { byHour } from '../overTime.ts';
import { hero } from '../pieces.ts';
import { WORDS } from '../words.ts';

const A_MONDAY = '2026-01-05';

export const heat: Drawing = {
  title:
    'Карта занятости | Қарбалас картасы | Бош эмес убакыт картасы | Bandlik xaritasi | When it gets busy | Yoğunluk haritası',

  draw({ days, venues, period }, { t, whole, weekday }) {
    const open = byHour(days).map(({ hour }) => hour);
    // One day is told apart by places, a longer period by days of the week.
    const lines =
      period.days.length === 1
        ? venues.map(({ name, pointId }) => ({
            name,
            days: days.filter(({ venue }) => venue.pointId === pointId),
          }))
        : [0, 1, 2, 3, 4, 5, 6].map((place) => ({
            name: weekday(shift(A_MONDAY, place)),
            days: days.filter(({ day }) => weekdayOf(day) === place),
          }));
    const cells = lines.flatMap(({ name, days: there }) => {
      const hourly = byHour(there);
      const length = new Set(there.map(({ day }) => day)).size || 1;
      return open.map((hour) => ({
        key: `${name} ${hour}`,
        label: `${name}, ${hour}:00`,
        checks: Math.round((hourly.find((one) => one.hour === hour)?.checks ?? 0) / length),
      }));
    });
    const peak = cells.reduce((best, one) => (one.checks > best.checks ? one : best));
    return {
      background: 'aurora-05',
      summary: hero(
        whole(peak.checks),
        undefined,
        `${t('чеков за час | чек бір сағатта | чек бир саатта | chek bir soatda | checks in an hour | adisyon, bir saatte')}: ${peak.label}`,
      ),
      picture: chart({
        kind: 'heatmap',
        title: t(WORDS.checks),
        data: cells.map(({ key, label, checks }) => ({ key, label, values: { checks } })),
        series: [{ id: 'checks', label: t(WORDS.checks), field: 'checks', format: COUNT }],
        matrix: {
          columns: open.length,
          columnLabels: open.map((hour) => String(hour)),
          rowLabels: lines.map(({ name }) => name),
        },
      }),
      details: hero(
        whole(sum(days, (day) => day.checks)),
        undefined,
        t('чеков всего | барлық чек | бардык чек | jami cheklar | checks in all | toplam adisyon'),
      ),
    };
  },
};
