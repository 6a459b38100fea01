/*
 * Checks how free status text maps to step numbers, how progress entries are matched to items, and
 * what the failure card says for each way a job can end.
 */
import { setLocale } from '@/i18n/locale';
import { t } from '@/i18n/translate';
import { changeItem, changeJob } from '../changeJob.testing';
import { answeringActiveStep, failureCardProps, planningActiveStep } from './jobProgress';
import { buildRows, liveLine } from './liveLine';

// The later tests compare with English texts, so the locale must be fixed first.
beforeAll(() => setLocale('en'));

// Covers spaces, capitals and three languages. The last line matches no prefix: planning falls
// back to step 0, answering to step 2.
test.each([
  ['', 0, 0],
  ['  CHECKING the numbers now', 5, 3],
  ['Выполняю запросы', 4, 2],
  ['Hangi widget’lar', 2, 2],
  ['Сұрауды оқып жатырмын', 0, 2],
])('the status line "%s" picks the active step', (line, planning, answering) => {
  expect([planningActiveStep(line), answeringActiveStep(line)]).toEqual([planning, answering]);
});

test('progress is found by the position among all items, unchanged ones included', () => {
  const variants = [
    { mobile: 'accepted', desktop: 'working' },
    { mobile: 'waiting', desktop: 'waiting' },
  ];
  // Key 1 is the created item, as the kept one holds position 0. The update at position 2 has no
  // entry and gets the starting text.
  const progress = {
    1: { stage: 'variants', label: '', started_at: '', updated_at: '', variants },
  };
  const rows = buildRows(
    [changeItem('keep', 'done'), changeItem('create', 'running'), changeItem('update', 'running')],
    progress,
  );
  expect(rows.map((row) => liveLine(row.item, row.progress, t))).toEqual([
    'Design options: phone 1 of 2, desktop 0 of 2',
    'Starting the build',
  ]);
});

// A finished "keep" item does not count as published, a finished "create" does.
test.each([
  ['failed', 'keep', 'Changes weren’t applied', true],
  ['conflict', 'keep', 'The plan needs an update', false],
  ['conflict', 'create', 'Some widgets have already been published', false],
])('a job that ended as %s with a finished "%s" item', (status, action, title, retries) => {
  const card = failureCardProps(
    changeJob(status, { items: [changeItem(action, 'done')] }),
    t,
    () => {},
  );
  expect([card.title, Boolean(card.action)]).toEqual([title, retries]);
});
