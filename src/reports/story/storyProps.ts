import type { ReactNode } from 'react';
import type { ViewedDeck } from '../deck';
import type { PresentationMotion } from '../viewer/reportPresentationMotion';
import type { StoryTone } from './storyPage';

export type StoryFooterProps = {
  slide: number;
  /** The shown slide's background, for a footer that continues it. */
  surface: { color: string; tone: StoryTone };
  /** Pauses the story and its gestures, while the user types for example. */
  hold: (on: boolean) => void;
};

export type StoryEndProps = { top: number; replay: () => void };

export type StoryPlayerProps<Deck extends ViewedDeck> = {
  attachment: Deck;
  title?: string | null;
  /** Another layer covers the story, which halts and ignores touches. */
  suspended?: boolean;
  /** The deck editor is open. Leaving it restarts the shown slide. */
  editing?: boolean;
  /** The hosting screen has its own drag-down dismissal, to which the player yields. */
  nativeDismiss?: boolean;
  /** The host is preparing the PDF: the story halts and the share button spins. */
  busy?: boolean;
  onClose: () => void;
  /** The title, and the button of a failed load. */
  onViewText: () => void;
  onDownload: () => void;
  /** Adds the edit cue and the upward drag. */
  onEdit?: (slide: number) => void;
  overlay?: ReactNode | ((motion: PresentationMotion) => ReactNode);
  /** Shown after the last slide. Without it the player stays there, and a step forward closes it. */
  endOverlay?: (props: StoryEndProps) => ReactNode;
  /** Rendered over the story while it plays; it positions itself. */
  footer?: (props: StoryFooterProps) => ReactNode;
  /** The height that the footer paints under the story. */
  footerBand?: number | null;
  /** Gives the page's local file. Called again when the deck's id, revision or story URL changes. */
  loadStory?: (attachment: Deck) => Promise<string>;
};
