import type { ReactNode } from 'react';
import type { ComposerAttachment } from './attachments/attachment';
import type { ContextTag } from './AttachmentStrip';
import type { PlacementProps } from './ComposerFrame';
import type { ComposerInputProps } from './input/composerInputProps';
import type { MessageDraft, SendResult } from './message/messageDraft';
import type { Quote } from './message/outgoingMessage';

type InputProps = Pick<
  ComposerInputProps,
  | 'placeholder'
  | 'busyPlaceholder'
  | 'active'
  | 'tone'
  | 'voice'
  | 'sendBadge'
  | 'focusRequest'
  | 'focusOnNative'
>;

export type ComposerProps = PlacementProps &
  InputProps & {
    /** For a host that has to do with the message too. Without one the composer keeps its own. */
    draft?: MessageDraft;
    /** Gets the trimmed text. What was sent is cleared unless this gives `false`, throws or rejects. */
    onSend: (
      text: string,
      attachments: ComposerAttachment[],
      quote: Quote | null,
    ) => SendResult | Promise<SendResult>;
    /** Offered while `disabled`. */
    onStop?: () => void;
    /** The host is working, for example on an answer. */
    disabled?: boolean;
    /** Follows `disabled` by default. */
    thinking?: boolean;
    /** The host has something of its own to send, so an empty draft can be sent too. */
    extraSendable?: boolean;
    /** Shows a counter near the limit, and blocks sending above it. */
    maxChars?: number;
    attachmentsEnabled?: boolean;
    contextTag?: ContextTag | null;
    /** Shown above the composer; dimmed and inert while busy, unless `accessoryLive`. */
    accessory?: ReactNode;
    accessoryLive?: boolean;
    /** Shown to the left of the input. */
    leading?: ReactNode;
    /** Shown in place of the input, which keeps its size and state. */
    inputCover?: ReactNode;
    /** The text field took focus. */
    onInputFocus?: () => void;
  };
