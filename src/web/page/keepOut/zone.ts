/** The place of the buttons over an opened widget, in pixels from the top left of the whole page. */
export type Zone = { left: number; top: number; right: number; bottom: number };

type Size = { width: number; top: number; height: number };

/** Filled in by the client. */
declare const __KEEP_OUT_SIZES__: { mobile: Size; desktop: Size };

export function zoneOf(): Zone | null {
  const root = document.documentElement;
  const isDetail = root.getAttribute('data-pelmora-presentation') === 'detail';
  if (!isDetail || !root.hasAttribute('data-pelmora-keep-out') || !innerWidth) return null;
  const isDesktop = root.getAttribute('data-pelmora-surface') === 'desktop';
  const { mobile, desktop } = __KEEP_OUT_SIZES__;
  const { width, top, height } = isDesktop ? desktop : mobile;
  const inset = getComputedStyle(root).getPropertyValue('--pelmora-detail-top-inset');
  const start = top + (isDesktop ? 0 : Number.parseFloat(inset) || 0);
  return { left: innerWidth - width, top: start, right: innerWidth, bottom: start + height };
}
