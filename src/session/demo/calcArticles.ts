/*
 * Holds the demo's calculation methods and business facts, and keeps in a store which methods are
 * confirmed and by whom. `confirmArticle` puts a new map into the store, `useConfirmed` gives the
 * map to components, and `trustedBy` reduces it to one label for the whole article list.
 */
import { createStore } from '@/lib/state/store';

export type CalcArticle = { id: string; title: string; value: string; method: string };

export const CALC_ARTICLES: CalcArticle[] = [
  {
    id: 'revenue',
    title: 'Выручка со скидками',
    value: '84,2 млн ₸ за июнь',
    method: 'Оплаченные заказы трёх точек, скидки уже вычтены',
  },
  {
    id: 'checks',
    title: 'Количество чеков',
    value: '12 310 за июнь',
    method: 'Закрытые чеки, отменённые не считаются',
  },
  {
    id: 'avg',
    title: 'Средний чек',
    value: '6 840 ₸',
    method: 'Выручка со скидками, делённая на количество чеков',
  },
  {
    id: 'staff',
    title: 'Служебные заказы',
    value: 'Исключено 214 заказов',
    method: 'Питание персонала и заказы руководства в расчёт не входят',
  },
];

export type BusinessFact = { id: string; text: string; when: string };

export const BUSINESS_FACTS: BusinessFact[] = [
  {
    id: 'floor',
    text: 'Ресторан на четвёртом этаже торгового центра: гости идут дольше, и обеденный пик сдвинут позже.',
    when: '12 мая',
  },
  {
    id: 'meat',
    text: 'Мясо привозят по вторникам, поэтому в этот день списания выше обычного.',
    when: '27 мая',
  },
  {
    id: 'combo',
    text: '10 июня запустили обеденное комбо: средний чек нужно сравнивать до и после этой даты.',
    when: '11 июня',
  },
];

/** Article id to who confirmed it and when. */
export type Confirmations = Readonly<Partial<Record<string, string>>>;

/**
 * `trustedBy` recognises a fresh confirmation by this exact text.
 */
export const CONFIRMED_NOW = 'Алия, сегодня';

/**
 * `avg` and `staff` are absent, so `trustedBy` gives null until both are confirmed.
 */
export const INITIAL_CONFIRMED: Confirmations = {
  revenue: 'Алия, 12 июня',
  checks: 'Алия, 12 июня',
};

// Survives logout: the demo has only one user.
const confirmations = createStore(INITIAL_CONFIRMED);

export const useConfirmed = confirmations.useValue;

export function confirmArticle(id: string): void {
  // The spread keeps the other confirmations; confirming an article again replaces its label.
  confirmations.set({ ...confirmations.get(), [id]: CONFIRMED_NOW });
}

/** Who vouches for the method; null while an article is unconfirmed. */
export function trustedBy(confirmed: Confirmations): string | null {
  const labels = CALC_ARTICLES.map(({ id }) => confirmed[id]);
  if (labels.includes(undefined)) return null;
  // One fresh label outweighs the older ones: with two of 12 June and two new ones the result is
  // `CONFIRMED_NOW`. The last fallback is reached only with an empty article list.
  return labels.includes(CONFIRMED_NOW) ? CONFIRMED_NOW : (labels[0] ?? CONFIRMED_NOW);
}
