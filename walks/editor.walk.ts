import { launch } from './harness/app';
import { answerAlert } from './harness/device/system';
import { page } from './harness/device/webView';
import { eventually, findAll, gone, see } from './harness/screen';
import { back, fill, longPress, press } from './harness/user';

const COMMENT = 'What would you change here, or what would you ask?';

test('pins a comment, follows the job, reads the revision, undoes it and uses the library', async () => {
  const { control } = await launch({ as: 'marina', scene: { widgets: 1 } });
  control.paceJobs(Infinity);
  const card = await page('Revenue');
  await press({ role: 'button', name: 'AI editor' });

  // The page doesn't answer here, so the pin is placed where the finger was.
  await press('Point at a place on the dashboard');
  await press({ role: 'button', name: 'Tap a place on the dashboard' });
  await fill(COMMENT, 'Call it "Takings"');
  await press('Dictate the comment');
  await press('Cancel');
  await see(COMMENT);
  await back();

  await press(/“Revenue”. Open details/);
  await see('Close “Revenue” details');
  await eventually(async () => expect(await page('Revenue')).not.toBe(card));
  const detail = await page('Revenue');
  await detail.post({ type: 'pelmora-cm-picked', fx: 0.1, py: 10 });
  // The detail takes no touches until it has opened.
  await eventually(async () => {
    await press('Point at a place on the dashboard');
    expect(findAll('Tap a place in the widget')).toHaveLength(1);
  });
  await detail.post({ type: 'pelmora-cm-picked', fx: 0.5, py: 100 });
  // The first pick came unasked, so this is only the second pin.
  await detail.post({ type: 'pelmora-cm-pin-pos', key: 'd2', vx: 200, vy: 100 });
  await see(COMMENT);
  // The back key closes the blank pin, and only then the detail.
  await back();
  await gone(COMMENT);
  await back();
  await gone('Close “Revenue” details');

  await fill('A note, if needed', 'Add Average check');
  await press('Send');
  await see('working…');
  control.stepJobs('change', 4);
  await see('Building widget “Average check”');
  await press(/^Building the changes\./);
  await press('All steps');
  control.paceJobs(0);
  await press('View changes');
  await see('The title was changed');
  await back();
  await see('Version 1');
  await back();

  await press('Undo');
  await answerAlert('Undo the edit');
  await see(/“Revenue”. Open details/);

  await press('Widget library');
  await press('System');
  await press(/^Average check/);
  await press('Add to dashboard');
  await press('Remove');
  await eventually(() => expect(control.requests('DELETE')).toHaveLength(1));
  await back();
  await gone('Close the editor');

  // A card's menu leads to the same editor, not to the editor's screen.
  await longPress(/“Revenue”. Open details/);
  await press('Edit');
  await see('Close the editor');
});
