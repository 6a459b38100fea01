/*
 * Builds the final content of an assistant message from a question. A request for slides yields
 * just a text and an orientation, because the deck is drawn later from the message. Other
 * questions go to `analyse`, and its result is split into a short summary, a full text, widgets
 * and prompts to ask next. Without a topic or summary, the plain text and the prompts are all that
 * is returned. A requested CSV joins the dialog's files at once, before the answer itself is
 * finished.
 */
import { randomUUID } from 'node:crypto';
import { analyse, type Asker } from '../../../analyst/analyse.ts';
import { toCsv } from '../../../analyst/csv.ts';
import { asksForFile } from '../../../analyst/question.ts';
import { say } from '../../../language.ts';
import { answerFile } from '../dialog.ts';
import type { StoredDialog, StoredMessage } from '../records.ts';
import { PHRASES } from './phrases.ts';
import { answerWidgets } from './widgets.ts';

export type FinalAnswer = Omit<StoredMessage, 'id' | 'created_at' | 'role'>;

const ASKS_FOR_DECK = /presentation|deck|slides|story|презентаци|слайд|сторис|taqdimot|sunum/i;
/**
 * Tested after ASKS_FOR_DECK has matched, so "portrait" alone makes no deck, while "portrait
 * slides" makes a portrait one.
 */
const ASKS_FOR_STORY = /story|portrait|сторис|вертикальн/i;

/** The answer as it stands after verification, which corrects answers on revenue and doubts those on reviews. */
export function analystAnswer(question: string, asker: Asker, dialog: StoredDialog): FinalAnswer {
  const { language } = asker;
  const phrase = (name: keyof typeof PHRASES) => say(PHRASES[name], language);
  if (ASKS_FOR_DECK.test(question)) {
    return {
      text: PHRASES.deckReady,
      deck: ASKS_FOR_STORY.test(question) ? 'portrait' : 'landscape',
    };
  }

  const { topic, text, presentation, table } = analyse(question, asker);
  const followups = [
    ...presentation.followups.slice(0, 2).map(({ prompt }) => prompt),
    phrase('makeDeck'),
  ];
  const { summary, metrics, hypotheses = [] } = presentation;
  if (!topic || !summary) return { text, extras: () => ({ followups }) };

  const files = asksForFile(question)
    ? [
        {
          id: randomUUID(),
          path: `results/${topic}-${dialog.files.length + 1}.csv`,
          mime: 'text/csv',
          bytes: Buffer.from(toCsv(table)),
        },
      ]
    : [];
  dialog.files.push(...files);
  // Cuts by length, so it relies on the analyst's text starting with the summary word for word.
  const details = text.slice(summary.length).trim();
  const full = [
    `## ${phrase('figures')}`,
    '{{widget:1}}',
    details,
    `## ${phrase('method')}`,
    metrics?.[0]?.method,
  ].join('\n\n');
  const verifications = {
    revenue: { status: 'fixed', previous: { short: withWrongFigure(summary), full } },
    reviews: { status: 'unconfirmed', issues: [phrase('unconfirmed')] },
    bestSellers: { status: 'ok' },
    comparePoints: { status: 'ok' },
  };
  return {
    text: summary,
    verification: verifications[topic],
    widgets: () => answerWidgets(presentation, language),
    extras: () => ({
      full,
      followups,
      offer_assignment: dialog.assignment_id ? null : phrase('offer'),
      hypotheses: hypotheses.map((one) => one.text),
      files: files.map(answerFile),
    }),
  };
}

/**
 * Changes the first digit to a different one that is never 0: "1250" becomes "2250", and a leading
 * 9 becomes 1. Text without digits stays as it is.
 */
const withWrongFigure = (text: string) =>
  text.replace(/\d/, (digit) => String((Number(digit) % 9) + 1));
