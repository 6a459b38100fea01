/*
 * Tours the agent's home: its failed and loaded states, the menus of rings and dialogs, search,
 * library and tasks. A second test repeats the main screens in an organisation without
 * assignments, and a third opens the island. Menus and sheets are left before the next step, since
 * an open one would cover what comes after it.
 */
import type { Locator } from '@playwright/test';
import { longPress } from '../support/touch.ts';
import { ask, composer, dialogRow, openAgents, ring } from './agentScreens.ts';
import { test } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('the agent home, its menus, search and library', async ({ tour }) => {
  const { page, control, press, text, button, look, leave } = tour;
  const sheet = page.getByRole('dialog').last();
  // The pattern ends at dialogs, so the list fails but a single dialog's address wouldn't match.
  const heal = control.gateway(/GET .*agent\/dialogs$/);
  await openAgents(tour);
  await look('agent-home-failed', text('agent.loadFailedTitle'));
  heal();
  await look('agent-home', text('agent.asgNewBlock'));

  await longPress(ring(tour, 'voids'));
  await look('agent-ring-menu', button('agent.ringMenuPause'));
  // Opens the choice of how long to pause; the sheet is left without choosing, so the ring stays
  // active.
  await press('agent.ringMenuPause');
  await look('agent-ring-pause', button('agent.pauseWeek'));
  await leave(sheet);

  const menu = dialogRow(tour, 'menu');
  // Centring the row keeps the long press away from whatever lies at the screen's edges.
  await menu.evaluate((row) => row.scrollIntoView({ block: 'center' }));
  await look('agent-history', text('agent.groupPinned'));
  // Each choice closes the menu, so it is opened again by a long press for renaming, files and
  // deletion.
  await longPress(menu);
  await look('agent-dialog-menu', button('chat.unpin'));
  await press('chat.rename');
  await look('agent-rename', button('common.save'));
  await leave(sheet);
  await longPress(menu);
  await press('chat.files');
  await look('agent-files', page.getByText(/slow-dishes/));
  await leave(sheet);
  await longPress(menu);
  // Stops at the confirmation. The row has to survive, as nothing below restores it.
  await press('agent.deleteDialog');
  await look('agent-delete-dialog', text('agent.deleteConfirmHint'));
  await leave(sheet);

  await press('agent.historySearch');
  const search = page.getByPlaceholder(tour.t('agent.historySearch'));
  // A single digit finds something in the dialogs, and the long run of digits then finds nothing.
  await search.fill('1');
  await look('agent-search', text('agent.searchDialogs'));
  await search.fill('1234567890 1234567890 1234567890');
  await look('agent-search-empty', text('agent.searchNoneHint'));
  await leave(search);

  await composer(tour).click();
  await look('agent-typing', button('agent.promptLibrary'));
  await press('agent.promptLibrary');
  await look('agent-library', text('agent.libHeading'));
  // The category is picked by the end of its name, a comma and 6, which doesn't depend on the
  // translated title.
  await sheet.getByRole('button', { name: /, 6$/ }).click();
  await press('agent.libMore');
  await look('agent-library-goal', text('agent.libPartial'));
  await leave(text('agent.libHeading'));
  await press('agent.hideKeyboard', 'agent.allTasks');
  await look('agent-tasks', text('agent.tasksEvent'));
  await leave(text('agent.tasksEvent'));
});

test('the agent of an organisation that is new to it', async ({ tour }) => {
  const { page, control, t, tab, press, text, button, leave } = tour;
  // The rows of examples run past the screen's edges.
  const look = (name: string, shown: Locator) => tour.look(name, shown, { allow: /^clipped/ });
  control.paceJobs(0);
  // This organisation has no tasks yet, which gives the welcome and the empty states.
  await openAgents(tour, { org: 'tal' });
  await look('agent-welcome', text('agent.tplDropTitle'));
  await press('agent.allTasks');
  await look('agent-tasks-empty', text('agent.tasksEmpty'));
  await leave(text('agent.tasksEmpty'));

  await press('agent.tplDayTitle');
  await look('agent-new-dialog', text('agent.newDialogSubtitle'));
  await ask(tour, `${t('agent.tplDayPrompt')}.`);
  // The proposal is awaited but never launched. The home then has a dialog and still no
  // assignments, the state looked at next.
  await button('agent.asgLaunch').waitFor();
  await leave(page.getByTestId('agent-feed'));
  await look('agent-home-no-assignments', text('agent.noTasksHint'));

  await tab('tab.profile');
  await press('agent.memTitle');
  await look('agent-memory-empty', text('agent.memEmptyTitle'));
});

test('the island', async ({ tour }) => {
  const { page, text, look, leave } = tour;
  await openAgents(tour, { as: 'marina', org: 'mindal' });
  // The island's window gets a minute to appear, far longer than an ordinary wait.
  await page.getByTestId('agent-island-window').waitFor({ timeout: 60_000 });
  await look('agent-home-island', page.getByTestId('agent-island-window'));
  await page.getByTestId('agent-island-window').tap();
  await text('agent.islandTab').waitFor();
  // More than one frame carries this test id once the island is open; index 1 takes the second.
  const island = page.locator('iframe[data-testid=agent-island]').nth(1).contentFrame();
  await island.getByText('Гамаки').waitFor();
  await look('agent-island', text('agent.islandTab'));
  // With force, Playwright skips its checks that the label is still and uncovered, which a label
  // on a live map may not pass.
  await island.getByText('Гамаки').tap({ force: true });
  // The island's page, whose texts the card shows, is Russian in every language.
  await look('agent-island-place', page.getByTestId('island-place'), { allow: /Russian/ });
  await leave(page.getByTestId('island-place'));
  await text('agent.islandList').click();
  await look('agent-island-list', text('agent.tasksEvent'));
  await leave(text('agent.islandList'));
});
