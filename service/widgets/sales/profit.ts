import { sum } from '../../figures/venueDay.ts';
import type { Phrase } from '../../language.ts';
import { chart } from '../chart.ts';
import type { Drawing } from '../drawing.ts';
import { html } from '../markup.ts';
import { hero, rows, section } from '../pieces.ts';
import { WORDS } from '../words.ts';

const PROFIT = 'Прибыль | Пайда | Пайда | Foyda | Profit | Kâr';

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
    const unit = t('млн ₸ | млн ₸ | млн ₸ | mln ₸ | million ₸ | milyon ₸');
    return {
      background: 'aurora-06',
      summary: hero(money(left), undefined, `${percent(left / revenue)} ${t(WORDS.ofRevenue)}`),
      picture: html`<p class="label">${unit}</p>
        ${chart({
          kind: 'waterfall',
          showValues: true,
          title: t(PROFIT),
          data: [
            { key: 'revenue', label: t(WORDS.revenue), values: millions(revenue), role: 'start' },
            ...costs.map(({ id, name, value }) => ({
              key: id,
              label: t(name),
              values: millions(-value),
            })),
            { key: 'profit', label: t(PROFIT), values: millions(left), role: 'total' },
          ],
          series: [{ id: 'value', label: unit, field: 'value' }],
        })}`,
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
