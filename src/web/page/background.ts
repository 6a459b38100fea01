/** Draws the background that a card asks for, and in an opened widget lays it behind the whole page. */

type Tables = {
  /**
   * The catalog names that are accepted; `custom` is handled apart from them.
   */
  ids: string[];
  /** The theme that each accepted word means. */
  themes: Partial<Record<string, string>>;
  /**
   * Degrees of the gradient by theme, not by the word that the card uses.
   */
  angles: Partial<Record<string, number>>;
};

declare global {
  interface Window {
    /**
     * Remembers which body is being observed, so that a second run of the script can tell whether
     * it still has work to do.
     */
    __pelmoraWidgetBackgroundHost?: { body: HTMLElement; observer: MutationObserver };
  }
}

/** Filled in by the client. */
declare const __WIDGET_BACKGROUNDS__: Tables;

const { ids, themes, angles } = __WIDGET_BACKGROUNDS__;
const ID = 'data-pelmora-background';
/**
 * `readCustom` takes these by position: base, end, theme. The same list is copied to the layer and
 * observed.
 */
const CUSTOM = ['data-pelmora-bg-base', 'data-pelmora-bg-end', 'data-pelmora-bg-theme'] as const;
const COLOR = /^#[0-9a-f]{6}$/i;
const BACKGROUND = '--widget-background';

/**
 * Runs at load and after every observed change. A card that asks for something unknown or
 * incomplete ends the run before any write, so the previous background stays.
 */
function install() {
  const card = document.querySelector<HTMLElement>(`.content > .card[${ID}]`);
  const id = card?.getAttribute(ID);
  if (!card || !id) return;
  const custom = id === 'custom' ? readCustom(card) : null;
  if (!custom && !ids.includes(id)) return;

  const catalogTheme = id.startsWith('aurora-') ? 'dark' : 'light';
  setAttribute(card, 'data-pelmora-theme', custom?.theme ?? catalogTheme);
  setGradient(card, custom?.gradient);
  // Anywhere else the card alone gets the theme and gradient, and no layer is made.
  if (document.documentElement.dataset.pelmoraPresentation !== 'detail') return;

  const { body } = document;
  if (!body.classList.contains('pelmora-catalog-background')) {
    body.classList.add('pelmora-catalog-background');
  }
  const layer = body.querySelector<HTMLElement>('.pelmora-fixed-widget-background') ?? addLayer();
  setAttribute(layer, ID, id);
  // For a catalog background each of these becomes null, which removes what an earlier custom one
  // left on the layer.
  for (const name of CUSTOM) setAttribute(layer, name, custom ? card.getAttribute(name) : null);
  setGradient(layer, custom?.gradient);
}

function readCustom(card: Element) {
  const [base = '', end = '', word = ''] = CUSTOM.map((name) => card.getAttribute(name) ?? '');
  // The word comes from the page, and `constructor` would otherwise find a member that every
  // object inherits.
  const theme = Object.hasOwn(themes, word) ? themes[word] : undefined;
  if (!theme || !COLOR.test(base) || !COLOR.test(end)) return null;
  // With `farfor` meaning `light` and an angle of 145 for `light`, this gives
  // `linear-gradient(145deg,…)`.
  return { theme, gradient: `linear-gradient(${angles[theme]}deg,${base},${end})` };
}

function addLayer(): HTMLElement {
  const layer = document.createElement('div');
  layer.className = 'pelmora-fixed-widget-background';
  layer.setAttribute('aria-hidden', 'true');
  // Adding the layer sets off the observer once more. That run finds the layer by its class and
  // has nothing left to write.
  document.body.prepend(layer);
  return layer;
}

// The observer below sees every write, so writing an unchanged value would loop.
function setAttribute(element: Element, name: string, value: string | null) {
  if (element.getAttribute(name) === value) return;
  if (value === null) element.removeAttribute(name);
  else element.setAttribute(name, value);
}

/**
 * Without a gradient the value is an empty string, and setting a property to that removes it.
 */
function setGradient({ style }: HTMLElement, gradient = '') {
  if (style.getPropertyValue(BACKGROUND) !== gradient) style.setProperty(BACKGROUND, gradient);
}

const host = window.__pelmoraWidgetBackgroundHost;
// A second run on the same body does nothing. If the body was replaced, the old observer is
// dropped and the new body gets its own.
if (host?.body !== document.body) {
  host?.observer.disconnect();
  // Comes before observing, so the first drawing doesn't report its own writes.
  install();
  const observer = new MutationObserver(install);
  observer.observe(document.body, {
    subtree: true,
    childList: true,
    attributeFilter: [ID, ...CUSTOM],
  });
  window.__pelmoraWidgetBackgroundHost = { body: document.body, observer };
}
