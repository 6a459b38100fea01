import type { Page } from '@playwright/test';
import { attachFile } from '../support/attachFile.ts';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { switchOrganisation } from '../support/profileTab.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { longPress } from '../support/touch.ts';
import { field } from '../support/uncovered.ts';
import { FAILURE, switchInMidRequest, toast, underEachFault } from './faults.ts';

test.use({ options: { scene: { widgets: 1 } } });

const QUESTION = 'Revenue yesterday?';

const openTab = (page: Page) => page.getByRole('tab', { name: /Agents/ }).click();

/** Goes back from the screen or sheet that has this button. */
async function leave(page: Page, name: string) {
  await page.keyboard.press('Escape');
  await expect(button(page, name)).toBeHidden();
}

test.beforeEach(async ({ page, service }) => {
  test.slow();
  service.control.paceJobs(0);
  await openSignedIn(page, service);
  await openTab(page);
  await button(page, 'Late deliveries').waitFor();
});

test('a first question and its file wait on their screen, then in the home’s composer', async ({
  page,
  service: { control },
}) => {
  const send = () => button(page, 'Send').click();
  const retry = button(page, 'Retry');
  await attachFile(page);
  await field(page).fill(QUESTION);
  for (const requests of [/POST .*agent\/dialogs$/, /POST .*files$/]) {
    await underEachFault(control, {
      requests,
      send: async () => ((await retry.count()) ? retry.click() : send()),
      async failed() {
        await expect(page.getByTestId('agent-feed').getByRole('alert')).toHaveText(FAILURE);
        await expect(page.getByTestId('agent-row').first()).toContainText(QUESTION);
      },
    });
  }
  await leave(page, 'Back');
  await expect(field(page)).toHaveValue(QUESTION);
  await expect(page.getByText('a.csv')).toBeVisible();

  await switchInMidRequest(page, control, {
    requests: /POST .*files$/,
    send,
    leave: () => leave(page, 'Back'),
  });
  await openTab(page);
  await expect(page.getByText('Ask and assign')).toBeVisible();
  await expect(page.getByText(QUESTION)).toHaveCount(0);
  await switchOrganisation(page, 'Mindal');
  await openTab(page);
  await expect(button(page, QUESTION)).toContainText('Answer ready');
});

test('a start is repeated by itself, and a failed upload returns to its dialog', async ({
  page,
  service: { control },
}) => {
  const START = /POST .*agent\/jobs$/;
  await button(page, 'Late deliveries').click();
  control.gateway(START, 502, 1);
  control.garble(START, {}, 1);
  control.garble(/GET .*agent\/jobs\/./, [], 1);
  await page.getByTestId('agent-feed').waitFor();
  await field(page).fill(QUESTION);
  await button(page, 'Send').click();
  await expect(button(page, 'What changed')).toBeVisible({ timeout: 30_000 });
  await expect(page.getByTestId('agent-feed').getByText(QUESTION)).toHaveCount(1);

  control.cut(/POST .*files$/);
  await attachFile(page);
  await field(page).fill('And this?');
  await button(page, 'Send').click();
  await button(page, 'Retry').waitFor();
  await leave(page, 'Back');
  await button(page, 'Late deliveries').click();
  await expect(page.getByTestId('agent-feed')).toBeVisible();
  await expect(field(page)).toHaveValue('And this?');
  await expect(page.getByText('a.csv')).toBeVisible();
});

test('new names of a dialog and of an assignment', async ({ page, service: { control } }) => {
  const send = () => button(page, 'Save').click();
  async function renameUnderFaults(requests: RegExp) {
    await button(page, 'Rename').click();
    await page.getByRole('dialog').getByRole('textbox').fill('Couriers');
    await underEachFault(control, {
      requests,
      send,
      async failed() {
        await expect(button(page, 'Save')).toBeEnabled();
        await expect(toast(page).last()).toHaveText(FAILURE);
        await expect(field(page)).toHaveValue('Couriers');
      },
    });
  }
  await button(page, 'Average check in Astana').evaluate((row) =>
    row.scrollIntoView({ block: 'center' }),
  );
  await longPress(button(page, 'Average check in Astana'));
  await renameUnderFaults(/PATCH .*dialogs/);
  await send();
  await expect(button(page, 'Couriers')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await page.getByTestId('assignment-ring-voids').scrollIntoViewIfNeeded();
  await longPress(page.getByTestId('assignment-ring-voids'));
  await renameUnderFaults(/PATCH .*assignments/);
  await switchInMidRequest(page, control, {
    requests: /PATCH .*assignments/,
    send,
    leave: () => leave(page, 'Cancel'),
  });
  expect(await page.getByText('Name saved').count()).toBe(0);
  await openTab(page);
  await expect(page.getByText('Ask and assign')).toBeVisible();
});

test('an assignment’s loads, a run and a new recipient', async ({ page, service: { control } }) => {
  const heal = control.garble(/GET .*(journal|candidates)$/);
  await page.getByTestId('assignment-ring-voids').click();
  await button(page, 'Assignment conditions').click();
  await underEachFault(control, {
    requests: /POST .*run$/,
    send: () => button(page, 'Run now').click(),
    async failed() {
      await expect(button(page, 'Run now')).toBeEnabled();
      await expect(toast(page).last()).toHaveText(FAILURE);
    },
  });

  await expect(page.getByText('Could not load the runs')).toBeVisible();
  await button(page, 'Add a recipient').click();
  await expect(page.getByText('Could not load the team list.')).toBeVisible();
  heal();
  await button(page, 'Retry').click();
  const person = page.getByRole('checkbox').first();
  const add = page.getByRole('dialog').getByRole('button').last();
  await person.click();
  await underEachFault(control, {
    requests: /POST .*recipients$/,
    send: () => add.click(),
    async failed() {
      await expect(add).toBeEnabled();
      await expect(toast(page).last()).toHaveText(FAILURE);
      await expect(person).toBeChecked();
    },
  });
  await add.click();
  await expect(toast(page).last()).toHaveText(/will receive/);
});

test('a question about a slide', async ({ page, service: { control } }) => {
  const input = page.getByTestId('portrait-presentation-story').getByRole('textbox');
  await page.getByTestId('assignment-ring-weekly').click();
  await button(page, 'Slide 1').click();
  await input.fill('Why so?');
  await underEachFault(control, {
    requests: /POST .*items$/,
    send: () => button(page, 'Send').click(),
    async failed() {
      await expect(toast(page).last()).toHaveText(FAILURE);
      await expect(input).toHaveValue('Why so?');
    },
  });
  await button(page, 'Send').click();
  await expect(button(page, '1 question in the chat')).toBeVisible();
});

test('a memory entry', async ({ page, service: { control } }) => {
  const requests = /POST .*agent\/memory$/;
  const send = () => button(page, 'Save').click();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, /^Organization memory/).click();
  await button(page, 'New entry').click();
  await page.getByRole('dialog').getByRole('textbox').fill('Closed on Mondays');
  await underEachFault(control, {
    requests,
    send,
    async failed() {
      await expect(toast(page).last()).toHaveText(FAILURE);
      await expect(field(page)).toHaveValue('Closed on Mondays');
    },
  });

  await switchInMidRequest(page, control, {
    requests,
    send,
    async leave() {
      await page.keyboard.press('Escape');
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await leave(page, 'New entry');
    },
  });
  expect(await page.getByText('Remembered', { exact: true }).count()).toBe(0);
  await button(page, /^Organization memory/).click();
  await expect(page.getByText('The agent hasn’t remembered anything yet')).toBeVisible();
});
