/*
 * Connects the single comments controller with storage kept for each feed. showPinsOf fills the
 * controller from a feed's stored drafts and writes changes back until the function it returns is
 * called. A comment source hands a chat its pins and later commits or returns them. shownKey
 * decides where that happens: in the controller while the source's feed is on screen, in storage
 * otherwise.
 */
import { id, listOf, number, oneOf, shape, string } from '@/api/reply';
import { COMMENT_TARGET_KINDS } from '@/lib/pages/commentProtocol';
import { sessionGuard } from '@/lib/state/sessionReset';
import { sameJson } from '@/lib/state/store';
import { createPersistedFamily } from '@/platform/storage/persisted';
import type { CommentSource } from '../changeChat/changeChatEngine';
import type { CommentsController } from './commentsController';
import { hasText, isSameComment, toAnchor, withReturnedPins, type Draft, type Pin } from './drafts';

const readDraft = shape<Draft>({
  id: number,
  widgetId: id,
  widgetTitle: string,
  surface: oneOf(['feed', 'sheet']),
  fx: number,
  py: number,
  kind: oneOf(COMMENT_TARGET_KINDS),
  label: string,
  comment: string,
});

const NONE: Draft[] = [];

const unsentComments = createPersistedFamily<Draft[]>(
  (feedKey) => `pelmora.editor.unsentComments:${feedKey}`,
  {
    lifetime: 'session',
    perTab: true,
    isTyped: true,
    fallback: NONE,
    parse: listOf(readDraft),
  },
);

function store(feedKey: string, drafts: Draft[]) {
  const stored = unsentComments(feedKey);
  if (!sameJson(drafts, stored.get())) void stored.set(drafts.length > 0 ? drafts : NONE);
}

export const feedKeyOf = (orgId: string, dashboardId: string, period: string) =>
  `${orgId}/${dashboardId}/${period}`;

/** Comments belong to one feed, a dashboard's period kind. They wait there until they are sent, also over a restart. */
export function createFeedComments(comments: CommentsController, showSent: (sent: Pin[]) => void) {
  let shownKey = '';

  /** Returns the function that puts the feed's pins away again. */
  function showPinsOf(feedKey: string) {
    const isSameSession = sessionGuard();
    shownKey = feedKey;
    const shownDrafts = () => comments.state.get().drafts;
    // Shows at once what is in memory; the load below may bring more.
    comments.reset(unsentComments(feedKey).get());
    void unsentComments(feedKey)
      .load()
      .then((left) => {
        // Loaded pins must not reach another session or feed, nor replace pins dropped while
        // loading.
        if (
          isSameSession() &&
          shownKey === feedKey &&
          shownDrafts().length === 0 &&
          left.length > 0
        )
          comments.reset(left);
      });
    // Subscribed after the first reset, so that filling the controller isn't written back. Blank
    // pins are not stored.
    const unsubscribe = comments.state.subscribe(() => {
      if (isSameSession()) store(feedKey, shownDrafts().filter(hasText));
    });
    return () => {
      // Must come first: the reset below empties the controller, and a live subscription would
      // store that as the feed's pins.
      unsubscribe();
      shownKey = '';
      comments.reset();
      showSent([]);
    };
  }

  /** One for each chat: its request may be accepted after its feed has left the screen. */
  function createCommentSource(feedKey: string): CommentSource {
    let taken: Pin[] = [];
    return {
      take() {
        // Removes an open blank pin before numbers are taken, so the anchors carry the numbers
        // that remain on screen.
        comments.closePopover();
        taken = comments.takeRequest();
        return taken.map(toAnchor);
      },
      commit() {
        if (feedKey === shownKey) {
          // The prefix keeps a sent pin apart from drafts: d1 becomes sent:d1.
          const sent = comments
            .commitSent(taken)
            .map((pin) => ({ ...pin, key: `sent:${pin.key}` }));
          if (sent.length > 0) showSent(sent);
        } else {
          // The controller may hold another feed's pins by now, so the stored ones are filtered.
          // Those edited since they were taken stay.
          const isUnsent = (draft: Draft) => !taken.some((pin) => isSameComment(pin, draft));
          store(feedKey, unsentComments(feedKey).get().filter(isUnsent));
        }
      },
      giveBack(anchors) {
        if (feedKey === shownKey) comments.returnPins(anchors);
        else store(feedKey, withReturnedPins(unsentComments(feedKey).get(), anchors));
      },
    };
  }

  return { showPinsOf, createCommentSource };
}
