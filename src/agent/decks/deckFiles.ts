/*
 * Turns a deck's raw data into what the screens show: file names, loadable pictures, slide numbers
 * and titles. Pictures pass through one chain: `fullSlideImage` chooses the file id, `slideImage`
 * adds a name, `slideFileImage` the type, and `remoteFile` asks the source for a URL. A missing id
 * or URL makes the whole chain yield null.
 */
import type { AnswerFile } from '@/api/agent/answer';
import type { AgentDeck, AgentDeckSlide } from '@/api/agent/deck';
import { fmtDateFull } from '@/i18n/dates';
import { t } from '@/i18n/translate';

const VIEWER_TITLE_MAX = 24;

/** Makes a file of the open dialog loadable. */
export type DeckFileSource = {
  fileUrl(fileId: string): string | null;
  fileKey(fileId: string): string[];
};

export type RemoteImage = { key: readonly string[]; url: string; name: string; mime?: string };

const lastSegment = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/**
 * Takes the first name that isn't empty. `out/plan.pdf` gives `plan.pdf`, while a path that ends
 * in a slash has no last segment and is used whole.
 */
export function deckFileName({ path, title }: AgentDeck, file: AnswerFile | null): string {
  return file?.name || lastSegment(path) || path || `${title || 'presentation'}.pdf`;
}

/**
 * Keeps whole numbers from 1 up, without duplicates: [10, 2, 2, 0] gives [2, 10]. The comparator
 * is needed because a plain sort compares as text and puts 10 before 2.
 */
export function overflowSlides({ overflow }: AgentDeck): number[] {
  return [...new Set(overflow.filter((n) => Number.isInteger(n) && n > 0))].sort((a, b) => a - b);
}

/** The slides that have a picture. `position` is the place in the deck, by which a question names the slide. */
export function shownSlides({ slides }: AgentDeck) {
  // Positions are taken before the filter, so they still point into `deck.slides`. If the first of
  // three slides has no picture, the result holds positions 1 and 2.
  return slides
    .map((slide, position) => ({ slide, position }))
    .filter(({ slide }) => slide.file_id);
}

export function remoteFile(fileId: string | null | undefined, source: DeckFileSource) {
  const url = fileId && source.fileUrl(fileId);
  return url ? { key: source.fileKey(fileId), url } : null;
}

export function slideFileImage(
  fileId: string | null | undefined,
  name: string,
  source: DeckFileSource,
): RemoteImage | null {
  const file = remoteFile(fileId, source);
  return file && { ...file, name, mime: 'image/jpeg' };
}

export function slideImage(
  slide: AgentDeckSlide | undefined,
  index: number,
  source: DeckFileSource,
) {
  return slideFileImage(
    slide?.file_id,
    lastSegment(slide?.path ?? '') || `slide-${index + 1}.jpg`,
    source,
  );
}

/**
 * Falls back to the ordinary picture when the slide has no full one. The slide is copied, not
 * changed.
 */
export function fullSlideImage(slide: AgentDeckSlide, index: number, source: DeckFileSource) {
  return slideImage({ ...slide, file_id: slide.full_file_id || slide.file_id }, index, source);
}

export function viewerTitle(deck: AgentDeck, releaseAt?: string): string {
  // A date that can't be parsed counts as missing, and the deck's own title is tried next.
  if (releaseAt && !Number.isNaN(Date.parse(releaseAt)))
    return t('agent.deckViewerTitle', { date: fmtDateFull(releaseAt) });
  const title = deck.title.trim();
  return title && title.length <= VIEWER_TITLE_MAX ? title : t('notif.presentationTitle');
}

export function slideChipLabel(deck: AgentDeck, position: number): string {
  const [n, title] = [position + 1, deck.slide_titles[position]?.trim()];
  return title ? t('agent.reviewToSlide', { n, title }) : t('agent.reviewSlide', { n });
}
