/*
 * Builds the run history of a sample assignment from two sources. Messages of its thread that
 * carry a release title become sent runs; then a walk back over the past days adds older runs,
 * whose outcome follows from fixed arithmetic or from the writers in RELEASES. The thread has to
 * exist before this is called. Nothing is random, so the same input gives the same history.
 */
import type { Phrase } from '../../../language.ts';
import type { Organisation } from '../../../world/records.ts';
import { isRunDay, scheduleOf } from '../assignments/schedule.ts';
import type { StoredAssignment, StoredDialog, StoredRun } from '../records.ts';
import { RELEASES } from './releases.ts';

const HOUR_MS = 3_600_000;
const HISTORY_DAYS = 38;

export const NOTHING_NEW: Phrase = {
  ru: 'ничего необычного',
  kk: 'ерекше ештеңе жоқ',
  ky: 'өзгөчө эч нерсе жок',
  uz: 'gʻayrioddiy narsa yoʻq',
  en: 'nothing unusual',
  tr: 'olağan dışı bir şey yok',
};
const NO_DATA: Phrase = {
  ru: 'касса не прислала данные',
  kk: 'касса дерек жібермеді',
  ky: 'касса маалымат жиберген жок',
  uz: 'kassa maʼlumot yubormadi',
  en: 'the register sent no data',
  tr: 'kasa veri göndermedi',
};

/** The past of a sample assignment, newest first: its thread's releases, and older runs that went every way. */
export function sampleRuns(
  assignment: StoredAssignment,
  thread: StoredDialog,
  org: Organisation,
  now: number,
): StoredRun[] {
  const released = thread.messages.flatMap(({ releaseTitle, created_at }): StoredRun[] =>
    releaseTitle
      ? [
          {
            id: `release-${created_at}`,
            status: 'sent',
            trigger: assignment.wake.kind,
            created_at,
            released_at: created_at,
            title: releaseTitle,
          },
        ]
      : [],
  );
  const isEvent = assignment.wake.kind === 'event';
  const schedule = scheduleOf(assignment.wake);
  const lastRun = Date.parse(assignment.last_run_at ?? '');
  const write = RELEASES[assignment.about ?? ''];
  const older: StoredRun[] = [];

  for (let age = 0; age < HISTORY_DAYS; age += 1) {
    const day = new Date(now - age * 24 * HOUR_MS);
    // Set in the process's local time zone. Minutes and smaller units are cleared so that a run
    // can match a release's timestamp exactly.
    day.setHours(isEvent ? 9 : schedule.hour, 0, 0, 0);
    // Events follow a six-day cycle: age 7 gives 7 % 6 = 1, so seven runs. A schedule gives one
    // run or none.
    const count = isEvent
      ? (([3, 7, 2, 0, 1, 0] as const)[age % 6] ?? 0)
      : Number(isRunDay(schedule, day));
    for (let n = 0; n < count; n += 1) {
      // Runs of one day are 96 minutes apart: 9:00, 10:36, 12:12 for events.
      const at = day.getTime() + n * 1.6 * HOUR_MS;
      const run = {
        id: `run-${age}-${n}`,
        trigger: assignment.wake.kind,
        created_at: new Date(at).toISOString(),
      };
      const isReleased = released.some(({ created_at }) => created_at === run.created_at);
      // Negated on purpose: a NaN `lastRun` compares false, so every generated run is skipped,
      // which `at > lastRun` would not do. Runs already listed as releases are skipped too.
      if (!(at <= lastRun) || isReleased) continue;
      // For a schedule this hits ages 4, 13, 22 and 31, if a run falls on them.
      if ((age + n) % 9 === 4) {
        older.push({ ...run, status: 'failed', reason: NO_DATA });
        continue;
      }
      // Events of the last three days are never sent here. At age 6 there are three runs: n = 0
      // and 2 are sent, n = 1 is skipped. Scheduled runs ask the real writer, and its null means
      // skipped.
      const release = isEvent
        ? age >= 3 && n % 2 === 0 && { title: assignment.title }
        : write && org.trade && write({ points: org.points, trade: org.trade }, at);
      older.push(
        release
          ? { ...run, status: 'sent', title: release.title }
          : { ...run, status: 'skipped', reason: NOTHING_NEW },
      );
    }
  }
  // Comparing text gives time order only while all timestamps share one ISO format and zone.
  return [...released, ...older].sort((a, b) => b.created_at.localeCompare(a.created_at));
}
