import type { ReactNode } from 'react';
import type { ComposerTone } from './composerPalette';

export type ComposerInputProps = {
  value: string;
  /** Gets typed text, and without `onTranscript` the text with a transcript appended. */
  onChange: (text: string) => void;
  /** Appends a transcript to the text, also once the field is gone. */
  onTranscript?: (transcript: string) => void;
  /** Also called with nothing to send; the caller ignores that. */
  onSend: () => void;
  /** While `busy`, turns the action button into a stop button. */
  onStop?: () => void;
  placeholder?: string;
  /** The thinking line. */
  busyPlaceholder?: string;
  /** Makes the field read-only and interrupts dictation. */
  busy?: boolean;
  /** Shows the thinking line and a spinner. Follows `busy` by default. */
  thinking?: boolean;
  /** An inactive input takes neither text nor voice. */
  active?: boolean;
  sendDisabled?: boolean;
  /** Makes an empty text sendable. */
  hasAttachments?: boolean;
  /** Renders the left slot while no dictation runs. */
  attachment?: (disabled: boolean) => ReactNode;
  dark?: boolean;
  tone?: ComposerTone;
  onFocus?: (kind: 'text' | 'voice') => void;
  onBlur?: () => void;
  maxLength?: number;
  /** Browser only. */
  onPasteFiles?: (files: File[]) => void;
  /** Each new truthy value focuses the field; on a phone only with `focusOnNative`. */
  focusRequest?: unknown;
  focusOnNative?: boolean;
  sendBadge?: string | number;
  /** Offers dictation. True by default. */
  voice?: boolean;
};
