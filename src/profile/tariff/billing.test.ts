/*
 * Checks how far a card payment moves the paid time and when an invoice falls due, both against a
 * fixed clock.
 */
import { isInvoiceDue, payByCard, type Billing } from './billing';

/**
 * Months count from 0, so this is 30 January 2026.
 */
const now = new Date(2026, 0, 30);
const paid = (paidUntil: Date, card: string | null = null): Billing => ({
  paidUntil,
  card,
  invoiced: false,
  history: [],
});

test.each([
  ['time is left', new Date(2026, 1, 3), new Date(2026, 2, 3)],
  ['the next month is shorter', new Date(2026, 0, 31), new Date(2026, 1, 28)],
  ['the subscription has ended', new Date(2025, 10, 5), new Date(2026, 1, 28)],
])('a month paid when %s', (_, paidUntil, next) => {
  const once = payByCard(paid(paidUntil), '4276', 1, now);
  expect(once.paidUntil).toEqual(next);
  // A second payment must return the very same object, not an equal copy.
  expect(payByCard(once, '4276', 1, now)).toBe(once);
});

// The limit is inclusive: 6 February is exactly 7 days away and due, 7 February is not.
test.each([
  ['in the last week', paid(new Date(2026, 1, 6)), true],
  ['before that', paid(new Date(2026, 1, 7)), false],
  ['afterwards', paid(new Date(2025, 11, 1)), true],
  ['never with a card', paid(new Date(2026, 1, 1), '4276'), false],
])('an invoice is due %s', (_, billing, due) => {
  expect(isInvoiceDue(billing, now)).toBe(due);
});
