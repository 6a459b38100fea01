/*
 * Goes through the tour, sign-in, a widget's details, a chat question and an invitation with the
 * keyboard alone. `tabTo` and `tabAndPress` look for the next control by its name, so one that
 * can't take the focus stops the test. In between, the name of the focused element is checked
 * where something opens or closes, because that is where a keyboard user would lose their place.
 */
import { expect, test } from './support/client.ts';
import { DESKTOP, nameOfFocus, tabAndPress, tabTo } from './support/keyboard.ts';
import { field } from './support/uncovered.ts';

test.use({ ...DESKTOP, options: { scene: { widgets: 3 } } });

test('signs in, opens a widget, asks and invites by keyboard alone', async ({ page, service }) => {
  const { keyboard } = page;
  const focus = () => page.evaluate(nameOfFocus);
  await page.goto(service.url);
  await expect(page.getByTestId('tour-skip')).toBeVisible();
  await tabAndPress(page, 'Skip');

  const consent = page.getByRole('checkbox');
  // It takes the focus once it has slid in.
  await expect(page.getByLabel('Email')).toBeFocused();
  await tabTo(page, 'I consent to sharing this data');
  // The starting state is read, not assumed. The first Space must change it and the second puts it
  // back, so the sign-in goes on with the consent as it was.
  const given = await consent.getAttribute('aria-checked');
  await keyboard.press('Space');
  await expect(consent).not.toHaveAttribute('aria-checked', String(given));
  await keyboard.press('Space');
  await tabAndPress(page, 'Details');
  await expect(page.getByRole('dialog')).toBeVisible();
  await keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  await tabTo(page, 'Email');
  const email = service.control.user.email;
  await keyboard.type(email);
  await keyboard.press('Enter');
  // The code exists only once the service has handled the request, so it is polled for before it
  // is read and typed.
  await expect.poll(() => service.control.code(email)).toBeTruthy();
  await expect(field(page)).toBeFocused();
  await keyboard.type(service.control.code(email) ?? '');

  const card = '“Revenue”. Open details';
  await expect(page.getByRole('button', { name: card })).toBeVisible();
  await tabAndPress(page, card);
  await expect.poll(focus).toBe('Close “Revenue” details');
  await tabTo(page, 'Close “Revenue” details');
  await keyboard.press('Enter');
  // Closing the details has to give the focus back to the card that opened them, not to the top of
  // the page.
  await expect.poll(focus).toBe(card);

  await tabAndPress(page, 'AI Chat', 'Space');
  await tabTo(page, /^Ask about/);
  await keyboard.type('How is revenue doing?');
  await tabAndPress(page, 'Send');
  await expect(page.locator('[aria-live=polite]').last()).toContainText(/revenue/i);

  await tabAndPress(page, 'Profile', 'Space');
  await tabAndPress(page, /^Team/);
  await tabAndPress(page, /^Invite a teammate/);
  await tabTo(page, 'Who is the link for');
  await keyboard.type('Oleg');
  await tabAndPress(page, /^Reader/, 'Space');
  await tabAndPress(page, 'Continue');
  await tabAndPress(page, 'Kitchen and stock', 'Space');
  await tabAndPress(page, /^Create/);
  await expect(page.getByRole('heading', { name: 'Link is ready' })).toBeVisible();
  await tabAndPress(page, 'Done');
  // The focus returns one level at a time: first to the row that opened the invitation, then,
  // after Escape, to the Team row.
  await expect.poll(focus).toMatch(/^Invite a teammate/);
  await keyboard.press('Escape');
  await expect.poll(focus).toMatch(/^Team/);
});
