import type { ChangeAnchor } from '../../api/dashboards/dashboardChanges';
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

export const openDraft = ({ drafts, openKey }: CommentsState) =>
  drafts.find(({ id }) => draftKey(id) === openKey);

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
