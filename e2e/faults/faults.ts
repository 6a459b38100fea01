import type { Page } from '@playwright/test';
import type { Control } from '../../service/control.ts';
import type { Requests } from '../../service/http/faults.ts';
import { expect, test } from '../support/client.ts';
import { switchOrganisation } from '../support/profileTab.ts';

const FAULTS = {
  'a dropped connection': (control, requests) => control.cut(requests),
  'a 502 with an HTML body': (control, requests) => control.gateway(requests),
  'a reply of the wrong shape': (control, requests) => control.garble(requests),
} satisfies Record<string, (control: Control, requests: Requests) => () => void>;

/** What the client says when a request has failed. */
export const FAILURE = /unexpected error|connection|Could not |Couldn’t /;

export type FaultName = keyof typeof FAULTS;

/** For a request whose reply the client doesn't read. */
export const TRANSPORT_FAULTS: FaultName[] = ['a dropped connection', 'a 502 with an HTML body'];

type Attempt = {
  requests: Requests;
  /** Saves or sends; called again after each failure, when it is the user's retry. */
  send(): Promise<void>;
  /** Asserts the message, and that what was typed is still there. */
  failed(): Promise<void>;
  faults?: FaultName[];
  /** The user has to act on a lost reply: a code works once, and a file has to be fetched again. */
  needsReply?: boolean;
};

/** How long the client waits before it repeats a request, if it may; the last try needs no wait. */
const REPEAT_PAUSES_MS: Record<FaultName, number[]> = {
  // The browser may repeat it too, at once, so the number of tries says nothing.
  'a dropped connection': [600, 600, 600],
  'a 502 with an HTML body': [600, 1_800],
  'a reply of the wrong shape': [],
};

/** Takes back the lost reply that `underEachFault` has planned. */
let keepReply = () => {};

/** Sends under each fault in turn. The retry that then succeeds has to do so although its reply is lost. */
export async function underEachFault(control: Control, attempt: Attempt) {
  const {
    requests,
    send,
    failed,
    needsReply = false,
    faults = Object.keys(FAULTS) as FaultName[],
  } = attempt;
  for (const name of faults) {
    await test.step(name, async () => {
      const heal = FAULTS[name](control, requests);
      const arrivals = await sendAndArrive(control, requests, send);
      // Healed too soon, the service would carry out a repeat. An earlier toast may look like the failure until then.
      for (const pause of REPEAT_PAUSES_MS[name]) {
        const seen = arrivals();
        if (!(await comesTrue(() => arrivals() > seen, pause + 400))) break;
      }
      await failed();
      heal();
    });
  }
  if (!needsReply) keepReply = control.loseReply(requests, 1);
}

type Switch = {
  requests: Requests;
  send(): Promise<void>;
  /** Gets from where `send` left the user back to the tabs. */
  leave?(): Promise<void>;
  /** Switches under the open screens and sheets, as a tapped push does. The profile must have been opened. */
  underneath?: boolean;
  /** The reply is a failure of the service's. */
  fails?: boolean;
};

/** Switches to Tal Market while the request is in flight, and resolves once its reply is in the page. */
export async function switchInMidRequest(
  page: Page,
  control: Control,
  { requests, send, leave, underneath, fails }: Switch,
) {
  keepReply();
  const release = control.hold(requests);
  if (fails) control.refuse(requests, {}, 1);
  await sendAndArrive(control, requests, send);
  const held = control.requests(requests).at(-1);
  const reply = page.waitForResponse(
    (response) =>
      response.request().method() === held?.method && response.url().endsWith(held.path),
  );
  await leave?.();
  await (underneath ? switchUnderneath(page) : switchOrganisation(page, 'Tal Market'));
  release();
  // So short a body comes with its headers. Of one that is read as a stream, the browser doesn't always report the end.
  await reply;
  await page.evaluate(
    () => new Promise((done) => requestAnimationFrame(() => setTimeout(done, 100))),
  );
}

/** The newest toast, if any: a closing sheet may show one over the last. */
export const toast = (page: Page) => page.getByTestId(/toast/).filter({ hasText: /./ }).last();

async function switchUnderneath(page: Page) {
  await page.getByLabel(/^Switch organization/).dispatchEvent('click');
  await page.getByLabel(/^Tal Market,/).dispatchEvent('click');
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

/** Steps back through every open sheet and its pages. */
export async function closeSheets(page: Page) {
  const sheets = page.getByRole('dialog');
  await expect(async () => {
    if (await sheets.count()) await page.keyboard.press('Escape');
    await expect(sheets).toHaveCount(0, { timeout: 700 });
  }).toPass({ intervals: [0] });
}

async function sendAndArrive(control: Control, requests: Requests, send: () => Promise<void>) {
  const before = control.requests(requests).length;
  await send();
  const arrivals = () => control.requests(requests).length - before;
  await expect.poll(arrivals).toBeGreaterThan(0);
  return arrivals;
}

async function comesTrue(condition: () => boolean, withinMs: number): Promise<boolean> {
  const end = Date.now() + withinMs;
  while (!condition() && Date.now() < end) await new Promise((again) => setTimeout(again, 50));
  return condition();
}
