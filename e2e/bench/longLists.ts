/*
 * Describes the long lists that the scrolling benchmark flicks through. For each entry the
 * benchmark starts a service with `widgets`, runs `seed` before the client signs in, then calls
 * `open` and hands `rows` to `scrollThrough`. The numbers in `rows` must agree with what is
 * seeded, or the farthest row is never recognised and the run throws.
 */
import type { Page } from '@playwright/test';
import { QUESTIONS } from '../../service/analyst/phrases.ts';
import { notificationFeed } from '../../service/groups/assistant/notificationFeed.ts';
import { chatRecords } from '../../service/groups/chat/chatRecords.ts';
import type { RunningService } from '../../service/start.ts';
import type { Rows } from './scrollThrough.ts';

export type LongList = {
  name: string;
  rows: Rows;
  /** How many widgets the first dashboard has. */
  widgets: number;
  /** Fills the service before the client starts. */
  seed?: (service: RunningService) => void;
  /** Resolves as soon as a user could start scrolling. */
  open: (page: Page) => Promise<void>;
};

const ORG = 'mindal';
const HOUR_MS = 3_600_000;

const dashboard: LongList = {
  name: 'twenty widgets',
  rows: {
    selector: '[data-testid=scene-reports] iframe',
    last: 20,
    towards: 'bottom',
  },
  widgets: 20,
  // `nth` counts from zero, so this is the twentieth frame. Attached is enough, since most frames
  // lie below the screen.
  open: (page) => page.locator('iframe').nth(19).waitFor({ state: 'attached' }),
};

const chat: LongList = {
  name: 'a chat of 200 messages',
  rows: { selector: '[data-testid=chat-message]', last: 200, towards: 'top' },
  widgets: 1,
  seed({ control }) {
    const topics = Object.values(QUESTIONS).map(({ en }) => en);
    // The opening text and these 99 questions make 100 entries, while `rows.last` waits for
    // exactly 200 messages. The topics repeat once they run out.
    const questions = Array.from({ length: 99 }, (_, index) => topics[index % topics.length]!);
    control.stateOf(chatRecords).seed(ORG, control.user.id, ['A long talk', ...questions]);
  },
  async open(page) {
    await page.getByRole('tab', { name: 'Chat' }).tap();
    await page.getByText('A long talk').tap();
    // Skips a conversation that still sits inside an inert ancestor, where a finger could not
    // scroll it.
    await page.locator('[data-testid=chat-conversation]:not([inert] *)').waitFor();
  },
};

const feed: LongList = {
  name: 'a feed of 500 items',
  rows: {
    selector: '[data-testid=pulse-feed] [role=button]',
    last: ' 499',
    towards: 'bottom',
    mark: '[data-testid=pulse-feed] > *',
  },
  widgets: 1,
  seed({ control }) {
    const { of, deliver } = control.stateOf(notificationFeed);
    const samples = of(control.world.organisations.find(({ id }) => id === ORG)!).splice(0);
    // Ages run down to 0, so the newest item is delivered last. Item 499 is dated 499 × 4 = 1996
    // hours before the first sample, and its title ends in ' 499', the text `rows.last` looks for.
    for (let age = 499; age >= 0; age -= 1) {
      const sample = samples[age % samples.length]!;
      const { title, body } = sample.texts.en;
      const text = { title: `${title} ${age}`, body };
      deliver(ORG, {
        ...sample,
        id: `item-${age}`,
        texts: { ru: text, en: text },
        created_at: new Date(Date.parse(samples[0]!.created_at) - age * 4 * HOUR_MS).toISOString(),
      });
    }
  },
  async open(page) {
    await page.getByRole('tab', { name: 'Pulse' }).tap();
    await page.getByTestId('pulse-feed').waitFor();
  },
};

/**
 * The dashboard has to stay first: the control run with planted tasks takes entry 0.
 */
export const LONG_LISTS = [dashboard, chat, feed];
