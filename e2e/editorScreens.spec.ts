/*
 * Follows a dashboard from its description to its first widgets, and a widget through an edit and
 * a rollback. The shared helpers stop at the step before "Create dashboard", so that each test can
 * first arrange what the service will do to the requests that button sends. The tests with a
 * service hold, refuse or delay those requests and then compare what it received with what is on
 * screen. The last test takes the same path through the offline demo.
 */
import type { Page } from '@playwright/test';
import { button, buttons } from './support/buttons.ts';
import { expect, test } from './support/client.ts';
import { openSignedInSection } from './support/gallerySession.ts';
import { openOfflineDemo, test as offlineTest } from './support/offlineDemo.ts';
import { openSignedIn } from './support/signedIn.ts';

/**
 * The composers differ by placeholder, which also tells that the expected screen is open.
 */
async function send(page: Page, placeholder: string, text: string) {
  await page.getByPlaceholder(placeholder).fill(text);
  await button(page, 'Send').click();
}

/**
 * Starts from the choice of how to build, which openCreation and the offline demo reach in
 * different ways. Nothing can be continued until something is selected, hence the check before
 * "Select all".
 */
async function describeDashboard(page: Page) {
  await page.getByText('Build with AI from scratch').click();
  await expect(button(page, 'Continue')).toBeDisabled();
  await button(page, 'Select all').click();
  await button(page, 'Continue').click();
  await send(page, 'Describe your task…', 'Morning sales review');
}

async function openCreation(page: Page) {
  await page.getByRole('button', { name: 'Choose dashboard' }).first().click();
  await page.getByText('New dashboard').first().click();
  await describeDashboard(page);
}

test.describe('with the service', () => {
  test.use({ options: { scene: { widgets: 1 } } });
  test.beforeEach(({ page, service }) => openSignedIn(page, service));

  test('a described dashboard is created once, and its job is found again after a reload', async ({
    page,
    service: { control },
  }) => {
    // The job must still be running after the reload, or there would be nothing to find again.
    control.paceJobs(Infinity);
    await openCreation(page);
    await button(page, 'Violet').click();
    // Escape leads back to the description, which must keep its text. The violet accent chosen
    // before it must survive too, and is looked for in the requests at the end.
    await page.keyboard.press('Escape');
    await expect(page.getByPlaceholder('Describe your task…')).toHaveValue('Morning sales review');
    await button(page, 'Send').click();
    // Slows a single POST, so that the second click of the double click falls while the first is
    // still being served. One job must come of it.
    control.slow('POST', 300, 1);
    await button(page, 'Create dashboard').dblclick();
    await expect(page.getByText('You can close the app.')).toBeVisible();
    expect(control.requests('/change-jobs')).toHaveLength(1);

    await page.reload();
    await button(page, 'AI editor').click();
    await expect(page.getByText('You can close the app.')).toBeVisible();
    control.paceJobs(0);
    await expect(page.getByTestId('editor-completion-card')).toContainText('Revenue');
    await button(page, 'Back').click();
    await expect(button(page, '“Revenue”. Open details')).toBeVisible();
    // Searches all POST bodies, because the test doesn't depend on which of them carries the
    // appearance.
    expect(control.requests('POST').map(({ body }) => body)).toContainEqual(
      expect.objectContaining({ appearance: { theme: 'alternate', accent: '#7C3AED' } }),
    );
  });

  test('a dashboard whose job did not start still opens, and can be filled by hand', async ({
    page,
    service: { control },
  }) => {
    // One refusal is enough: the dashboard is created, but its job isn't. The description then has
    // to turn up in the editor's composer instead of being lost.
    control.refuse('/change-jobs', {}, 1);
    await openCreation(page);
    await button(page, 'Create dashboard').click();
    await expect(page.getByText('An unexpected error occurred')).toBeVisible();
    await expect(page.getByPlaceholder('What would you like to add?')).toHaveValue(
      'Morning sales review',
    );

    await button(page, 'Open widget library').click();
    await page.getByPlaceholder('Search widgets…').fill('nothing like it');
    await expect(page.getByText('No results found')).toBeVisible();
    await page.getByPlaceholder('Search widgets…').fill('revenue');
    await buttons(page, /^Revenue Day/)
      .first()
      .click();
    await button(page, 'Add to dashboard').click();
    await expect(page.getByText('AI widget editor')).toBeHidden();
    await expect(button(page, '“Revenue”. Open details')).toBeVisible();
  });

  test('a request is kept when the dashboard has another job already', async ({
    page,
    service: { control },
  }) => {
    control.paceJobs(Infinity);
    // Keeps the page's request waiting while another job is started on the same dashboard.
    // Released afterwards, it finds that job already there. Without the hold, the page's own job
    // would come first and the other would be the one turned away.
    const release = control.hold('/change-jobs', 1);
    await openCreation(page);
    await button(page, 'Create dashboard').click();
    await expect.poll(() => control.requests('/change-jobs')).toHaveLength(1);
    // The path names the new dashboard, whose id the test can't know earlier.
    const { path = '' } = control.requests('/change-jobs')[0] ?? {};
    await control.callAs(control.user.id, 'POST', path, { prompt: 'Add guests', attachments: [] });
    release();
    await expect(page.getByText(/^Another dashboard task has already started/)).toBeVisible();
    await expect(page.getByPlaceholder('What would you like to add?')).toHaveValue(
      'Morning sales review',
    );
  });
});

test('of two dashboards with one name, the one on screen is edited', async ({ page, service }) => {
  const { control } = service;
  const [first, second] = control.world.organisations[0]?.dashboards ?? [];
  // Renamed before sign-in, so the page receives two dashboards that can't be told apart by name.
  // The last one in the list is the second, and its id must appear in the path of the copy request
  // below.
  if (first && second) second.name = first.name;
  await openSignedIn(page, service);
  await button(page, 'Choose dashboard').click();
  await page.getByRole('dialog').getByText('All restaurants').last().click();

  await button(page, 'AI editor').click();
  await button(page, 'Open widget library').click();
  // Its own widgets are listed only once they were removed from it.
  const source = page.getByRole('dialog').getByRole('button', { name: 'All restaurants' });
  await source.last().click();
  await expect(page.getByText('Hidden widgets')).toBeVisible();
  // Opening the second dashboard's own source and restoring a widget from it shows whether the
  // editor goes by id: a lookup by name could give the first one.
  await buttons(page, /Day/).last().click();
  await button(page, 'Restore to dashboard').click();
  await expect.poll(() => control.requests('/widgets/copy')).toHaveLength(1);
  expect(control.requests('/widgets/copy')[0]?.path).toContain(second?.id);
});

test.describe('the widget editor', () => {
  // Serves the gallery instead of the app, so build/gallery has to be built beforehand.
  test.use({ options: { staticDir: 'build/gallery', scene: { widgets: 1 } } });

  test('follows its job through a reload, and rolls the result back', async ({ page, service }) => {
    const { control } = service;
    control.paceJobs(Infinity);
    await openSignedInSection(page, service, 'WidgetEditor');
    await send(page, 'Describe the change…', 'Call it "Takings"');
    await expect(page.getByText('Reading the widget’s formula and data')).toBeVisible();
    await page.reload();
    await expect(page.getByText('Call it "Takings"')).toBeVisible();
    control.paceJobs(0);
    await expect(page.getByText('Change applied · v2')).toBeVisible();
    // The message must not appear twice, once from the page and once from the service. The single
    // request shows that the page went on following its job and didn't start another.
    await expect(page.getByText('Call it "Takings"')).toHaveCount(1);
    expect(control.requests('/edit-job')).toHaveLength(1);

    await button(page, 'v2').click();
    // The edit made v2, so going back to v1 must bring the name Revenue back.
    await button(page, /^v1 First version/).click();
    await button(page, 'Roll back').click();
    await expect(button(page, '“Revenue”. Open details')).toBeVisible();
  });
});

offlineTest(
  'without a service the scripted editor builds a demo widget',
  async ({ page, service }) => {
    await openOfflineDemo(page, service);
    await describeDashboard(page);
    await button(page, 'Create dashboard').click();
    await button(page, 'Top 5 dishes by revenue this week').click();
    // The scripted editor works at its own speed, with no pace to set, so it gets a longer wait.
    await expect(page.getByText('Widget created · v1')).toBeVisible({ timeout: 15_000 });
    await expect(
      page.locator('iframe').last().contentFrame().getByText('Топ-5 блюд'),
    ).toBeVisible();
    await button(page, 'Add to dashboard').click();
    await expect(page.getByText('draft — not on the dashboard yet')).toBeHidden();
  },
);
