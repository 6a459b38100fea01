/*
 * Renames a dashboard and steps back through nested sheets, then changes the order of the widgets.
 * The sheets have to be closed first, since the long press that starts reordering is on a card
 * beneath them.
 */
import { launch } from './harness/app';
import { answerAlert } from './harness/device/system';
import { page } from './harness/device/webView';
import { eventually, gone, see } from './harness/screen';
import { back, drag, fill, longPress, press } from './harness/user';

test('manages dashboards in nested sheets, then reorders the widgets', async () => {
  const { control } = await launch();
  await page('Revenue');

  await press('Choose dashboard');
  await longPress('My month');
  await answerAlert('Rename');
  await fill({ role: 'textbox' }, 'My year');
  await press('Save');
  await see('My year');

  // The back key closes one sheet at a time.
  await press('New dashboard');
  await answerAlert('From an existing dashboard');
  await gone('Choose dashboard');
  await back();
  await see('Choose dashboard');
  await back();
  await gone('My year');

  await longPress(/Revenue/);
  await press('Reorder');
  await see('Done');
  // Cards ignore a drag for a moment after the mode begins.
  await eventually(async () => {
    await drag('Revenue', { y: 400 });
    expect(control.requests('/widgets/order')).toHaveLength(1);
  });
  await press('Done');
  await gone('Done');
});
