/*
 * Builds one schedule prompt from oversized input: the question stops at 450 characters, the
 * evidence line survives whole, and the summary fills what remains of 2000.
 */
import { answerDraft } from './answerDraft';

test('keeps the start of the question and the evidence, and cuts the answer to fit', () => {
  const prompt = answerDraft('schedule', 'q'.repeat(1000), 'unused', {
    summary: 's'.repeat(3000),
    evidence: [{ label: 'Sales', method: 'sum', widget_id: 'w', dashboard_id: 'd' }],
  });
  expect(prompt).toHaveLength(2000);
  expect(prompt).toMatch(/\n\nq{450}\n\nSales \[widget_id=w, dashboard_id=d\]: sum\n\ns+$/);
});
