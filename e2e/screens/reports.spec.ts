/*
 * Takes a story report and a set of landscape slides from the Pulse tab into their editors, with
 * `look` checking the states on the way. Failures are set up through `control` before the step
 * that meets them, and the function it returns ends them so the same screen can recover. Screens
 * lie on top of one another, so each test closes them from the top down with `leave`.
 */
import { REPORT_TITLES } from '../../service/groups/assistant/notificationPhrases.ts';
import { test } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('a story and its editor', async ({ tour }) => {
  const { page, control, language, t, open, tab, button, press, text, look, leave } = tour;
  const dialog = page.getByRole('dialog');
  // Jobs must not finish until the pace becomes 0 below; otherwise the answer could replace the
  // busy text before `look` has seen it.
  control.paceJobs(Infinity);
  await open();
  await tab('tab.pulse');
  const report = page.getByText(REPORT_TITLES.day[language]).first();
  const heal = control.gateway('/story');
  await report.click();
  await look('story-failed', text('notif.storyLoadError'));
  await leave(text('notif.storyLoadError'));
  heal();

  await report.click();
  await look('story', page.getByRole('slider'));
  await press('notif.storyDetails');
  await look('story-file', text('notif.presentationPdf'));
  await leave(dialog);

  await page.getByTestId('story-edit').click();
  await look('deck-editor', text('reportEditor.title'));
  await press('reportEditor.more', 'chat.attachTitle');
  await look('deck-editor-attach', text('chat.attachFileSub'));
  // The wait starts before the click and is awaited after it, because a wait begun later could
  // miss the event.
  const chooser = page.waitForEvent('filechooser');
  await text('chat.attachFileSub').click();
  await (await chooser).setFiles({ name: 'a.csv', mimeType: 'text/csv', buffer: Buffer.from('a') });
  await look('deck-editor-draft', page.getByText('a.csv'));
  await press('reportEditor.send');
  await look('deck-editor-busy', text('reportEditor.background'));
  control.paceJobs(0);
  await look('deck-editor-answer', button('reportEditor.history'));

  await press('reportEditor.history');
  await look('deck-versions', text('reportEditor.undo'));
  await press('reportEditor.undo');
  await look('deck-undo', text('editor.restoreConfirm'));
  // Indexes start at 0: the restore question is the second dialog, above the versions. Once it is
  // gone, the next Escape closes the first.
  await leave(dialog.nth(1));
  await leave(dialog);
  await leave(page.getByRole('textbox', { name: t('reportEditor.placeholder') }));
  await leave(page.getByTestId('portrait-presentation-story'));
});

test('landscape slides and their editor', async ({ tour }) => {
  const { page, control, language, open, tab, button, press, text, look, leave } = tour;
  control.refuse('/slides/2', {}, 1);
  const heal = control.garble(/\/editor$/);
  await open();
  await tab('tab.pulse');
  await page.getByText(REPORT_TITLES.week[language]).click();
  await look('slides', button('notif.presentationRetrySlide'));
  await page
    .getByRole('button', { name: tour.pattern('notif.presentationOpenSlide') })
    .first()
    .click();
  await look('slides-zoom', page.getByRole('dialog'));
  await leave(page.getByRole('dialog'));

  await press('notif.storyEdit');
  await look('deck-editor-failed', button('reportEditor.retry'));
  // Nothing is pressed after this: the editor has to recover by itself, whereas the settings below
  // need `dash.retry`.
  heal();
  await look('deck-editor-landscape', text('reportEditor.title'));
  const reconnect = control.cut(/GET \S+\/report-schedules$/);
  await press('schedule.settings');
  await look('deck-settings-failed', text('common.unexpectedError'));
  reconnect();
  await press('dash.retry');
  await look('deck-settings', text('schedule.future'));
  await leave(page.getByRole('dialog'));
  await leave(button('schedule.settings'));
  await leave(page.getByTestId('landscape-presentation-reader'));
});
