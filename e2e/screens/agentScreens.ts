/*
 * Steps shared by the tours of the agent's screens: opening the agent, finding rings and dialog
 * rows, asking a question and waiting for the answer to come clear of the composer. They take the
 * tour itself, so they follow its page and language.
 */
import type { Locator } from '@playwright/test';
import { EXCHANGES } from '../../service/groups/agent/samples/dialogs.ts';
import { say } from '../../service/language.ts';
import { expect } from '../support/client.ts';
import type { Visit } from '../support/signedIn.ts';
import { field } from '../support/uncovered.ts';
import type { Tour } from './screenTour.ts';

export async function openAgents({ open, tab }: Tour, visit?: Visit) {
  await open(visit);
  await tab('agent.headerTitle');
}

export const ring = ({ page }: Tour, id: string) => page.getByTestId(`assignment-ring-${id}`);

export const composer = ({ page }: Tour) => field(page);

/**
 * The row is named by the sample dialog's title in the tour's language. An exact match keeps
 * longer names that contain the title out.
 */
export function dialogRow({ page, language }: Tour, id: string) {
  const sample = EXCHANGES.find((one) => one.id === id);
  return page.getByRole('button', { name: sample && say(sample.title, language), exact: true });
}

export async function ask(tour: Tour, question: string) {
  await composer(tour).fill(question);
  await tour.press('reportEditor.send');
}

/** Being in the viewport isn't enough: the composer floats over the end of the feed. */
export async function expectAboveComposer(tour: Tour, target: Locator) {
  await target.waitFor();
  // Both boxes are measured anew on each try, since the feed may still be scrolling. With the
  // composer at y = 700 the target must end above 688. A missing box on either side fails the try.
  await expect(async () => {
    const [box, field] = [await target.boundingBox(), await composer(tour).boundingBox()];
    expect(box && box.y + box.height).toBeLessThan((field?.y ?? 0) - 12);
  }).toPass({ timeout: 15_000 });
}
