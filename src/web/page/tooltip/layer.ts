import { CONTEXT_STYLE } from './inheritedLook';
import { nextNumber } from './sequence';

/** Holds one tooltip above the page for all the charts that share it. */
export type Layer = {
  /** Sits in the body and gives the tooltip its chart's inherited styles. */
  context: HTMLElement;
  charts: number;
  display: string;
  displayPriority: string;
  putBack: () => void;
};

const layers = new Map<HTMLElement, Layer>();

/** Moves the tooltip out of the card, which would clip it. Reference-counted per chart. */
export function joinLayer(tooltip: HTMLElement): Layer {
  const layer = layers.get(tooltip) ?? createLayer(tooltip);
  layer.charts += 1;
  return layer;
}

/** Returns the tooltip to its place in the card once no chart uses it. */
export function leaveLayer(tooltip: HTMLElement): void {
  const layer = layers.get(tooltip);
  if (!layer || (layer.charts -= 1) > 0) return;
  layers.delete(tooltip);
  layer.putBack();
}

export function hide(tooltip: HTMLElement): void {
  tooltip.hidden = true;
  tooltip.style.setProperty('display', 'none', 'important');
}

function createLayer(tooltip: HTMLElement): Layer {
  const { parentNode, nextSibling, style } = tooltip;
  const styleText = tooltip.getAttribute('style');
  const context = document.createElement('div');
  const layer = {
    context,
    charts: 0,
    display: style.getPropertyValue('display'),
    displayPriority: style.getPropertyPriority('display'),
    putBack() {
      if (styleText === null) tooltip.removeAttribute('style');
      else tooltip.setAttribute('style', styleText);
      hide(tooltip);
      tooltip.remove();
      parentNode?.insertBefore(
        tooltip,
        nextSibling?.parentNode === parentNode ? nextSibling : null,
      );
      context.remove();
    },
  };
  layers.set(tooltip, layer);

  context.setAttribute('data-pelmora-tooltip-context', '');
  context.style.cssText = CONTEXT_STYLE;
  hide(tooltip);
  context.append(tooltip);
  document.body.append(context);

  while (!tooltip.id) {
    const id = `pelmora-tooltip-${nextNumber()}`;
    if (!document.getElementById(id)) tooltip.id = id;
  }
  tooltip.setAttribute('role', 'tooltip');
  tooltip.setAttribute('data-pelmora-tooltip', '');
  return layer;
}
