/*
 * Drives the client with taps in quick succession and checks that a burst on one button has the
 * effect of its first tap only, while quick presses that are meant still count. Each entry of
 * CASES becomes a test: sign in, go to the button with `open`, then for each burst tap it, check
 * what `leadsTo` finds, wait, check again, and return with `back` before the next burst. The tests
 * after that loop each play out one situation of their own. The service's control sets the pace of
 * jobs and holds answers back, so that a test decides when the screen changes.
 */
import type { Locator, Page } from '@playwright/test';
import type { RunningService } from '../service/start.ts';
import { button, buttons } from './support/buttons.ts';
import { choosePicture } from './support/choosePicture.ts';
import { expect, test } from './support/client.ts';
import { openSignedIn, type Visit } from './support/signedIn.ts';
import { tapRepeatedly, longPress } from './support/touch.ts';
import { field } from './support/uncovered.ts';

test.use({ options: { scene: { widgets: 1 } } });

/**
 * The gap is in milliseconds, from the start of one touch to the start of the next.
 */
type Burst = readonly [taps: number, gap: number];

/**
 * Each gap is shorter than DOUBLE_TAP_MS, yet whole bursts last longer: [6, 350] touches at 0,
 * 350, 700, 1050, 1400 and 1750 ms, and [4, 740] ends at 2220 ms. Ignoring taps for 800 ms after
 * the first alone would therefore not pass; each further tap has to prolong the wait.
 */
const BURSTS: readonly Burst[] = [
  [2, 300],
  [3, 600],
  [6, 350],
  [4, 740],
];

/** What comes to lie in the place of a press can be pressed after this long. */
const DOUBLE_TAP_MS = 800;

/**
 * Locators and steps are functions of the page, because the table is built before any test has
 * one.
 */
type Case = {
  /**
   * Takes the place of BURSTS. With a single burst `back` is never called.
   */
  bursts?: readonly Burst[];
  visit?: Visit;
  /** Gets to the button. */
  open(page: Page, service: RunningService): Promise<void>;
  button(page: Page): Locator;
  /** What the first tap alone leads to, and what the second would take away. */
  leadsTo(page: Page): Locator;
  /** Back to the button; by default what it led to closes. */
  back?(page: Page, service: RunningService): Promise<void>;
};

const named = (name: string | RegExp) => (page: Page) => button(page, name);
/**
 * Searches the dialog alone, since an answer can share its name with the button that asked, as
 * 'Sign out' does.
 */
const answer = (name: string) => (page: Page) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true });
/**
 * A string matches any part of a text, in either case; a pattern can tie it to the start.
 */
const text = (shown: string | RegExp) => (page: Page) => page.getByText(shown).last();

async function openTeam(page: Page) {
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, /^Team/).click();
}

/**
 * Puts a half-finished set-up in place through the service's API instead of the screens: an
 * organisation with one point, a connected source if asked for, and a draft that stands at `step`.
 * The client then loads anew and picks the draft up.
 */
async function openSetup(
  page: Page,
  { control, url }: RunningService,
  step: number,
  source?: 'with a source',
) {
  const call = (method: string, path: string, body: object) =>
    control.callAs(control.user.id, method, path, body);
  await call('POST', '/orgs/', { name: 'Samsa House', country: 'uz', industry: 'restaurants' });
  // The id comes from the service's world, not from the response, so the organisation just created
  // has to be the last in the list.
  const orgId = control.world.organisations.at(-1)?.id;
  await call('POST', `/orgs/${orgId}/points`, { name: 'Chorsu', city_id: null, currency: 'UZS' });
  if (source) {
    // A connection names its points by id, so this has to follow the request that adds the point.
    const point_ids = control.world.organisations.at(-1)!.points.map(({ id }) => id);
    await call('POST', `/orgs/${orgId}/connections`, { plugin_id: 'weather', point_ids });
  }
  const state = { orgId, name: 'Samsa House' };
  await call('PUT', '/onboarding/draft', { active: true, step, state });
  // Only once the page that is open has gone: it may still be about to choose the first organisation itself.
  await page.addInitScript((id) => {
    // Init scripts run in frames too, hence the check for the top window. This one also runs on
    // each later load, so a reload keeps the same organisation.
    if (window === top) sessionStorage.setItem('pelmora.currentOrgId', id!);
  }, orgId);
  // An init script takes effect only from the next load on, which this is.
  await page.goto(url);
}

async function holdRow(page: Page, name: RegExp) {
  // Waits until the sheet has come to rest.
  await button(page, name).click({ trial: true });
  await longPress(button(page, name));
  // A trial click waits until the item is at rest and can be hit, but doesn't press it: the burst
  // has to bring the first tap.
  await page.getByTestId('hold-menu-delete').click({ trial: true });
}

/**
 * Serves both as the end of `open` and as `back`: a stopped question returns to the field, so it
 * only has to be sent again. 'Stop' then appears where 'Send' was, and the wait lets the next
 * burst's first tap count as a press of its own.
 */
async function sendToStop(page: Page) {
  await button(page, 'Send').click();
  await page.waitForTimeout(DOUBLE_TAP_MS);
}

/** Taps through a release's slides at the place where its stars then appear. */
async function openRating(page: Page, by: 'mouse' | 'touchscreen') {
  await page.getByRole('tab', { name: /Agents/ }).click();
  await button(page, /The week in a presentation/).click();
  await button(page, 'Slide 1').click();
  const story = page.getByTestId('portrait-presentation-story');
  await story.getByRole('textbox').waitFor();
  // Taps until the question turns up, so the number of slides needn't be known. Each round gives
  // it 300 ms before the next tap. The x of 201 is half the 402 of the phone's width, where the
  // middle star will be.
  await expect(async () => {
    await (by === 'mouse' ? page.mouse.click(201, 443) : page.touchscreen.tap(201, 443));
    await expect(page.getByText('How was today’s report?')).toBeAttached({ timeout: 300 });
  }).toPass();
  // The stars take as long to appear.
  await page.waitForTimeout(1500);
}

/**
 * The keys complete the title "an impatient finger …" and tell what the surplus taps must not do.
 */
const CASES: Record<string, Case> = {
  'deletes no account': {
    open: openTeam,
    button: named('Delete account'),
    leadsTo: answer('Delete permanently'),
  },
  'leaves no organisation': {
    open: openTeam,
    button: named('Leave organization'),
    leadsTo: answer('Leave'),
  },
  'signs nobody out': {
    async open(page) {
      // Here the question's answer, which has the same name, comes to lie over the button.
      await page.setViewportSize({ width: 402, height: 808 });
      await page.getByRole('tab', { name: 'Profile' }).click();
    },
    button: named('Sign out'),
    leadsTo: answer('Sign out'),
  },
  'removes no member': {
    async open(page) {
      await openTeam(page);
      await button(page, /^Elena/).click();
    },
    button: named('Remove from organization'),
    leadsTo: answer('Remove'),
  },
  'deletes no assignment': {
    async open(page) {
      await page.getByRole('tab', { name: /Agents/ }).click();
      await button(page, 'All assignments').click();
      // The Agents tab itself has a button with this wording, which `openRating` presses. Without
      // the wait, the next line could find that one before the list has opened.
      await page.getByText('On a schedule').waitFor();
      await button(page, /^The week in a presentation/).click();
      await button(page, /conditions/i).click();
    },
    button: named('Delete assignment'),
    leadsTo: answer('Delete'),
  },
  'pauses no assignment': {
    async open(page) {
      await page.getByRole('tab', { name: /Agents/ }).click();
      await longPress(page.getByTestId('assignment-ring-voids'));
    },
    button: named('Pause for a while'),
    leadsTo: named('For a week'),
    // Escape leaves no dialog open, so the ring has to be held again to bring back the menu with
    // the button.
    async back(page) {
      await page.keyboard.press('Escape');
      await expect(page.getByRole('dialog')).toBeHidden();
      await longPress(page.getByTestId('assignment-ring-voids'));
    },
  },
  'undoes no edit': {
    visit: { as: 'marina' },
    async open(page, { control }) {
      control.paceJobs(0);
      await button(page, 'AI editor').click();
      await field(page).fill('Add Average check');
      await button(page, 'Send').click();
    },
    button: named('Undo'),
    leadsTo: answer('Undo the edit'),
  },
  'picks no language': {
    open: (page) => page.getByRole('tab', { name: 'Profile' }).click(),
    button: text('Interface language'),
    // The sheet repeats the row's text. Outside the dialog the row itself would satisfy the check,
    // even if no sheet had opened.
    leadsTo: (page) => page.getByRole('dialog').getByText('Interface language'),
  },
  'creates no dashboard': {
    visit: { as: 'marina' },
    async open(page) {
      await button(page, 'Choose dashboard').click();
      await button(page, 'New dashboard').click();
      await button(page, /^From scratch/).click();
      await page.getByRole('radio', { name: /^Team/ }).click();
      await field(page).fill('Mornings');
    },
    button: named('Next'),
    leadsTo: named(/^Create/),
    // Goes one step back within the sheet; the default would close it, and the way here is only
    // walked once.
    back: (page) => button(page, 'Back').click(),
  },
  'builds no report': {
    async open(page, { control }) {
      control.paceJobs(0);
      await page.getByRole('tab', { name: /Pulse/ }).click();
      await page.getByText('Schedule', { exact: true }).click();
      await button(page, 'Create').click();
      await button(page, /Scheduled report/).click();
      await page.getByRole('textbox', { name: 'Name' }).fill('Branded');
      await page.getByRole('textbox', { name: /^What should/ }).fill('Revenue');
      await page.getByTestId('report-theme-custom').click();
      await choosePicture(page, () => button(page, /Upload logo/).tap());
      await button(page, 'Build theme').click();
    },
    button: named(/^(Use this theme|Done)$/),
    leadsTo: named('Build report'),
    // 'Build report' is on the form from which the theme was opened, so the way back to the button
    // is to open the custom theme once more.
    back: (page) => page.getByTestId('report-theme-custom').click(),
  },
  'answers no question about a rating': {
    bursts: [[4, 450]],
    open: (page) => openRating(page, 'mouse'),
    button: (page) => page.getByRole('radio', { name: '3 of 5' }),
    // The taps come at 0, 450, 900 and 1350 ms. The first gives three stars; the others must leave
    // the question that follows unanswered.
    leadsTo: (page) => page.getByTestId('portrait-presentation-story').getByText('Make it shorter'),
  },
  'ends no set-up while it saves': {
    open: (page, service) => openSetup(page, service, 2),
    button: named('Continue'),
    leadsTo: text(/^Step 3 of/),
    back: (page) => button(page, 'Back').click(),
  },
  'skips no step of the set-up': {
    open: (page, service) => openSetup(page, service, 3, 'with a source'),
    button: named('Continue'),
    leadsTo: text(/^Step 4 of/),
    back: (page) => button(page, 'Back').click(),
  },
  'deletes no dashboard': {
    visit: { as: 'marina' },
    async open(page) {
      // Here the question's answer comes to lie over the item of the menu.
      await page.setViewportSize({ width: 402, height: 728 });
      await button(page, 'Choose dashboard').click();
      await page.getByPlaceholder('Search dashboards…').fill('a');
      await holdRow(page, /^Kitchen and stock/);
    },
    button: (page) => page.getByTestId('hold-menu-delete'),
    leadsTo: answer('Delete'),
    async back(page) {
      await page.keyboard.press('Escape');
      // Escape closes only the question. The sheet with the dashboards stays as the one dialog,
      // its search still filled in, so holding the row again is enough.
      await expect(page.getByRole('dialog')).toHaveCount(1);
      await holdRow(page, /^Kitchen and stock/);
    },
  },
  'gives nobody access': {
    open: openTeam,
    // Where a switch then appears.
    button: (page) =>
      button(page, /^Elena/)
        .locator('svg')
        .last(),
    leadsTo: text('Sees 3 of 4'),
    back: (page) => button(page, 'Back').click(),
  },
  'sends no stopped question again': {
    async open(page, { control }) {
      // At an infinite pace the answer never finishes by itself, so 'Stop' doesn't vanish before
      // the burst reaches it.
      control.paceJobs(Infinity);
      await page.getByRole('tab', { name: 'AI Chat' }).click();
      await field(page).fill('Revenue?');
      await sendToStop(page);
    },
    button: named('Stop'),
    leadsTo: named('Send'),
    back: sendToStop,
  },
  'removes no second photo': {
    bursts: [[3, 400]],
    async open(page) {
      await page.getByRole('tab', { name: 'AI Chat' }).click();
      for (const photos of [1, 2]) {
        await button(page, 'Attach').click();
        await choosePicture(page, () => button(page, /^Photo/).click());
        // Makes sure that one photo is attached before the next is chosen, and that the burst
        // starts with two.
        await expect(buttons(page, 'Remove attachment')).toHaveCount(photos);
      }
    },
    // When the first photo goes, the second moves up into its place, under the same finger. Its
    // button is what `leadsTo` then finds; had another tap counted, none would be left.
    button: (page) => buttons(page, 'Remove attachment').first(),
    leadsTo: named('Remove attachment'),
  },
  'ends no set-up while it plans': {
    async open(page, service) {
      // Set before the page loads, so that planning can't finish during a burst and only
      // `stepJobs` moves it on.
      service.control.paceJobs(Infinity);
      await openSetup(page, service, 5);
      await field(page).fill('Sales');
    },
    button: named('Send'),
    leadsTo: text('Planning your dashboard'),
    async back(page, { control }) {
      // Three steps bring the plan to where changes can be asked for. Filling that field makes
      // 'Send' usable for the next burst.
      control.stepJobs('first-plan', 3);
      await page.getByPlaceholder('What should change?').fill('Guests');
    },
  },
  'stops no answer': {
    async open(page, { control }) {
      control.paceJobs(Infinity);
      await page.getByRole('tab', { name: 'AI Chat' }).click();
      await field(page).fill('Revenue?');
    },
    button: named('Send'),
    leadsTo: named('Stop'),
    async back(page) {
      await button(page, 'Stop').click();
      // The stopped question is back in the field, so nothing has to be typed again.
      await expect(field(page)).toHaveValue('Revenue?');
      // 'Send' now lies where 'Stop' has just been pressed. Without the wait the next burst's
      // first tap could itself pass for the second half of a double tap.
      await page.waitForTimeout(DOUBLE_TAP_MS);
    },
  },
};

/** Taps where the targets are now, as quickly as two thumbs can. */
async function tapInTurn(...targets: Locator[]) {
  // All places are measured before the first tap, so no lookup slows the taps down and a change on
  // the screen doesn't divert them. One target may be given several times. A target that isn't
  // visible has no box, and the test fails at its turn.
  const boxes = await Promise.all(targets.map((target) => target.boundingBox()));
  for (const box of boxes) {
    await targets[0]!.page().touchscreen.tap(box!.x + box!.width / 2, box!.y + box!.height / 2);
  }
}

async function closeSheet(page: Page) {
  await page.keyboard.press('Escape');
  // The next burst may only start once the sheet has gone, or its taps would land on the sheet.
  await expect(page.getByRole('dialog')).toBeHidden();
}

for (const [name, tapped] of Object.entries(CASES)) {
  // `button` stays on `tapped`: taken out here, it would hide the imported helper of that name.
  const { visit, bursts = BURSTS, open, leadsTo, back = closeSheet } = tapped;
  test(`an impatient finger ${name}`, async ({ page, service }) => {
    await openSignedIn(page, service, visit);
    await open(page, service);
    for (const burst of bursts) {
      const [taps, gap] = burst;
      // `tapRepeatedly` first scrolls the button into view, which waits for it to appear, so
      // `open` and `back` may end before it is there.
      await tapRepeatedly(tapped.button(page), gap, taps);
      const when = `after ${taps} taps, ${gap} ms apart`;
      await expect(leadsTo(page), when).toBeVisible();
      // As long as it would take the last tap to show.
      await page.waitForTimeout(800);
      // The first check passes as soon as the result shows, even if a later tap is about to take
      // it away; this one tells whether it lasted. The short timeout keeps it from waiting for a
      // result that has gone to return.
      await expect(leadsTo(page), when).toBeVisible({ timeout: 100 });
      if (burst !== bursts.at(-1)) await back(page, service);
    }
  });
}

test('the tap that ends a report opens nothing behind it', async ({ page, service }) => {
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: /Pulse/ }).tap();
  const other = page.getByText('The week in numbers');
  // Measured now, because the report will cover this row.
  const place = await other.boundingBox();
  await page.getByText('Yesterday in numbers').first().tap();
  const story = page.getByRole('slider');
  // Waiting for each slide's name makes sure that every key press has counted. From slide 1, four
  // presses reach slide 5, the last, where one more tap ends the report.
  for (const slide of [2, 3, 4, 5]) {
    await story.press('ArrowRight');
    await expect(story).toHaveAccessibleName(`Slide ${slide} of 5`);
  }
  await page.touchscreen.tap(place!.x + 150, place!.y + 5);
  await expect(story).toBeHidden();
  // `toBeHidden` passes at once if nothing has opened yet, so a late opening needs time to show.
  await page.waitForTimeout(800);
  await expect(button(page, 'Edit with AI')).toBeHidden();
  // The counter-check: the same row does open when it is tapped on purpose, and 'Edit with AI'
  // gives that away.
  await other.tap();
  await expect(button(page, 'Edit with AI')).toBeVisible();
});

test('a click on a slide counts although its picture arrives meanwhile', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: /Agents/ }).click();
  // Has to be in place before the click that asks for the file; calling the result lets the answer
  // through.
  const deliver = service.control.hold(/GET .*files/);
  await button(page, /The week in a presentation/).click();
  const slide = button(page, 'Slide 1');
  await slide.hover();
  // Press and release are separate so that the picture arrives between them. A browser sends the
  // click to an element that both share, so replacing the pressed one with the picture could lose
  // it.
  await page.mouse.down();
  deliver();
  await slide.locator('img').waitFor({ state: 'attached' });
  await page.mouse.up();
  await expect(page.getByTestId('portrait-presentation-story')).toBeVisible();
});

test('tapping through a release rates nothing', async ({ page, service }) => {
  await openSignedIn(page, service);
  await openRating(page, 'touchscreen');
  await expect(page.getByRole('radio', { name: '3 of 5' })).not.toBeChecked();
  // The unchecked star shows only the screen's state; this shows that no rating has reached the
  // service either.
  expect(service.control.requests(/PUT .*feedback/)).toEqual([]);
});

test('quick presses that are meant all count', async ({ page, service }) => {
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).tap();
  await button(page, 'Notifications').tap();
  const switches = page.getByRole('switch');
  // The switches have to show their stored state first, as the checks below rely on their starting
  // out switched on.
  await expect(switches.nth(1)).toBeChecked();
  // Three places within moments of each other: the guard against double taps must not hold back
  // presses on different controls.
  await tapInTurn(switches.nth(1), switches.nth(2), switches.nth(3));
  for (const nth of [1, 2, 3]) await expect(switches.nth(nth)).not.toBeChecked();
  // Switch 1 is off, so two taps turn it on and off again. Had the second been swallowed, it would
  // be left on.
  await tapInTurn(switches.nth(1), switches.nth(1));
  await expect(switches.nth(1)).not.toBeChecked();
  await button(page, 'Back').tap();

  await button(page, /^Team/).tap();
  await button(page, /^Elena/).tap();
  await button(page, 'Remove from organization').waitFor();
  // Two steps back with one thumb: the first tap leads from Elena to the team, the second from
  // there to the profile, where 'Sign out' is.
  await tapRepeatedly(button(page, 'Back'), 450);
  await expect(button(page, 'Sign out')).toBeInViewport();

  // Who knows the way leaves the thumb where it is.
  await tapRepeatedly(button(page, /^Data/), 600);
  await expect(button(page, 'Connect a source')).toBeVisible();
});

test('a row opens at once although it was tapped while it was loading', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: /Pulse/ }).click();
  const row = button(page, /The week in numbers/);
  // Remembered from the loaded list, since after the reload there is no row to measure until the
  // answer comes.
  const place = await row.boundingBox();
  const tap = () => page.touchscreen.tap(place!.x + 100, place!.y + 20);
  // Held before the reload, so the list is still loading when the first tap falls on the row's
  // future place.
  const deliver = service.control.hold(/GET .*notifications$/);
  await page.reload();
  await page.getByRole('tab', { name: /Pulse/ }).click();
  await expect(page.getByText('Schedule', { exact: true })).toBeVisible();
  await tap();
  deliver();
  await row.waitFor();
  // Keeps the second tap soon after the first, in the same place. The first opened nothing, so it
  // must not make this one count as a double tap.
  await page.waitForTimeout(300);
  await tap();
  await expect(button(page, 'Edit with AI')).toBeVisible();
});

test('a press that a closing sheet has taken counts when it is repeated', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await button(page, 'Choose dashboard').click();
  // Waits until the sheet has fully opened, so that Escape starts its closing from rest.
  await page.getByPlaceholder('Search dashboards…').click({ trial: true });
  // The open sheet can hide the tab from the accessibility tree, where a plain role query would
  // miss it.
  const chat = page.getByRole('tab', { name: 'AI Chat', includeHidden: true });
  const place = await chat.boundingBox();
  await page.keyboard.press('Escape');
  // The sheet may still be closing and take the first tap. The repeats, about 450 ms apart, have
  // to reach the tab, although each follows closely on the one before.
  for (let times = 0; times < 3; times += 1) {
    await page.touchscreen.tap(place!.x + 30, place!.y + 20);
    await page.waitForTimeout(450);
  }
  await expect(chat).toHaveAttribute('aria-selected', 'true');
});

test.describe('in July', () => {
  // These `options` replace those at the top of the file as a whole, so the scene has to be given
  // again.
  test.use({ options: { scene: { widgets: 1 }, now: () => new Date('2026-07-28T09:00:00Z') } });

  test('months are stepped through, and neighbouring days picked, at any pace', async ({
    page,
    service,
  }) => {
    // Gives the page the same day as the service's `now`. Only the date stands still; timers go
    // on, so animations and waits still end.
    await page.clock.setFixedTime('2026-07-28T09:00:00Z');
    await openSignedIn(page, service);
    await page.getByText('Month', { exact: true }).click();
    await page.getByText('July 2026').click();
    await page.getByText('Choose a date range').click();
    const previous = button(page, 'Previous month');
    // The sheet has to come to rest.
    await previous.click({ trial: true });
    // Five presses lead from July through June, May, April and March to February. If one were
    // swallowed, the calendar would stop at March.
    await tapInTurn(previous, previous, previous, previous, previous);
    // The first day starts the range and the second ends it. They lie side by side, so the guard
    // must tell apart places this close.
    await tapInTurn(button(page, '9 February 2026'), button(page, '10 February 2026'));
    await page.getByText('Apply').click();
    await expect(page.getByText('Feb 9 – Feb 10')).toBeVisible();
  });
});
