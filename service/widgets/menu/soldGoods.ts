import type { Figures } from '../../figures/figures.ts';
import { sum } from '../../figures/venueDay.ts';

/** Each good of the menu with what it brought in the period, and how much more that is than before. */
export function soldGoods({ trade, days, before }: Figures) {
  return trade.goods.map((good, index) => {
    const sold = sum(days, (day) => day.sold[index] ?? 0);
    const earlier = sum(before, (day) => day.sold[index] ?? 0);
    return { ...good, sold, revenue: sold * good.price, growth: sold / (earlier || 1) - 1 };
  });
}
