/** Whether no scroller between `target` and `area` has been scrolled down. */
export function isAtTop(target: EventTarget | null, area: HTMLElement): boolean {
  let element = target instanceof Element ? target : null;
  while (element && element !== area) {
    if (element.scrollTop > 0) return false;
    element = element.parentElement;
  }
  return true;
}

/**
 * Where a finger touches `area` if it can pull it down, otherwise null. The touch itself would not do: Safari may reuse
 * it, so that it moves along with the finger.
 */
export function pullStart({ touches: [finger, second], target }: TouchEvent, area: HTMLElement) {
  if (!finger || second || !isAtTop(target, area)) return null;
  const { clientX, clientY } = finger;
  return { clientX, clientY };
}
