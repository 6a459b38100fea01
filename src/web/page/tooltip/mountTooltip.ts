/*
 * Connects a chart's marks to a tooltip that other charts may share. Events on the root pick a
 * mark, and `show` fills the tooltip, ties it to the mark and places it; listeners on the document
 * and window close it on outside presses, dragging, scrolling, resizing or Escape. Hover and focus
 * open it loosely, while a click pins it. The module keeps one handle per root and at most one
 * shown handle, so opening a tooltip for one chart closes that of another. `destroy` stops the
 * listeners and gives up the chart's share of the layer.
 */
import { copyLook } from './inheritedLook';
import { hide, joinLayer, leaveLayer } from './layer';
import { placeTooltip } from './place';
import { nextNumber } from './sequence';

export type TooltipHandle = { close: () => void; destroy: () => void };

export type TooltipOptions = {
  tooltip: HTMLElement;
  /** Fills the tooltip with what the mark stands for. */
  render: (mark: Element, tooltip: HTMLElement) => void;
};

declare global {
  interface PointerEvent {
    /** Set on the press that closed a tooltip from outside. */
    pelmoraTooltipDismissed?: boolean;
  }
}

const MARK = '[data-pelmora-chart-mark]';
/** Movement, in pixels, from which a press is a scroll and no longer a tap. */
const TAP_SLOP = 8;
const ROOT_ATTRIBUTES = ['data-pelmora-tooltip-id', 'data-pelmora-tooltip-owner-id'] as const;

const handles = new Map<Element, TooltipHandle>();
let shown: TooltipHandle | null = null;

/** Shows a tooltip for a chart's marks on hover, touch and keyboard focus. */
export function mountTooltip(root: Element, options: TooltipOptions): TooltipHandle {
  const { tooltip, render } = options ?? {};
  if (
    !(root instanceof Element) ||
    !(tooltip instanceof HTMLElement) ||
    typeof render !== 'function'
  ) {
    throw new Error('PelmoraTooltip.mount: нужны root, tooltip и render(mark, tooltip)');
  }
  // The former mount must go before the attributes are read below, or its values would be saved as
  // the root's own and put back later.
  handles.get(root)?.destroy();

  const layer = joinLayer(tooltip);
  const owner = `pelmora-tooltip-owner-${nextNumber()}`;
  // Null stands for an attribute that was absent, which `destroy` removes again.
  const formerAttributes = ROOT_ATTRIBUTES.map((name) => root.getAttribute(name));
  root.setAttribute(ROOT_ATTRIBUTES[0], tooltip.id);
  root.setAttribute(ROOT_ATTRIBUTES[1], owner);
  for (const mark of root.querySelectorAll(MARK)) {
    if (!mark.hasAttribute('tabindex')) mark.setAttribute('tabindex', '0');
  }

  const described = new Set<Element>();
  let selected: Element | null = null;
  let isPinned = false;
  let press: { x: number; y: number } | null = null;
  let wasTapCancelled = false;
  /** Whether the press under way closed the tooltip, and did nothing else. */
  let wasDismissal = false;

  const handle = { close, destroy };
  handles.set(root, handle);

  function show(mark: Element | null, pin: boolean) {
    // While pinned, hover and focus change nothing; a click passes `pin` and can move the tooltip
    // to another mark. The handle check refuses a mount that was destroyed or replaced.
    if (!mark || handles.get(root) !== handle || (isPinned && !pin)) return;
    const index = mark.getAttribute('data-pelmora-index');
    if (index === null) {
      throw new Error('PelmoraTooltip: у элемента графика отсутствует data-pelmora-index');
    }
    // The other chart may share this very tooltip, and its `close` hides it, so this comes before
    // filling and placing.
    if (shown !== handle) shown?.close();
    selected?.removeAttribute('data-pelmora-active');
    selected = mark;
    isPinned = pin;
    // Fonts and content decide the tooltip's size, so both must be set before `placeTooltip`
    // measures it.
    copyLook(root, layer.context);
    render(mark, tooltip);
    tooltip.setAttribute('data-pelmora-tooltip-for', index);
    tooltip.setAttribute('data-pelmora-tooltip-owner', owner);
    describe(mark, true);
    mark.setAttribute('data-pelmora-active', 'true');
    placeTooltip(tooltip, mark, layer);
    shown = handle;
    announce(true);
  }

  function close() {
    selected?.removeAttribute('data-pelmora-active');
    selected = null;
    isPinned = false;
    // `describe` deletes from the set being walked, which a Set allows.
    for (const mark of described) describe(mark, false);
    // When another chart is the one shown, only this chart's own state is reset; hiding here could
    // take a shared tooltip away from it.
    if (shown !== handle) return;
    hide(tooltip);
    tooltip.removeAttribute('data-pelmora-tooltip-owner');
    shown = null;
    announce(false);
  }

  /** Adds the tooltip to the mark's `aria-describedby`, or removes it. */
  function describe(mark: Element, isOn: boolean) {
    // The mark may already name other descriptions. With `hint` there and a tooltip whose id is
    // `tip`, opening gives `hint tip` and closing leaves `hint`.
    const ids = new Set(mark.getAttribute('aria-describedby')?.split(/\s+/).filter(Boolean));
    if (isOn) ids.add(tooltip.id);
    else ids.delete(tooltip.id);
    if (ids.size > 0) mark.setAttribute('aria-describedby', [...ids].join(' '));
    else mark.removeAttribute('aria-describedby');
    if (isOn) described.add(mark);
    else described.delete(mark);
  }

  const listening = new AbortController();
  // Outside the root, listeners capture by default: scroll events of inner boxes don't bubble up
  // to the document. The shared signal lets `destroy` remove them all at once.
  function listen<Name extends keyof GlobalEventHandlersEventMap>(
    target: EventTarget,
    name: Name,
    react: (event: GlobalEventHandlersEventMap[Name]) => void,
    capture = target !== root,
  ) {
    const { signal } = listening;
    target.addEventListener(name, react as EventListener, { capture, signal });
  }

  const isInside = (holder: Element | null, target: EventTarget | null) =>
    Boolean(holder && target instanceof Node && holder.contains(target));
  const markAt = (target: EventTarget | null) => {
    const mark = target instanceof Element ? target.closest(MARK) : null;
    return mark && root.contains(mark) ? mark : null;
  };
  // Moving between children of the same mark is not leaving it. A null `next`, as when the pointer
  // leaves the window, is.
  const closeWhenLeft = (next: EventTarget | null) => {
    if (selected && !isPinned && !isInside(selected, next)) close();
  };

  listen(root, 'pointerover', ({ pointerType, target, relatedTarget }) => {
    const mark = markAt(target);
    // A touch may be the start of a scroll, so it waits for the click.
    if (pointerType !== 'touch' && !isInside(mark, relatedTarget)) show(mark, false);
  });
  listen(root, 'pointerout', ({ target, relatedTarget }) => {
    if (isInside(selected, target)) closeWhenLeft(relatedTarget);
  });
  listen(root, 'focusin', ({ target }) => show(markAt(target), false));
  listen(root, 'focusout', ({ target, relatedTarget }) => {
    if (isInside(selected, target)) closeWhenLeft(relatedTarget);
  });
  listen(root, 'click', ({ target }) => {
    // A mouse that was dragged can still end in a click, which must not pin anything.
    if (!wasTapCancelled) show(markAt(target), true);
  });

  listen(document, 'pointerdown', (event) => {
    const { clientX: x, clientY: y, target } = event;
    press = { x, y };
    wasTapCancelled = false;
    wasDismissal = false;
    if (!selected || isInside(root, target) || isInside(tooltip, target)) return;
    event.pelmoraTooltipDismissed = true;
    // A press on a mark of another chart goes on to show that one.
    wasDismissal = !(target instanceof Element && target.closest(MARK));
    close();
  });
  listen(document, 'pointermove', ({ clientX, clientY }) => {
    // Moving 3 pixels across and 4 down makes 5, still a tap; 6 and 8 make 10, which closes the
    // tooltip. Without a press, movement is plain hovering and is ignored.
    if (!press || Math.hypot(clientX - press.x, clientY - press.y) < TAP_SLOP) return;
    wasTapCancelled = true;
    close();
  });
  listen(
    window,
    'pointerup',
    (event) => {
      press = null;
      if (!wasDismissal) return;
      wasDismissal = false;
      // Capturing on the window comes first on the event's path, so listeners further down never
      // get this `pointerup`.
      event.stopImmediatePropagation();
      // Other tap and long-press listeners must see this press as cancelled.
      const { pointerId, pointerType } = event;
      document.dispatchEvent(
        new PointerEvent('pointercancel', { bubbles: true, pointerId, pointerType }),
      );
    },
    true,
  );
  listen(document, 'pointercancel', () => {
    press = null;
    wasTapCancelled = true;
    close();
  });
  // The tooltip is fixed to the window and would stay behind when its mark scrolls away. Its own
  // overflow may scroll freely.
  listen(document, 'scroll', ({ target }) => {
    if (!isInside(tooltip, target)) close();
  });
  listen(window, 'resize', close);
  listen(document, 'keydown', (event) => {
    if (event.key !== 'Escape' || !selected) return;
    // With a tooltip open, Escape is used up here; otherwise it goes on to the page untouched.
    event.preventDefault();
    event.stopPropagation();
    close();
  });

  function destroy() {
    // A second call, or one on a replaced handle, must not lower the layer's count of charts
    // again.
    if (handles.get(root) !== handle) return;
    close();
    handles.delete(root);
    listening.abort();
    ROOT_ATTRIBUTES.forEach((name, place) => {
      const former = formerAttributes[place];
      if (former == null) root.removeAttribute(name);
      else root.setAttribute(name, former);
    });
    leaveLayer(tooltip);
  }

  return handle;
}

function announce(active: boolean) {
  document.dispatchEvent(new CustomEvent('pelmora-widget-tooltip', { detail: { active } }));
}
