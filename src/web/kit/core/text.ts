/** Golos Text glyph widths relative to a digit's 7.2, in label units. */
const UNUSUAL: readonly [letters: RegExp, difference: number][] = [
  [/[\s.,:;!·'|іijıІIlf]/g, -3.6],
  [/["()/rtг-]/g, -2],
  [/[авзксхчьэтacksxz–]/g, -0.6],
  [/[А-ЕЗ-ЛН-УХ-ЧЪЬЭЯфыюмA-LN-VX-Z₸]/g, 1.4],
  [/[жшщЖМФШЩЫЮWMmw№…→%]/g, 3.6],
];

/**
 * Estimates a label's width from its characters: the SVG is still detached during layout, so it can't be measured.
 */
export function measureSvgText(text: string, weight = 600): number {
  const width = UNUSUAL.reduce(
    (sum, [letters, difference]) => sum + difference * (text.match(letters)?.length ?? 0),
    7.2 * text.length,
  );
  return Math.max(width * (1 + (weight - 600) / 1e4), 6.4 * text.length);
}

/** The width of the widest label. */
export function widestText(texts: readonly string[], weight?: number): number {
  return Math.max(0, ...texts.map((text) => measureSvgText(text, weight)));
}

export type FittedText = { text: string; width: number };

/** The text, cut with "…" where it is wider than `maxWidth`, and how wide it came out. */
export function fitMeasuredTextSized(text: string, maxWidth: number, weight = 600): FittedText {
  let fitted = text;
  let width = measureSvgText(text, weight);
  for (let length = text.length - 1; width > maxWidth && length > 0; length -= 1) {
    // Half an emoji would show as a broken character, and a space as a hole before the dots.
    fitted = `${text.slice(0, length).replace(/[\s\uD800-\uDBFF]+$/, '')}…`;
    width = measureSvgText(fitted, weight);
  }
  return { text: fitted, width };
}

export function fitMeasuredText(text: string, maxWidth: number, weight = 600): string {
  return fitMeasuredTextSized(text, maxWidth, weight).text;
}

export type Box = { left: number; right: number; top: number; bottom: number };

/** Whether the boxes come closer to each other than `margin`. */
export function boxesOverlap(a: Box, b: Box, margin = 0): boolean {
  return (
    a.left < b.right + margin &&
    a.right > b.left - margin &&
    a.top < b.bottom + margin &&
    a.bottom > b.top - margin
  );
}

/** The room that a text of this width takes around its middle. */
export function textBox(center: number, baseline: number, width: number): Box {
  return {
    left: center - width / 2 - 4,
    right: center + width / 2 + 4,
    top: baseline - 12,
    bottom: baseline + 4,
  };
}

/** Label collision avoidance: returns a function that claims a box if it is free. */
export function freePlaces(there: readonly Box[] = []): (place: Box, margin?: number) => boolean {
  const taken = [...there];
  return (place, margin) => {
    const isFree = !taken.some((other) => boxesOverlap(place, other, margin));
    if (isFree) taken.push(place);
    return isFree;
  };
}
