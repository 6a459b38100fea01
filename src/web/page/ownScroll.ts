/**
 * Browsers carry `scrollIntoView` on into the window around a frame, so a page that shows its own middle would scroll
 * the client as well. Here it moves only the boxes inside the page.
 */
Element.prototype.scrollIntoView = function (where) {
  const options =
    typeof where === 'boolean' ? ({ block: where ? 'start' : 'end' } as const) : where;
  const { behavior, block = 'start', inline = 'nearest' }: ScrollIntoViewOptions = options ?? {};
  for (let box = this.parentElement; box; box = box.parentElement) {
    const target = this.getBoundingClientRect();
    const isRoot = box === document.documentElement;
    const { x, y } = isRoot ? { x: 0, y: 0 } : box.getBoundingClientRect();
    // Does nothing on a box that can't scroll.
    box.scrollBy({
      behavior,
      left: distance(inline, target.x - x - box.clientLeft, target.width, box.clientWidth),
      top: distance(block, target.y - y - box.clientTop, target.height, box.clientHeight),
    });
  }
};

/** How far to scroll a view of `room`, in which something `size` long begins at `start`. */
function distance(place: ScrollLogicalPosition, start: number, size: number, room: number) {
  const toEnd = start + size - room;
  if (place === 'start') return start;
  if (place === 'end') return toEnd;
  if (place === 'center') return (start + toEnd) / 2;
  // The nearest edge, unless all of it is in view or it fills the view.
  return start < 0 === toEnd < 0 ? (Math.abs(start) < Math.abs(toEnd) ? start : toEnd) : 0;
}

Object.assign(Element.prototype, {
  scrollIntoViewIfNeeded(this: Element) {
    this.scrollIntoView({ block: 'nearest' });
  },
});
