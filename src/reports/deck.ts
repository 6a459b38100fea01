import type { NotificationAttachment } from '@/api/assistant/reports';

/** What the viewers read of a deck; the decks of agent answers have no more than this. */
export type ViewedDeck = Pick<NotificationAttachment, 'id' | 'orientation' | 'page_count'> &
  Partial<Pick<NotificationAttachment, 'revision' | 'story_url' | 'download_url'>>;

export type DeckRevision = { revision: number; slides: readonly unknown[] };

/** A slide of one revision; `slideNumber` counts from 1. */
export type SlideTarget = { slideNumber: number; revision: number };

/** The attachment that can be played or read as slides. A portrait PDF without a story page is a plain file. */
export function deckAttachment(item: { attachments: NotificationAttachment[] } | null) {
  return item?.attachments.find(
    ({ story_url, orientation }) => story_url || orientation === 'landscape',
  );
}

/** The deck as the editor last left it. */
export function revisedDeck(
  deck: NotificationAttachment | undefined,
  edited: DeckRevision | null,
): NotificationAttachment | undefined {
  if (!deck || !edited || edited.revision === revisionOf(deck)) return deck;
  const { revision, slides } = edited;
  return {
    ...deck,
    revision,
    page_count: slides.length,
    download_url: `${basePath(deck)}?v=${revision}`,
    story_url: `${basePath(deck)}/story?v=${revision}`,
    slide_urls: slides.map((_, index) => slideUrl(deck, { slideNumber: index + 1, revision })),
  };
}

/** The revision, and the token with which the service marks a file that it re-rendered. */
export function attachmentCacheVersion(attachment: ViewedDeck): string {
  const token = /[?&]c=([A-Za-z0-9]{6,64})(?:&|$)/.exec(attachment.download_url ?? '')?.[1];
  return token ? `${revisionOf(attachment)}-${token}` : String(revisionOf(attachment));
}

export const pdfUrl = (deck: NotificationAttachment) => `${basePath(deck)}?v=${revisionOf(deck)}`;

export function slideUrl(deck: NotificationAttachment, { slideNumber, revision }: SlideTarget) {
  return `${basePath(deck)}/slides/${slideNumber}?v=${revision}`;
}

/** The editor's key of a slide picture. It has no token: the editor also shows revisions that never had one. */
export function slideCacheKey(
  deck: NotificationAttachment,
  { slideNumber, revision }: SlideTarget,
) {
  return `${deck.id}-v${revision}-${slideNumber}`;
}

const revisionOf = (deck: ViewedDeck) => deck.revision ?? 1;
const basePath = (deck: NotificationAttachment) => deck.download_url.split('?')[0] ?? '';
