import {
  id,
  listOrEmpty,
  number,
  numberOrZero,
  orElse,
  orNull,
  shape,
  strings,
  text,
  textOrNull,
} from '../reply';
import { readDeck, readReview, type AgentDeck, type DeckReviewRecord } from './deck';

export type AnswerFile = { id: string; path: string; name: string; size: number; mime: string };

/** What the service meant a widget to show. */
export type WidgetPlan = { title: string | null; show: string | null };

/** Says that an assignment was switched on. */
export type EnabledNotice = {
  assignment_id: string;
  /** "event", or anything else for a schedule. */
  kind: string;
  /** The first run: its time, how many days ahead it is, and its date in words. */
  time: string;
  days: number;
  date: string;
  title: string;
  icon: string;
  color: string;
};

type ChangedTexts = { when: string; points: string; title: string };

/** A change that a member made to a shared assignment. */
export type ChangeNotice = {
  assignment_id: string;
  by: { user_id: string; name: string } | null;
  summary: string;
  before?: ChangedTexts | null;
  after?: ChangedTexts | null;
};

export type AgentAnswer = {
  /** Markdown, as is `full`, which may also hold widget markers. */
  short?: string | null;
  full?: string | null;
  full_hint?: string | null;
  hypotheses?: string[];
  followups?: string[];
  offer_assignment?: string | null;
  /** Set on an assignment's delivery, which has a `title`; the trigger "preview" marks a sample. */
  release?: { trigger?: string } | null;
  title?: string | null;
  files?: AnswerFile[];
  decks?: AgentDeck[];
  short_widget?: WidgetPlan | null;
  widgets?: (WidgetPlan | null)[];
  assignments?: { id: string; change_id?: string | null }[];
  enabled?: EnabledNotice | null;
  change?: ChangeNotice | null;
  review?: DeckReviewRecord | null;
  /** Ready-made replies after a rating. */
  improve?: string[];
  /** On a question: the fragment that it quotes. */
  quote?: string | null;
  /** Only in the service dialog. */
  service?: { cover?: string | null; action?: string | null } | null;
};

const changedTexts = orNull(shape<ChangedTexts>({ when: text, points: text, title: text }));
const readPlan = orNull(shape<WidgetPlan>({ title: textOrNull, show: textOrNull }));

export const readAnswer = shape<AgentAnswer>({
  short: textOrNull,
  full: textOrNull,
  full_hint: textOrNull,
  hypotheses: strings,
  followups: strings,
  offer_assignment: textOrNull,
  release: orNull(shape({ trigger: text })),
  title: textOrNull,
  files: listOrEmpty(
    shape<AnswerFile>({ id, path: text, name: text, size: numberOrZero, mime: text }),
  ),
  // An unreadable deck keeps its place: questions name decks by position.
  decks: listOrEmpty(orElse(readDeck, readDeck({}))),
  short_widget: readPlan,
  widgets: listOrEmpty(readPlan),
  assignments: listOrEmpty(shape({ id, change_id: textOrNull })),
  enabled: orNull(
    shape<EnabledNotice>({
      assignment_id: id,
      kind: text,
      time: text,
      days: orElse(number, -1),
      date: text,
      title: text,
      icon: text,
      color: text,
    }),
  ),
  change: orNull(
    shape<ChangeNotice>({
      assignment_id: text,
      summary: text,
      before: changedTexts,
      after: changedTexts,
      by: orNull(shape({ user_id: text, name: text })),
    }),
  ),
  review: orNull(readReview),
  improve: strings,
  quote: textOrNull,
  service: orNull(shape({ cover: textOrNull, action: textOrNull })),
});
