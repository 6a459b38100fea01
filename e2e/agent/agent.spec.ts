/*
 * Drives the agents tab in a browser against a test service that the tests steer through
 * `service.control`. A test signs in, opens the tab and acts on the page, while the control
 * releases messages, fails or holds requests and steps jobs. The order matters: a hold or failure
 * has to be set before the action that sends the request. Where the page must first hear of a
 * change from the service, the expectation gets the longer `SOME_POLLS` timeout.
 */
import type { Page } from '@playwright/test';
import { agentState } from '../../service/groups/agent/agentState.ts';
import { attachFile } from '../support/attachFile.ts';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { longPress } from '../support/touch.ts';

test.use({ options: { scene: { widgets: 1 } } });

/**
 * Matches a part of the name, so the tab is found also while it carries an unread count.
 */
const agentTab = (page: Page) => page.getByRole('tab', { name: /Agents/ });
const SOME_POLLS = { timeout: 40_000 };

test('the first visit offers examples and templates', async ({ page, service }) => {
  await openSignedIn(page, service, { org: 'tal' });
  await agentTab(page).click();
  await expect(page.getByText('Ask and assign')).toBeVisible();
  await expect(button(page, /Deviations/)).toBeVisible();
  // Asks just for presence in the DOM, so an example that is scrolled out of sight passes too.
  await expect(button(page, 'What changed this week?')).toBeAttached();

  // A pick while typing only fills the composer.
  await page.getByRole('textbox').click();
  await expect(button(page, 'Hide keyboard')).toBeVisible();
  // The event goes straight to the element, without the mouse press of `click()`, which could take
  // the focus from the field and end the typing.
  await button(page, 'What changed this week?').dispatchEvent('click');
  await expect(page.getByRole('textbox')).toHaveValue('What changed this week?');
});

test('what is typed after picking a template follows its text', async ({ page, service }) => {
  await openSignedIn(page, service, { org: 'tal' });
  await agentTab(page).click();
  await button(page, /^Daily summary/).click();
  const field = page.getByRole('textbox').last();
  await expect(field).toBeFocused();
  // Types at the caret of whatever has the focus. `fill` would replace the template's text and so
  // hide a caret left in the wrong place.
  await page.keyboard.type(' at 9');
  await expect(field).toHaveValue('Every morning, send me yesterday’s highlights at 9');
});

test('the back button first closes the suggestions for what is being typed', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await agentTab(page).click();
  await page.getByRole('textbox').fill('Revenue');
  await expect(button(page, 'Hide keyboard')).toBeVisible();
  // This step back may take away the suggestions but not the text or the screen: the field keeps
  // its value, and a conversation can still be opened from the list.
  await page.goBack();
  await expect(button(page, 'Hide keyboard')).toBeHidden();
  await expect(page.getByRole('textbox')).toHaveValue('Revenue');
  await button(page, 'Late deliveries').click();
  await expect(button(page, 'Back')).toBeVisible();
});

test('an unread mark arrives and clears; a lost connection is told and passes', async ({
  page,
  service,
}) => {
  // Triples the time limit, because the four waits with `SOME_POLLS` may take up to 40 seconds
  // each.
  test.slow();
  const { control } = service;
  await openSignedIn(page, service);
  await expect(agentTab(page)).toContainText('2');
  await agentTab(page).click();
  await expect(page.getByText('5 agents running')).toBeVisible();

  // The text goes out with Markdown marks and is expected on the page without them. The new
  // message also raises the unread count from 2 to 3.
  control.stateOf(agentState).release('mindal', 'stock', 'Rice', 'Rice lasts **one** more day');
  await expect(page.getByText('Rice lasts one more day')).toBeVisible(SOME_POLLS);
  await expect(agentTab(page)).toContainText('3');

  control.cut(/\/agent\//);
  await expect(page.getByText('No connection', { exact: true })).toBeVisible(SOME_POLLS);
  // The conversations already loaded must stay in place while the connection is lost.
  await expect(button(page, 'Late deliveries')).toBeAttached();
  control.heal();
  // The dialog is marked as read through the control and not by a tap on the page, so the count
  // falls from 3 to 2 through what the page fetches once it is connected again.
  await control.callAs('aigerim', 'POST', '/orgs/mindal/agent/dialogs/stock-aigerim/read');
  await expect(page.getByText('5 agents running')).toBeVisible(SOME_POLLS);
  await expect(agentTab(page)).toContainText('2', SOME_POLLS);
});

test('a question keeps its file through a search, and its row thinks until the answer', async ({
  page,
  service,
}) => {
  const { control } = service;
  // With an infinite pace the job waits for `stepJobs`, which leaves time to see the row while it
  // is thinking.
  control.paceJobs(Infinity);
  await openSignedIn(page, service);
  await agentTab(page).click();
  await attachFile(page);

  await button(page, 'Find a conversation').click();
  await expect(page.getByText('a.csv')).toBeHidden();
  await page.getByPlaceholder('Find a conversation').press('Escape');
  await page.getByRole('textbox').fill('Revenue yesterday?');
  await button(page, 'Send').click();
  // Polls the log because the request may leave some time after the click. An array in
  // `toMatchObject` must also match in length, so a second job for the same question would fail
  // here.
  await expect
    .poll(() => control.requests(/POST .*agent\/jobs$/))
    .toMatchObject([{ body: { attachments: [expect.stringContaining('a.csv')] } }]);

  await button(page, 'Back').click();
  // The row is found as a new conversation while the job runs, and by the question's text once the
  // answer is there.
  await expect(button(page, 'New conversation')).toContainText('thinking…', SOME_POLLS);
  control.stepJobs('agent', 5);
  await expect(button(page, 'Revenue yesterday?')).toContainText('Answer ready', SOME_POLLS);
});

test('a second tab leaves a question alone that the first one is still sending', async ({
  page,
  service,
}) => {
  // Has to be set before the question is sent. The request that creates the dialog then hangs
  // until `release()`, so the first tab is still sending when the second one opens.
  const release = service.control.hold(/^POST .*agent\/dialogs$/);
  await openSignedIn(page, service);
  await agentTab(page).click();
  await page.getByRole('textbox').fill('How were the reviews?');
  await button(page, 'Send').click();
  await expect(page.getByText('How were the reviews?')).toBeVisible();

  // A page of the same context shares its storage with the first, as two tabs of one browser do.
  const second = await page.context().newPage();
  await second.goto(service.url);
  await agentTab(second).click();
  await second.getByRole('textbox').waitFor();
  // Time enough for what was stored to be read.
  await second.waitForTimeout(1000);
  await expect(second.getByRole('textbox')).toHaveValue('');

  // Once the first tab is gone, nobody else would send it.
  await page.close();
  // The reload makes the second tab start anew, now without the first one, and the unsent question
  // has to turn up in its field.
  await second.reload();
  await agentTab(second).click();
  await expect(second.getByRole('textbox')).toHaveValue('How were the reviews?');
  release();
});

test('a search result can be renamed and deleted', async ({ page, service }) => {
  await openSignedIn(page, service);
  await agentTab(page).click();
  await button(page, 'Find a conversation').click();
  await page.getByPlaceholder('Find a conversation').fill('fridays');
  await longPress(button(page, 'Late deliveries'));
  await button(page, 'Rename').click();
  await page.getByLabel('Conversation name').last().fill('  Slow   couriers ');
  await button(page, 'Save').click();
  // Waits until the name is saved, so that the next long press meets the list and not the closing
  // input.
  await expect(button(page, 'Save')).toBeHidden();

  await longPress(button(page, 'Slow couriers'));
  await button(page, 'Delete').click();
  await expect(page.getByText('Delete the conversation?')).toBeVisible();
  // The first press on this name chose the action in the menu; this one confirms it. With the hit
  // gone, the search offers to ask about the word instead.
  await button(page, 'Delete').click();
  await expect(button(page, 'Ask about fridays')).toBeVisible();
});

test('a search that fails says so and can be tried again', async ({ page, service }) => {
  await openSignedIn(page, service);
  await agentTab(page).click();
  await button(page, 'Find a conversation').click();
  // Set before the typing, which sends the request. The pattern takes in searches for this word,
  // so the other agent requests still succeed.
  const heal = service.control.gateway(/agent\/dialogs\?.*fridays/);
  await page.getByPlaceholder('Find a conversation').fill('fridays');
  await button(page, 'Retry').waitFor();
  heal();
  await button(page, 'Retry').click();
  await expect(button(page, 'Late deliveries')).toBeVisible();
});

test('the island follows its agents, opens its places and threads, and renders nothing while hidden', async ({
  page,
  service,
}) => {
  test.slow();
  await openSignedIn(page, service, { as: 'marina', language: 'ru', org: 'mindal' });
  await page.getByRole('tab', { name: /Агенты/ }).click();
  await expect(page.getByText(/: (спит|следит|2 новых|не может проверить)/)).toBeVisible(
    SOME_POLLS,
  );

  await page.getByTestId('agent-island-window').tap();
  await page.getByText('Остров', { exact: true }).waitFor();
  const islands = page.locator('iframe[data-testid=agent-island]');
  // The small island stays mounted below the full one, which is why there are two frames and the
  // last one is used.
  await expect(islands).toHaveCount(2);
  const full = islands.last().contentFrame();
  // An agent sleeps right under this tag.
  await full.getByText('Гамаки').tap({ force: true });
  await expect(page.getByTestId('island-place')).toContainText('Утренняя сводка');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await full.locator('.thought.bad').tap({ force: true });
  await page.getByPlaceholder(/«Отзывы»/).waitFor();
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('agent-feed')).toHaveCount(0);
  await button(page, 'Назад').click();
  // Besides showing that the full island is gone, this leaves one match for `islands`, which the
  // strict frame lookup below needs.
  await expect(islands).toHaveCount(1);

  await page.getByRole('tab').first().click();
  const island = islands.contentFrame().locator('body');
  const framesRequested = () =>
    island.evaluate(async () => {
      // Handles from `requestAnimationFrame` count up by one for each request in the window. If
      // `before` is 10 and nothing else asks for a frame, the second handle is 11 and the result
      // 11 - 10 - 1 = 0; a running animation would leave a positive number.
      const before = requestAnimationFrame(() => {});
      await new Promise((resolve) => setTimeout(resolve, 300));
      return requestAnimationFrame(() => {}) - before - 1;
    });
  // Polled because the island may still ask for a few frames just after the tab has changed.
  await expect.poll(framesRequested).toBe(0);
});
