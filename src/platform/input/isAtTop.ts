/** Whether no scroller between `target` and `area` has been scrolled down. */
export function isAtTop(target: EventTarget | null, area: HTMLElement): boolean {
  let element = target instanceof Element ? target : null;
  while (element && element !== area) {
    if (element.scrollTop > 0) return false;
    element = element.parentElement;
  }
  return true;
}
