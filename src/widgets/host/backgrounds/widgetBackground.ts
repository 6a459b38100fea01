import { colors } from '@/ui/tokens/colors';
import {
  CUSTOM_BACKGROUND_ID,
  normalizeTheme,
  WIDGET_BACKGROUND_GEOMETRY,
  WIDGET_BACKGROUNDS,
  type WidgetBackground,
} from './catalogue';

/** A gradient for a native view; the angle is that of CSS. */
export type SurfaceGradient = { base: string; end: string; angle: number };

const ATTRIBUTE = 'data-pelmora-background';
const CATALOGUE_TAG = /<[^<>]*\sdata-pelmora-background\s*=\s*["']((?:aurora|porcelain)-\d+)["']/i;
const CUSTOM_TAG = /<[^<>]*\sdata-pelmora-background\s*=\s*(?:"custom"|'custom')[^<>]*>/i;
const ATTRIBUTES = /([^\s"'<>/=]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g;
const COLOR = /^#[0-9a-f]{6}$/i;

/** The background that a widget's HTML asks for, from the catalogue or with its own colours. */
export function catalogBackground(html: string): WidgetBackground | undefined {
  if (!html.includes(ATTRIBUTE)) return undefined;
  const asked = CATALOGUE_TAG.exec(html)?.[1]?.toLowerCase();
  return WIDGET_BACKGROUNDS.find(({ id }) => id === asked) ?? customBackground(html);
}

export function customBackground(html: string): WidgetBackground | undefined {
  if (!html.includes(ATTRIBUTE)) return undefined;
  const attributes = attributesOf(CUSTOM_TAG.exec(html)?.[0] ?? '');
  const base = attributes.get('data-pelmora-bg-base') ?? '';
  const end = attributes.get('data-pelmora-bg-end') ?? '';
  const theme = normalizeTheme(attributes.get('data-pelmora-bg-theme'));
  const isCustom = attributes.get(ATTRIBUTE) === CUSTOM_BACKGROUND_ID;
  if (!isCustom || !theme || !COLOR.test(base) || !COLOR.test(end)) return undefined;
  return { id: CUSTOM_BACKGROUND_ID, theme, base, end };
}

/** The backdrop of an opened widget; none for a light one without its own background. */
export function widgetSurfaceGradient(html: string, dark: boolean): SurfaceGradient | undefined {
  const background = catalogBackground(html);
  if (background) {
    const { base, end, theme } = background;
    return { base, end, angle: WIDGET_BACKGROUND_GEOMETRY[theme] };
  }
  return dark ? { base: colors.widgetDark, end: colors.widgetDark2, angle: 160 } : undefined;
}

function attributesOf(tag: string): Map<string, string> {
  const attributes = new Map<string, string>();
  for (const [, name = '', inDouble, inSingle] of tag.matchAll(ATTRIBUTES)) {
    const key = name.toLowerCase();
    // As in a browser, the first of two equal names counts.
    if (!attributes.has(key)) attributes.set(key, inDouble ?? inSingle ?? '');
  }
  return attributes;
}
