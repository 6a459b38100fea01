/*
 * Checks that a request typed in plain words yields a draft about the right subject. Each question
 * becomes the only message of a fresh dialog, so the subject can come from nothing but its own
 * words. One test goes through the languages and compares icons, the other pins English titles.
 */
import { LANGUAGES } from '../../../language.ts';
import { createClock } from '../../../world/clock.ts';
import { inLanguage } from '../../../world/names.ts';
import { restaurantGroup } from '../../../world/restaurantGroup.ts';
import { samplePeople } from '../../../world/samplePeople.ts';
import { createDialog } from '../dialog.ts';
import { sampleAssignments } from '../samples/assignments.ts';
import { draftFor } from './draft.ts';

/**
 * The clock and the organisation are shared by the cases, which is fine because draftFor only
 * reads them.
 */
const clock = createClock();
const org = restaurantGroup(samplePeople(clock), clock);

function draftOf(question: string) {
  const message = { id: '1', role: 'user', text: question, created_at: clock.iso() } as const;
  const dialog = createDialog({
    personId: 'aigerim',
    created_at: clock.iso(),
    messages: [message],
  });
  return draftFor({ org, dialog, question, personId: 'aigerim', language: 'en' }, clock.iso());
}

test.each(LANGUAGES)('what a sample agent was asked in %s makes an agent like it', (language) => {
  const samples = sampleAssignments(clock).filter(({ id }) =>
    ['voids', 'reviews', 'stock', 'plan'].includes(id),
  );
  // The drafts keep the order of the samples, so the two icon lists can be compared position by
  // position.
  const drafts = samples.map(({ condition }) => draftOf(inLanguage(condition, language)));
  expect(drafts.map(({ icon }) => icon)).toEqual(samples.map(({ icon }) => icon));
});

test.each([
  ['Warn me about low stock', 'Stock'],
  ['Tell me right away if a cashier deletes an order after it was printed', 'Register'],
  ['Tell me if we’re behind plan by 6 pm', 'Daily plan'],
  ['Tell me right away if the day’s numbers are noticeably worse than usual', 'Deviations'],
])('%s', (question, name) => {
  // The last case matches none of the watched stems and names no schedule, so it ends at the
  // general event subject, “Deviations”.
  expect(draftOf(question).short_title).toMatchObject({ en: name });
});
