/** What the client and a widget's page agree on about comment pins. */

export const CM_POINT = 'pelmora-cm-point';
export const CM_POINT_RESULT = 'pelmora-cm-point-result';
export const CM_SCROLL_TO = 'pelmora-cm-scrollto';
export const CM_SCROLL_BY = 'pelmora-cm-scrollby';
export const CM_PICK = 'pelmora-cm-pick';
export const CM_PINS = 'pelmora-cm-pins';
export const CM_INSET = 'pelmora-cm-inset';
export const CM_PICKED = 'pelmora-cm-picked';
export const CM_PIN_TAP = 'pelmora-cm-pin-tap';
export const CM_PIN_POS = 'pelmora-cm-pin-pos';

export const COMMENT_TARGET_KINDS = ['widget', 'metric', 'row', 'mark', 'text', 'section'] as const;
export type TargetKind = (typeof COMMENT_TARGET_KINDS)[number];
export const TARGET_LABEL_MAX = 200;

export const PIN_SIZE = 30;
export const PIN_RING = 2.5;
export const PIN_LABEL_MAX = 190;

/** A place inside a monitor widget's screen, as fractions of it. */
export type FramePoint = { fx: number; fy: number };

export type PinLook = 'draft' | 'work' | 'done';

/** `fx` is a fraction of the page's width, `py` pixels from its top. */
export type PagePin = {
  key: string;
  number: number;
  fx: number;
  py: number;
  state: PinLook;
  label: string;
};
