import { useState } from 'react';
import type { ComposerAttachment } from './attachments/attachment';

/** Without `attachments` the composer keeps its own. */
export type Prefill = { text: string; attachments?: ComposerAttachment[] };

export type DraftProps = {
  initialText?: string;
  /** Each new object replaces the composer's own draft, even with the same text as before. */
  prefill?: Prefill | null;
  /** Makes the draft controlled, so that it can outlive the composer. */
  draftText?: string;
  /** Called on every edit, and with the empty text after a send. */
  onDraftChange?: (text: string) => void;
};

export function useDraft({ initialText = '', prefill, draftText, onDraftChange }: DraftProps) {
  const [ownDraft, setOwnDraft] = useState(prefill?.text ?? initialText);
  const [seenPrefill, setSeenPrefill] = useState(prefill);

  if (prefill && prefill !== seenPrefill) {
    setSeenPrefill(prefill);
    setOwnDraft(prefill.text);
  }

  function setDraft(text: string) {
    if (draftText === undefined) setOwnDraft(text);
    onDraftChange?.(text);
  }

  return [draftText ?? ownDraft, setDraft] as const;
}
