import { flag, id, listOrEmpty, number, orElse, orNull, shape, text, textOrNull } from '../reply';

export type AgentDeckSlide = { file_id: string | null; path: string; full_file_id?: string | null };

export type AgentDeck = {
  /** The PDF. Without it, the answer's file with the same `path` is meant. */
  file_id: string | null;
  path: string;
  title: string;
  /** "landscape", or anything else for portrait. */
  orientation: string;
  slides: AgentDeckSlide[];
  slide_titles: string[];
  /** The slides whose text didn't fit, from 1. */
  overflow: number[];
  story_file_id: string | null;
};

const readSlide = shape<AgentDeckSlide>({
  file_id: textOrNull,
  path: text,
  full_file_id: textOrNull,
});

export const readDeck = shape<AgentDeck>({
  file_id: textOrNull,
  path: text,
  title: text,
  orientation: text,
  // An unreadable slide keeps its place: questions name slides by position.
  slides: listOrEmpty(orElse(readSlide, { file_id: null, path: '' })),
  slide_titles: listOrEmpty(text),
  overflow: listOrEmpty(number),
  story_file_id: textOrNull,
});

export type ReviewItem = {
  id: string;
  text: string;
  /** "waiting", "running", "ready" or "failed". */
  status: string;
  answer: string;
  /** The answer changes the deck. */
  edit: boolean;
  /** From 1; null for the whole deck. */
  slide: { n: number } | null;
};

/** The questions asked during one opening of a deck. */
export type DeckReviewRecord = {
  /** `slides` are the file ids of the pictures. */
  deck: { slides: string[]; at: string; title: string } | null;
  items: ReviewItem[];
  /** Set when an assignment delivered the deck; `change` then collects the edits. */
  assignment_id: string | null;
  change: { id: string } | null;
};

export const readReview = shape<DeckReviewRecord>({
  deck: orNull(shape({ slides: listOrEmpty(text), at: text, title: text })),
  items: listOrEmpty(
    shape<ReviewItem>({
      id,
      text,
      status: text,
      answer: text,
      edit: flag,
      slide: orNull(shape({ n: number })),
    }),
  ),
  assignment_id: textOrNull,
  change: orNull(shape({ id })),
});
