/*
 * Walks through assignments in the agents tab: launching a proposal, changing one for its
 * recipients, leaving one, and keeping entries in the organisation's memory. `beforeEach` sets the
 * job pace to 0 before a test opens the page, so answers arrive without being stepped. Clicks and
 * texts go through helpers that cope with several screens being mounted at once. What would take
 * hours, such as a release falling due, is brought about through `service.control`.
 */
import type { Page } from '@playwright/test';
import { agentState } from '../../service/groups/agent/agentState.ts';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { field } from '../support/uncovered.ts';

test.use({ options: { scene: { widgets: 1 } } });

/**
 * Screens below the open one stay in the DOM with the same texts, so hidden matches are dropped
 * and the last of the rest is taken.
 */
const text = (page: Page, shown: string | RegExp) =>
  page.getByText(shown).filter({ visible: true }).last();

async function send(page: Page, message: string) {
  await field(page).fill(message);
  await button(page, 'Send').click();
}

async function openFromList(page: Page, title: string) {
  await page.getByRole('tab', { name: /Agents/ }).click();
  await button(page, 'All assignments').click();
  // The screen below has the same names.
  await page.getByRole('heading', { name: 'Assignments' }).waitFor();
  // The title has to match the start of the row's name, and whatever follows it is ignored. It
  // becomes a pattern, so characters special to regular expressions would need escaping.
  await button(page, new RegExp(`^${title}`)).click();
  // The placeholder shows that the thread is open; without this wait a caller could type into the
  // field of the screen below.
  await page.getByPlaceholder(/^Ask about/).waitFor();
}

test.beforeEach(({ service }) => service.control.paceJobs(0));

test('a proposal is launched, counts down, and reports when its time comes', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: /Agents/ }).click();
  await button(page, 'Late deliveries').waitFor();
  await send(page, 'Send me the revenue every morning at 8:30');
  await expect(text(page, 'Every day at 8:30')).toBeVisible();
  // The second click of the pair must not launch again, so the log may hold a single `activate`
  // request. It is counted after the first issue is announced, when the request has been made.
  await button(page, 'Launch').dblclick();
  await expect(text(page, /First issue — .* at 8:30/)).toBeVisible();
  expect(service.control.requests(/activate$/)).toHaveLength(1);

  await page.getByTestId('agent-enabled-open').click();
  // For the ring below, the offset is the part still unfilled: 421 × 0.96 is about 404. The
  // pattern goes down to 400, so the wait may have run to nearly 5 % by then.
  await expect(text(page, 'First release in')).toBeVisible();
  // A wait that has just begun fills 4 % of the ring's 421 points.
  await expect(page.getByTestId('countdown-ring').locator('circle').last()).toHaveAttribute(
    'stroke-dashoffset',
    /^40[0-4]/,
  );

  // Moves the release to now instead of waiting until 8:30. The page must notice by itself, hence
  // the longer timeout.
  service.control.stateOf(agentState).makeDue('mindal');
  await expect(page.getByTestId('thread-countdown')).toBeHidden({ timeout: 20_000 });
  await expect(page.getByTestId('agent-feed').last()).toContainText('₸');
});

test('a change is reviewed word by word and applied for everyone', async ({ page, service }) => {
  await openSignedIn(page, service);
  await openFromList(page, 'The week in a presentation');
  await send(page, 'Add the weather');
  await expect(text(page, 'It will change for everyone: 4 recipients')).toBeVisible();
  await expect(page.getByTestId('agent-only-you')).toBeVisible();
  // Searched within the paragraphs and by exact text, because other labels on the screen contain
  // the same word.
  await page
    .getByTestId('assignment-change-paragraphs')
    .getByText('Change', { exact: true })
    .click();
  await expect(text(page, '1 of 4 paragraphs changes')).toBeVisible();

  // Sent while the first change is still waiting, so the two are merged and one press applies
  // both. That is why "Applied" is expected twice.
  await send(page, 'Move it to 10:00');
  await expect(page.getByTestId('assignment-merged')).toBeVisible();
  await button(page, 'Change for everyone').click();
  await expect(page.getByText('Applied', { exact: true })).toHaveCount(2);

  // An open thread would show the record only at its next full reload, half a minute later.
  await button(page, 'Back').click();
  // Waits until the old thread is gone, so that the next click opens a new one.
  await expect(page.getByTestId('agent-feed')).toHaveCount(0);
  await button(page, /^The week in a presentation/).click();
  await expect(page.getByTestId('agent-change-record')).toContainText('Mondays at 10:00');
});

test('a recipient may mute and leave, but not rename, share or delete', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await openFromList(page, 'Ingredients running low');
  await button(page, /conditions/i).click();
  await expect(text(page, /^Owner: Elena/)).toBeVisible();
  await expect(button(page, 'Change icon')).toBeDisabled();
  // A count of 0 would pass also before the sheet has loaded. The owner's line and the disabled
  // button are therefore awaited first.
  await expect(page.getByText(/Name in the row|Add a recipient|Delete assignment/)).toHaveCount(0);

  await button(page, /· you/).click();
  await button(page, 'Turn off notifications for me').click();
  await expect(text(page, /· notifications off/)).toBeVisible();
  await button(page, 'Leave the recipients').click();
  await button(page, 'Leave').click();
  await expect(page.getByRole('tab', { name: /Agents/ })).toBeVisible();
  await expect(page.getByTestId('assignment-schedule')).toBeHidden();
});

test('a memory entry with a file is added and forgotten', async ({ page, service }) => {
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: /Profile/ }).click();
  await button(page, /^Organization memory/).click();
  await button(page, 'New entry').click();
  await page.getByPlaceholder(/What should the agent remember/).fill(' Closed on Mondays ');
  // The wait starts before the click and is awaited after it, otherwise the event could pass
  // unheard.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'File').click();
  await (
    await chooser
  ).setFiles({ name: 'hours.txt', mimeType: 'text/plain', buffer: Buffer.from('9-18') });
  await expect(text(page, /hours/)).toBeVisible();
  await button(page, 'Save').click();

  const first = page.getByTestId('memory-entry').first();
  // The pattern spans the text and the file, so both must belong to the same entry, the first in
  // the list.
  await expect(first).toContainText(/Closed on Mondays.*hours/);
  await first.getByRole('button', { name: 'Actions' }).click();
  await button(page, 'Forget').click();
  await expect(text(page, /4 entries/)).toBeVisible();
});
