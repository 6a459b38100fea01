/**
 * `maintainVisibleContentPosition` for a browser. Its own scroll anchoring does most of it, but is off at the very
 * top, which is where older rows are added, and Safari has none.
 */
export function keepFirstVisible(scroller: HTMLElement): () => void {
  const content = scroller.firstElementChild;
  const anchorsItself = CSS.supports('overflow-anchor', 'auto');
  let anchor: { row: HTMLElement; top: number } | null = null;

  function remember() {
    // Where only the very top is left to us, its row will do, which saves measuring all rows above the view.
    const edge = anchorsItself ? 0 : scroller.scrollTop;
    let row = content?.firstElementChild as HTMLElement | null;
    while (row && row.offsetTop + row.offsetHeight <= edge)
      row = row.nextElementSibling as HTMLElement | null;
    anchor = row ? { row, top: row.offsetTop } : null;
  }

  function restore() {
    if (anchor?.row.isConnected && (!anchorsItself || scroller.scrollTop === 0)) {
      const moved = anchor.row.offsetTop - anchor.top;
      if (moved !== 0) scroller.scrollTop += moved;
    }
    remember();
  }

  const observer = new ResizeObserver(restore);
  if (content) observer.observe(content);
  // A scroll event can come between the insertion and the resize notification, so it corrects too.
  scroller.addEventListener('scroll', restore, { passive: true });
  return () => {
    observer.disconnect();
    scroller.removeEventListener('scroll', restore);
  };
}
