import { sum } from '../../figures/venueDay.ts';
import { chart, TENGE } from '../chart.ts';
import { ofVenue, ratio } from '../compare.ts';
import type { Drawing } from '../drawing.ts';
import { hero, rows, section } from '../pieces.ts';
import { WORDS } from '../words.ts';

export const plan: Drawing = {
  title:
    'Выполнение плана | Жоспардың орындалуы | Пландын аткарылышы | Reja bajarilishi | Plan | Plan gerçekleşmesi',

  draw(figures, { t, money, percent, change }) {
    const { days, venues } = figures;
    const places = venues.map(({ name, pointId }) => {
      const here = ofVenue(figures, pointId).days;
      const taken = sum(here, (day) => day.revenue);
      return { name, pointId, taken, planned: sum(here, (day) => day.plan) };
    });
    const taken = sum(days, (day) => day.revenue);
    const planned = sum(days, (day) => day.plan);
    return {
      background: 'porcelain-01',
      summary: hero(
        percent(
          ratio(
            days,
            (day) => day.revenue,
            (day) => day.plan,
          ),
        ),
        undefined,
        `${money(taken)} ${t('из | / | / | / | of | /')} ${money(planned)}`,
      ),
      picture: chart({
        kind: 'bullet',
        title: t(
          'План и факт | Жоспар мен факт | План жана факт | Reja va amalda | Plan and actual | Plan ve gerçekleşen',
        ),
        data: places.map(({ name, pointId, taken: value, planned: target }) => ({
          key: pointId,
          label: name,
          values: { value, target, max: target * 1.15 },
        })),
        series: [{ id: 'value', label: t(WORDS.revenue), field: 'value', format: TENGE }],
        fields: { target: 'target', max: 'max' },
      }),
      details: section(
        t('До плана | Жоспарға дейін | Планга чейин | Rejagacha | Against the plan | Plana göre'),
        rows(
          places.map(({ name, taken: value, planned: target }) => ({
            name,
            note: `${money(value)} / ${money(target)}`,
            value: change(value / target - 1),
            tone: value < target ? 'poor' : 'good',
          })),
        ),
      ),
    };
  },
};
