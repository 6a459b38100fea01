/*
 * Checks two effects of a running change job: which widgets the feed shows as being built, and how
 * often the live feed is told to reload. The second test feeds a series of mocked replies through
 * the refresh and counts reloads after each one.
 */
import type { ChangeJobItem } from '@/api/dashboards/dashboardChanges';
import { widgets } from '@/api/dashboards/widgets';
import { subscribeLiveWidgetsChanged } from '@/widgets/live/changes';
import { changeItem, changeJob } from '../changeJob.testing';
import { refreshActiveChangeJobs } from './activeChangeJobs';
import { selectBuildingWidgets } from './buildingWidgets';

test('placeholders stand for widgets on their way to this period', () => {
  // The week item, the loaded one, the failed one and the kept one all drop out.
  const { creating, updatingIds } = selectBuildingWidgets(
    [
      changeItem('create', 'pending'),
      changeItem('create', 'running', { period_type: 'week' }),
      changeItem('create', 'done', { widget_id: 'unloaded' }),
      changeItem('create', 'done', { widget_id: 'loaded' }),
      changeItem('create', 'failed'),
      changeItem('keep', 'pending', { widget_id: 'kept' }),
      changeItem('update', 'ready', { widget_id: 'loaded' }),
    ],
    'day',
    ['loaded'],
  );
  expect(creating).toMatchObject([{ status: 'pending' }, { widget_id: 'unloaded' }]);
  expect([...updatingIds]).toEqual(['loaded']);
});

test('the feed reloads once for each published widget and once when the job is gone', async () => {
  const reload = jest.fn();
  subscribeLiveWidgetsChanged('d', reload);
  const running = (status: ChangeJobItem['status'], items_ready = 0) => [
    changeJob('running', { items_ready, items: [changeItem('create', status)] }),
  ];
  // Running totals: a higher items_ready alone adds nothing, the item turning done adds one, and
  // the empty reply adds another. Repeating a reply adds none.
  const reloads = [];
  for (const reply of [
    running('running'),
    running('running', 1),
    running('done'),
    running('done'),
    [],
    [],
  ]) {
    jest.spyOn(widgets, 'dashboardChangeActiveJobs').mockResolvedValue(reply);
    await refreshActiveChangeJobs('o');
    reloads.push(reload.mock.calls.length);
  }
  expect(reloads).toEqual([0, 0, 1, 1, 2, 2]);
});
