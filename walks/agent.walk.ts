/*
 * Walks through the agents tab as a user would: pauses and leaves assignments, opens threads, then
 * finds and renames a conversation. Elements are found by their visible text or role. The app is
 * launched once, so each step builds on the state that the earlier ones left.
 */
import { act } from '@testing-library/react-native';
import { openAgentThread } from '@/agent/openAgentThread';
import { topRoute } from '@/lib/navigation';
import { launch } from './harness/app';
import { answerAlert } from './harness/device/system';
import { page } from './harness/device/webView';
import { eventually, gone, see } from './harness/screen';
import { back, fill, longPress, press } from './harness/user';

test('pauses and leaves assignments, then opens, finds and renames dialogs', async () => {
  await launch({ scene: { widgets: 1, user: { is_support_team: true } } });
  await press({ role: 'tab', name: /Agents/ });
  await see('5 agents running');

  const island = await page('__islandMsg');
  // The test plays the web page's part: it reports that it is ready, then waits for the summary to
  // turn up in what the app injects.
  await island.post({ t: 'ready' });
  await eventually(() => expect(island.injected.join()).toContain('Morning summary'));

  await longPress('Orders deleted after printing');
  await press('Pause for a while');
  await press('Indefinitely');
  // One fewer than the 5 at the start, as a paused assignment no longer counts as running.
  await see('4 agents running');

  await longPress('Ingredients running low');
  await press('Leave the recipients');
  await answerAlert('Leave');
  await gone('Ingredients running low');

  // A dialog has one screen, unless a second is asked for.
  const thread = { orgId: 'mindal', dialogId: 'menu-aigerim' };
  // The second plain call must reuse the open screen and the third adds another, which makes two.
  // The first step back therefore still shows a dialog, and the second reaches home.
  for (const stacked of [false, false, true])
    await act(async () => openAgentThread(thread, { stacked }));
  await back();
  expect(topRoute.get()).toBe('agent-dialog');
  await back();
  await eventually(() => expect(topRoute.get()).toBe('home'));

  await longPress('What to take off the menu');
  await press('Conversation files');
  await see(/slow-dishes/);
  await back();

  await press('Find a conversation');
  await fill({ role: 'textbox' }, 'fridays');
  // The conversation found is titled "Late deliveries", without the word typed, so the search has
  // to look beyond titles.
  await see('Conversations: 1');
  await longPress('Late deliveries');
  await press('Rename');
  await fill('Conversation name', 'Slow couriers');
  await press('Save');
  await see('Slow couriers');
});
