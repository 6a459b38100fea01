/*
 * Checks the schedule texts in English against one fixed moment. The first table covers the state
 * and the wording from scheduleModel; the second gives the same span to countdownLabel and
 * threadCountdownModel, so that the two countdowns can't drift apart.
 */
import { setLocale } from '@/i18n/locale';
import { anAssignment } from '../../testing/records';
import { threadCountdownModel } from '../countdown/threadCountdownModel';
import { countdownLabel } from './countdown';
import { scheduleModel } from './scheduleModel';

/**
 * 22:30 local time on 10 March, as months count from 0. The hour matters: 60 minutes ahead is
 * still the same day, and 120 minutes ahead is past midnight.
 */
const now = new Date(2026, 2, 10, 22, 30).getTime();
const inMinutes = (minutes: number) => new Date(now + minutes * 60_000).toISOString();
const wake = { kind: 'event' };

beforeAll(() => setLocale('en'));

// The expected values are tone, nextLabel, nextValue and working. An unreadable check falls back
// to the run 2 minutes ago, which leaves 3 of the 5 minutes. A check stamped 90 minutes ahead
// would end in 95, but is capped at 5.
test.each([
  ['never checked', { wake }, ['live', 'Next check', 'now', true]],
  [
    'an unreadable check',
    { wake, checked_at: 'soon', last_run_at: inMinutes(-2) },
    ['live', 'Next check', 'in 3 min', false],
  ],
  [
    'checked by a clock ahead of ours',
    { wake, checked_at: inMinutes(90) },
    ['live', 'Next check', 'in 5 min', false],
  ],
  ['due this moment', { next_run_at: inMinutes(0) }, ['idle', 'Next run', 'now', true]],
  [
    'just under an hour ahead',
    { next_run_at: inMinutes(59.5) },
    ['idle', 'Next run', 'in 60 min', false],
  ],
  ['an hour ahead', { next_run_at: inMinutes(60) }, ['idle', 'Next run', 'at 23:30', false]],
  [
    'after midnight',
    { next_run_at: inMinutes(120) },
    ['idle', 'Next run', 'tomorrow at 00:30', false],
  ],
  ['broken, with no next run', { broken_reason: 'no data' }, ['broken', null, null, false]],
  ['running', { running: true }, ['idle', 'Now', 'putting a message together', true]],
  ['paused in a run', { status: 'paused', running: true }, ['paused', null, 'Paused', false]],
  ['a draft', { status: 'draft', next_run_at: inMinutes(5) }, ['paused', null, null, false]],
])('%s', (_, fields, expected) => {
  const { tone, nextLabel, nextValue, working } = scheduleModel(anAssignment('a', fields), now);
  expect([tone, nextLabel, nextValue, working]).toEqual(expected);
});

// The tiles keep minutes and seconds even when they are zero, so 400 ms reads as 0 01 there and as
// 1s in the label.
test.each([
  [90_061_000, 'Runs in 1d 1h 1m 1s', '1 01 01 01'],
  [3_600_000, 'Runs in 1h 0m 0s', '1 00 00'],
  [400, 'Runs in 1s', '0 01'],
  [0, 'Running now', 'working'],
])('%d ms left', (ms, label, tiles) => {
  const model = threadCountdownModel(
    anAssignment('a', { next_run_at: new Date(now + ms).toISOString() }),
    now,
  );
  expect(countdownLabel(ms)).toBe(label);
  expect(
    model.phase === 'waiting' ? model.tiles.map(({ value }) => value).join(' ') : model.phase,
  ).toBe(tiles);
});
