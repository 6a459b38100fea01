/*
 * Walks through conversations with the agent: a question with a file, its answer with a chart, a
 * presentation with a wish about one slide, and a news thread that takes no replies. `control`
 * holds jobs back and lets them go on, so that passing states can be checked. The test also plays
 * the chart's web page, posting its messages and crashing it.
 */
import { act, screen } from '@testing-library/react-native';
import { openAgentThread } from '@/agent/openAgentThread';
import { launch } from './harness/app';
import { willPick } from './harness/device/pickers';
import { page } from './harness/device/webView';
import { eventually, gone, see } from './harness/screen';
import { back, fill, press } from './harness/user';

// The review prompt counts as available, but asking for it does nothing and returns undefined.
jest.mock('expo-store-review', () => ({
  isAvailableAsync: async () => true,
  requestReview: jest.fn(),
}));
jest.mock('expo-gl', () => ({ GLView: () => null }));

/**
 * Wrapped in `act`, so that the updates caused by opening a thread are applied before the next
 * step looks at the screen.
 */
const open = (dialogId: string) => act(async () => openAgentThread({ orgId: 'mindal', dialogId }));

test('asks with a file, sees the answer corrected, asks about a slide and reads the news', async () => {
  const { control } = await launch({ scene: { widgets: 1 } });
  // Jobs stand still from here, or the progress text could be gone before it is looked for. Three
  // steps by hand bring up "Checking the data", and the later pace of 0 lets the answer finish.
  control.paceJobs(Infinity);
  await see({ role: 'tab', name: /Agents/ });
  await open('delivery-aigerim');
  // Nothing here measures content, and the feed stays hidden until that happens.
  const feed = await eventually(() =>
    screen.getByTestId('agent-feed', { includeHiddenElements: true }),
  );
  await act(async () => feed.props.onContentSizeChange(402, 900));
  await see(/When are deliveries late/);

  // Cyrillic letters, a space and square brackets are in the name on purpose of the check below:
  // all must come through unchanged in the attachment's path.
  willPick({ name: 'Отчёт [май].csv', content: 'a,b' });
  await press('Attach');
  await press('File');
  await see('Отчёт [май].csv');
  await fill('Ask or assign…', 'Revenue yesterday?');
  await press('Send');
  await eventually(() =>
    expect(control.requests(/POST .*agent\/jobs$/)).toMatchObject([
      { body: { attachments: ['uploads/1/Отчёт [май].csv'] } },
    ]),
  );
  control.stepJobs('agent', 3);
  await see('Checking the data');
  control.paceJobs(0);
  const chart = await page('__agentWidgetHeight');
  // The reported height is what ends the chart's loading state.
  await chart.post({ type: 'agent-widget-height', h: 220 });
  await gone(/Loading the widget/);
  // After a crash the app must open a new page and inject the height script again. The page is
  // therefore looked up anew, as `chart` still refers to the one that crashed.
  await chart.crash();
  const reloaded = await page('__agentWidgetHeight');
  expect(reloaded).not.toBe(chart);
  expect(reloaded.injected.join()).toContain('__agentWidgetHeight()');
  await press('More');
  await see('How it was counted');
  await press('What changed');
  await see(/the answer was recalculated/);
  await back();

  await press('Make a sales presentation');
  await press('Slide 1');
  await see('5 / 5');
  await fill('Ask or adjust…', 'Remove this slide');
  await press('Send');
  await press('1 question in the chat');
  await see('Rebuild the presentation');
  await back();

  await open('news-aigerim');
  await see('Service messages can’t be replied to');
  await see(/Ask and assign in one place/);
});
