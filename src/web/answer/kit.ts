// What the service's answer widgets call as `kit`. The names and the formats are their contract.

const NB = '\u00A0';
const MINUS = '\u2212';
/**
 * Largest first, because `short` takes the first scale that the value reaches.
 */
const SCALES = [
  [1e9, 'млрд'],
  [1e6, 'млн'],
  [1e3, 'тыс'],
] as const;

const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));
/**
 * Whether the value is written as zero: -0.004 with two decimals is, and so gets no sign.
 */
const roundsToZero = (value: number, decimals: number) =>
  Number(Math.abs(value).toFixed(decimals)) === 0;

/**
 * Writes a decimal comma and groups of three digits: -1234567.891 with one decimal gives "−1 234
 * 567,9". What is not a finite number gives an empty text, but null counts as 0.
 */
function num(raw: unknown, decimals = 0): string {
  const value = Number(raw);
  if (!Number.isFinite(value)) return '';
  const [whole = '', fraction] = Math.abs(value).toFixed(decimals).split('.');
  const sign = value < 0 && !roundsToZero(value, decimals) ? MINUS : '';
  return sign + whole.replace(/\B(?=(\d{3})+$)/g, NB) + (fraction ? `,${fraction}` : '');
}

/**
 * 1,500,000 becomes "1,5 млн". A fraction of zeros only is dropped, so 2000 gives "2 тыс"; below
 * 1000 the value is rounded to a whole number.
 */
function short(value: number, decimals = 1): string {
  const scale = SCALES.find(([size]) => Math.abs(value) >= size);
  return scale ? num(value / scale[0], decimals).replace(/,0+$/, '') + NB + scale[1] : num(value);
}

/**
 * Picks the Russian plural form. 11 to 14 are tested first, since their last digit would mislead:
 * 12 takes `many`, but 22 takes `few` and 21 takes `one`.
 */
function word(value: number, one: string, few: string, many: string): string {
  const n = Math.trunc(Math.abs(value)) % 100;
  if (n >= 11 && n <= 14) return many;
  if (n % 10 === 1) return one;
  return n % 10 >= 2 && n % 10 <= 4 ? few : many;
}

type ScrubHandler = (x: number, y: number, event: PointerEvent) => void;

/**
 * Reports the pointer's place in the element as shares of its width and height, during a press and
 * also while a mouse hovers.
 */
function scrub(element: HTMLElement, handler: ScrubHandler, options?: { end?: () => void }) {
  let pressed = false;
  function report(event: PointerEvent) {
    const { left, top, width, height } = element.getBoundingClientRect();
    // Stays below 1, so that `Math.floor(share * count)` is a valid index even at the far edge. An
    // element without size is divided by 1 instead of 0.
    const share = (offset: number, size: number) => clamp(offset / (size || 1), 0, 0.9999);
    handler(share(event.clientX - left, width), share(event.clientY - top, height), event);
  }
  function release() {
    if (!pressed) return;
    pressed = false;
    options?.end?.();
  }
  const unselectable = { userSelect: 'none', webkitUserSelect: 'none' };
  // Vertical panning stays with the browser, so the page can still be scrolled from here; sideways
  // moves reach the handler.
  Object.assign(element.style, { touchAction: 'pan-y', ...unselectable });
  element.addEventListener('pointerdown', (event) => {
    pressed = true;
    try {
      // With capture, moves keep arriving when the pointer is dragged off the element.
      element.setPointerCapture(event.pointerId);
    } catch {
      // The pointer is already gone.
    }
    report(event);
  });
  element.addEventListener('pointermove', (event) => {
    if (pressed || event.pointerType === 'mouse') report(event);
  });
  element.addEventListener('pointerup', release);
  element.addEventListener('pointercancel', release);
  element.addEventListener('pointerleave', (event) => {
    // Hovering reports without a press, so leaving has to end it too. After a mouse drag `end` can
    // therefore be called twice.
    if (event.pointerType === 'mouse') options?.end?.();
  });
}

/**
 * Any kind other than "light" and "medium" is sent as "selection".
 */
export function hapticMessage(kind: unknown) {
  return {
    source: 'kit-haptic',
    kind: kind === 'light' || kind === 'medium' ? kind : 'selection',
    t: Date.now(),
  };
}

export const kit = {
  NB,
  MINUS,
  clamp,
  num,
  short,
  word,
  scrub,
  money: (value: number, unit = '₸', options?: { short?: boolean; d?: number }) =>
    (options?.short ? short(value, options.d) : num(value, options?.d)) + NB + unit,
  pct: (value: number, decimals = 0) => `${num(value, decimals)}${NB}%`,
  // The plus sign depends on the rounded value: 0.4 without decimals is "0", not "+0".
  delta: (value: number, unit = '', decimals = 0) =>
    (value > 0 && !roundsToZero(value, decimals) ? '+' : '') +
    num(value, decimals) +
    (unit ? NB + unit : ''),
  count: (value: number, one: string, few: string, many: string) =>
    num(value) + NB + word(value, one, few, many),
  haptic(kind?: unknown) {
    // In a frame, the parent gets the message with the frame's name as `id`. In a top-level page
    // this does nothing.
    if (window.parent !== window)
      window.parent.postMessage({ ...hapticMessage(kind), id: window.name }, '*');
  },
  reduced: false,
};

declare global {
  interface Window {
    kit?: typeof kit;
  }
}
