const HEADINGS = '.wtitle, .hero-value, .hero-number, [data-pelmora-role=hero], h1, h2';
/** Text at least this bright (of 255) implies a dark background. */
const LIGHT_TEXT = 165;

/** Whether the card says it is dark or, when it says nothing, writes in a light colour. */
export function isDarkCard(card: Element): boolean {
  const theme = card.getAttribute('data-pelmora-theme') ?? '';
  if (hasTheme(card, 'aurora') || ['dark', 'aurora'].includes(theme)) return true;
  if (hasTheme(card, 'porcelain') || ['light', 'porcelain'].includes(theme)) return false;
  return [card, card.querySelector(HEADINGS)].some(
    (element) => element && brightness(getComputedStyle(element).color) >= LIGHT_TEXT,
  );
}

function hasTheme(card: Element, name: string): boolean {
  return card.classList.contains(`pelmora-widget-theme-${name}`);
}

function brightness(color: string): number {
  const [red = 0, green = 0, blue = 0] = (color.match(/[\d.]+/g) ?? []).map(Number);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
