/*
 * Builds one self-contained HTML page that mounts charts with the bundled widget kit, each in a
 * light and a dark card. Colours, fonts, styles and scripts are all inlined, so the page needs no
 * server.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { colors } from '../../src/ui/tokens/colors.ts';
import { WIDGET_KIT_CSS, WIDGET_KIT_INLINE_JS } from '../../src/web/bundled/widgetKit.ts';
import type { ChartSpec } from '../../src/web/kit/core/chartSpec.ts';

/**
 * The name is printed above the card; activate is the index of the datum to select after mounting.
 */
export type SheetChart = { name: string; spec: ChartSpec; activate?: number };

const FONTS = path.join(
  import.meta.dirname,
  '../../node_modules/@fontsource-variable/golos-text/files',
);

/**
 * Set on the card itself, these override the values inherited from :root. A colour not listed here
 * keeps its light value.
 */
const DARK = `--text:#f7f8ff;--text-secondary:#bec6e5;--text-tertiary:#9faad0;--card:#151d43;--line:rgba(173,188,239,.18)`;

/** A page with each chart on a card as wide as the feed's, light and dark below each other or side by side. */
export function chartSheet(charts: SheetChart[]): string {
  // Turns token names into CSS variables: textSecondary becomes --text-secondary.
  const light = Object.entries(colors)
    .map(
      ([name, value]) =>
        `--${name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)}:${value}`,
    )
    .join(';');
  // The specs are written into a script as JSON. Escaping each "<" keeps a label with "</script>"
  // from ending that script early.
  return `<!doctype html><html lang="ru"><meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1">
<style>
${['cyrillic', 'latin'].map(fontFace).join('\n')}
*{margin:0;padding:0;box-sizing:border-box}
:root{${light}}
body{background:#e9ebf4;font:14px 'Golos Text';display:flex;flex-wrap:wrap}
section{width:402px;padding:8px 16px}
small{display:block;padding:4px;color:#565d73}
article{background:var(--card);border-radius:20px;padding:20px;color:var(--text)}
.dark{${DARK}}
h2{font-size:18px;font-weight:600;margin-bottom:12px}
${WIDGET_KIT_CSS}
</style>
<body><script>${WIDGET_KIT_INLINE_JS}</script><script>
for (const { name, spec, activate } of ${JSON.stringify(charts).replaceAll('<', '\\u003c')}) {
  for (const theme of ['light', 'dark']) {
    const section = document.createElement('section');
    section.innerHTML = '<small></small><article class="' + theme + '"><h2></h2><div></div></article>';
    section.querySelector('small').textContent = spec.kind + ' · ' + name;
    section.querySelector('h2').textContent = spec.title;
    document.body.append(section);
    const chart = PelmoraWidgetKit.v1.mountChart(section.querySelector('div'), spec);
    if (activate !== undefined) chart.activate(activate, true);
  }
}
</script></body></html>`;
}

function fontFace(letters: string): string {
  const file = path.join(FONTS, `golos-text-${letters}-wght-normal.woff2`);
  // The ranges let one family use both files: the tenge sign, U+20B8, comes from the latin one.
  const range = letters === 'latin' ? 'U+0000-02FF,U+2000-20FF,U+2190-22FF' : 'U+0400-04FF';
  return `@font-face{font-family:'Golos Text';font-weight:400 900;unicode-range:${range};src:url(data:font/woff2;base64,${readFileSync(file, 'base64')})}`;
}
