/*
 * Signs in as a regular member and visits three places that would otherwise lead to the sources: a
 * Pulse notice, an agent's assignment and a library widget. In each place the same sentence must
 * name who can change them, and the button that leads there must be absent or hidden.
 */
import { button, press } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('an editor is told who can change sources, not led to screens that are closed to them', async ({
  page,
  service: { control, ...service },
}) => {
  const { world, user } = control;
  user.is_support_team = true;
  // The role is lowered before sign-in, so that the page starts out with it.
  const member = world.organisations[0]?.members.find(({ personId }) => personId === user.id);
  if (member) member.role = 'regular';
  await openSignedIn(page, { control, ...service });
  // A locator is looked up afresh at each use, so this one serves all three places.
  const whoCan = page.getByText('Only a director or supervisor can change sources.').last();

  await page.getByRole('tab', { name: /Pulse/ }).click();
  await page.getByText('Reviews are not updating').click();
  await expect(whoCan).toBeVisible();
  await expect(page.getByTestId('source-health-digest').getByRole('button')).toHaveCount(0);
  await press(page, 'Close');
  await expect(whoCan).toBeHidden();

  await page.getByRole('tab', { name: /Agents/ }).click();
  await page.getByTestId('assignment-ring-reviews').click();
  await expect(whoCan).toBeVisible();
  await expect(button(page, 'Open sources')).toBeHidden();
  await page.keyboard.press('Escape');

  await page.getByRole('tab', { name: /Reports|Dashboards/ }).click();
  await press(page, 'AI editor', 'Widget library');
  await page.getByText('System', { exact: true }).click();
  await page.getByText('Not available yet').first().click();
  await expect(whoCan).toBeVisible();
  await expect(button(page, 'Connect sources')).toBeHidden();
});
