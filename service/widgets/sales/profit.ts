/*
 * Breaks revenue down into costs and what is left as profit. The list of costs is the single
 * source for the subtraction, the steps of the waterfall and the rows in the details, so a cost
 * added there reaches all three. Food and rent are summed from the venue days, while staff and
 * other costs are fixed shares of revenue.
 */
import { sum } from '../../figures/venueDay.ts';
import type { Phrase } from '../../language.ts';
import { chart } from '../chart.ts';
import { hero, rows, section } from '../components.ts';
import { html } from '../markup.ts';
import type { WidgetTemplate } from '../template.ts';
import { WORDS } from '../words.ts';

const PROFIT = { ru: 'Прибыль', kk: 'Пайда', ky: 'Пайда', uz: 'Foyda', en: 'Profit', tr: 'Kâr' };

/**
 * Together with OTHER_SHARE this takes 0.38 of revenue before food and rent are counted.
 */
const STAFF_SHARE = 0.27;
const OTHER_SHARE = 0.11;

export const profit: WidgetTemplate = {
  title: {
    ru: 'Из чего складывается прибыль',
    kk: 'Пайда неден құралады',
    ky: 'Пайда эмнеден куралат',
    uz: 'Foyda nimadan iborat',
    en: 'What is left as profit',
    tr: 'Kâr nasıl oluşuyor',
  },

  render({ days }, { t, money, percent }) {
    const revenue = sum(days, (day) => day.revenue);
    // Values are positive here and turned negative only for the chart. Rent is added once for each
    // venue day, so two venues over seven days count fourteen daily rents, whatever they sold.
    const costs: { id: string; name: Phrase; value: number }[] = [
      {
        id: 'food',
        name: {
          ru: 'Продукты',
          kk: 'Азық-түлік',
          ky: 'Азык-түлүк',
          uz: 'Mahsulotlar',
          en: 'Food',
          tr: 'Malzeme',
        },
        value: sum(days, (day) => day.foodCost),
      },
      {
        id: 'staff',
        name: {
          ru: 'Персонал',
          kk: 'Персонал',
          ky: 'Персонал',
          uz: 'Xodimlar',
          en: 'Staff',
          tr: 'Personel',
        },
        value: revenue * STAFF_SHARE,
      },
      {
        id: 'rent',
        name: { ru: 'Аренда', kk: 'Жалдау', ky: 'Ижара', uz: 'Ijara', en: 'Rent', tr: 'Kira' },
        value: sum(days, ({ venue }) => venue.rentADay),
      },
      {
        id: 'other',
        name: { ru: 'Прочее', kk: 'Басқа', ky: 'Башка', uz: 'Boshqa', en: 'Other', tr: 'Diğer' },
        value: revenue * OTHER_SHARE,
      },
    ];
    // With a revenue of 1,000,000, food at 300,000 and rent at 100,000, staff adds 270,000 and
    // other costs 110,000, which leaves 220,000, or 22%. Higher costs can make this negative.
    const left = revenue - sum(costs, ({ value }) => value);
    // Scales the chart's values to the unit in its label: a staff cost of 270,000 is drawn as
    // -0.27. The headline and the rows keep full amounts.
    const millions = (value: number) => ({ value: value / 1e6 });
    const unit = t({
      ru: 'млн ₸',
      kk: 'млн ₸',
      ky: 'млн ₸',
      uz: 'mln ₸',
      en: 'million ₸',
      tr: 'milyon ₸',
    });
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
        t({
          ru: 'Расходы',
          kk: 'Шығындар',
          ky: 'Чыгымдар',
          uz: 'Xarajatlar',
          en: 'Costs',
          tr: 'Giderler',
        }),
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
