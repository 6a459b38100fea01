/*
 * Plays the scripted chat, the creation of a widget and the change of a demo widget, and passes
 * each screen or sheet to `look` under a name. Two tests start from `openOfflineDemo` on the
 * offline build; the third opens a gallery section by its URL. The steps of a test build on one
 * another, so a step left out strands those after it. The scripts also depend on the demos' data,
 * such as the widget's name and its version number.
 */
import { openOfflineDemo } from '../support/offlineDemo.ts';
import { send } from './composing.ts';
import { test } from './screenTour.ts';

// The demos' own texts are Russian in every language.
const allow = /^Russian: /;

test.describe('without a service', () => {
  test.use({ options: { staticDir: 'build/offline' } });

  test('the canned answer and its sheets', async ({ tour }) => {
    const { page, service, tab, press, text, look, leave } = tour;
    await openOfflineDemo(page, service);
    await tab('tab.chat');
    await press('chat.capabilitiesPill');
    await text('chat.trustReview').scrollIntoViewIfNeeded();
    await look('demo-answer', text('chat.trustReview'), { allow });
    await text('chat.trustReview').click();
    await look('demo-verify', text('chat.verifyIntro'), { allow });
    await leave(text('chat.verifyIntro'));
    await press('chat.likeTitle');
    await look('demo-like', text('chat.likeFast'), { allow });
    await leave(text('chat.likeFast'));
    await press('chat.dislikeTitle');
    await look('demo-dislike', text('chat.dislikeWrongDataSub'), { allow });
    await press('chat.dislikeWrongData');
    // Choosing a reason closes the sheet by itself, so there is no `leave` here. Without the wait,
    // the next message could be typed while the sheet is still closing.
    await page.getByRole('dialog').waitFor({ state: 'hidden' });
    await send(tour, '7215');
    // `drawnTexts` gives lines only to text inside the viewport, so the part of the answer under
    // test has to be scrolled into it first.
    await text('chat.nowMatches').scrollIntoViewIfNeeded();
    await look('demo-fix', text('chat.nowMatches'), { allow });
  });

  test('a scripted new widget', async ({ tour }) => {
    const { page, service, press, button, text, look } = tour;
    await openOfflineDemo(page, service);
    await text('dash.newWithAi').click();
    await press('mem.selectAll', 'dash.ai.sourcesNext');
    await send(tour, '1');
    await press('dash.look.create');
    await look('demo-editor', text('editor.createIntroTitle'), { allow });
    await press('editor.createSuggestion1');
    await look('demo-editor-created', button('editor.addToDashboard'), { allow });
  });
});

test.describe('in the gallery', () => {
  test.use({ options: { staticDir: 'build/gallery' } });

  test('a scripted change of a demo widget', async ({ tour }) => {
    const { page, service, language, t, press, text, look, leave } = tour;
    await page.goto(`${service.url}/?section=DemoDashboards&locale=${language}`);
    await page.getByRole('button', { name: 'Выручка по часам' }).click();
    await look('demo-widget', text('editor.editSuggestion1'), { allow });
    await page.getByText('›').click();
    await look('demo-placements', text('editor.wherePublished'), { allow });
    await leave(text('editor.wherePublished'));
    await press('editor.editSuggestion1');
    await look('demo-scope', text('editor.scopeApplyLocal'), { allow });
    await press('editor.scopeApplyAll');
    // The text with `v: 4` marks the end of the scripted change. Looking earlier could catch the
    // widget halfway through it.
    await page.getByText(t('editor.afterVersion', { v: 4 })).waitFor();
    await look('demo-widget-changed', text('editor.viewChange'), { allow });
    await press('editor.viewChange');
    await look('demo-comparison', text('editor.compareTitle'), { allow });
    await leave(text('editor.compareTitle'));
    // Playwright matches a name given as a string by substring and without regard to case, so
    // `exact` keeps "v4" from matching a longer label that contains it.
    await page.getByRole('button', { name: 'v4', exact: true }).click();
    await look('demo-versions', text('editor.historyTitle'), { allow });
    await leave(text('editor.historyTitle'));
  });
});
