import { createSessionStore } from '@/lib/state/sessionReset';
import type { Billing } from './billing';

/** What one location costs in a month of the demo. */
export const LOCATION_PRICE = 15_000;
export const DEMO_CARD = '•• 4276';

/** The offline demo's subscriptions, by organisation. No service takes a payment. */
const subscriptions = createSessionStore<Readonly<Record<string, Billing>>>({});

/** Ends in a few days, so that there is something to pay. */
const FIRST: Billing = {
  paidUntil: new Date(Date.now() + 5 * 86_400_000),
  card: null,
  invoiced: false,
  history: [],
};

export const useBilling = (orgId: string) =>
  subscriptions.useSelector((all) => all[orgId] ?? FIRST);

export function changeBilling(orgId: string, edit: (billing: Billing) => Billing): Billing {
  const all = subscriptions.get();
  const changed = edit(all[orgId] ?? FIRST);
  subscriptions.set({ ...all, [orgId]: changed });
  return changed;
}
