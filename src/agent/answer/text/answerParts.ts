/*
 * Turns the parts of an agent's answer into what the screen shows: text pieces with widgets
 * between them, decks paired with their files, suggestions, and a one-line hint. The functions
 * keep no state and don't change their input. Missing or null input leads to an empty list or
 * null, so callers can pass an answer that isn't there yet.
 */
import type { AgentAnswer, AnswerFile } from '@/api/agent/answer';
import type { AgentDeck } from '@/api/agent/deck';
import type { AgentWidget } from '@/api/agent/message';
import { oneLine } from '@/lib/oneLine';

/**
 * Being global, this pattern would carry `lastIndex` from one `exec` or `test` call to the next;
 * `split` and `replace` don't have that problem.
 */
export const WIDGET_MARKER = /\{\{\s*widget\s*:\s*(\d+)\s*\}\}/g;

export type AnswerPiece = { kind: 'text'; text: string } | { kind: 'widget'; position: number };

/** `index` is the deck's place in the answer, by which a question names it. */
export type DeckEntry = { deck: AgentDeck; file: AnswerFile | null; index: number };

export type Suggestion = { text: string; offer: boolean };

export function splitFullAnswer(full: string): AnswerPiece[] {
  // Because the marker has exactly one capture group, `split` puts text at even indexes and widget
  // numbers at odd ones: "A{{widget:2}}B" gives "A", "2", "B". Another group would break this
  // alternation.
  return full.split(WIDGET_MARKER).flatMap((part, index): AnswerPiece[] => {
    if (index % 2 === 1) return [{ kind: 'widget', position: Number(part) }];
    return part.trim() ? [{ kind: 'text', text: part.trim() }] : [];
  });
}

export function widgetAt(
  widgets: readonly AgentWidget[] | undefined,
  slot: 'short' | 'full',
  position = 1,
) {
  return widgets?.find((widget) => widget.slot === slot && widget.position === position);
}

export function widgetCaption(
  answer: AgentAnswer | null,
  { slot, position, title }: AgentWidget,
): string | null {
  // Positions count from 1, so position 2 reads `widgets[1]`.
  const plan = slot === 'short' ? answer?.short_widget : answer?.widgets?.[position - 1];
  return [title, plan?.title, plan?.show].map(oneLine).find(Boolean) ?? null;
}

/** The decks, each with its PDF, and the files that are left. */
export function answerAttachments(answer: AgentAnswer | null) {
  const { files = [], decks = [] } = answer ?? {};
  const entries = decks.flatMap((deck, index): DeckEntry[] => {
    const file =
      files.find(({ id, path }) => id === deck.file_id || (path !== '' && path === deck.path)) ??
      null;
    // A deck may name its file by path alone, and then takes the id of the file found. With no id
    // from either side it is dropped, but the decks after it keep their original `index`.
    const file_id = deck.file_id || file?.id;
    return file_id ? [{ deck: { ...deck, file_id }, file, index }] : [];
  });
  return {
    decks: entries,
    files: files.filter((one) => !entries.some(({ file }) => file?.id === one.id)),
  };
}

/** Offers first. A follow-up that asks to send something regularly is an offer too. */
export function answerFollowups(
  offer: string | null | undefined,
  followups: readonly string[] = [],
  extras: readonly string[] = [],
): Suggestion[] {
  const trimmed = (texts: readonly string[]) => texts.map((text) => text.trim()).filter(Boolean);
  const offers = trimmed([offer ?? '', ...followups.filter((text) => /^\s*присыла/i.test(text))]);
  // A Set keeps the first of equal texts, so one that is both an offer and a follow-up appears
  // once, among the offers.
  const texts = new Set([...offers, ...trimmed([...followups, ...extras])]);
  return [...texts].map((text) => ({ text, offer: offers.includes(text) }));
}

/** What the "More" row promises: the service's hint, else the headings of the full answer. */
export function moreHint(
  hint: string | null | undefined,
  full: string | null | undefined,
): string | null {
  // Fenced code goes first, or a line such as "# code" inside it would pass for a heading.
  const prose = (full ?? '').replace(/^ {0,3}```[^]*?^ {0,3}```.*$/gm, '');
  // The closing signs must go before the punctuation: "# Costs: #" becomes "Costs:" and then
  // "Costs", while the other order would leave the colon.
  const headings = [...prose.matchAll(/^ {0,3}#{1,6}[ \t](.*)$/gm)].map(([, text = '']) =>
    oneLine(
      text
        .replace(/\{\{.*?\}\}/g, '')
        .replace(/\[([^\]]*)\]\([^)]*\)/g, '$1')
        .replace(/\*\*|__|==|~~|`/g, '')
        .replace(/\s#+\s*$/, '')
        .replace(/[\s:.]+$/, ''),
    ),
  );
  return oneLine(hint) || [...new Set(headings.filter(Boolean))].join(', ') || null;
}
