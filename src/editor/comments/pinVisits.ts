import type { SentAnchor } from '@/api/dashboards/dashboardChanges';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { patchStore } from '@/lib/state/patchStore';
import type { Store } from '@/lib/state/store';
import { visiblePins, type CommentsState, type Pin } from './drafts';
import { readPointResult } from './point';

/** A layout that can bring any pin into view. The phone's layout installs none. */
export type PageHost = {
  hasWidget(widgetId: string): boolean;
  sheetWidgetId(): string | null;
  openSheet(widgetId: string): Promise<void>;
  closeSheet(): Promise<void>;
  revealCard(widgetId: string): void;
  scrollSheetTo(widgetId: string, y: number): void;
};

export type PinRef = { draftId: number } | { anchor: SentAnchor; messageId: string };

/** How far below the top of a sheet a visited pin is placed. */
const HEADROOM = 260;

function resolve(state: CommentsState, ref: PinRef): Pin | undefined {
  if ('draftId' in ref) return visiblePins(state).find(({ id }) => id === ref.draftId);
  const { number, widget_id, widget_title, surface, comment } = ref.anchor;
  const key = `s${ref.messageId}:${number}`;
  return {
    ...readPointResult(ref.anchor),
    id: null,
    key,
    number,
    widgetId: widget_id,
    widgetTitle: widget_title,
    surface,
    comment,
  };
}

/** Takes the user to a pin, opening or closing a widget's sheet on the way. The latest visit wins. */
export function createPinVisits(
  state: Store<CommentsState>,
  comments: { stopPick: () => void; closePopover: () => void },
) {
  const visits = createLatestRequest();
  let page: PageHost | null = null;
  let views = 0;

  function setPage(host: PageHost) {
    page = host;
    return () => {
      if (page === host) page = null;
    };
  }

  /** Pick mode ends with the last view that could take a pick. */
  function attach() {
    views += 1;
    return () => {
      views = Math.max(0, views - 1);
      if (views === 0) comments.stopPick();
    };
  }

  /** False when the pin can't be shown. */
  async function goTo(ref: PinRef): Promise<boolean> {
    const isLatest = visits.begin();
    comments.stopPick();
    const pin = resolve(state.get(), ref);
    const host = page;
    if (!pin || !host?.hasWidget(pin.widgetId)) return false;
    if (state.get().openKey === pin.key) return true;
    comments.closePopover();
    const openSheet = host.sheetWidgetId();
    if (pin.surface === 'sheet' && openSheet !== pin.widgetId) await host.openSheet(pin.widgetId);
    if (pin.surface === 'feed' && openSheet !== null) await host.closeSheet();
    if (!isLatest()) return true;
    if (pin.surface === 'feed') host.revealCard(pin.widgetId);
    else host.scrollSheetTo(pin.widgetId, Math.max(0, pin.py - HEADROOM));
    patchStore(state, { visiting: pin.id === null ? pin : null, openKey: pin.key });
    return true;
  }

  return { setPage, attach, goTo, drop: visits.drop };
}
