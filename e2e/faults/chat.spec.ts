import type { Page } from '@playwright/test';
import { attachFile } from '../support/attachFile.ts';
import { button, buttons } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { switchOrganisation } from '../support/profileTab.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { FAILURE, switchInMidRequest, toast, underEachFault } from './faults.ts';

const START = /POST .*chat\/jobs$/;

const openChat = (page: Page) => page.getByRole('tab', { name: 'AI Chat' }).click();
const field = (page: Page) => page.getByTestId('scene-chat').getByRole('textbox');

test.use({ options: { scene: { widgets: 1 } } });
test.beforeEach(async ({ page, service }) => {
  service.control.paceJobs(0);
  await openSignedIn(page, service);
  await openChat(page);
  await button(page, /^Continue analysis: /).waitFor();
});

test('a question', async ({ page, service: { control } }) => {
  await attachFile(page);
  await field(page).fill('Revenue yesterday?');
  // A start is repeated until it gets through; Stop is the way out.
  await underEachFault(control, {
    requests: START,
    send: () => button(page, 'Send').click(),
    async failed() {
      await expect(button(page, /Progress details/)).toBeVisible();
      await button(page, 'Stop').click();
      await expect(field(page)).toHaveValue('Revenue yesterday?');
      await expect(page.getByText('a.csv')).toHaveCount(1);
    },
  });

  await switchInMidRequest(page, control, {
    requests: START,
    send: () => button(page, 'Send').click(),
  });
  await openChat(page);
  await expect(button(page, 'What can you do?')).toBeVisible();
  await switchOrganisation(page, 'Mindal');
  await openChat(page);
  await expect(buttons(page, /^Revenue: /)).toHaveCount(1);
  await expect(page.getByText('a.csv')).toHaveCount(1);
});

test('a question that is answered while the client is closed, though its job is forgotten by then', async ({
  page,
  service: { control, url },
}) => {
  control.paceJobs(Infinity);
  await attachFile(page);
  await field(page).fill('Revenue yesterday?');
  await button(page, 'Send').click();
  await expect.poll(() => control.requests(/GET .*chat\/jobs\/./).length).toBeGreaterThan(0);
  await page.goto('about:blank');
  control.stepJobs('chat', 3);
  control.refuse(/GET .*chat\/jobs\/./, { code: 'CHAT_JOB_NOT_FOUND', status: 404 });

  await page.goto(url);
  const looked = page.waitForResponse(/chat\/conversations\/./);
  await openChat(page);
  await looked;
  await expect(button(page, 'Continue analysis: Revenue yesterday?')).toBeVisible();
  await expect(field(page)).toHaveValue('');
});

test('a rating', async ({ page, service: { control } }) => {
  const comment = page.getByLabel('What could be better?');
  await button(page, /^Continue analysis: /).click();
  await button(page, 'What went wrong?').click();
  await comment.fill('Abay is missing');
  await underEachFault(control, {
    requests: '/feedback',
    send: () => button(page, 'Save').click(),
    async failed() {
      await expect(toast(page).last()).toHaveText(FAILURE);
      await expect(button(page, 'Save')).toBeEnabled();
      await expect(comment).toHaveValue('Abay is missing');
    },
  });
  await button(page, 'Save').click();
  await expect(comment).toBeHidden();
});

test('the history, and a new name in it', async ({ page, service: { control } }) => {
  const name = page.getByLabel('Conversation name');
  const heal = control.garble(/GET .*chat\/conversations/);
  await button(page, 'History').click();
  await button(page, 'Retry').waitFor();
  heal();
  await button(page, 'Conversation actions: What sells best?').click();
  await page.getByText('Rename').click();
  await name.fill('Monday review');
  const rename = { requests: /PATCH .*conversations/, send: () => button(page, 'Save').click() };
  await underEachFault(control, {
    ...rename,
    async failed() {
      await expect(page.getByRole('alert').filter({ hasText: FAILURE })).toBeVisible();
      await expect(name).toHaveValue('Monday review');
    },
  });

  await switchInMidRequest(page, control, {
    ...rename,
    async leave() {
      await page.keyboard.press('Escape');
      await button(page, 'New chat').click();
      await expect(page.getByRole('dialog')).toHaveCount(0);
    },
  });
  expect(await toast(page).allTextContents()).not.toContain('Saved');
});
