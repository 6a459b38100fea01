/*
 * Estimates the stock on the shelves and draws it as a card: how many items run low, the first
 * five with their days left, and what to order for a week. `stockLeft` does all the estimating,
 * and `render` only counts and formats its result. `stockLeft` and `isRunningLow` are exported, so
 * a change to them can reach beyond this card.
 */
import type { Figures } from '../../figures/figures.ts';
import { dayOf } from '../../figures/period.ts';
import { seededRandom } from '../../figures/random.ts';
import type { StockItem } from '../../figures/trade.ts';
import { sum } from '../../figures/venueDay.ts';
import { hero, rows, section } from '../components.ts';
import type { WidgetTemplate } from '../template.ts';

const SOON_DAYS = 1.5;
/**
 * Both the length of a full bar and the supply that an order tops up to. With 10 used a day and 14
 * left, the order is 10 * 7 - 14 = 56.
 */
const FULL_DAYS = 7;

/** What is on the shelves now and for how many days it will last; the shortest comes first. */
export function stockLeft({ trade, venues, now }: Pick<Figures, 'trade' | 'venues' | 'now'>) {
  // The share of all checks that the shown venues make; it scales daily use.
  const size = sum(venues, ({ checks }) => checks) / sum(trade.venues, ({ checks }) => checks);
  // Keyed by the English name whatever the reader's language, and by the day, so the order is the
  // same in each language.
  const luck = ({ name }: StockItem) => seededRandom('stock', name.en, dayOf(now));
  // Items on contract get one more, which moves them towards the end of the list.
  const rank = (item: StockItem) => luck(item) + Number(item.onContract ?? false);
  // Copied first, because `sort` would reorder the shared `trade.stock` itself.
  return [...trade.stock]
    .sort((a, b) => rank(a) - rank(b))
    .map((item, index) => {
      // Suppliers come in turn, so some shelf is always about to be empty.
      const days = 0.5 + 0.7 * index + 0.4 * luck(item);
      // Only amounts depend on the venues; `days` does not, so showing fewer venues lowers `left`
      // but not the number of days.
      const aDay = item.aDay * size;
      return { ...item, aDay, days, left: days * aDay };
    });
}

/**
 * With a `luck` of 0.5 the first items last 0.7, 1.4 and 2.1 days, so two of them count as low.
 */
export const isRunningLow = ({ days }: { days: number }) => days < SOON_DAYS;

/** Whatever period is shown, this widget is about now. */
export const stock: WidgetTemplate = {
  title: {
    ru: 'Что скоро закончится',
    kk: 'Жақында не таусылады',
    ky: 'Жакында эмне түгөнөт',
    uz: 'Tez orada nima tugaydi',
    en: 'Running low',
    tr: 'Yakında bitecekler',
  },

  render(figures, { t, whole, decimal }) {
    const items = stockLeft(figures);
    // Counted over the whole list, although the picture shows just five rows.
    const soon = items.filter(isRunningLow);
    const dayWord = t({ ru: 'дн.', kk: 'күн', ky: 'күн', uz: 'kun', en: 'days', tr: 'gün' });
    return {
      background: 'porcelain-05',
      summary: hero(
        whole(soon.length),
        undefined,
        t({
          ru: 'пора заказать',
          kk: 'атауға тапсырыс беру керек',
          ky: 'аталышка буйрутма берүү керек',
          uz: 'mahsulotga buyurtma berish kerak',
          en: 'items to order now',
          tr: 'ürün sipariş edilmeli',
        }),
      ),
      picture: rows(
        items.slice(0, 5).map(({ name, unit, days, left }) => ({
          name: t(name),
          note: `${whole(left)} ${t(unit)}`,
          value: `${decimal(days)} ${dayWord}`,
          share: days / FULL_DAYS,
          tone: days < SOON_DAYS ? 'poor' : days < 2 * SOON_DAYS ? 'warn' : 'good',
        })),
      ),
      details: section(
        t({
          ru: 'Заказать на неделю',
          kk: 'Аптаға тапсырыс',
          ky: 'Аптага буйрутма',
          uz: 'Haftaga buyurtma',
          en: 'Order for a week',
          tr: 'Haftalık sipariş',
        }),
        rows(
          items.map(({ name, unit, aDay, left }) => ({
            name: t(name),
            value: `${whole(aDay * FULL_DAYS - left)} ${t(unit)}`,
          })),
        ),
      ),
    };
  },
};
