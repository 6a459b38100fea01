/*
 * Decides whether a message carries a deck and builds it from the sales figures. `messageDeck` is
 * the base of the rest: `deckRecord` describes its result as ids and paths, and `deckFile` takes
 * such an id apart, builds the deck again and renders the part it names. The message's own time
 * and language code settle what is drawn, so the id has to carry everything needed to repeat the
 * work.
 */
import type { AgentDeck } from '../../../../src/api/agent/deck.ts';
import { DECK_THEMES, type Deck } from '../../../decks/deck.ts';
import { deckPdf, slidePng } from '../../../decks/deckFiles.ts';
import { deckFooter, salesSlides } from '../../../decks/salesSlides.ts';
import { storyPage } from '../../../decks/storyPage.ts';
import { readFigures } from '../../../figures/figures.ts';
import { lastPeriod } from '../../../figures/period.ts';
import { FileReply } from '../../../http/routes.ts';
import { LANGUAGES, say, type Language } from '../../../language.ts';
import { visiblePointIds } from '../../../world/access.ts';
import type { Organisation } from '../../../world/records.ts';
import type { AgentData, StoredDialog, StoredMessage } from '../records.ts';
import { PHRASES } from './phrases.ts';

// Decks aren't stored: a file's id names its message, language and part, and it is drawn when it is downloaded.

export type DialogScope = { org: Organisation; data: AgentData; dialog: StoredDialog };

/** What the assignment attaches, if the message is one of its releases. */
function releaseAttachments(
  { data, dialog }: DialogScope,
  { releaseTitle }: StoredMessage,
): string[] {
  // A message without a release title, or one whose assignment can't be found, attaches nothing.
  return (
    (releaseTitle && data.assignments.find(({ id }) => id === dialog.assignment_id)?.attachments) ||
    []
  );
}

export function messageDeck(
  scope: DialogScope,
  message: StoredMessage,
  language: Language,
): Deck | null {
  const attached = releaseAttachments(scope, message);
  // Portrait wins when an assignment attaches both forms, so a message never gives two decks.
  const isStory = message.deck === 'portrait' || attached.includes('deck_vertical');
  if (!isStory && !message.deck && !attached.includes('deck_horizontal')) return null;

  const { org, dialog } = scope;
  // The week is counted from the message's time, so a deck opened a month later still covers the
  // week before the message.
  const at = Date.parse(message.created_at);
  // The points are those the dialog's person may see, whoever makes the request. Someone no longer
  // a member gets an empty list.
  const member = org.members.find(({ personId }) => personId === dialog.personId);
  const pointIds = member ? visiblePointIds(org, member) : [];
  const figures = readFigures(org.trade, pointIds, lastPeriod('week', at), at, language);
  if (!figures) return null;
  const { summary, time, venues, goods, actions } = salesSlides(figures);
  return {
    title: say(PHRASES.deckTitle, language),
    footer: deckFooter(org.name, figures),
    orientation: isStory ? 'portrait' : 'landscape',
    theme: isStory ? DECK_THEMES.aurora : DECK_THEMES.paper,
    slides: [summary, time, venues, goods, actions],
  };
}

export function deckRecord(
  { title, orientation, slides }: Deck,
  messageId: string,
  language: Language,
): AgentDeck {
  // Gives ids such as `m1~en~pdf` or `m1~en~0`. Slides count from 0 in the id but from 1 in the
  // path, and `deckFile` depends on this order of parts and on "~" as the separator.
  const fileId = (part: string | number) => [messageId, language, part].join('~');
  return {
    file_id: fileId('pdf'),
    path: `decks/${title}.pdf`,
    title,
    orientation,
    slides: slides.map((_, index) => ({
      file_id: fileId(index),
      path: `decks/slide-${index + 1}.png`,
    })),
    slide_titles: slides.map((slide) => slide.title),
    overflow: [],
    story_file_id: orientation === 'portrait' ? fileId('story') : null,
  };
}

export async function deckFile(scope: DialogScope, fileId: string): Promise<FileReply | null> {
  const [messageId, code, part] = fileId.split('~');
  const message = scope.dialog.messages.find(({ id }) => id === messageId);
  const language = LANGUAGES.find((one) => one === code);
  // An unknown message, an unknown language code or a message without a deck all end in null,
  // which the caller turns into its own error.
  const deck = message && language && messageDeck(scope, message, language);
  if (!deck) return null;
  if (part === 'pdf') return new FileReply(await deckPdf(deck), 'application/pdf');
  if (part === 'story')
    return new FileReply(Buffer.from(storyPage(deck)), 'text/html; charset=utf-8');
  // For `m1~en~2` this is the third slide. A part that isn't a number becomes NaN, finds no slide
  // and gives null.
  const slide = deck.slides[Number(part)];
  return slide ? new FileReply(await slidePng(deck, slide), 'image/png') : null;
}
