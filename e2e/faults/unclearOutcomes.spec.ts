/*
 * Checks changes whose outcome the client cannot know at once, because the reply is lost, still
 * pending, or overtaken by a sign-out. A table describes the kinds of change, and a loop turns
 * each entry into a test that loses the connection right after the change reached the service. The
 * last two tests use the same dashboard access of one member: one leaves and reopens the screen
 * during the save, the other signs out and then reads the result from the service's own data.
 */
import type { Page } from '@playwright/test';
import type { Requests } from '../../service/http/faults.ts';
import { button, press } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openFromProfile } from '../support/profileTab.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { toast } from './faults.ts';

test.use({ options: { scene: { widgets: 1 } } });

const ELENA_DASHBOARDS = 'PUT /orgs/mindal/members/elena/dashboards';

/**
 * One row of the table. The rows are opened in turn from the profile, send() makes the change, and
 * shown() must hold once the connection is back, without a reload in between.
 */
type Change = {
  rows: RegExp[];
  requests: Requests;
  send(page: Page): Promise<void>;
  /** What was chosen. */
  shown(page: Page): Promise<void>;
};

/**
 * The keys begin the titles of the tests, so each must read as the subject of that sentence. Every
 * send() starts from the service's initial data, for example Elena as an editor with access to
 * Almaty.
 */
const CHANGES: Record<string, Change> = {
  'a role': {
    rows: [/^Team/, /^Elena/],
    requests: 'PATCH /orgs/mindal/members/elena',
    async send(page) {
      await press(page, 'Role, Editor');
      await page.getByRole('radio', { name: /^Reader/ }).click();
    },
    shown: (page) => expect(button(page, 'Role, Reader')).toBeVisible(),
  },
  'access to a dashboard': {
    rows: [/^Team/, /^Elena/],
    requests: ELENA_DASHBOARDS,
    send: (page) => page.getByRole('switch', { name: 'Almaty' }).click(),
    shown: (page) => expect(page.getByRole('switch', { name: 'Almaty' })).not.toBeChecked(),
  },
  'a removal': {
    rows: [/^Team/, /^Elena/],
    requests: 'DELETE /orgs/mindal/members/elena',
    async send(page) {
      await press(page, 'Remove from organization');
      await page.getByRole('dialog').getByRole('button', { name: 'Remove', exact: true }).click();
    },
    // Checks the number of members, as the screen of the removed member is no longer there to look
    // at.
    shown: (page) => expect(page.getByText('6 members')).toBeVisible(),
  },
  'a notification switch': {
    rows: [/^Notifications/],
    requests: 'PUT /orgs/mindal/notification-settings',
    send: (page) => page.getByRole('switch', { name: /answers/i }).click(),
    shown: (page) => expect(page.getByRole('switch', { name: /answers/i })).not.toBeChecked(),
  },
  'a disconnection': {
    rows: [/^Data/, /^Mindal Abay/, /^iiko/],
    requests: 'DELETE /orgs/mindal/connections/iiko',
    async send(page) {
      await press(page, 'Disconnect system');
      await page.getByRole('dialog').getByRole('button', { name: 'Disconnect system' }).click();
    },
    // Two signs are needed: the offer to connect a source is back, and the old connection is no
    // longer listed.
    async shown(page) {
      await expect(button(page, 'Connect a source')).toBeVisible();
      await expect(button(page, /^iiko/)).toBeHidden();
    },
  },
  'a choice about new columns': {
    rows: [/^Data/, /^Mindal Abay/, /^PostgreSQL/],
    requests: /^POST .*schema.resolve/,
    send: (page) => press(page, 'Add new columns'),
    shown: (page) => expect(button(page, 'Add new columns')).toBeHidden(),
  },
};

for (const [name, { rows, requests, send, shown }] of Object.entries(CHANGES)) {
  test(`${name} that arrived before the connection was lost is on screen once it is back`, async ({
    page,
    service,
  }) => {
    const { control } = service;
    await openSignedIn(page, service);
    await openFromProfile(page, ...rows);
    // Losing the reply and holding the request are combined on the same single request: it takes
    // effect when released, but the client does not hear of it.
    control.loseReply(requests, 1);
    const release = control.hold(requests, 1);
    await send(page);
    await expect.poll(() => control.requests(requests)).toHaveLength(1);
    // The pattern matches any request. Cutting the line before the release keeps the client from
    // finding out the result by asking again.
    const reconnect = control.cut(/./);
    release();
    await expect(toast(page)).toHaveText(/connection/);
    reconnect();
    // Nothing is clicked after the reconnection, so the client has to fetch the true state by
    // itself.
    await shown(page);
  });
}

test('while the access of one member is being saved, that of the others can be seen', async ({
  page,
  service,
}) => {
  const { control } = service;
  await openSignedIn(page, service);
  await openFromProfile(page, /^Team/, /^Elena/);
  const release = control.hold(ELENA_DASHBOARDS);
  const almaty = page.getByRole('switch', { name: 'Almaty' });
  await almaty.click();
  await expect.poll(() => control.requests(ELENA_DASHBOARDS)).toHaveLength(1);
  // Opens another member while Elena's save is still held. That member's switches must be usable,
  // not blocked by a save that is not theirs.
  await press(page, 'Back', /^Azamat/);
  await expect(page.getByRole('switch', { checked: true }).first()).toBeEnabled();
  await press(page, 'Back', /^Elena/);
  await expect(almaty).toBeEnabled();
  // The save is still pending, so this is the user's choice carried over to the reopened screen
  // and not yet the service's answer.
  await expect(almaty).not.toBeChecked();
  release();
});

test('access that is taken away on a slow line just before a sign-out is gone', async ({
  page,
  service,
}) => {
  const { control } = service;
  await openSignedIn(page, service);
  await openFromProfile(page, /^Team/, /^Elena/);
  const almaty = page.getByRole('switch', { name: 'Almaty' });
  // Makes sure that access is there to begin with, so the click takes it away and does not grant
  // it.
  await expect(almaty).toBeChecked();
  // Holds the reading of Elena's dashboards, not the saving, so the sign-out comes while that
  // answer is outstanding.
  const release = control.hold('GET /orgs/mindal/members/elena/dashboards');
  await almaty.click();
  await press(page, 'Back', 'Back', /^(Sign|Log) out/);
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^(Sign|Log) out/ })
    .click();
  await expect(page.getByTestId('tour-skip')).toBeVisible();
  // Released only after the signed-out screen is shown, so the late answer meets a client that has
  // already left.
  release();
  // Looks into the service's data, since the signed-out page can no longer show who has access.
  const almatyGrants = () =>
    control.world.organisations[0]?.dashboards.find(({ id }) => id === 'almaty')?.grants;
  await expect.poll(almatyGrants).not.toContain('elena');
});
