const DAY_MS = 86_400_000;
/** The next invoice comes this long before the paid time ends. */
const INVOICE_DAYS = 7;

export type PaymentMethod = 'card' | 'invoice';

export type Payment = { date: Date; sum: number; method: PaymentMethod; paid: boolean };

export type Billing = {
  paidUntil: Date;
  /** The label of the card that renews the subscription by itself. */
  card: string | null;
  /** An invoice for next month was sent, and waits for its money. */
  invoiced: boolean;
  /** Newest first. */
  history: readonly Payment[];
};

export const isOverdue = ({ paidUntil }: Billing, now: Date) => paidUntil <= now;

/** Whether next month is to be paid. A card does so by itself. */
export function isInvoiceDue({ paidUntil, card }: Billing, now: Date): boolean {
  return card === null && paidUntil.getTime() - now.getTime() <= INVOICE_DAYS * DAY_MS;
}

/** Pays the next month with a card, which goes on paying the months after it. */
export function payByCard(billing: Billing, card: string, sum: number, now: Date): Billing {
  // A double tap pays once.
  if (billing.card) return billing;
  const from = isOverdue(billing, now) ? now : billing.paidUntil;
  return {
    paidUntil: monthLater(from),
    card,
    invoiced: false,
    history: [{ date: now, sum, method: 'card', paid: true }, ...billing.history],
  };
}

export function sendInvoice(billing: Billing, sum: number, now: Date): Billing {
  if (billing.invoiced) return billing;
  return {
    ...billing,
    invoiced: true,
    history: [{ date: now, sum, method: 'invoice', paid: false }, ...billing.history],
  };
}

/** The same day of the next month, or its last day where that month is shorter. */
function monthLater(date: Date): Date {
  const next = new Date(date);
  next.setMonth(date.getMonth() + 1);
  if (next.getDate() !== date.getDate()) next.setDate(0);
  return next;
}
