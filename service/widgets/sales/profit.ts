import { sum } from '../../figures/venueDay.ts';
import type { Phrase } from '../../language.ts';
import { chart } from '../chart.ts';
import type { Drawing } from '../drawing.ts';
import { hero, rows, section } from '../pieces.ts';
import { WORDS } from '../words.ts';

const STAFF_SHARE = 0.27;
const OTHER_SHARE = 0.11;

export const profit: Drawing = {
  title:
    'Из чего складывается прибыль | Пайда неден құралады | Пайда эмнеден куралат | Foyda nimadan iborat | What is left as profit | Kâr nasıl oluşuyor',

  draw({ days }, { t, money, percent }) {
    const revenue = sum(days, (day) => day.revenue);
    const costs: { id: string; name: Phrase; value: number }[] = [
      {
        id: 'food',
        name: 'Продукты | Азық-түлік | Азык-түлүк | Mahsulotlar | Food | Malzeme',
        value: sum(days, (day) => day.foodCost),
      },
      {
        id: 'staff',
        name: 'Персонал | Персонал | Персонал | Xodimlar | Staff | Personel',
        value: revenue * STAFF_SHARE,
      },
      {
        id: 'rent',
        name: 'Аренда | Жалдау | Ижара | Ijara | Rent | Kira',
        value: sum(days, ({ venue }) => venue.rentADay),
      },
      {
        id: 'other',
        name: 'Прочее | Басқа | Башка | Boshqa | Other | Diğer',
        value: revenue * OTHER_SHARE,
      },
    ];
    const left = revenue - sum(costs, ({ value }) => value);
    const millions = (value: number) => ({ value: value / 1e6 });
    const profitName = t('Прибыль | Пайда | Пайда | Foyda | Profit | Kâr');
    return {
      background: 'aurora-06',
      summary: hero(
        money(left),
        undefined,
        `${percent(left / revenue)} ${t('от выручки | түсімнен | түшкөн акчадан | tushumdan | of revenue | cirodan')}`,
      ),
      picture: chart({
        kind: 'waterfall',
        showValues: true,
        title: t('млн ₸ | млн ₸ | млн ₸ | mln ₸ | million ₸ | milyon ₸'),
        data: [
          { key: 'revenue', label: t(WORDS.revenue), values: millions(revenue), role: 'start' },
          ...costs.map(({ id, name, value }) => ({
            key: id,
            label: t(name),
            values: millions(-value),
          })),
          { key: 'profit', label: profitName, values: millions(left), role: 'total' },
        ],
        series: [
          {
            id: 'value',
            label: t('млн ₸ | млн ₸ | млн ₸ | mln ₸ | million ₸ | milyon ₸'),
            field: 'value',
          },
        ],
      }),
      details: section(
        t('Расходы | Шығындар | Чыгымдар | Xarajatlar | Costs | Giderler'),
        rows(
          costs.map(({ name, value }) => ({
            name: t(name),
            note: percent(value / revenue),
            value: money(value),
            share: value / revenue,
          })),
        ),
      ),
    };
  },
};
