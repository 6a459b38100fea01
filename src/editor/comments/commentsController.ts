/*
 * Keeps the pins in one store and changes them in step with the bubble, pick mode and hint.
 * Sending takes two steps: takeRequest only reads the pins, and commitSent clears them later, so a
 * request that is never committed leaves them in place. Removals pass through keepDrafts, which
 * also lets go of the open and hover keys of removed pins. Visits work on the same store and get
 * stopPick and closePopover to tidy up before they move.
 */
import type { ChangeAnchor } from '@/api/dashboards/dashboardChanges';
import { cutText } from '@/lib/cutText';
import { TARGET_LABEL_MAX } from '@/lib/pages/commentProtocol';
import { patchStore } from '@/lib/state/patchStore';
import { createStore, sameJson } from '@/lib/state/store';
import {
  COMMENT_MAX,
  draftKey,
  hasText,
  isSameComment,
  MAX_PINS,
  openDraft,
  visiblePins,
  withReturnedPins,
  type CommentsState,
  type Draft,
  type Pin,
  type PinPlace,
} from './drafts';
import { createPinVisits } from './pinVisits';
import { fraction, type Point } from './point';

const EMPTY: CommentsState = {
  drafts: [],
  pick: false,
  openKey: null,
  visiting: null,
  hoverKey: null,
  hint: null,
};
const HINT_MS = 2600;

export type CommentsController = ReturnType<typeof createCommentsController>;

/** The unsent pins of a dashboard, pick mode, and the open bubble. */
export function createCommentsController() {
  const state = createStore(EMPTY);
  const patch = (changes: Partial<CommentsState>) => patchStore(state, changes);
  // Survives reset, so a newly dropped pin can't take the id of an earlier one that a request
  // under way still holds.
  let lastId = 0;
  let hintTimer: ReturnType<typeof setTimeout> | undefined;

  const isFull = () => state.get().drafts.length >= MAX_PINS;

  function keepDrafts(keeps: (draft: Draft) => boolean) {
    const current = state.get();
    const drafts = current.drafts.filter(keeps);
    if (drafts.length === current.drafts.length) return;
    const removed = current.drafts.filter((draft) => !keeps(draft)).map(({ id }) => draftKey(id));
    // A null key is looked up as '', which no draft key equals, so it stays null.
    const ifKept = (key: string | null) => (removed.includes(key ?? '') ? null : key);
    patch({ drafts, openKey: ifKept(current.openKey), hoverKey: ifKept(current.hoverKey) });
  }

  const removeDraft = (id: number) => keepDrafts((draft) => draft.id !== id);

  /** A pin without words goes with its bubble. */
  function closePopover() {
    const open = openDraft(state.get());
    // Removing the draft clears openKey as well, through keepDrafts.
    if (open && !hasText(open)) removeDraft(open.id);
    else patch({ openKey: null, visiting: null });
  }

  function openPopover(key: string) {
    if (key === state.get().openKey) return;
    closePopover();
    // Reads the state again, since closePopover may just have removed a pin. A key that belongs to
    // no draft opens nothing.
    if (openDraft({ ...state.get(), openKey: key })) patch({ openKey: key });
  }

  function startPick() {
    if (state.get().pick || isFull()) return;
    closePopover();
    patch({ pick: true });
  }

  function stopPick() {
    if (state.get().pick) patch({ pick: false, hint: null });
  }

  function showHint(x: number, y: number) {
    // Otherwise the timer of an earlier hint would cut this one short.
    clearTimeout(hintTimer);
    patch({ hint: { x, y } });
    hintTimer = setTimeout(() => patch({ hint: null }), HINT_MS);
  }

  const visits = createPinVisits(state, { stopPick, closePopover });

  /** Drops a pin and opens its bubble; null when there is no room for another. */
  function addDraft(input: PinPlace & Point): Draft | null {
    if (isFull()) return null;
    const draft = {
      ...input,
      label: cutText(input.label, TARGET_LABEL_MAX),
      id: ++lastId,
      comment: '',
    };
    patch({
      drafts: [...state.get().drafts, draft],
      pick: false,
      openKey: draftKey(draft.id),
      visiting: null,
      hint: null,
    });
    return draft;
  }

  function editDraft(id: number, changes: Partial<Draft>) {
    const { drafts } = state.get();
    const edited = drafts.map((draft) => (draft.id === id ? { ...draft, ...changes } : draft));
    // An unknown id or an unchanged value leaves the store alone.
    if (!sameJson(edited, drafts)) patch({ drafts: edited });
  }

  const setComment = (id: number, text: string) =>
    editDraft(id, { comment: cutText(text, COMMENT_MAX) });

  /** The pins that a request would carry now. */
  const takeRequest = () =>
    visiblePins(state.get()).filter((pin) => pin.id !== null && hasText(pin));

  /** Clears and returns the taken pins, except those edited or removed while the request was under way. */
  function commitSent(taken: readonly Pin[]): Pin[] {
    const { drafts } = state.get();
    // Compares id and text only, so a pin that was merely moved in the meantime still counts as
    // sent. The returned pins keep the numbers they had when taken.
    const sent = taken.filter((pin) => drafts.some((draft) => isSameComment(pin, draft)));
    keepDrafts(({ id }) => !sent.some((pin) => pin.id === id));
    stopPick();
    return sent;
  }

  function returnPins(anchors: readonly ChangeAnchor[]) {
    // Returned pins join behind the present ones and are cut at MAX_PINS: with 10 drafts and 4
    // returned, the last 2 are lost.
    const drafts = withReturnedPins(state.get().drafts, anchors);
    // Returned pins got their ids outside addDraft; without this the next new pin could share one.
    lastId = Math.max(lastId, ...drafts.map(({ id }) => id));
    patch({ drafts });
  }

  return {
    state,
    isFull,
    returnPins,
    startPick,
    stopPick,
    togglePick: () => (state.get().pick ? stopPick() : startPick()),
    addDraft,
    setComment,
    removeDraft,
    openPopover,
    closePopover,
    takeRequest,
    commitSent,
    showHint,
    setHover: (hoverKey: string | null) => patch({ hoverKey }),
    // The frame was read at the old place, so it is cleared until setDraftTarget brings the new
    // one.
    moveDraft: (id: number, fx: number, py: number) =>
      editDraft(id, { fx: fraction(fx), py: Math.max(0, py), frame: undefined }),
    setDraftTarget: (id: number, { kind, label, frame }: Omit<Point, 'fx' | 'py'>) =>
      editDraft(id, { kind, label: cutText(label, TARGET_LABEL_MAX), frame }),
    pruneWidgets: (widgetIds: ReadonlySet<string>) =>
      keepDrafts(({ widgetId }) => widgetIds.has(widgetId)),
    setPage: visits.setPage,
    attach: visits.attach,
    goTo: visits.goTo,
    reset(drafts: Draft[] = []) {
      // A visit under way or a running hint timer could otherwise still patch the fresh state.
      visits.drop();
      clearTimeout(hintTimer);
      // Restored drafts bring their own ids: after 3 and 7, the next pin gets at least 8.
      lastId = Math.max(lastId, ...drafts.map(({ id }) => id));
      state.set({ ...EMPTY, drafts });
    },
  };
}
