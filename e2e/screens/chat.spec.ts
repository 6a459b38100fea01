/*
 * Tours the chat: a question with its progress, answer and sheets, then the history, then a first
 * visit. The first test moves the job along step by step, so the states between question and
 * answer stand still long enough to be looked at. Later steps build on the conversation left by
 * earlier ones.
 */
import { QUESTIONS } from '../../service/analyst/phrases.ts';
import { expect } from '../support/client.ts';
import { attachPhotoAndFile, send } from './composing.ts';
import { test } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

/**
 * The words that ask for the answer as a file, in each of the tour's languages. They are added to
 * the question and later serve to find that question in the conversation.
 */
const FILE = {
  en: 'as a file',
  ru: 'файлом',
  ky: 'файл менен',
  kk: 'файлмен',
  uz: 'fayl qilib',
  tr: 'dosya olarak',
};

test('a question, its answer and the sheets of an answer', async ({ tour }) => {
  const { page, control, language, open, tab, press, button, text, look, leave } = tour;
  const list = page.getByTestId('chat-conversation');
  // No job advances by itself from here on; stepJobs moves it until the pace is set to 0.
  control.paceJobs(Infinity);
  await open();
  await tab('tab.chat');
  await button('chat.resume').waitFor();
  await look('chat-welcome', button('chat.resume'));

  await attachPhotoAndFile(tour);
  await send(tour, `${QUESTIONS.revenue[language]} ${FILE[language]}`);
  // The steps are given once the page is known to be following the job.
  await expect.poll(() => control.requests(/GET .*chat\/jobs\/./)).not.toEqual([]);
  control.stepJobs('chat', 2);
  await page.getByRole('button', { name: tour.t('chat.progressDetails') }).click();
  await look('chat-progress', text('chat.planTitle'));
  // The third step brings the answer, and the request to /read shows that the page has received
  // and displayed it. The file is still being made, which is why stopping now leaves an answer
  // with a failed file.
  control.stepJobs('chat', 1);
  await expect.poll(() => control.requests('/read'), { timeout: 20_000 }).toHaveLength(1);
  await look('chat-answer', page.getByTestId('answer-chart-area'));
  await press('chat.stop');
  await button('chat.retryFile').scrollIntoViewIfNeeded();
  await look('chat-file-failed', text('chat.filesFailed'));
  // The pace changes before the retry, so the file's new job runs to its end and the attachment
  // appears.
  control.paceJobs(0);
  await press('chat.retryFile');
  await list.getByText('pelmora.csv').waitFor();
  await press('chat.details');
  await button('chat.copyAnswer').scrollIntoViewIfNeeded();
  await look('chat-details', button('chat.less'));

  await list
    .getByRole('button', { name: tour.t('chat.metricPassport') })
    .first()
    .click();
  await look('chat-passport', text('chat.verified'));
  await leave(text('chat.verified'));
  await press('chat.dislikeTitle');
  await look('chat-feedback', text('chat.dislikeSlow'));
  await leave(text('chat.dislikeSlow'));
  await press('chat.shareAnswer');
  await look('chat-export', text('chat.exportIntro'));
  await leave(text('chat.exportIntro'));

  // Selecting the question's text is what brings up the offer to quote it.
  await list.getByText(FILE[language]).selectText();
  await press('chat.quote');
  await look('chat-quote', text('chat.quotedReply'));
  // The failure is armed before sending, since it applies to the next chat job.
  control.failNextJob('chat', 'CHAT_VERIFICATION_UNAVAILABLE');
  await send(tour, QUESTIONS.reviews[language]);
  await look('chat-failed', text('chat.errVerificationUnavailable'));
  // The button that leads to the end is hidden, so the conversation has followed the failed answer
  // down.
  await expect(page.getByTestId('chat-scroll-to-bottom')).toBeHidden();
});

test('the history', async ({ tour }) => {
  const { page, control, language, open, tab, press, button, text, look, leave } = tour;
  // The comma after the question ties the name to a row of the history, where more text follows
  // it.
  const row = (question: string) => page.getByRole('button', { name: `${question},` });
  await open();
  await tab('tab.chat');
  await press('chat.historyTitle');
  await look('chat-history', button('chat.conversationActions'));
  await press('chat.conversationActions');
  await look('chat-history-menu', text('chat.rename'));
  await text('chat.rename').click();
  await look('chat-rename', button('common.save'));
  await leave(button('common.save'));
  await press('chat.conversationActions');
  await text('chat.files').click();
  await look('chat-files', text('chat.noFiles'));
  await leave(text('chat.noFiles'));
  await page.getByPlaceholder(tour.t('chat.historySearch')).fill('zzz');
  await look('chat-history-no-match', text('chat.historyEmpty'));
  await leave(text('chat.historyEmpty'));

  // The pattern needs something after the slash, so the history's list still loads and opening one
  // conversation fails.
  const heal = control.gateway(/GET .*conversations\/./);
  await press('chat.historyTitle');
  await row(QUESTIONS.revenue[language]).click();
  await look('chat-load-failed', text('chat.loadConversationError'));
  heal();
  await press('chat.retry');
  // The chart may lie below the visible part of the answer, so it is scrolled to before being
  // looked at.
  await page.getByTestId('answer-chart-donut').scrollIntoViewIfNeeded();
  await look('chat-donut', page.getByTestId('answer-chart-donut'));
  await press('chat.historyTitle');
  await row(QUESTIONS.reviews[language]).click();
  await page.getByTestId('answer-chart-bar').scrollIntoViewIfNeeded();
  await look('chat-bars', page.getByTestId('answer-chart-bar'));
});

test('a first visit', async ({ tour }) => {
  const { control, open, tab, press, button, text, look, leave } = tour;
  control.paceJobs(0);
  await open({ org: 'tal' });
  await tab('tab.chat');
  await button('chat.capabilitiesPill').waitFor();
  await look('chat-first-visit', button('chat.capabilitiesPill'));
  // The empty history has to come first: pressing the capabilities button below starts a
  // conversation.
  await press('chat.historyTitle');
  await look('chat-history-empty', text('empty.chatsTitle'));
  await leave(text('empty.chatsTitle'));
  await press('chat.capabilitiesPill');
  // One request to /read means that the answer has arrived, so the sheet of capabilities is looked
  // at complete.
  await expect.poll(() => control.requests('/read'), { timeout: 20_000 }).toHaveLength(1);
  await look('chat-capabilities', button('chat.copyAnswer'));
});
