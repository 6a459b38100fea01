/*
 * Takes the dashboard's inline editor through pinned requests, a change job in its successive
 * states, the revisions, and an exchange of questions with the AI. The pace of the jobs drives
 * both tests: the first holds them back and moves them step by step, to catch states that would
 * otherwise pass too fast, while the second lets them run. States are recognised by the test id of
 * the status line, and the typed requests come from `requestsIn` in the tour's language.
 */
import { expect } from '../support/client.ts';
import { send } from './composing.ts';
import { requestsIn } from './editorRequests.ts';
import { test } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('pins, a running job, its result and the revisions', async ({ tour }) => {
  const { page, control, language, open, press, button, text, look, leave } = tour;
  const status = (kind: string) => page.getByTestId(`dash-editor-status-${kind}`);
  const bubble = page.getByTestId('dash-editor-bubble-input');
  const say = requestsIn(language);
  // A status line ends its second text, the current step or the number of widgets, with an ellipsis.
  const secondText = { allow: tour.shortened('editor.planStepRead', 'dashEditor.widgets') };
  // Set before the request is sent, so that the job rests in planning until `stepJobs` moves it
  // on.
  control.paceJobs(Infinity);
  await open({ as: 'marina' });
  await press('dash.aiEditorFab');
  await look('inline-editor', text('dashEditor.hintFeed'));
  await press('dashEditor.history');
  await look('inline-history-empty', text('editor.emptyChatTitle'));
  await leave(text('editor.emptyChatTitle'));

  await press('dashEditor.pickButton');
  await look('inline-picking', button('dashEditor.pickCancel'));
  // The position is counted from the top left corner of the catching layer, so it decides which
  // spot of the widget is picked.
  await page.getByTestId(/^dash-editor-catch/).tap({ position: { x: 70, y: 75 } });
  await look('inline-bubble', bubble);
  await bubble.fill(say.rename);
  await leave(bubble);
  await page
    .getByRole('button', { name: tour.pattern('dash.openWidgetDetails') })
    .tap({ position: { x: 200, y: 20 } });
  const detail = page.getByTestId('widget-detail');
  await look('inline-detail', page.getByTestId('dash-editor-dock-sheet').getByRole('textbox'));
  await press('dashEditor.pickButton');
  // The widget's content sits in an iframe, which locators of the page do not reach into, hence
  // the frame locator.
  await detail
    .frameLocator('iframe')
    .locator('[data-pelmora-cm-catch]')
    .tap({ position: { x: 200, y: 200 } });
  await bubble.fill(say.rename);
  await look('inline-detail-bubble', bubble);
  // The bubble lies over the detail, so it is left first.
  await leave(bubble);
  await leave(detail);
  await text('dashEditor.insideWidget').scrollIntoViewIfNeeded();
  await look('inline-pins', text('dashEditor.insideWidget'));

  await send(tour, say.add);
  await look('inline-planning', status('thinking'), secondText);
  control.stepJobs('change', 4);
  await look('inline-building', status('building'), secondText);
  await press('dashEditor.history');
  await look('inline-history-building', text('editor.chatBuilding'));
  await leave(text('editor.chatBuilding'));
  // The failure is arranged while the job is still held. With the pace released first, the job
  // could finish well before the failure was set.
  control.failNextJob('change');
  control.paceJobs(0);
  await look('inline-failed', status('error'), secondText);
  // The failure was for one job, so the retry runs through to done at the released pace.
  await press('dashEditor.retry');
  await look('inline-done', status('done'));
  await press('dashEditor.undo');
  await look('inline-undo', text('dashEditor.undoConfirmNote'));
  // The undo is left unconfirmed, so the change stays and the history below has something to show.
  await leave(text('dashEditor.undoConfirmNote'));

  await press('dashEditor.history', 'editor.chatViewChanges');
  // Limited to the dialog, because the dashboard behind it has widget buttons of the same name.
  await look(
    'revision',
    page
      .getByRole('dialog')
      .getByRole('button', { name: tour.pattern('dash.openWidgetDetails') })
      .first(),
  );
  await text('editor.historyBefore').click();
  await button('editor.historyRollbackDashboard').scrollIntoViewIfNeeded();
  await look('revision-end', button('editor.historyRollbackDashboard'));
  await leave(text('editor.historyCurrentPeriodNote'));
  await look('revisions', text('editor.historyTitle'));
  await leave(text('editor.historyTitle'));
  await leave(button('dashEditor.close'));
});

test('a question of the user, and one of the AI', async ({ tour }) => {
  const { page, control, language, open, press, look } = tour;
  const status = (kind: string) => page.getByTestId(`dash-editor-status-${kind}`);
  const say = requestsIn(language);
  control.paceJobs(0);
  await open({ as: 'marina' });
  await press('dash.aiEditorFab');
  await send(tour, say.question);
  await look('inline-answer', status('answer'));
  await press('dashEditor.foldAnswer');
  await expect(status('answer-line')).toBeVisible();
  // The last argument limits the refusal to one request. The press of send further down therefore
  // gets through, without the text being typed again.
  control.refuse('/change-jobs', { code: 'DASHBOARD_CHANGE_PERIOD_CONFLICT', status: 409 }, 1);
  await send(tour, say.vague);
  await look('inline-refused', tour.text('editor.otherPeriodTaskActive'));
  await press('reportEditor.send');
  await look('inline-question', status('question'));
});
