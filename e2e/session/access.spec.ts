/*
 * Checks what different accounts get to see: two people at once in separate organisations and
 * languages, then six roles and the actions each is offered. The table of offers drives both the
 * test names and the expectations, so an action too many fails just like a missing one. Before
 * counting on a new screen, the test waits for something that all the roles get, because an absent
 * button would also count as zero on a screen not yet drawn.
 */
import type { Locator } from '@playwright/test';
import { button, press } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { fingerOn } from '../support/touch.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('two people each see their own organisation in their own language', async ({
  page,
  secondPage,
  service,
}) => {
  await openSignedIn(page, service, { org: 'tal' });
  await openSignedIn(secondPage, service, { as: 'sofia', language: 'ru' });
  await expect(page.getByText('Shops').first()).toBeVisible();
  await expect(secondPage.getByText('Вся сеть').first()).toBeVisible();
});

/**
 * The support team has these and `folders`; a supervisor has exactly the same ones as a director.
 */
const DIRECTOR = ['chat', 'agents', 'editing', 'data', 'schedules'];

// The team screen's own offers are in team.spec.ts.
for (const [role, as, offers] of [
  ['the support team', 'marina', [...DIRECTOR, 'folders']],
  ['a director', 'aigerim', DIRECTOR],
  ['a supervisor', 'daniyar', DIRECTOR],
  ['an editor', 'elena', ['chat', 'agents', 'editing']],
  ['a user', 'azamat', ['chat']],
  ['a reader', 'sofia', []],
] as const) {
  // The reader's empty list joins to an empty string, so the title falls back to `reading only`.
  test(`${role} is offered: ${offers.join(', ') || 'reading only'}`, async ({ page, service }) => {
    test.slow();
    page.setDefaultTimeout(20_000);
    const has = (offer: string) => (offers as readonly string[]).includes(offer);
    // `last()` leaves one match at most, so the count is 1 for an offer the role has and 0
    // otherwise, however many buttons share the name.
    const expectOffer = (offer: string, name: string | RegExp, role: Role = 'button') =>
      expect(page.getByRole(role, { name, exact: true }).last(), `${name}`).toHaveCount(
        Number(has(offer)),
      );
    // Gathers refused requests from sign-in onwards. The list must end up empty: a role should not
    // even ask for what it may not have.
    const refused: string[] = [];
    page.on('response', (reply) => void (reply.status() === 403 && refused.push(reply.url())));
    // Agents are open to the reader's account too: it is the role that must keep them away.
    for (const person of service.control.world.people)
      person.agent_enabled ||= person.id === 'sofia';

    await openSignedIn(page, service, { as });
    const card = button(page, '“Revenue”. Open details');
    await card.waitFor();
    await expectOffer('chat', /^AI Chat/, 'tab');
    await expectOffer('agents', /^Agents/, 'tab');
    await expectOffer('editing', 'Dashboard actions');
    await expectOffer('editing', /^AI editor/);
    if (has('chat')) {
      const finger = await fingerOn(card);
      await page.getByRole('menuitem', { name: 'Discuss with AI' }).waitFor();
      // The finger lifts only once the menu is open, since an earlier lift could count as a tap on
      // the card.
      await finger.lift();
      for (const item of ['Edit', 'Reorder', 'Remove from dashboard'])
        await expectOffer('editing', item, 'menuitem');
      await leave(page.getByRole('menu'));
    }
    await press(page, 'Choose dashboard');
    await button(page, /^All restaurants/).waitFor();
    await expectOffer('editing', 'New dashboard');
    await expectOffer('folders', /^Cities/);
    await leave(button(page, /^All restaurants/));

    await page.getByRole('tab', { name: 'Pulse' }).click();
    await press(page, /^The week in numbers/);
    await button(page, /^Share/).waitFor();
    await expectOffer('schedules', 'Edit with AI');
    await leave(button(page, /^Share/));
    await press(page, 'Schedule');
    // Every role sees this count, such as `1 schedule` or `3 schedules`, so it shows that the
    // screen is ready.
    await page.getByText(/^\d+ schedules?$/).waitFor();
    await expectOffer('schedules', 'Create');

    await page.getByRole('tab', { name: 'Profile' }).click();
    await button(page, /^Team/).waitFor();
    await expectOffer('data', /^Data/);
    await expectOffer('agents', /^Organization memory/);
    expect(refused).toEqual([]);
  });
}

type Role = 'button' | 'tab' | 'menuitem';

/**
 * Takes the page from the locator itself, so the key goes to the window that shows it.
 */
async function leave(shown: Locator) {
  await shown.page().keyboard.press('Escape');
  await expect(shown).toBeHidden();
}
