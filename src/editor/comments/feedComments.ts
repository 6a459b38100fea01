import { id, listOf, number, oneOf, shape, string } from '@/api/reply';
import { COMMENT_TARGET_KINDS } from '@/lib/pages/commentProtocol';
import { createSessionMap, sessionGuard } from '@/lib/state/sessionReset';
import { sameJson } from '@/lib/state/store';
import { otherTabs } from '@/platform/storage/otherTabs';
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

/** `tab` is the browser tab in which they are being written. */
type Unsent = { tab: string; drafts: Draft[] };

const readUnsent = shape<Unsent>({ tab: string, drafts: listOf(readDraft) });

const unsentComments = createPersistedFamily<Unsent>(
  (feedKey) => `pelmora.editor.unsentComments:${feedKey}`,
  {
    lifetime: 'session',
    fallback: { tab: '', drafts: [] },
    // Earlier versions stored only the list.
    parse: (stored) => readUnsent(Array.isArray(stored) ? { tab: '', drafts: stored } : stored),
  },
);

function ownDrafts(feedKey: string): Draft[] {
  const { tab, drafts } = unsentComments(feedKey).get();
  return tab === otherTabs.ownName() ? drafts : [];
}

/** Feeds whose comments another tab was writing: what this one has read of them may have been sent since. */
const writtenElsewhere = createSessionMap<string, string>();

/** What an earlier run left, unless another tab is still open with it. */
async function abandonedDrafts(feedKey: string): Promise<Draft[]> {
  const { tab, drafts } = await unsentComments(feedKey).load();
  if (await otherTabs.isOpen(tab)) writtenElsewhere.set(feedKey, tab);
  return writtenElsewhere.get(feedKey) === tab ? [] : drafts;
}

function store(feedKey: string, drafts: Draft[]) {
  if (sameJson(drafts, ownDrafts(feedKey))) return;
  const stored = unsentComments(feedKey);
  void (drafts.length > 0 ? stored.set({ tab: otherTabs.ownName(), drafts }) : stored.clear());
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
    comments.reset(ownDrafts(feedKey));
    void abandonedDrafts(feedKey).then((left) => {
      if (isSameSession() && shownKey === feedKey && shownDrafts().length === 0 && left.length > 0)
        comments.reset(left);
    });
    const unsubscribe = comments.state.subscribe(() => {
      if (isSameSession()) store(feedKey, shownDrafts().filter(hasText));
    });
    return () => {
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
        comments.closePopover();
        taken = comments.takeRequest();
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
          store(feedKey, ownDrafts(feedKey).filter(isUnsent));
        }
      },
      giveBack(anchors) {
        if (feedKey === shownKey) comments.returnPins(anchors);
        else store(feedKey, withReturnedPins(ownDrafts(feedKey), anchors));
      },
    };
  }

  return { showPinsOf, createCommentSource };
}
