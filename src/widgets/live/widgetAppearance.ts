import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { normalizeTheme } from '../host/backgrounds/catalogue';
import {
  catalogBackground,
  widgetSurfaceGradient,
  type SurfaceGradient,
} from '../host/backgrounds/widgetBackground';

export type WidgetAppearance = { dark: boolean; surfaceGradient: SurfaceGradient | undefined };

const known = new WeakMap<LiveWidget, WidgetAppearance>();

/** An opened widget's backdrop; cached per widget. */
export function widgetAppearance(widget: LiveWidget): WidgetAppearance {
  const cached = known.get(widget);
  if (cached) return cached;
  const dark = isDarkWidget(widget);
  const appearance = { dark, surfaceGradient: widgetSurfaceGradient(widget.body_html, dark) };
  known.set(widget, appearance);
  return appearance;
}

const THEME_ATTRIBUTE =
  /\sdata-pelmora-theme\s*=\s*(?:"(dark|light|aurora|porcelain)"|'(dark|light|aurora|porcelain)')/i;
const THEME_CLASS = /\bpelmora-widget-theme-(aurora|porcelain)\b/i;
const STYLE_RULE = /([^{}]+)\{([^{}]*)\}/g;
/** The last part of a selector is the card itself, perhaps with more classes or states of its own. */
const CARD_SELECTOR = /(?:^|[\s>])\.card(?:[.#:[\]-][^\s>]*)?$/;
const BACKGROUND = /(?:^|;)\s*background(?:-color)?\s*:\s*([^;]*)/i;

/** A widget says so itself, or its card has the colour of dark widgets. */
export function isDarkWidget({ body_html: html }: Pick<LiveWidget, 'body_html'>): boolean {
  if (!html) return false;
  const attribute = THEME_ATTRIBUTE.exec(html);
  const word = attribute?.[1] ?? attribute?.[2] ?? THEME_CLASS.exec(html)?.[1];
  const theme = catalogBackground(html)?.theme ?? normalizeTheme(word?.toLowerCase());
  return theme ? theme === 'dark' : hasDarkCard(html);
}

function hasDarkCard(html: string): boolean {
  for (const [, selectors = '', declarations = ''] of html.matchAll(STYLE_RULE)) {
    const background = BACKGROUND.exec(declarations)?.[1];
    const isCard = selectors.split(',').some((selector) => CARD_SELECTOR.test(selector.trim()));
    if (isCard && background !== undefined) return /--widget-dark2?\b/.test(background);
  }
  return false;
}
