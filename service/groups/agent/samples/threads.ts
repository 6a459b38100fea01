/*
 * Builds the message threads that sample assignments have already produced. Assignments on a
 * schedule get their messages by replaying past runs through the writers in RELEASES; those that
 * react to events get fixed alerts placed some hours before now. Both lists are joined oldest
 * first, and that order decides what counts as read. Each recipient then gets a separate dialog
 * with the same messages. The finished threads are also what sampleRuns takes its sent runs from.
 */
import { RESTAURANTS } from '../../../figures/restaurants.ts';
import { inEveryLanguage, say, type Phrase } from '../../../language.ts';
import { venueQuotes } from '../../../widgets/people/quotes.ts';
import type { Clock } from '../../../world/clock.ts';
import { lastRunAt, scheduleOf } from '../assignments/schedule.ts';
import { createDialog } from '../dialog.ts';
import type { StoredAssignment, StoredDialog } from '../records.ts';
import { RELEASES, type Business, type Release } from './releases.ts';

/** How many releases the thread of an assignment on a schedule has. */
const RELEASE_COUNTS: Partial<Record<string, number>> = { morning: 2, weekly: 1, plan: 1 };
/** Not every run has something to report. */
const MOST_RUNS = 30;

/**
 * `hours` counts back from now and may be a fraction: 0.7 is 42 minutes ago.
 */
type Alert = { hours: number; title: Phrase; text: Phrase; unread?: true };

/**
 * Keyed by assignment id. Within a list the larger `hours` come first, and unread alerts must come
 * last, because sampleThreads neither sorts the list nor looks at which alerts are unread, only at
 * how many.
 */
const ALERTS: Partial<Record<string, Alert[]>> = {
  voids: [
    {
      hours: 5,
      unread: true,
      title: {
        ru: 'Удалён заказ на 7 900 ₸',
        kk: '7 900 ₸ тапсырыс жойылды',
        ky: '7 900 ₸ буйрутма өчүрүлдү',
        uz: '7 900 ₸ lik buyurtma oʻchirildi',
        en: 'An order of 7,900 ₸ was deleted',
        tr: '7.900 ₸ tutarında sipariş silindi',
      },
      text: {
        ru: 'В Mindal Esil удалили заказ на **7 900 ₸** через 4 минуты после пречека.',
        kk: 'Mindal Esil-де шот басылғаннан 4 минут өткен соң **7 900 ₸** тапсырыс жойылды.',
        ky: 'Mindal Esil ресторанында эсеп басылгандан 4 мүнөт өткөндө **7 900 ₸** буйрутма өчүрүлдү.',
        uz: 'Mindal Esilda hisob chop etilgandan 4 daqiqa oʻtib **7 900 ₸** lik buyurtma oʻchirildi.',
        en: 'Mindal Esil deleted an order of **7,900 ₸** four minutes after printing it.',
        tr: 'Mindal Esil’de **7.900 ₸** tutarındaki sipariş, yazdırıldıktan dört dakika sonra silindi.',
      },
    },
    {
      hours: 0.7,
      unread: true,
      title: {
        ru: 'Удалён заказ на 18 400 ₸',
        kk: '18 400 ₸ тапсырыс жойылды',
        ky: '18 400 ₸ буйрутма өчүрүлдү',
        uz: '18 400 ₸ lik buyurtma oʻchirildi',
        en: 'An order of 18,400 ₸ was deleted',
        tr: '18.400 ₸ tutarında sipariş silindi',
      },
      text: {
        ru: 'В Mindal Abay удалили заказ на **18 400 ₸** после пречека, стол 12.',
        kk: 'Mindal Abay-да шот басылған соң **18 400 ₸** тапсырыс жойылды, 12-үстел.',
        ky: 'Mindal Abay ресторанында эсеп басылгандан кийин **18 400 ₸** буйрутма өчүрүлдү, 12-стол.',
        uz: 'Mindal Abayda hisob chop etilgach **18 400 ₸** lik buyurtma oʻchirildi, 12-stol.',
        en: 'Mindal Abay deleted an order of **18,400 ₸** after printing it, table 12.',
        tr: 'Mindal Abay’da **18.400 ₸** tutarındaki sipariş yazdırıldıktan sonra silindi, masa 12.',
      },
    },
  ],
  reviews: [
    {
      hours: 50,
      title: {
        ru: 'Две звезды за ожидание',
        kk: 'Күткені үшін екі жұлдыз',
        ky: 'Күткөнү үчүн эки жылдыз',
        uz: 'Kutgani uchun ikki yulduz',
        en: 'Two stars for the wait',
        tr: 'Bekleme yüzünden iki yıldız',
      },
      text: inEveryLanguage((language) => {
        // The worst of the reviews that the dashboards quote.
        const [worst] = venueQuotes(RESTAURANTS).sort((a, b) => a.stars - b.stars);
        // One star is written per point of the rating. The title above says two stars as fixed
        // text, so it relies on the worst quote having that rating.
        return `${'★'.repeat(worst?.stars ?? 0)} ${worst?.author}, Mindal ${worst?.venue.name}. ${worst && say(worst.text, language)}`;
      }),
    },
  ],
};

/** What an assignment on a schedule has reported last, oldest first. */
function scheduledReleases({ id, wake, last_run_at }: StoredAssignment, org: Business) {
  const releases: (Release & { created_at: string })[] = [];
  // An id without an entry wants no releases, and the loop below doesn't run.
  const wanted = RELEASE_COUNTS[id] ?? 0;
  let at = last_run_at;
  // Walks from the latest run into the past. A null release doesn't count towards `wanted`, so the
  // search goes on; MOST_RUNS ends it when, for example, no venue was behind plan in any of 30
  // runs.
  for (let run = 0; at && releases.length < wanted && run < MOST_RUNS; run += 1) {
    const release = RELEASES[id]?.(org, Date.parse(at));
    // The walk goes from new to old, so adding at the front leaves the oldest first.
    if (release) releases.unshift({ ...release, created_at: at });
    // One millisecond before the current run, so that the search moves on to the run before it
    // instead of finding the same one again.
    at = lastRunAt(scheduleOf(wake), Date.parse(at) - 1);
  }
  return releases;
}

/** Every recipient's thread of every assignment, named like "voids-aigerim". */
export function sampleThreads(
  assignments: StoredAssignment[],
  org: Business,
  clock: Clock,
): StoredDialog[] {
  return assignments.flatMap((assignment) => {
    const alerts = ALERTS[assignment.id] ?? [];
    // No id has both a release count and alerts, so joining the two lists keeps the order by time.
    const releases = [
      ...scheduledReleases(assignment, org),
      ...alerts.map(({ hours, ...alert }) => ({ ...alert, created_at: clock.ago({ hours }) })),
    ];
    // `last_read_at` below is the time of the newest release that isn't unread. Voids has two
    // alerts, both unread: `at(-3)` finds nothing and gives null. Reviews has one alert and none
    // unread: `at(-1)` is that alert, so the whole thread is read.
    const unread = alerts.filter((alert) => alert.unread).length;
    return assignment.recipientIds.map((personId) => {
      // Built from the two ids alone, so it stays the same between calls, and the message ids
      // extend it with a number from 1.
      const id = `${assignment.id}-${personId}`;
      return createDialog({
        id,
        personId,
        assignment_id: assignment.id,
        title: assignment.title,
        created_at: assignment.created_at ?? clock.iso(),
        last_read_at: releases.at(-1 - unread)?.created_at ?? null,
        messages: releases.map(({ title, text, created_at }, index) => ({
          id: `${id}-${index + 1}`,
          role: 'assistant',
          releaseTitle: title,
          text,
          created_at,
        })),
      });
    });
  });
}
