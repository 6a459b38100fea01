/*
 * Drives the chat in a browser against a running test service. Through its control a test paces,
 * fails or cuts off jobs and reads the requests that arrived. Most tests ask a question, disturb
 * it by a stop, a reload or a switch, and then check that it was answered once and that no text
 * was lost. The pace or failure has to be set before the step that it should affect, and a poll on
 * the requests makes sure that a job has started before the test disturbs it.
 */
import type { Page } from '@playwright/test';
import { chatRecords } from '../service/groups/chat/chatRecords.ts';
import type { RunningService } from '../service/start.ts';
import { attachFile } from './support/attachFile.ts';
import { button, buttons } from './support/buttons.ts';
import { expect, test } from './support/client.ts';
import { openOfflineDemo, test as offlineTest } from './support/offlineDemo.ts';
import { switchOrganisation } from './support/profileTab.ts';
import { openSignedIn } from './support/signedIn.ts';
import { longPress } from './support/touch.ts';

/**
 * The pattern ends after "jobs", so requests for the progress of one job, which have more path
 * behind it, do not count as starts.
 */
const START = /POST .*chat\/jobs$/;
const QUESTION = 'Revenue yesterday?';

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();
const list = (page: Page) => page.getByTestId('chat-conversation');
/**
 * Scoped to the chat scene, so that a text box elsewhere in the page does not match.
 */
const field = (page: Page) => page.getByTestId('scene-chat').getByRole('textbox');

async function ask(page: Page, question = QUESTION) {
  await field(page).fill(question);
  await button(page, 'Send').click();
}

/**
 * Checks that the page shows one answer and one copy of the question, and that the service saw the
 * expected number of distinct jobs.
 */
async function expectAnsweredOnce(page: Page, { control }: RunningService, jobs = 1) {
  await expect(buttons(page, /^Revenue: /)).toHaveCount(1, { timeout: 20_000 });
  await expect(list(page).getByText(QUESTION)).toHaveCount(1);
  const ids = control
    .requests(START)
    .map(({ body }) => (body as { progress_id: string }).progress_id);
  // A start may be sent again after a lost connection. Counting distinct ids lets that pass: two
  // requests with one progress_id are one job, while a new id would mean that the question was
  // asked twice.
  expect(new Set(ids).size).toBe(jobs);
}

test('answers in a browser without WebGL', async ({ page, service }) => {
  // An init script runs before the page's own scripts, so it must be added before signing in opens
  // the page.
  await page.addInitScript(() => (HTMLCanvasElement.prototype.getContext = () => null));
  service.control.paceJobs(0);
  await openSignedIn(page, service);
  await openTab(page, 'AI Chat');
  // Waits for the canvas to exist, not to be visible, as nothing can be drawn on it here.
  await page.getByTestId('gl-sphere-canvas').waitFor({ state: 'attached' });
  await ask(page);
  await expectAnsweredOnce(page, service);
});

test.describe('with a service', () => {
  test.use({ options: { scene: { widgets: 1 } } });

  test.beforeEach(async ({ page, service }) => {
    service.control.paceJobs(0);
    await openSignedIn(page, service);
    await openTab(page, 'AI Chat');
    // This button shows that the chat has loaded, so the tests do not type too early.
    await button(page, /^Continue analysis: /).waitFor();
  });

  test('an answer is read, quoted, rated, exported and found again', async ({
    page,
    service: { control },
  }) => {
    await ask(page, 'Revenue, as a file');
    await expect.poll(() => control.requests('/read'), { timeout: 15_000 }).toHaveLength(1);
    // The wait starts before the click, or a quick download could be missed.
    const download = page.waitForEvent('download');
    await button(page, 'pelmora.csv').click();
    expect((await download).suggestedFilename()).toBe('pelmora.csv');

    await button(page, 'What went wrong?').click();
    await button(page, 'Took too long').click();
    await button(page, 'Save').click();
    await expect(button(page, 'What went wrong?')).toHaveAttribute('aria-pressed', 'true');

    await list(page).getByText('Revenue, as a file').selectText();
    await button(page, 'Ask about this').click();
    await ask(page, 'Will it rain?');
    await expect(list(page).getByText('sample analyst')).toBeInViewport();
    // The last start belongs to the second question, which must carry the selected text as its
    // quote.
    expect(control.requests(START).at(-1)?.body).toMatchObject({
      quoted_text: 'Revenue, as a file',
    });

    await button(page, 'Share answer').click();
    // Clears the tick of the second question, so the export below holds just the first.
    await page.getByRole('checkbox', { name: 'Will it rain?' }).click();
    // Chromium names the PDF after the tab.
    await page.evaluate(() => {
      // Stands in for the print dialog, which a test cannot operate. It notes the tab's title at
      // the moment of printing, and reports the end of the first print but not of the second.
      function replacePrint({ target }: Event) {
        const printed = target instanceof HTMLIFrameElement && target.contentWindow;
        if (!printed) return;
        printed.print = () => {
          const isFirst = !document.body.dataset.pdf;
          document.body.dataset.pdf = document.title;
          // Some phones never report the end.
          if (isFirst) printed.dispatchEvent(new Event('afterprint'));
        };
      }
      // A load event does not bubble, so the document sees that of an iframe only in the capture
      // phase.
      document.addEventListener('load', replacePrint, true);
    });
    await button(page, 'Export PDF').click();
    await expect(page.locator('body')).toHaveAttribute('data-pdf', 'Revenue, as a file');
    // The end of printing was reported, so the tab has its own title back.
    await expect(page).toHaveTitle('Pelmora');
    // An iPhone still reads the frame after "afterprint".
    const questions = page.frameLocator('[data-testid=chat-print-frame]').locator('.q');
    await expect(questions).toHaveText(['Revenue, as a file']);

    await button(page, 'Share answer').click();
    await button(page, 'Export PDF').click();
    // This second print reports no end, so the title stays changed until the next tap, on History,
    // restores it.
    await expect(page).toHaveTitle('Revenue, as a file');
    await button(page, 'History').click();
    await expect(page).toHaveTitle('Pelmora');
    await button(page, 'Conversation actions: What sells best?').click();
    await page.getByText('Pin', { exact: true }).click();
    // Pinning moves the conversation to the top of the list.
    await expect(buttons(page, /^Conversation actions/).first()).toHaveAccessibleName(
      /What sells best/,
    );
    await button(page, 'Conversation actions: How is revenue doing?').click();
    await page.getByText('Rename').click();
    await page.getByLabel('Conversation name').fill('Monday review');
    await button(page, 'Save').click();
    // Lower case on purpose: the search has to find "Monday review" regardless of case.
    await page.getByPlaceholder('Search dialogs').fill('monday');
    await expect(buttons(page, /^Conversation actions/)).toHaveCount(1);
    await button(page, /^Monday review/).click();
    // It opens at its end.
    await expect(buttons(page, 'Copy answer').nth(1)).toBeInViewport();
  });

  test('a question with a file survives a cut connection and a reload', async ({
    page,
    service,
  }) => {
    // cut() returns the function that restores the connection, which is called after the reload.
    const heal = service.control.cut(START);
    await attachFile(page);
    await ask(page);
    await expect.poll(() => service.control.requests(START).length).toBeGreaterThan(0);

    await page.reload();
    // Without this, the start from before the reload would satisfy the next poll.
    service.control.forgetRequests();
    await openTab(page, 'AI Chat');
    await expect.poll(() => service.control.requests(START).length).toBeGreaterThan(0);
    heal();
    await expectAnsweredOnce(page, service);
    // The file must come along with the question that is sent again after the reload.
    expect(service.control.requests(START).at(-1)?.body).toMatchObject({
      attachments: [{ data_b64: 'YSxi' }],
    });
  });

  test('a dropped page gives back the text of a message, and says that its file is gone', async ({
    page,
    context,
    service,
  }) => {
    await attachFile(page);
    await field(page).fill(QUESTION);
    // The message has not been sent, so its text can come back only from what the browser stored.
    // A new page in the same context shares that storage and the session.
    await page.close();
    const next = await context.newPage();
    await next.goto(service.url);
    await openTab(next, 'AI Chat');
    await expect(field(next)).toHaveValue(QUESTION);
    await expect(next.getByText('The file could not be read. Attach it again.')).toBeVisible();
  });

  test('a stopped question returns to the composer, and a failed one is retried', async ({
    page,
    service,
  }) => {
    // Keeps the job running, so that there is something to stop.
    service.control.paceJobs(Infinity);
    // Send and Stop share a place, and a double tap on one must not press the other.
    await field(page).fill(QUESTION);
    await button(page, 'Send').dblclick();
    // Waits until the page asks for the job's progress, so the stop applies to a job that the
    // service has already accepted.
    await expect
      .poll(() => service.control.requests(/GET .*chat\/jobs\/./).length)
      .toBeGreaterThan(0);
    await button(page, 'Stop').dblclick();
    await expect(field(page)).toHaveValue(QUESTION);
    // One cancel request shows that the second tap did nothing more, and the filled field shows
    // that it did not send the question again.
    await expect.poll(() => service.control.requests('/cancel')).toHaveLength(1);

    // The failure is set up before Send, and the pace is released after it, so the next job runs
    // into that failure.
    service.control.failNextJob('chat', 'CHAT_ANSWER_UNGROUNDED');
    await button(page, 'Send').click();
    service.control.paceJobs(0);
    await expect(list(page).getByText('Could not confirm the answer with data.')).toBeVisible();
    await button(page, 'Retry').click();
    // Three jobs: the stopped one, the failed one and the retry. Each has its own id, yet the
    // question stands in the list once.
    await expectAnsweredOnce(page, service, 3);
  });

  test('a question whose answer failed is not lost by a reload', async ({ page, service }) => {
    // The third argument is the message that the chat should show.
    service.control.failNextJob('chat', 'CLAUDE_LIMIT', 'Until noon');
    await ask(page);
    await expect(list(page).getByText('Until noon')).toBeVisible();
    await page.reload();
    await openTab(page, 'AI Chat');
    await expect(field(page)).toHaveValue(QUESTION);
  });

  test('a stopped file is prepared again, and listed in the history', async ({
    page,
    service: { control },
  }) => {
    control.paceJobs(Infinity);
    await ask(page, 'Revenue, as a file');
    await expect.poll(() => control.requests(/GET .*chat\/jobs\/./).length).toBeGreaterThan(0);
    // Moves the halted job on by three steps, to the stage where it prepares the file.
    control.stepJobs('chat', 3);
    await page.getByText('Preparing the file').waitFor();
    await button(page, 'Stop').click();
    await expect.poll(() => control.requests('/cancel')).toHaveLength(1);
    control.paceJobs(0);
    await button(page, 'Retry file preparation').click();
    await expect(button(page, 'pelmora.csv')).toBeVisible();
    // The offer to retry must go away once the file is there.
    await expect(list(page).getByText('Retry file preparation')).toHaveCount(0);

    await button(page, 'History').click();
    await button(page, 'Conversation actions: Revenue, as a file').click();
    await page.getByText('Conversation files', { exact: true }).click();
    const download = page.waitForEvent('download');
    // The conversation behind the dialog has a button with the same name, so the search is limited
    // to the dialog.
    await page.getByRole('dialog').getByRole('button', { name: 'pelmora.csv' }).click();
    expect((await download).suggestedFilename()).toBe('pelmora.csv');
  });

  test('a running question stays with its organisation', async ({ page, service }) => {
    async function switchTo(org: string) {
      await switchOrganisation(page, org);
      await openTab(page, 'AI Chat');
    }
    service.control.paceJobs(Infinity);
    await ask(page);
    await expect
      .poll(() => service.control.requests(/GET .*chat\/jobs\/./).length)
      .toBeGreaterThan(0);
    // The other organisation must show an empty chat, with its opening suggestion, while the
    // question goes on running in the first.
    await switchTo('Tal Market');
    await expect(button(page, 'What can you do?')).toBeVisible();
    await switchTo('Mindal');
    await expect(button(page, /Progress details/)).toBeVisible();
    service.control.paceJobs(0);
    // Leaving and coming back must not start a second job.
    await expectAnsweredOnce(page, service);
  });

  test('a long conversation mounts its earlier messages without moving the visible ones', async ({
    page,
    service: { control },
  }) => {
    const questions = Array.from({ length: 30 }, (_, index) => `Revenue ${index}`);
    // The seeded conversation goes by its first question, which is why the history lists it as
    // "Revenue 0".
    control.stateOf(chatRecords).seed('mindal', control.user.id, questions);
    await button(page, 'History').click();
    await button(page, /^Revenue 0,/).click();
    await expect.poll(() => control.requests('/read')).toHaveLength(1);
    // The pattern matches the numbered questions alone. Of thirty, the last ten are mounted at
    // first: 20 to 29.
    await expect(list(page).getByText(/^Revenue \d+$/)).toHaveCount(10);
    // Reaching the top mounts earlier messages. Question 20, the topmost until then, must stay in
    // view although 19 now stands above it.
    await list(page).evaluate((view) => void (view.scrollTop = 0));
    await expect(list(page).getByText('Revenue 19')).toBeVisible();
    await expect(list(page).getByText('Revenue 20')).toBeInViewport();
    // The element right after a question is its answer.
    const earlierAnswer = page.locator('[data-testid=chat-message]:has-text("Revenue 19") + *');
    await expect(earlierAnswer.getByRole('button', { name: 'Full analysis' })).toBeVisible();

    // A question that is resumed after a reload shows at the end of its conversation.
    control.cut(START);
    await ask(page);
    await expect.poll(() => control.requests(START).length).toBeGreaterThan(0);
    await page.reload();
    await openTab(page, 'AI Chat');
    // Nine numbered questions, as the resumed one, which the pattern does not match, takes the
    // tenth place.
    await expect(list(page).getByText(/^Revenue \d+$/)).toHaveCount(9);
    await expect(list(page).getByText(QUESTION)).toBeInViewport();
  });

  test('a table breaks no word or figure on a narrow phone, and shows its third column', async ({
    page,
    service: { control },
  }) => {
    const { messages } = control.stateOf(chatRecords).seed('mindal', control.user.id, ['Cities']);
    const text = [
      '| Город | Выручка | Причина |',
      '|---|---|---|',
      '| Караганда | 12,204,331 ₸ | просела на выходных |',
      '| Шымкент | 14 204 331 ₸ | сезонность |',
    ].join('\n');
    // Message 0 is the question and message 1 its answer. The answer's text becomes a table, and
    // without a presentation the chat has just that text to show.
    Object.assign(messages[1] ?? {}, { text, presentation: null });
    await page.setViewportSize({ width: 360, height: 640 });
    await button(page, 'History').click();
    await button(page, /^Cities,/).click();

    for (const cell of ['Караганда', '12,204,331 ₸', 'Шымкент', '14 204 331 ₸', 'сезонность']) {
      // A ratio of 1 asks for the whole cell, so one cut off at the edge of the screen fails.
      await expect(list(page).getByText(cell)).toBeInViewport({ ratio: 1 });
      const box = await list(page).getByText(cell).boundingBox();
      // The limit is 36 pixels, the height of two lines of 18, which a wrapped cell would reach.
      expect(box?.height, `${cell} stands on one line`).toBeLessThan(2 * 18);
    }
  });

  test("a widget is discussed in the chat, and the answer's evidence leads back", async ({
    page,
  }) => {
    await openTab(page, 'Dashboards');
    // The widget is drawn in an iframe, and a long press on it opens the menu with the discussion.
    await longPress(page.getByTestId('scene-reports').locator('iframe').first());
    await page.getByText('Discuss with AI').click();
    await expect(list(page).getByText(/Break down the “Revenue” widget/)).toBeVisible();
    await button(page, /^Checks: /).click();
    await button(page, /^Open dashboard/).click();
    await expect(page.getByRole('tab', { name: 'Dashboards' })).toHaveAttribute(
      'aria-selected',
      'true',
    );
  });
});

offlineTest('the offline demo reconciles a disputed calculation', async ({ page, service }) => {
  await openOfflineDemo(page, service);
  await openTab(page, 'AI Chat');
  await button(page, 'What can you do?').click();
  await button(page, /need confirmation/).click();
  await button(page, 'Confirm').click();
  await button(page, 'Correct').click();
  // The dialog must be gone first, since it would cover the composer.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The user's own figure is typed as an ordinary message.
  await ask(page, '7215');
  await button(page, 'Yes, it matches').click();
  // Checks that the text is in the page, wherever the list is scrolled.
  await expect(page.getByText(/Method confirmed/)).toBeAttached();
});
