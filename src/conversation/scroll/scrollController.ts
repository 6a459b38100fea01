/*
 * Keeps a scrolled conversation where the reader should be while its content is still being
 * measured. A reset with `true` raises `positioning`; each size change then places the list again,
 * and `reveal` places it once more and lowers the flag a frame later. For a while after that a pin
 * reacts to late growth, until it runs out or the user scrolls away. Scroll events and layouts
 * feed the same few numbers, from which the jump button is worked out. The list itself is touched
 * through `host`, so nothing here depends on a view.
 */
import { createStore } from '@/lib/state/store';
import { createTask } from './task';

export const SETTLE_QUIET_MS = 120;
export const SETTLE_CAP_MS = 900;
const PIN_MS = 2500;
const PIN_SLACK = 4;
const ANCHOR_GAP = 12;
const BUTTON_DISTANCE = 72;
const KEYBOARD_RETRY_MS = 120;
const KEYBOARD_PATIENCE_MS = 1000;

/** Where the row to open at stands in the content; nothing means the end. */
export type Anchor = () => number | null | undefined;

export type ScrollHost = {
  anchored: boolean;
  jumpTo(y: number): void;
  scrollToEnd(animated: boolean): void;
  keyboardMoving(): boolean;
};

/** Opens a conversation out of sight, holds it in place while late content grows, and decides on the jump button. */
export function createScrollController(host: ScrollHost) {
  const positioning = createStore(false);
  const showButton = createStore(false);
  // `target` is where `place` last aimed, already limited to the reachable range. `pinnedUntil` is
  // on the `performance.now()` clock, and 0 means not pinned.
  let [offset, height, contentHeight, target, pinnedUntil] = [0, 0, 0, 0, 0];
  let anchor: Anchor | null = null;
  let firstChangeAt: number | null = null;
  let deferredAt: number | null = null;
  const [revealing, recheck, deferral] = [createTask(), createTask(), createTask()];

  const maxOffset = () => Math.max(0, contentHeight - height);
  const isPinned = () => performance.now() < pinnedUntil;

  // A viewport of height 0 hasn't been measured and counts as at the end, which keeps the button
  // away. With content 2000 and height 700 the largest offset is 1300, so 1228 is still at the end
  // and 1227 is not.
  const isAtEnd = () => height === 0 || maxOffset() - offset <= BUTTON_DISTANCE;

  function updateButton() {
    publishButton(!isAtEnd());
  }

  /** Waits for the keyboard: a render in the middle of its animation drops frames. */
  function publishButton(wanted: boolean) {
    // Dropping `wanted` loses nothing lasting: the pending retry calls `updateButton`, which
    // decides again from the numbers of that moment.
    if (deferral.isPending()) return;
    deferredAt ??= performance.now();
    // The wait is counted from the first deferred call, not from the latest retry, so a keyboard
    // that keeps reporting movement can't hold the button back for good.
    const mayWait = host.keyboardMoving() && performance.now() - deferredAt < KEYBOARD_PATIENCE_MS;
    if (wanted !== showButton.get() && mayWait) {
      deferral.after(KEYBOARD_RETRY_MS, updateButton);
      return;
    }
    deferredAt = null;
    showButton.set(wanted);
  }

  function place() {
    const y = anchor?.();
    if (y == null) {
      target = maxOffset();
      host.scrollToEnd(false);
      return;
    }
    const top = Math.max(0, y - ANCHOR_GAP);
    // `jumpTo` gets the unlimited `top`, while `target` is what can be reached. A row at 500 gives
    // 488, but with content 1000 and height 700 the target is 300, the value later scroll events
    // are compared with.
    target = Math.min(top, maxOffset());
    host.jumpTo(top);
  }

  function reveal() {
    place();
    revealing.nextFrame(() => {
      positioning.set(false);
      pinnedUntil = performance.now() + PIN_MS;
      // Scroll events were ignored during positioning, so `offset` is stale and has to be set
      // before the button is decided.
      offset = anchor ? target : maxOffset();
      updateButton();
    });
  }

  function cancelPending() {
    for (const task of [revealing, recheck, deferral]) task.cancel();
    deferredAt = null;
  }

  function onContentSizeChange(_width: number, newHeight: number) {
    const grew = newHeight > contentHeight;
    contentHeight = newHeight;
    if (positioning.get()) {
      place();
      cancelPending();
      if (!host.anchored) return revealing.nextFrame(reveal);
      firstChangeAt ??= performance.now();
      // Each change restarts the quiet wait of 120 ms, but the cap runs from the first one: a
      // change 850 ms after it leaves 50 ms, so the list appears at 900.
      const left = firstChangeAt + SETTLE_CAP_MS - performance.now();
      return revealing.after(Math.max(0, Math.min(SETTLE_QUIET_MS, left)), reveal);
    }
    // An anchored host with an anchor isn't moved by growth here; `settle` does that once the rows
    // above the anchor are laid out.
    if (grew && isPinned() && !(host.anchored && anchor)) {
      place();
      offset = target;
    }
    // The frame's delay merges a burst of size changes into one update and lets a scroll event in
    // between correct `offset` first.
    if (host.anchored) recheck.nextFrame(updateButton);
    else updateButton();
  }

  function onScrolled(y: number, newContentHeight: number, newHeight: number) {
    if (positioning.get()) return;
    // This must run before `offset` is overwritten. With an anchor, a move of more than 4 either
    // way ends the pin; without one, only a move up does, since growth at the end moves the list
    // down.
    if (anchor ? Math.abs(y - target) > PIN_SLACK : offset - y > PIN_SLACK) pinnedUntil = 0;
    [offset, contentHeight, height] = [y, newContentHeight, newHeight];
    updateButton();
  }

  return {
    positioning,
    showButton,
    onScrolled,
    cancelPending,
    actions: {
      onContentSizeChange,
      keyboardMoving: host.keyboardMoving,
      viewportHeight: () => height,
      scrollOffset: () => offset,
      isAtEnd,
      onViewportLayout(newHeight: number) {
        height = newHeight;
        if (!positioning.get()) updateButton();
      },
      /** With `true`, hides the list until its next content has been laid out and placed. */
      resetScroll(hide = false) {
        // Cancelling comes first: an old reveal would otherwise show the new content early, and a
        // pending deferral would make `publishButton(false)` below return at once.
        cancelPending();
        [firstChangeAt, anchor] = [null, null];
        [pinnedUntil, offset, contentHeight] = [0, 0, 0];
        positioning.set(hide);
        publishButton(false);
      },
      openAt(next?: Anchor | null) {
        // Call this after `resetScroll`, which clears the anchor.
        anchor = next ?? null;
      },
      /** Call when a row at or above the anchor has been laid out. */
      settle() {
        // The anchor must give a position; otherwise `place` would jump to the end.
        if (anchor?.() != null && (positioning.get() || isPinned())) place();
      },
      releasePin() {
        pinnedUntil = 0;
      },
      scrollToBottom() {
        publishButton(false);
        host.scrollToEnd(true);
      },
      scrollToEnd: () => host.scrollToEnd(true),
    },
  };
}
