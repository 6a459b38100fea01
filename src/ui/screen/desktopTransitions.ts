/**
 * CSS transitions of the desktop layout.
 *
 * @public No screen of the phone layout uses them, and there they would have no effect.
 */

export const DESKTOP_EASE = 'cubic-bezier(.22, .8, .2, 1)';
export const LAYOUT_EASE = 'cubic-bezier(.45, 0, .2, 1)';
export const LAYOUT_MS = 340;

export const INTERACTIVE_PROPS = [
  'background-color',
  'border-color',
  'color',
  'opacity',
  'transform',
  'box-shadow',
] as const;

export function cssTransition(
  properties: readonly string[],
  durationMs: number,
  easing = DESKTOP_EASE,
) {
  return {
    transitionProperty: properties.join(', '),
    transitionDuration: `${durationMs}ms`,
    transitionTimingFunction: easing,
  };
}

export function layoutTransition(properties: readonly string[]) {
  return cssTransition(properties, LAYOUT_MS, LAYOUT_EASE);
}

export const INTERACTIVE_TRANSITION = cssTransition(INTERACTIVE_PROPS, 150);
export const HOVER_TRANSITION = cssTransition(INTERACTIVE_PROPS, 100);
/** Switches a transition off. */
export const HOVER_INSTANT = { transitionDuration: '0ms' };

/** Animates the change between the two forms of `fade`. */
export const FADE_TRANSITION = cssTransition(['opacity', 'visibility'], 180);

export function fade(hidden: boolean) {
  return { opacity: hidden ? 0 : 1, visibility: hidden ? 'hidden' : 'visible' };
}

/** Animates the change between the two forms of `collapse`. */
export const COLLAPSE_TRANSITION = cssTransition(
  ['grid-template-rows', 'opacity', 'visibility'],
  280,
);

export function collapse(open: boolean) {
  return { display: 'grid', gridTemplateRows: open ? '1fr' : '0fr', ...fade(!open) };
}

export function popoverProps(popover: string) {
  return { dataSet: { popover } };
}

export const visibleScrollProps = { dataSet: { visibleScroll: true } };
