import type { ChangeAnchor } from '@/api/dashboards/dashboardChanges';
import { COMMENT_TARGET_KINDS } from '@/lib/pages/commentProtocol';
import type { Point } from './point';

export const MAX_PINS = 12;
/** In UTF-16 code units. */
export const COMMENT_MAX = 1000;

/** A widget's card in the feed, or its full-screen detail. */
export type PinSurface = ChangeAnchor['surface'];

export type PinPlace = { widgetId: string; widgetTitle: string; surface: PinSurface };

/** A pin that has not been sent. Its number is its position among the drafts, so it is not stored. */
export type Draft = PinPlace & Point & { id: number; comment: string };

export type CommentsState = {
  drafts: Draft[];
  /** The next tap on a widget drops a pin. */
  pick: boolean;
  /** The pin whose bubble is open. */
  openKey: string | null;
  /** A sent comment that is shown on its widget again. */
  visiting: Pin | null;
  hoverKey: string | null;
  /** Where a short hint is shown. */
  hint: { x: number; y: number } | null;
};

/** A pin to draw; one without an id was sent already. */
export type Pin = Omit<Draft, 'id'> & { id: number | null; key: string; number: number };

export const draftKey = (id: number) => `d${id}`;

export const hasText = ({ comment }: { comment: string }) => comment.trim() !== '';

/** Whether a pin that was taken for a request is this draft, unchanged since. */
export const isSameComment = (pin: Pin, draft: Draft) =>
  pin.id === draft.id && pin.comment === draft.comment;

export function visiblePins({ drafts, visiting }: CommentsState): Pin[] {
  const pins = drafts.map((draft, index) => ({
    ...draft,
    key: draftKey(draft.id),
    number: index + 1,
  }));
  return visiting ? [...pins, visiting] : pins;
}

export function pinsOf(state: CommentsState, widgetId: string, surface: PinSurface): Pin[] {
  return visiblePins(state).filter((pin) => pin.widgetId === widgetId && pin.surface === surface);
}

/** The drafts with pins that were sent and came back. */
export function withReturnedPins(
  drafts: readonly Draft[],
  anchors: readonly ChangeAnchor[],
): Draft[] {
  const lastId = Math.max(0, ...drafts.map(({ id }) => id));
  const returned = anchors.map((anchor, index) => ({
    ...fromAnchor(anchor),
    id: lastId + 1 + index,
  }));
  return [...drafts, ...returned].slice(0, MAX_PINS);
}

export const openDraft = ({ drafts, openKey }: CommentsState) =>
  drafts.find(({ id }) => draftKey(id) === openKey);

/** The pin that an anchor was made of, to be sent again. */
export function fromAnchor(anchor: ChangeAnchor & { widget_title?: string }): Omit<Draft, 'id'> {
  const { frame_fx: fx, frame_fy: fy } = anchor;
  return {
    widgetId: anchor.widget_id,
    widgetTitle: anchor.widget_title ?? '',
    surface: anchor.surface,
    comment: anchor.comment,
    fx: anchor.fx,
    py: anchor.py,
    kind: COMMENT_TARGET_KINDS.find((known) => known === anchor.target_kind) ?? 'widget',
    label: anchor.target_label,
    ...(fx !== undefined && fy !== undefined && { frame: { fx, fy } }),
  };
}

export function toAnchor(pin: Pin): ChangeAnchor {
  return {
    number: pin.number,
    widget_id: pin.widgetId,
    surface: pin.surface,
    comment: pin.comment.trim(),
    fx: pin.fx,
    py: pin.py,
    target_kind: pin.kind,
    target_label: pin.label,
    ...(pin.frame && { frame_fx: pin.frame.fx, frame_fy: pin.frame.fy }),
  };
}
