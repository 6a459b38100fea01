/*
 * Opens a widget's full view and closes it, then picks a design for a dashboard still waiting for
 * that choice. The pages are told apart by attributes in their HTML.
 */
import { t } from '@/i18n/translate';
import { requestOpenDashboard } from '@/session/intents/dashboardIntents';
import { launch } from './harness/app';
import { page } from './harness/device/webView';
import { gone, see } from './harness/screen';
import { back, fill, press } from './harness/user';

test('opens a widget in full, then chooses another design for one that waits', async () => {
  await launch({ scene: { widgets: 1 } });
  await press('“Revenue”. Open details');
  await page('<html data-pelmora-surface="mobile" data-pelmora-presentation="detail"');
  await see('Close “Revenue” details');
  await back();
  await gone('Close “Revenue” details');

  requestOpenDashboard('almaty');
  await see(t('dash.choicePendingText'));
  await press('Choose a design');
  await press('Next option');
  await see('Art director’s pick');
  await press('Edit');
  await fill('What should change?', 'темнее');
  await see('Approve and edit');
  // Leaving the edit form drops the typed wish without approving anything, so Choose is still
  // there to press.
  await back();
  await gone('Edit the card');
  await press('Choose');
  await gone('Choose a design');
  await page('data-pelmora-background="aurora-02"');
});
