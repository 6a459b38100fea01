import { createDashboardLoadTiming } from './loadTiming';

function opened() {
  const reported: unknown[] = [];
  let time = 1_000;
  const timing = createDashboardLoadTiming({
    track: (event, props) => reported.push([event, props]),
    now: () => time,
  });
  timing.start('sales', 'day');
  return { timing, reported, pass: (ms: number) => void (time += ms) };
}

test('time in the background counts as nobody’s wait', () => {
  const { timing, reported, pass } = opened();
  pass(100);
  timing.appStateChanged(false);
  pass(5_000);
  timing.responded('sales', { loadId: 'l1', widgets: 4 });
  pass(1_000);
  timing.appStateChanged(true);
  pass(300);
  timing.shown('another');
  timing.shown('sales');
  timing.shown('sales');
  expect(reported).toEqual([
    [
      'dashboard_loaded',
      {
        dashboard_id: 'sales',
        period: 'day',
        widgets: 4,
        load_id: 'l1',
        request_ms: 100,
        shown_ms: 400,
        background_ms: 6_000,
      },
    ],
  ]);
});

test('an empty dashboard has opened with its answer, one that fails never does', () => {
  const { timing, reported } = opened();
  timing.responded('sales', { widgets: 0 });
  timing.shown('sales');
  expect(reported).toHaveLength(1);

  timing.start('sales', 'week');
  timing.cancel('sales');
  timing.responded('sales', { widgets: 2 });
  timing.shown('sales');
  expect(reported).toHaveLength(1);
});
