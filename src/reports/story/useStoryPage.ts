import { useEffect, useRef, useState } from 'react';
import { track } from '@/analytics/analytics';
import { useLoad } from '@/lib/async/useLoad';
import { files } from '@/platform/files/files';
import type { DocumentViewHandle } from '@/platform/webView/documentView.types';
import type { ViewedDeck } from '../deck';
import { storyDocument } from './storyDocument';
import { applyStoryMessage, parseStoryMessage, UNLOADED_PAGE } from './storyPage';
import { storyNowPlayingScript } from './storyScripts';

/**
 * Loads a deck's story page and follows its messages. The page is shown from its text, not its file, so it has
 * no access to other files.
 */
export function useStoryPage(deck: ViewedDeck, title: string, loadFile: () => Promise<string>) {
  const pageKey = JSON.stringify([deck.id, deck.revision, deck.story_url]);
  /** The page's file until it has reported itself ready: it may be a gateway's page, which never does. */
  const doubtful = useRef<string>(null);
  const { status, data: html } = useLoad(pageKey, async () => {
    const file = await loadFile();
    doubtful.current = file;
    return storyDocument(await files.readText(file));
  });
  useEffect(
    () => () => {
      if (doubtful.current) files.remove(doubtful.current).catch(() => {});
      doubtful.current = null;
    },
    [pageKey],
  );
  const view = useRef<DocumentViewHandle>(null);

  const fresh = { pageKey, page: UNLOADED_PAGE, crashed: false };
  const [held, setHeld] = useState(fresh);
  if (held.pageKey !== pageKey) setHeld(fresh);
  const { page, crashed } = held.pageKey === pageKey ? held : fresh;

  function onStoryMessage(text: string) {
    const message = parseStoryMessage(text);
    if (!message) return;
    if (message.type === 'story-ready') doubtful.current = null;
    if (message.type === 'story-ready' && message.sound === true) {
      view.current?.inject(storyNowPlayingScript(title));
    }
    if (message.type === 'story-sound' && typeof message.state === 'string') {
      track('story_sound', {
        state: message.state.slice(0, 20),
        detail: String(message.detail ?? '').slice(0, 120),
        item_id: deck.id,
      });
    }
    setHeld((old) => ({ ...old, page: applyStoryMessage(old.page, message) }));
  }

  return {
    view,
    pageKey,
    html,
    page,
    failed: status === 'error' || crashed,
    onStoryMessage,
    onCrash: () => setHeld((old) => ({ ...old, crashed: true })),
  };
}
