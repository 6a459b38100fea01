import { use, useEffect, useRef, useState } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import { BackKeyContext } from '@/platform/input/backKeyContext';
import type { FeedItem } from '@/session/feedItem';
import { deckAttachment, revisedDeck, type DeckRevision } from './deck';
import { prefetchPresentationPdf } from './files/presentationFiles';

type ViewState = {
  itemId: string | undefined;
  /** The slide that the editor was opened on; null while it is closed. */
  editorIndex: number | null;
  edited: DeckRevision | null;
  textOpen: boolean;
  zoomed: boolean;
  /** Where the landscape feed jumps to. */
  selection: { index: number };
};

type Options = { initialEditing: boolean; handlesBackKey: boolean };

/** A notification's deck at its edited revision, and what is open over it. It resets for another notification. */
export function useDeckView(item: FeedItem | null, { initialEditing, handlesBackKey }: Options) {
  const itemId = item?.id;
  const initial: ViewState = {
    itemId,
    editorIndex: initialEditing ? 0 : null,
    edited: null,
    textOpen: false,
    zoomed: false,
    selection: { index: 0 },
  };
  const [held, setHeld] = useState(initial);
  if (held.itemId !== itemId) setHeld(initial);
  const view = held.itemId === itemId ? held : initial;
  const patch = (fields: Partial<ViewState>) => setHeld((old) => ({ ...old, ...fields }));

  const selectedIndex = useRef(0);
  useEffect(() => void (selectedIndex.current = 0), [itemId]);
  const closeEditor = useStableCallback(() =>
    patch({ editorIndex: null, selection: { index: selectedIndex.current } }),
  );

  const onBackKey = use(BackKeyContext);
  const editing = view.editorIndex !== null;
  useEffect(() => {
    if (!editing || !handlesBackKey) return undefined;
    let remove: (() => void) | undefined;
    // The newest handler wins, and a screen that mounts with us adds its own after this effect.
    const timer = setTimeout(() => {
      remove = onBackKey(() => {
        closeEditor();
        return true;
      });
    });
    return () => {
      clearTimeout(timer);
      remove?.();
    };
  }, [editing, handlesBackKey, onBackKey, closeEditor]);

  const deck = revisedDeck(deckAttachment(item), view.edited);
  useEffect(() => {
    if (deck) void prefetchPresentationPdf(deck);
  }, [deck]);

  return {
    ...view,
    deck,
    editing,
    patch,
    closeEditor,
    openEditor: (index?: number) => patch({ editorIndex: index ?? selectedIndex.current }),
    selectSlide: (index: number) => void (selectedIndex.current = index),
  };
}
