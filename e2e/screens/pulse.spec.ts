/*
 * Tours the pulse tab: the feed with its kinds of notification, the empty state, an existing
 * report schedule and the making of a new one. Notifications are found by the phrases that the
 * service itself uses, in the tour's language, so a change of wording there needs no change here.
 * Schedule pages open as sheets over one another, and the upper one is addressed as the second
 * dialog. In the last test the jobs are held, made to fail and released twice: once for the theme
 * and once for the report preview.
 */
import { notificationFeed } from '../../service/groups/assistant/notificationFeed.ts';
import { NOTICES, REPORT_TITLES } from '../../service/groups/assistant/notificationPhrases.ts';
import { choosePicture } from '../support/choosePicture.ts';
import { test, type Tour } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

/**
 * Opens the app itself, so faults and the pace of jobs have to be set before it is called if the
 * first load should meet them.
 */
async function openSchedules({ open, tab, text }: Tour) {
  await open();
  await tab('tab.pulse');
  await text('pulse.schedules').click();
}

test('the feed and its notifications', async ({ tour }) => {
  const { page, control, language, open, tab, press, text, look, leave } = tour;
  const { title, body } = NOTICES.finished;
  // The same text goes in as both `ru` and `en`, so whichever of the two is shown, it is in the
  // tour's language. On a Kyrgyz tour both hold the Kyrgyz title and body.
  const signal = { title: title[language], body: body[language] };
  control
    .stateOf(notificationFeed)
    .deliver('mindal', { kind: 'trigger', texts: { ru: signal, en: signal } });
  // One pattern breaks both lists of the tab. The `$` keeps it to the lists themselves: a path
  // ending in `/notifications` matches, and one that goes on after it does not.
  const heal = control.gateway(/GET \S+\/(notifications|report-schedules)$/);
  await open();
  await tab('tab.pulse');
  await look('pulse-failed', text('notif.loadErrorTitle'));
  heal();
  await press('dash.retry');
  await look('pulse-feed', text('common.today'));

  await press('pulse.configureIcon');
  await look('pulse-trigger-icon', text('pulse.triggerAvatarTitle'));
  await leave(text('pulse.triggerAvatarTitle'));

  await page.getByText(NOTICES.trouble.title[language]).click();
  // A brand, written alike in every language.
  await look('pulse-digest', text('mng.digest.lead'), { allow: /2ГИС/ });
  await leave(text('mng.digest.lead'));

  await page.getByText(REPORT_TITLES.month[language]).click();
  await look('pulse-preparation', text('notif.preparationRetrying'));
  await leave(text('notif.preparationRetrying'));

  await page.getByText(NOTICES.news.title[language]).click();
  await look('pulse-text', page.getByRole('dialog'));
  await leave(page.getByRole('dialog'));
});

test('an empty pulse', async ({ tour }) => {
  const { open, tab, text, look } = tour;
  // This organisation has neither notifications nor schedules, so both empty states can be seen
  // without any faults.
  await open({ org: 'tal' });
  await tab('tab.pulse');
  await look('pulse-empty', text('pulse.emptyFeedTitle'));
  await text('pulse.schedules').click();
  await look('schedules-empty', text('pulse.emptySchedulesTitle'));
});

test('a schedule and its pages', async ({ tour }) => {
  const { page, t, button, press, text, look, leave } = tour;
  // `nth` counts from zero, so this is the second dialog. A locator is resolved each time it is
  // used, so it can be defined before any sheet is open and serves for the repeat sheet and the
  // deletion alike.
  const sheetOnTop = page.getByRole('dialog').nth(1);
  const heal = tour.control.gateway('/eligible-recipients');
  await openSchedules(tour);
  await look('schedules', button('pulse.editAutomation'));
  await press('pulse.editAutomation');
  await look('schedule', text('pulse.retryRecipientAccess'));
  // Lifted only after the failure was looked at, and before the retry is pressed.
  heal();
  await press('pulse.retryRecipientAccess');

  await press('schedule.locations');
  await look('schedule-locations', text('pulse.allLocations'));
  await leave(button('common.done'));

  await press('schedule.preview');
  await look('schedule-design-portrait', text('schedule.example'));
  await leave(text('schedule.example'));
  // Changes the orientation, so the same preview button opens the landscape design the second
  // time. The change is not saved, which matters at the end of the test.
  await text('pulse.horizontal').click();
  await page.getByTestId('report-theme-row').scrollIntoViewIfNeeded();
  await look('schedule-appearance', text('schedule.appearance'));
  await press('schedule.preview');
  await look('schedule-design-landscape', text('schedule.example'));
  await leave(text('schedule.example'));

  await press('schedule.when');
  await look('schedule-time', text('pulse.monthlyFixedDayHint'));
  await press('schedule.repeat');
  await look('schedule-repeat', text('pulse.everyWeek'));
  // The choice of repetition lies over the time sheet, so the upper dialog goes first and the
  // sheet below it next.
  await leave(sheetOnTop);
  await leave(text('schedule.repeat'));

  await press('pulse.changeRecipients');
  const search = page.getByPlaceholder(t('pulse.recipientSearch'));
  await look('schedule-recipients', search);
  await leave(search);

  await press('pulse.deleteReport');
  await look('schedule-delete', button('common.remove'));
  // Leaves the deletion unconfirmed, so the schedule is still there to look at.
  await leave(sheetOnTop);
  await look('schedule-end', text('schedule.ai'));
  // The orientation changed above is still unsaved, so Escape asks about discarding instead of
  // closing.
  await page.keyboard.press('Escape');
  await look('schedule-unsaved', text('schedule.discard'));
  await leave(text('schedule.discard'));
});

test('a new schedule, its icon, its theme and its first version', async ({ tour }) => {
  const { page, control, t, button, press, text, look, leave } = tour;
  control.paceJobs(Infinity);
  await openSchedules(tour);
  await press('pulse.create');
  await look('schedule-menu', text('pulse.createTriggerHint'));
  await press('pulse.createSchedule');
  await look('schedule-new', text('schedule.question'));
  await page.getByRole('textbox', { name: t('schedule.question') }).fill('Mindal');

  await press('pulse.scheduleAvatar');
  await look('schedule-symbol', text('schedule.avatarColor'));
  await text('schedule.avatarLetters').click();
  await look('schedule-letters', page.getByPlaceholder(t('schedule.twoLetters')));
  await text('schedule.avatarPhoto').click();
  await look('schedule-photo', text('schedule.photo'));
  await choosePicture(page, () => press('schedule.photo'));
  await look('schedule-crop', text('profile.cropHint'));
  // The crop is the second dialog, over the sheet of the icon. It is left without being confirmed,
  // and then the sheet itself.
  await leave(page.getByRole('dialog').nth(1));
  await leave(text('schedule.photo'));

  await page.getByTestId('report-theme-row').scrollIntoViewIfNeeded();
  await look('schedule-themes', text('schedule.themePoster'));
  await page.getByTestId('report-theme-custom').click();
  await look('theme-form', text('schedule.themeRequestHint'));
  await page.getByRole('textbox', { name: t('schedule.themeRequest') }).fill('Mindal');
  // The job is still held when it is started, so the building state can be looked at first.
  // Releasing the pace then lets it run into this failure, and the retry succeeds because the
  // failure was for one job.
  control.failNextJob('report-theme', 'THEME_FAILED');
  await press('schedule.themeBuild');
  await look('theme-building', text('schedule.themeBuilding'));
  control.paceJobs(0);
  await look('theme-failed', text('schedule.themeFailed'));
  await press('schedule.themeRetry');
  // Waits for the second preview image, so a single finished preview does not yet count as ready.
  await look('theme-ready', page.getByTestId('report-theme-previews').locator('img').nth(1));
  await press('schedule.themeChoose');

  // The pace was released for the theme and has to be held again, or the building of the report
  // could be over before it is looked at.
  control.paceJobs(Infinity);
  control.failNextJob('report-preview', 'REPORT_FAILED');
  await press('schedule.create');
  await look('schedule-building', text('schedule.background'));
  control.paceJobs(0);
  await look('schedule-build-failed', text('schedule.failed'));
  await press('reportEditor.retry');
  await look('schedule-built', button('schedule.latest'));
  await leave(text('schedule.ready'));
});
