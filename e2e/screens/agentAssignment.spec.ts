/*
 * Walks through the agent's assignments, their conditions and the agent's memory, and hands each
 * state it reaches to look under a name. Texts and buttons are found by translation key, so one
 * walk serves the tour's languages. The steps depend on each other: leave is given something on
 * the screen being left, and the next step starts from the screen underneath.
 */
import type { Locator } from '@playwright/test';
import { ask, expectAboveComposer, openAgents, ring } from './agentScreens.ts';
import { test } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

/**
 * Aligns the element with the top even if it is already in view, which scrollIntoViewIfNeeded
 * would not do. It returns the same locator so that the call can stand inside look.
 */
async function toTop(target: Locator) {
  await target.evaluate((element) => element.scrollIntoView({ block: 'start' }));
  return target;
}

test('threads in each state, a proposal and a change', async ({ tour }) => {
  const { page, control, t, press, text, button, look, leave } = tour;
  // The conditions button belongs to an open thread, so it marks the thread as the screen to
  // leave.
  const back = () => leave(button('agent.asgConditionsA11y'));
  control.paceJobs(0);
  await openAgents(tour);
  await ring(tour, 'reviews').click();
  // The subtitle gives way to the number of recipients; the card says it in full.
  await look('thread-broken', button('agent.openSources'), {
    allow: tour.shortened('agent.threadCantCheck'),
  });
  await back();
  await ring(tour, 'plan').click();
  await look('thread-paused', button('agent.asgResume'));
  await back();
  await ring(tour, 'voids').click();
  await look('thread-event', text('agent.checkedNothing'));
  await back();

  await ring(tour, 'weekly').click();
  // Waits for the thread's presentation to load before asking for a change to it.
  await text('notif.presentationPages').waitFor();
  const title = t('agent.tplWeekTitle');
  // The prefilled request already names the assignment's title; the title added after it completes
  // the sentence in the tour's language.
  await ask(tour, t('agent.asgEditDraftPrefill', { title }) + t('agent.tplWeekTitle'));
  await look('thread-change', button('agent.sharedApplyAll'));
  await toTop(text('agent.asgSegSummary'));
  await text('agent.asgSegChange').click();
  await look('thread-change-diff', text('agent.asgChangedParas'));
  await press('agent.sharedApplyAll');
  // The thread is left once the change is confirmed as applied. Reopening it then shows the change
  // as a record instead of a proposal.
  await text('agent.asgApplied').waitFor();
  await back();
  await ring(tour, 'weekly').click();
  await look('thread-change-record', text('agent.changeRecordSeen'));
  await back();

  await ask(tour, `${t('agent.tplKassaPrompt')}.`);
  await button('agent.asgLaunch').waitFor();
  // The end of the card's test id isn't known to the test, so it is matched by its beginning.
  await toTop(page.getByTestId(/^assignment-card-/));
  await look('dialog-proposal', button('agent.asgLaunch'));
  await press('agent.asgLaunch');
  await expectAboveComposer(tour, page.getByTestId('agent-enabled-open'));
  // The new ring on the covered home fits its label only once it is shown.
  const newRing = { allow: tour.shortened('agent.tplDropTitle', 'agent.building') };
  await look('dialog-launched', text('agent.enabledFirstCheck'), newRing);
  // The launched assignment's thread opens on top of the dialog, so two screens have to be left
  // later to reach the home.
  await page.getByTestId('agent-enabled-open').click();
  await look('thread-countdown', text('agent.cdNextCheckIn'), newRing);
  // Holds the job that Run now is about to start. At the earlier pace of 0 it could finish before
  // the building state is looked at, here and again on the home.
  control.paceJobs(Infinity);
  await press('agent.asgRunNow');
  await look('thread-building', text('agent.cdBuilding'), newRing);
  await back();
  // The first step back left the thread; this one leaves the dialog in which the assignment was
  // proposed.
  await leave(page.getByTestId('agent-feed'));
  await look('agent-home-building', text('agent.building'));
});

test('an assignment’s conditions', async ({ tour }) => {
  const { page, press, text, button, look, leave } = tour;
  // Locators are resolved at each use, so this is whichever dialog is last on the page at that
  // moment, not one particular sheet.
  const sheet = page.getByRole('dialog').last();
  await openAgents(tour);
  await ring(tour, 'weekly').click();
  await press('agent.asgConditionsA11y');
  await look('assignment', text('agent.iconCaption'));
  await press('agent.iconEditA11y');
  // The catalogue names its icons in Russian and English only.
  await look('assignment-icon', button('agent.iconCat.fit'), { allow: /^English/ });
  await leave(sheet);

  await look('assignment-schedule', await toTop(page.getByTestId('assignment-schedule')));
  await press('agent.asgPause');
  await look('assignment-pause', text('agent.pauseAskHint'));
  await press('agent.pauseTomorrow');
  // The note alone is too small a target: two levels up is the block around it, which is brought
  // to the top whole.
  await toTop(text('agent.pausedUntilNote').locator('../..'));
  await look('assignment-paused', text('agent.pausedUntilNote'));
  await look('assignment-recipients', await toTop(text('agent.sharedRecipients')));
  await look('assignment-condition', await toTop(text('agent.asgFullCondition')));
  // Deletion goes as far as its question and is then abandoned, so the assignment stays. What
  // follows leaves the sheet, the conditions and the thread, in that order.
  await press('agent.asgDelete');
  await look('assignment-delete', text('agent.asgDeleteHint'));
  await leave(sheet);
  await leave(text('agent.asgHow'));
  await leave(button('agent.asgConditionsA11y'));

  await ring(tour, 'voids').click();
  await press('agent.asgConditionsA11y');
  await press('agent.sharedAdd');
  // Ticks someone so that the sheet is seen with a selection; leaving it adds nobody.
  await sheet.getByRole('checkbox').first().click();
  // Initials.
  await look('assignment-add-recipient', text('agent.sharedAddRule'), { allow: /"AB"/ });
  await leave(sheet);
  // The journal's closing text shows that its runs have loaded, so scrolling to their heading
  // won't be undone by late content.
  await text('agent.jrKeep').waitFor();
  await look('assignment-journal', await toTop(text('agent.asgRuns')));
  await text('agent.jrProblems').click();
  await look('assignment-journal-problems', text('agent.jrKeep'));
  await leave(text('agent.asgHow'));
  await leave(button('agent.asgConditionsA11y'));

  await ring(tour, 'stock').click();
  await press('agent.asgConditionsA11y');
  await look('assignment-of-another', await toTop(text('agent.sharedRecipients')));
  // The name is matched in part, so the row marked as the user's own is found whatever name
  // precedes the mark.
  await page.getByRole('button', { name: `· ${tour.t('agent.sharedYou')}` }).click();
  await look('assignment-mute', button('agent.sharedMute'));
  await leave(sheet);
});

test('the agent’s memory', async ({ tour }) => {
  const { page, control, open, tab, press, text, button, look, leave } = tour;
  // The service answers, but with a number where the list of entries belongs. The page has to
  // treat that as a failed load. After heal the retry gets the real answer.
  const heal = control.garble(/GET .*agent\/memory$/, { entries: 7 });
  await open();
  await tab('tab.profile');
  await press('agent.memTitle');
  await look('memory-failed', text('agent.memLoadError'));
  heal();
  await press('chat.retry');
  await look('memory', text('agent.memFooter'));
  await press('agent.memAdd');
  await look('memory-add', text('agent.memAttachHint'));
  await leave(text('agent.memAttachHint'));
  await press('agent.memActions');
  await look('memory-forget', button('agent.memForget'));
  await leave(page.getByRole('dialog'));
  await leave(text('agent.memFooter'));
});
