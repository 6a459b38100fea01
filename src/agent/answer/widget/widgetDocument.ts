import { WIDGET_SANDBOX_CSP } from '@/lib/pages/localDocument';
import { cleanPage } from '@/lib/pages/pageMarkup';
import { scriptJson } from '@/lib/pages/scriptJson';
import {
  AGENT_WIDGET_CSS,
  AGENT_WIDGET_HAPTIC_JS,
  AGENT_WIDGET_HEIGHT_JS,
  AGENT_WIDGET_KIT_JS,
} from '@/web/bundled/answerWidget';
import { WIDGET_FONT_CSS } from '@/web/bundled/widgetPage';

const DEFAULT_ACCENT = '#3D55F5';

/** Answer widgets know the font by its short name. The bundler may have dropped the quotes. */
const FONT_FACES = WIDGET_FONT_CSS.replace(/(['"]?)Golos Text\1/g, 'Golos');

/** The page around an answer widget's HTML. The service writes its widgets against it. */
export function buildAnswerWidgetDocument(
  html: string,
  data: unknown,
  accent: string | null,
): string {
  const color = accent && /^#[\da-f]{3,8}$/i.test(accent) ? accent : DEFAULT_ACCENT;
  return [
    '<!doctype html><html lang="ru"><head><meta charset="utf-8">',
    '<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">',
    WIDGET_SANDBOX_CSP,
    `<style>${FONT_FACES}\n${AGENT_WIDGET_CSS}:root{--c:${color}}</style>`,
    `<script>${AGENT_WIDGET_KIT_JS}</script><script>${AGENT_WIDGET_HAPTIC_JS}</script></head><body>`,
    `<script>window.DATA=${scriptJson(data)}</script>`,
    cleanPage(html.replace(/(['"])Golos Text\1/g, 'Golos')),
    `<script>${AGENT_WIDGET_HEIGHT_JS}</script></body></html>`,
  ].join('');
}
