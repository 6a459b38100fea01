/*
 * Turns a member's free-text wish into new terms for an assignment. The wish is read as a schedule
 * first and treated as plain text otherwise. The resulting terms either go straight back to the
 * caller or are parked as the assignment's pending change, which leaves the terms in force
 * untouched.
 */
import { randomUUID } from 'node:crypto';
import { say, type Language, type Phrase } from '../../../language.ts';
import { inLanguage } from '../../../world/names.ts';
import type { StoredAssignment, StoredChange, Terms } from '../records.ts';
import { readSchedule, scheduleOf, scheduleText, timeText } from './schedule.ts';

const NEW_TIME: Phrase = {
  ru: 'Новое расписание',
  kk: 'Жаңа кесте',
  ky: 'Жаңы график',
  uz: 'Yangi jadval',
  en: 'New schedule',
  tr: 'Yeni zamanlama',
};

/** A wish that names a time moves the schedule; any other becomes the condition's last sentence. */
export function withWish({ wake, condition, backtest }: Terms, wish: string, language: Language) {
  const text = inLanguage(condition, language);
  const asked = readSchedule(wish);
  // An event wake has no schedule to move, so there even a wish with a time in it becomes a
  // sentence of the condition.
  if (wake.kind === 'schedule' && Object.keys(asked).length > 0) {
    const schedule = { ...scheduleOf(wake), ...asked };
    const when = scheduleText(schedule);
    // The condition may quote the old time: when 9:00 moves to 10:00, “at 9:00” becomes “at
    // 10:00”. The result is text in one language, so the original condition is kept when nothing
    // was replaced.
    const moved = text.replaceAll(timeText(scheduleOf(wake)), timeText(schedule));
    const terms: Terms = {
      wake: { ...wake, text: when },
      condition: moved === text ? condition : moved,
      backtest,
    };
    return { terms, summary: `${say(NEW_TIME, language)}: ${say(when, language).toLowerCase()}` };
  }
  const summary = asSentence(wish);
  // The estimate is halved and rounded down, not measured again: 8 becomes 4, and 1 becomes 0.
  const rarer = backtest && { ...backtest, would_fire: Math.floor(backtest.would_fire / 2) };
  return {
    terms: { wake, condition: `${text} ${summary}`, backtest: rarer } satisfies Terms,
    summary,
  };
}

export function asSentence(text: string): string {
  // Trailing dots go first so that the added one is not doubled: “skip Sundays” and “skip Sundays.
  // ” both give “Skip Sundays.”
  const trimmed = text.trim().replace(/[.\s]+$/, '');
  return `${trimmed.charAt(0).toUpperCase()}${trimmed.slice(1)}.`;
}

/** Makes the wish the assignment's pending change, which takes in the one that was pending. */
export function proposeChange(
  assignment: StoredAssignment,
  wish: string,
  dialogId: string,
  language: Language,
): StoredChange {
  const { pending, wake, condition, backtest } = assignment;
  const { terms, summary } = withWish(pending?.after ?? assignment, wish, language);
  // A further wish builds on the pending `after`, while `before` stays the terms in force, so one
  // decision settles the merged wishes together.
  assignment.pending = {
    id: randomUUID(),
    dialogId,
    merged_ids: pending ? [...pending.merged_ids, pending.id] : [],
    summary: [pending?.summary, `- ${summary}`].filter(Boolean).join('\n'),
    before: { wake, condition, backtest },
    after: terms,
  };
  return assignment.pending;
}
