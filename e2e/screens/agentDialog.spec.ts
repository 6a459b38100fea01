/*
 * Takes an agent's dialog through its slow, stopped, failed and finished states, and a release
 * through its story, review and rating. Jobs are held with a pace of Infinity to look at the
 * waiting states and let go with 0 to reach the results. Scrolling matters throughout, because
 * answers grow below the composer and have to be brought clear of it.
 */
import { QUESTIONS } from '../../service/analyst/phrases.ts';
import { PHRASES } from '../../service/groups/agent/answers/phrases.ts';
import { say } from '../../service/language.ts';
import { expect } from '../support/client.ts';
import { runAsAgentOnlyBuild } from '../support/patchCode.ts';
import { ask, dialogRow, expectAboveComposer, openAgents, ring } from './agentScreens.ts';
import { test } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('a dialog from the question to the verified answer', async ({ tour }) => {
  const { page, control, t, press, text, button, look, leave } = tour;
  const feed = page.getByTestId('agent-feed');
  control.paceJobs(Infinity);
  // The clock is installed and the build patched before openAgents, so that both are in force when
  // the page starts.
  await page.clock.install();
  await runAsAgentOnlyBuild(page);
  await openAgents(tour);
  // The dialog's own request fails until heal is called, which makes the retry below succeed.
  const heal = control.gateway(/GET .*dialogs\/menu/);
  await dialogRow(tour, 'menu').click();
  await look('dialog-failed', text('agent.loadError'));
  heal();
  await press('chat.retry');
  await look('dialog-file', button('agent.deckShare'));

  await ask(tour, t('agent.exRevenue'));
  // The page must have asked about its job at least once before time is skipped, otherwise the
  // wait might not have begun. The job is held, so 40 seconds later the answer is still due and
  // the long wait is announced.
  await expect.poll(() => control.requests(/GET .*agent\/jobs\/./).length).toBeGreaterThan(0);
  await page.clock.fastForward(40_000);
  await expectAboveComposer(tour, text('agent.longWait'));
  await look('dialog-long-wait', text('agent.longWait'));
  await press('chat.stop');
  await look('dialog-stopped', text('agent.stopped'));

  // One request to start a job is refused, so resuming shows the maintenance notice and the retry
  // after it is accepted. The pace is already 0 by then, which lets the accepted job finish.
  control.refuse(/POST .*agent\/jobs$/, { code: 'CLAUDE_PROVIDER_UNAVAILABLE', status: 503 }, 1);
  control.paceJobs(0);
  await press('agent.asgResume');
  await expectAboveComposer(tour, button('chat.retry'));
  await look('dialog-maintenance', text('agent.techTitle'));
  await press('chat.retry');
  // The answer's widget is drawn in a frame of its own; an amount inside it shows that it has
  // rendered.
  await page.getByTestId('answer-widget').contentFrame().getByText('₸').first().waitFor();
  await look('dialog-answer', button('agent.verifyWhatChanged'));
  await press('agent.more');
  await button('agent.offerTitle').scrollIntoViewIfNeeded();
  await look('dialog-answer-end', button('agent.offerTitle'));
  await press('agent.verifyWhatChanged');
  await look('dialog-corrections', text('agent.changesLead'));
  await leave(text('agent.changesLead'));

  await ask(tour, say(QUESTIONS.reviews, tour.language));
  await text('agent.verifyUnconfirmed').scrollIntoViewIfNeeded();
  await look('dialog-unconfirmed', text('agent.verifyUnconfirmed'));

  await ask(tour, say(PHRASES.makeDeck, tour.language));
  await expectAboveComposer(tour, button('agent.deckSlideA11y'));
  await look('dialog-deck', button('agent.deckSlideA11y'));
  // A press is cancelled while the feed still scrolls to the answer.
  await expect(async () => {
    // Presses again only while the viewer is closed, as an attempt may have opened it just after
    // its wait ran out.
    if (!(await page.getByText('1 / 5').count())) await press('agent.deckSlideA11y');
    await expect(page.getByText('1 / 5')).toBeVisible({ timeout: 3000 });
  }).toPass({ timeout: 30_000 });
  await look('dialog-deck-viewer', page.getByText('1 / 5'));
  // The viewer lies over the dialog, so it is left first and the feed second.
  await leave(page.getByText('1 / 5'));
  await leave(feed);

  await page.getByRole('button', { name: 'Pelmora AI' }).click();
  await look('dialog-service', button('release.broadcast.button'));
  await leave(text('agent.serviceReadonly'));
});

test('a release’s story, its review and its rating', async ({ tour }) => {
  const { page, control, t, press, text, button, look, leave } = tour;
  const story = page.getByTestId('portrait-presentation-story');
  const firstSlide = page.getByRole('button', { name: t('agent.deckSlideA11y', { n: 1 }) });
  // Holds the review that the question will start, so that its waiting state can be seen.
  control.paceJobs(Infinity);
  await openAgents(tour);
  await ring(tour, 'weekly').click();
  await look('thread-release', firstSlide);
  await firstSlide.click();
  // Tours in Russian, Kazakh and Kyrgyz type the Russian question, the others the English one.
  await story
    .getByRole('textbox')
    .fill(/ru|kk|ky/.test(tour.language) ? 'Добавь списания' : 'Add waste');
  await look('story-question', button('agent.reviewUnpin'));
  await press('reportEditor.send');
  await look('story-question-sent', button('agent.reviewInChat'));
  await press('agent.reviewInChat');
  await look('review-waiting', text('agent.reviewWaiting'));

  control.paceJobs(0);
  // The review grows after the feed has scrolled to it.
  await expectAboveComposer(tour, button('agent.asgApply'));
  await look('review-done', button('agent.asgApply'));
  await press('agent.asgApply');
  await look('review-applied', button('agent.reviewRebuildToday'));

  await firstSlide.click();
  await story.getByRole('textbox').waitFor();
  // Each click on the right side moves the story on, until the rating question appears after the
  // end. The loop doesn't need to know how many slides there are.
  await expect(async () => {
    await page.mouse.click(340, 300);
    await expect(text('agent.rateAsk')).toBeAttached({ timeout: 300 });
  }).toPass();
  // The controls fade in; the picture waits until they are fully opaque.
  await expect(button('common.close').locator('..')).toHaveCSS('opacity', '1');
  await look('story-rating', text('agent.rateAsk'));
  // Index 2 is the third rating, one that leads to the question of what to fix.
  await page.getByRole('radio').nth(2).click();
  await look('story-rating-talk', text('agent.rateAskFix'));
  await leave(story);
});
