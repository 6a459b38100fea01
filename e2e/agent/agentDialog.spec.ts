/*
 * Tests a dialog with an agent: how a question becomes a job, how its answer arrives, and how the
 * feed and the slides behave meanwhile. `beforeEach` stops the jobs, signs in and waits for the
 * list of conversations. From there a test either moves its job on with `stepJobs` or sets the
 * pace to 0 to have answers at once. Much is checked in the service's log of requests, which
 * `bodies` reads with patterns such as `START`, and not just on the page.
 */
import type { Page } from '@playwright/test';
import { agentState } from '../../service/groups/agent/agentState.ts';
import type { RunningService } from '../../service/start.ts';
import { attachFile } from '../support/attachFile.ts';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { field } from '../support/uncovered.ts';

test.use({ options: { scene: { widgets: 1 } } });

const START = /POST .*agent\/jobs$/;
/**
 * The end of the pattern allows one path segment after `jobs/`, so requests below a job don't
 * count as polls.
 */
const POLL = /GET .*agent\/jobs\/[^/]+$/;
const QUESTION = 'Revenue yesterday?';

const openTab = (page: Page) => page.getByRole('tab', { name: /Agents/ }).click();
const feed = (page: Page) => page.getByTestId('agent-feed');
const bodies = ({ control }: RunningService, requests: RegExp) =>
  control.requests(requests).map(({ body }) => body as Record<string, unknown>);

async function send(page: Page, text: string) {
  await field(page).fill(text);
  await button(page, 'Send').click();
}

/** The value once it has stayed the same for a while. */
async function settled(read: () => Promise<number>): Promise<number> {
  // Reads are 400 ms apart, and two equal ones in a row end the loop: 310, 290, 290 gives 290
  // after two waits. There is no limit of its own, so a value that keeps changing runs into the
  // test's timeout.
  for (let last = await read(); ;) {
    await new Promise((resolve) => setTimeout(resolve, 400));
    const next = await read();
    if (next === last) return next;
    last = next;
  }
}

async function openWeeklyStory(page: Page) {
  await page
    .getByRole('button', { name: /The week in a presentation/ })
    .first()
    .click();
  await button(page, 'Slide 1').click();
}

test.beforeEach(async ({ page, service }) => {
  // Comes before the page opens, so no job can run ahead of the test that wants to step it.
  service.control.paceJobs(Infinity);
  await openSignedIn(page, service);
  await openTab(page);
  await button(page, 'Late deliveries').waitFor();
});

test('an answer is corrected in place, and polling leaves its widget alone', async ({
  page,
  service: { control },
}) => {
  await send(page, QUESTION);
  // A poll shows that the page knows its job; stepping earlier could find no job to move.
  await expect.poll(() => control.requests(POLL).length).toBeGreaterThan(0);
  // Three steps bring the job to where the widget is loading, the fourth shows the widget and the
  // fifth corrects the answer.
  control.stepJobs('agent', 3);
  await expect(page.getByText('Checking the data')).toBeVisible();
  await expect(page.getByRole('progressbar', { name: /Loading the widget/ })).toBeVisible();
  await expect(button(page, 'Stop')).toBeHidden();

  control.stepJobs('agent');
  const chart = page.getByTestId('answer-widget').contentFrame().locator('.w');
  await expect(chart).toContainText('₸');
  await expect(page.getByRole('progressbar', { name: /Loading the widget/ })).toBeHidden();
  // Marks the element inside the frame. A reloaded frame or a replaced element would lose the
  // mark, so finding it after the correction proves that the widget was left alone.
  await chart.evaluate((element) => element.setAttribute('data-same-page', 'yes'));
  control.stepJobs('agent');
  await button(page, 'What changed').click();
  await expect(page.getByText('the answer was recalculated')).toBeVisible();
  await expect(chart).toHaveAttribute('data-same-page', 'yes');
  // One row for the question and one for the answer: the correction must not add a third.
  await expect(page.getByTestId('agent-row')).toHaveCount(2);
});

test('a question with a file survives a cut connection and a reload, then is stopped and continued', async ({
  page,
  service,
}) => {
  const { control } = service;
  await button(page, 'Late deliveries').click();
  await feed(page).waitFor();
  // Cuts just the start of the job, so the file can still be uploaded.
  const heal = control.cut(START);
  await attachFile(page);
  await send(page, QUESTION);
  // Makes sure that sending was tried before the reload; otherwise the test wouldn't cover a
  // question caught halfway.
  await expect.poll(() => control.requests(START).length).toBeGreaterThan(0);

  await page.reload();
  // Healed after the reload, so that it is the restored page and not the first one that gets the
  // question through.
  heal();
  await openTab(page);
  await expect.poll(() => control.requests(POLL).length, { timeout: 15_000 }).toBeGreaterThan(0);
  await expect(feed(page).getByText(QUESTION)).toHaveCount(1);
  // Every attempt carries the same `progress_id`, so the set has one member however often the page
  // tried. The last attempt, made after the reload, must still name the uploaded file.
  expect(new Set(bodies(service, START).map((body) => body.progress_id)).size).toBe(1);
  expect(bodies(service, START).at(-1)?.attachments).toEqual(['uploads/1/a.csv']);

  await button(page, 'Stop').click();
  await expect(page.getByText('Stopped')).toBeVisible();
  // Without this the continued job would wait for steps and the answer wouldn't come.
  control.paceJobs(0);
  await button(page, 'Continue').click();
  await expect(button(page, 'What changed')).toBeVisible();
  await expect(page.getByText('Stopped')).toBeHidden();
});

test('a long dialog mounts only its end, and older rows come without moving the view', async ({
  page,
  service: { control },
}) => {
  control.stateOf(agentState).lengthen('mindal', 'delivery-aigerim', 300);
  await button(page, 'Late deliveries').click();
  await expect(feed(page).getByText('the kitchens are busiest')).toBeInViewport();
  await expect(feed(page)).toHaveCSS('overflow-y', 'auto');
  // The dialog has been lengthened by 300 messages, so at most 60 rows means that the older ones
  // aren't mounted.
  expect(await page.getByTestId('agent-row').count()).toBeLessThanOrEqual(60);

  for (let round = 0; round < 2; round += 1) {
    // The jump to the top and the reading of the first row happen in one call, before older rows
    // can be put above it. Their arrival then pushes `scrollTop` from 0 to over 1500, while the
    // row itself should stay where it was on the screen.
    const [text, top] = await feed(page).evaluate((list) => {
      list.scrollTop = 0;
      const row = list.querySelector('[data-testid="agent-row"]');
      return [row?.textContent ?? '', row?.getBoundingClientRect().top ?? 0] as const;
    });
    await expect
      .poll(() => feed(page).evaluate((list) => list.scrollTop), { timeout: 20_000 })
      .toBeGreaterThan(1500);
    // Finds the same row again by its text. If it is no longer there, the missing box counts as
    // `Infinity` and the comparison fails.
    const box = await page.getByTestId('agent-row').filter({ hasText: text }).boundingBox();
    // The jump can meet a row that is just being added, and is then off by its height: 60 or 80 for each of many.
    expect(Math.abs((box?.y ?? Infinity) - top)).toBeLessThan(100);
  }
  expect(control.requests(/GET .*delivery-aigerim/).length).toBeGreaterThan(1);
});

test('a search hit far up a dialog is scrolled to', async ({ page, service: { control } }) => {
  control.stateOf(agentState).lengthen('mindal', 'delivery-aigerim', 100);
  await button(page, 'Find a conversation').click();
  await page.getByPlaceholder('Find a conversation').fill('message 31.');
  // Waits for the result of the search, so the click below opens the hit and not the row of the
  // unfiltered list.
  await page.getByText('Conversations: 1').waitFor();
  await button(page, 'Late deliveries').click();
  await page.getByTestId('message-flash').waitFor();
  // The message must still be in view once the flash has ended, not just while the scrolling
  // passes it.
  await page.getByTestId('message-flash').waitFor({ state: 'detached' });
  await expect(feed(page).getByText('Earlier message 31.')).toBeInViewport();
});

test('a long figure stays on one line beside its trend on a narrow phone', async ({
  page,
  service: { control },
}) => {
  const { of, addMessage } = control.stateOf(agentState);
  // Takes the first dialog with this id. If there is none, no message is added and the expectation
  // on the figure fails.
  const [dialog] = control.world.organisations
    .flatMap((org) => of(org).dialogs)
    .filter(({ id }) => id === 'delivery-aigerim');
  const figure = '112,204,331.50 ₸';
  const text = `\`\`\`metrics\nCosts | ${figure} | +12,4% | ~ 10 12 11 14 15\n\`\`\``;
  if (dialog) addMessage(dialog, { role: 'assistant', text });
  await page.setViewportSize({ width: 360, height: 640 });
  await button(page, 'Late deliveries').click();
  await expect(feed(page).getByText(figure)).toBeInViewport();
  // Two lines of 22 would make the box 44 high, so anything lower means a single line.
  expect((await feed(page).getByText(figure).boundingBox())?.height).toBeLessThan(2 * 22);
});

test('unfolding an answer in a dialog that has just opened leaves the view where it is', async ({
  page,
  service: { control },
}) => {
  control.paceJobs(0);
  await button(page, 'Late deliveries').click();
  await feed(page).waitFor();
  await send(page, QUESTION);
  await button(page, 'What changed').waitFor();
  // The dialog is closed and opened again because the case concerns one that has just opened, with
  // its answer already there.
  await button(page, 'Back').click();
  await button(page, 'Late deliveries').click();
  const more = feed(page).getByRole('button', { name: /^More The/ });
  await more.waitFor();
  // Rounded to whole pixels, so that fractions in the layout don't count as movement.
  const top = async () => Math.round((await more.boundingBox())?.y ?? 0);
  // The position is taken after the scrolling on opening has come to rest; an earlier value would
  // differ even if unfolding moved nothing.
  const before = await settled(top);
  await more.click();
  await page.getByText('How it was counted').last().waitFor();
  expect(await settled(top)).toBe(before);
});

test('a question about a slide survives a failure; the release is then rated', async ({
  page,
  service,
}) => {
  test.slow();
  const { control } = service;
  const ITEMS = /POST .*items$/;
  const story = page.getByTestId('portrait-presentation-story');
  // Clicks the right part of the story, which moves it on by one slide.
  const forward = () => page.mouse.click(380, 400);
  control.paceJobs(0);
  await openWeeklyStory(page);
  await story.getByRole('textbox').waitFor();
  await forward();
  await story.getByRole('textbox').fill('Why so?');
  await expect(story.getByText(/^Slide 2 · /)).toBeVisible();
  const heal = control.cut(ITEMS);
  await button(page, 'Send').click();
  await expect(page.getByText('it is still in the field')).toBeVisible();
  heal();
  await button(page, 'Send').click();
  await button(page, '1 question in the chat').click();
  await expect(page.getByText('Answered 1 question')).toBeVisible();
  // The failed attempt and the repeated one must name the same item and slide. Two equal strings
  // leave one member in the set, whereas a new id for the second attempt would make it two.
  expect(new Set(bodies(service, ITEMS).map((body) => `${body.item_id} ${body.slide}`)).size).toBe(
    1,
  );
  expect(bodies(service, ITEMS)[0]).toMatchObject({
    slide: 2,
    deck_message_id: 'weekly-aigerim-1',
  });

  await button(page, 'Slide 1').click();
  await story.getByRole('textbox').waitFor();
  // Each round clicks forward and looks for the rating for 300 ms, until it appears. The test so
  // doesn't depend on the number of slides.
  await expect(async () => {
    await forward();
    await expect(page.getByText('How was today’s report?')).toBeAttached({ timeout: 300 });
  }).toPass();
  await page.getByRole('radio', { name: '3 of 5' }).click();
  // Three stars of five are sent as `down`, with the chosen phrase as the comment. Other feedback
  // requests may be in the log too, since one equal body is enough.
  await button(page, 'Make it shorter').click();
  await expect(feed(page).getByText('Make it shorter')).toBeVisible();
  await expect
    .poll(() => bodies(service, /PUT .*feedback/))
    .toContainEqual({ rating: 'down', stars: 3, comment: 'Make it shorter' });
});

test('an edit to a slide is applied to the assignment, and today’s deck is rebuilt', async ({
  page,
  service: { control },
}) => {
  control.paceJobs(0);
  await openWeeklyStory(page);
  await page.getByTestId('portrait-presentation-story').getByRole('textbox').fill('Add waste');
  await button(page, 'Send').click();
  await button(page, '1 question in the chat').click();
  await button(page, 'Apply').click();
  await expect(page.getByText('Changes applied')).toBeVisible();
  await button(page, 'Rebuild today’s presentation').click();
  // The old deck stays in the feed beside the rebuilt one, so there are two buttons for the first
  // slide.
  await expect(feed(page).getByRole('button', { name: 'Slide 1' })).toHaveCount(2, {
    timeout: 15_000,
  });
});
