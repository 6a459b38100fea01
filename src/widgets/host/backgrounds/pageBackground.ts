import { WIDGET_THEME_TOKENS } from '@/ui/tokens/widgetTheme';
import { BACKGROUND_CARD_CSS, BACKGROUND_TEMPLATE } from '@/web/bundled/widgetPage';
import {
  CUSTOM_BACKGROUND_ID,
  THEME_WORDS,
  WIDGET_BACKGROUND_GEOMETRY,
  WIDGET_BACKGROUNDS,
  widgetBackgroundGradient,
  type WidgetTheme,
} from './catalogue';

const asking = (id: string) => `[data-pelmora-background=${id}]`;

const gradients = WIDGET_BACKGROUNDS.map(
  (background) =>
    `${asking(background.id)}{--widget-background:${widgetBackgroundGradient(background)}}`,
);

/** One rule a theme: every page carries them. */
function themeRule(theme: WidgetTheme): string {
  const catalogue = WIDGET_BACKGROUNDS.filter((background) => background.theme === theme);
  const words = [...THEME_WORDS].filter(([, meant]) => meant === theme);
  const selectors = [
    ...catalogue.map(({ id }) => asking(id)),
    ...words.map(([word]) => `${asking(CUSTOM_BACKGROUND_ID)}[data-pelmora-bg-theme=${word}]`),
  ];
  const tokens = Object.entries(WIDGET_THEME_TOKENS[theme]).map((token) => token.join(':'));
  return `${selectors.join()}{${tokens.join(';')}}`;
}

export const WIDGET_BACKGROUND_CSS = [
  ...gradients,
  themeRule('dark'),
  themeRule('light'),
  BACKGROUND_CARD_CSS,
].join('');

export const WIDGET_BACKGROUND_SCRIPT = BACKGROUND_TEMPLATE.replace(
  '__WIDGET_BACKGROUNDS__',
  JSON.stringify({
    ids: WIDGET_BACKGROUNDS.map(({ id }) => id),
    themes: Object.fromEntries(THEME_WORDS),
    angles: WIDGET_BACKGROUND_GEOMETRY,
  }),
);
