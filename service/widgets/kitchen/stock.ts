import { chance } from '../../figures/chance.ts';
import { dayOf } from '../../figures/period.ts';
import { sum } from '../../figures/venueDay.ts';
import type { Drawing } from '../drawing.ts';
import { hero, rows, section } from '../pieces.ts';

const SOON_DAYS = 1.5;
const FULL_DAYS = 7;

/** What is on the shelves now, whatever period is shown. */
export const stock: Drawing = {
  title:
    'Что скоро закончится | Жақында не таусылады | Жакында эмне түгөнөт | Tez orada nima tugaydi | Running low | Yakında bitecekler',

  draw({ trade, venues, now }, { t, whole, decimal }) {
    const size = sum(venues, ({ checks }) => checks) / sum(trade.venues, ({ checks }) => checks);
    const luck = (name: string) => chance('stock', name, dayOf(now));
    const items = [...trade.stock]
      .sort((a, b) => luck(a.name) - luck(b.name))
      .map((item, place) => {
        // Suppliers come in turn, so some shelf is always about to be empty.
        const days = 0.5 + 0.7 * place + 0.4 * luck(item.name);
        return { ...item, days, left: days * item.aDay * size };
      });
    const soon = items.filter(({ days }) => days < SOON_DAYS);
    const dayWord = t('дн. | күн | күн | kun | days | gün');
    return {
      background: 'porcelain-05',
      summary: hero(
        whole(soon.length),
        undefined,
        t(
          'позиций пора заказать | атауға тапсырыс беру керек | аталышка буйрутма берүү керек | mahsulotga buyurtma berish kerak | items to order now | ürün sipariş edilmeli',
        ),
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
        t(
          'Заказать на неделю | Аптаға тапсырыс | Жумага буйрутма | Haftaga buyurtma | Order for a week | Haftalık sipariş',
        ),
        rows(
          items.map(({ name, unit, aDay, left }) => ({
            name: t(name),
            value: `${whole(aDay * size * FULL_DAYS - left)} ${t(unit)}`,
          })),
        ),
      ),
    };
  },
};
