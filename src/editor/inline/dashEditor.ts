import { track } from '@/analytics/analytics';
import { patchStore } from '@/lib/state/patchStore';
import { createStore } from '@/lib/state/store';
import { selection } from '@/ui/tokens/haptics';
import type { DashboardQuery } from '@/widgets/periods/dashboardQuery';
import type { ChangeChat } from '../changeChat/useDashboardChangeChat';
import { createCommentPort, type CommentPort } from '../comments/commentPort';
import { createCommentsController } from '../comments/commentsController';
import type { Pin, PinPlace, PinSurface } from '../comments/drafts';
import { createFeedComments } from '../comments/feedComments';
import type { Point } from '../comments/point';

export type EditorUi = {
  open: boolean;
  /** Each new count focuses the dock's composer; 0 once it has the focus. */
  focusRequest: number;
  /** The dock has finished rising. */
  settled: boolean;
  history: boolean;
  library: boolean;
  /** The pins of the request being worked on. */
  sent: Pin[];
  sentPhase: 'work' | 'done';
  /** The widget whose detail is open. */
  sheetWidgetId: string | null;
  /** The widget last added from the library. */
  added: { widgetId: string; title: string } | null;
  /** A job ended while the editor was closed. */
  unread: boolean;
  dismissedJobId: string | null;
  foldedJobId: string | null;
};

/** The left and bottom edges of the open pin. */
export type PinAnchor = { key: string; x: number; y: number };

const CLOSED: EditorUi = {
  open: false,
  focusRequest: 0,
  settled: false,
  history: false,
  library: false,
  sent: [],
  sentPhase: 'work',
  sheetWidgetId: null,
  added: null,
  unread: false,
  dismissedJobId: null,
  foldedJobId: null,
};

export type DashEditor = ReturnType<typeof createDashEditor>;

/** The editor with the dashboard that it works on. */
export type EditorContext = {
  editor: DashEditor;
  orgId: string;
  dashboardId: string;
  query: DashboardQuery;
};

/** What the pieces of the inline editor share: header, docks, pins and bubbles, in the feed and in a detail. */
export function createDashEditor() {
  const ui = createStore(CLOSED);
  const patch = (changes: Partial<EditorUi>) => patchStore(ui, changes);
  const comments = createCommentsController();
  const chat = createStore<ChangeChat | null>(null);
  const anchor = createStore<PinAnchor | null>(null);
  const ports = new Map<string, CommentPort>();
  const detailOpeners = new Map<string, () => void>();
  let pendingOpenKey: string | null = null;
  let hinted = false;

  function putPinsAway() {
    comments.stopPick();
    comments.closePopover();
  }

  return {
    ui,
    patch,
    comments,
    ...createFeedComments(comments, (sent) => patch({ sent, sentPhase: 'work' })),
    chat,
    anchor,
    putPinsAway,

    /** Opens the editor, or leads to its composer if it is open already. */
    enter() {
      const { open, focusRequest } = ui.get();
      if (!open) return patch({ open: true, unread: false });
      putPinsAway();
      return patch({ focusRequest: focusRequest + 1 });
    },

    setLibrary: (library: boolean) => patch({ library }),
    setAdded: (added: EditorUi['added']) => patch({ added }),
    clearSent: () => patch({ sent: CLOSED.sent }),

    exit() {
      putPinsAway();
      patch({ open: false, focusRequest: 0, settled: false, history: false, library: false });
    },

    port(surface: PinSurface, widgetId: string): CommentPort {
      const key = `${surface}:${widgetId}`;
      const port = ports.get(key) ?? createCommentPort();
      ports.set(key, port);
      return port;
    },

    /** Only in pick mode: a widget's own script can claim a pick at any time. */
    addPin(place: PinPlace, point: Point): boolean {
      if (
        !ui.get().open ||
        !comments.state.get().pick ||
        !comments.addDraft({ ...place, ...point })
      )
        return false;
      selection();
      track('editor_comment_added', { surface: place.surface });
      patch({ foldedJobId: chat.get()?.job?.id ?? null });
      return true;
    },

    registerDetailOpener(widgetId: string, open: () => void) {
      detailOpeners.set(widgetId, open);
      return () => {
        if (detailOpeners.get(widgetId) === open) detailOpeners.delete(widgetId);
      };
    },

    /** Opens a widget's detail, and then the bubble of one of its pins. */
    openDetail(widgetId: string, pinKey: string) {
      const open = detailOpeners.get(widgetId);
      if (!open) return;
      pendingOpenKey = pinKey;
      open();
    },

    takePendingOpenKey() {
      const key = pendingOpenKey;
      pendingOpenKey = null;
      return key;
    },

    /** True only the first time. */
    takeHint() {
      const first = !hinted;
      hinted = true;
      return first;
    },

    /** For another dashboard. */
    reset() {
      anchor.set(null);
      pendingOpenKey = null;
      ui.set(CLOSED);
    },
  };
}
