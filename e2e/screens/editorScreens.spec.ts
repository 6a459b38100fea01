/*
 * Covers the full editor in three settings: the creation of a dashboard with AI, the editor screen
 * of an existing one, and the widget editor in the gallery build. The first two run in the client
 * and the last on its own static files, which is why the options are set per group. In each,
 * requests from `requestsIn` start jobs, and `control` decides when those advance, fail or finish.
 * A state has to be looked at before the next call to `control` moves the job past it.
 */
import type { Locator } from '@playwright/test';
import { expect } from '../support/client.ts';
import { openSignedInSection } from '../support/gallerySession.ts';
import { attachPhotoAndFile, send } from './composing.ts';
import { requestsIn } from './editorRequests.ts';
import { test } from './screenTour.ts';

test.describe('in the client', () => {
  test.use({ options: { scene: { widgets: 1 } } });

  test('a new dashboard with AI, and its library', async ({ tour }) => {
    const { page, control, language, open, press, button, text, look, leave } = tour;
    // The new dashboard's name in the header below, and a placeholder whose Russian wording is settled.
    const fixed = tour.shortened('dash.newDashboard', 'editor.inputThinking');
    const lookOverFeed = (name: string, shown: Locator) => look(name, shown, { allow: fixed });
    // Holds the jobs from the start, so that the planning stage is still there when the stages are
    // unfolded.
    control.paceJobs(Infinity);
    await open();
    await press('dash.pickerTitle');
    await text('dash.newDashboard').click();
    await text('dash.newWithAi').click();
    await press('mem.selectAll');
    await look('create-points', text('dash.ai.sourcesHint'));
    await press('dash.ai.sourcesNext');
    await look('create-request', text('dash.ai.heroTitle'));
    await send(tour, requestsIn(language).add);
    await press('dash.look.accentGreen');
    await look('create-look', text('dash.look.heading'));
    await press('dash.look.create');
    await press('editor.chatAllStages');
    await lookOverFeed('editor-planning', text('editor.planStepVerify'));
    control.stepJobs('change', 6);
    await lookOverFeed('editor-building', text('editor.chatBuilding'));
    // Comes before the pace is released, since the running job is the one that has to fail.
    control.failNextJob('change');
    control.paceJobs(0);
    await lookOverFeed('editor-failed', button('editor.chatRetryTask'));

    await press('editor.openTemplates');
    // The cards are found by the period they show. Several can show the same one, so the first
    // inside the dialog is taken.
    const card = page
      .getByRole('dialog')
      .getByText(tour.t('dash.ai.period.day'), { exact: true })
      .first();
    await lookOverFeed('editor-library', card);
    await card.click();
    const full = page.getByRole('button', { name: tour.pattern('editor.openWidgetFull') });
    await lookOverFeed('editor-library-preview', full);
    await full.click();
    // The button of the preview serves as the sign of which layer is on top: hidden while the
    // detail is open, and back once Escape has closed it. Without the second check, `leave(full)`
    // could run while the detail is still closing.
    await expect(full).toBeHidden();
    await lookOverFeed('editor-library-detail', button('editor.addToDashboard'));
    await page.keyboard.press('Escape');
    await expect(full).toBeVisible();
    await leave(full);
    await leave(page.getByRole('dialog'));
    await leave(button('editor.openTemplates'));
  });

  test('the editor screen', async ({ tour }) => {
    const { page, control, language, open, press, button, text, look, leave } = tour;
    const say = requestsIn(language);
    control.paceJobs(0);
    await open();
    await press('dash.aiEditorFab');
    await look('editor-empty', text('editor.emptyChatTitle'));
    // The pattern asks for a `?` right after `revisions`, so it takes requests for the list with a
    // query and not an address that goes on with a path.
    const heal = control.garble(/revisions\?/);
    await press('editor.historyTitle');
    await look('revisions-failed', text('editor.historyLoadError'));
    heal();
    // The error text is itself the retry button, so the reply has to be healed before it is
    // pressed.
    await press('editor.historyLoadError');
    await look('revisions-empty', text('editor.historyEmpty'));
    await leave(text('editor.historyTitle'));

    await attachPhotoAndFile(tour);
    await send(tour, say.vague);
    const asking = page.getByPlaceholder(tour.t('editor.inputAnswer'));
    await look('editor-question', asking);
    // The vague request makes the editor ask back. Taking the first option offered is the answer
    // that lets the job finish.
    await page.getByTestId('editor-options').getByRole('button').first().click();
    await look('editor-done', text('editor.chatChangesReady'));
    await send(tour, say.redraw);
    await look('editor-choose-design', text('editor.chatChooseSubtitle'));
    // Being visible is not enough here: the check fails if the action is rendered but lies outside
    // the viewport.
    await expect(button('dash.choicePendingAction')).toBeInViewport();
  });
});

test.describe('in the gallery, as no screen opens it', () => {
  // Replaces the static files for this group alone; the tests above keep the client.
  test.use({ options: { staticDir: 'build/gallery', scene: { widgets: 1 } } });

  test('the widget editor', async ({ tour }) => {
    const { page, service, control, language, t, press, text, look, leave } = tour;
    // The initial of "You" in Kyrgyz is also a Russian word.
    const lookAtTurn = (name: string, shown: Locator) =>
      look(name, shown, { allow: /^Russian: "С"$/ });
    const { rename } = requestsIn(language);
    control.paceJobs(Infinity);
    // The locale travels with the section's name as one more query parameter, because this test
    // does not go through the tour's `open`.
    await openSignedInSection(page, service, `WidgetEditor&locale=${language}`);
    await look(
      'widget-editor',
      page.getByRole('button', { name: tour.pattern('dash.openWidgetDetails') }),
    );
    await text('editor.previewSurfaceDesktop').click();
    await text('editor.openDesktopDetail').click();
    await look('widget-editor-desktop', text('editor.closeDesktopDetail'));
    await press('editor.collapsePreview');
    await look('widget-editor-suggestions', text('editor.versionHintNote'));
    await send(tour, rename);
    // `send` can return before the client has asked for the job. Polling until a request is seen
    // makes sure that there is a job for `stepJobs` to move.
    await expect.poll(() => control.requests('/widget-agent-jobs/')).not.toEqual([]);
    control.stepJobs('widget', 2);
    await lookAtTurn('widget-editor-review', text('editor.surfaceScopeDesktop'));
    // The code picks the kind of failure: it is expected to show as the text on a rejected visual
    // review.
    control.failNextJob('widget', 'WIDGET_VISUAL_REVIEW_REJECTED');
    control.paceJobs(0);
    await lookAtTurn('widget-editor-failed', text('editor.visualReviewRejected'));
    // No text is typed before this second send, and it leads to version 2. The pace is already
    // released, so no steps are needed.
    await press('reportEditor.send');
    await lookAtTurn(
      'widget-editor-answered',
      page.getByText(t('editor.changeAppliedVersion', { v: 2 })),
    );
    await press('editor.historyTitle');
    await lookAtTurn('widget-editor-versions', page.getByRole('dialog'));
    await leave(page.getByRole('dialog'));
  });
});
