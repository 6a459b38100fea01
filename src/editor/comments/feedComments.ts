import { createSessionMap, sessionGuard } from '../../lib/state/sessionReset';
import type { CommentSource } from '../changeChat/changeChatEngine';
import type { CommentsController } from './commentsController';
import { hasText, isSameComment, toAnchor, type Draft, type Pin } from './drafts';

/** The unsent comments of the feeds that are not on screen. */
const setAside = createSessionMap<string, Draft[]>();

/** Comments belong to one feed, a dashboard's period kind. They wait there while the user looks at another. */
export function createFeedComments(comments: CommentsController, showSent: (sent: Pin[]) => void) {
  let shownKey = '';

  /** Returns the function that puts the feed's pins away again. */
  function showPinsOf(feedKey: string) {
    const isSameSession = sessionGuard();
    shownKey = feedKey;
    comments.reset(setAside.get(feedKey));
    return () => {
      if (isSameSession()) setAside.set(feedKey, comments.state.get().drafts.filter(hasText));
      shownKey = '';
      comments.reset();
      showSent([]);
    };
  }

  /** One for each chat: its request may be accepted after its feed has left the screen. */
  function createCommentSource(): CommentSource {
    let taken: Pin[] = [];
    let feedKey = '';
    return {
      take() {
        comments.closePopover();
        taken = comments.takeRequest();
        feedKey = shownKey;
        return taken.map(toAnchor);
      },
      commit() {
        if (feedKey === shownKey) {
          const sent = comments
            .commitSent(taken)
            .map((pin) => ({ ...pin, key: `sent:${pin.key}` }));
          if (sent.length > 0) showSent(sent);
        } else {
          const isUnsent = (draft: Draft) => !taken.some((pin) => isSameComment(pin, draft));
          setAside.set(feedKey, setAside.get(feedKey)?.filter(isUnsent) ?? []);
        }
      },
    };
  }

  return { showPinsOf, createCommentSource };
}
