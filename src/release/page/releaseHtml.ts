/*
 * Builds a release page as a single HTML string, and the scripts that talk to it afterwards. The
 * start configuration is placed on `window.__release`, and later messages go to
 * `window.__releaseMsg`, a function the page has to define itself.
 */
import { WIDGET_SANDBOX_CSP } from '@/lib/pages/localDocument';
import type { ReleasePageConfig, ReleasePageMessage } from '@/lib/pages/releasePage';
import { scriptJson } from '@/lib/pages/scriptJson';
import { FONTS_CSS } from '@/web/bundled/releaseFonts';

/** Each host imports its own page's texts, so that no page is loaded for the sake of another. */
export type ReleasePage = { name: 'update' | 'whatsnew' | 'merge'; CSS: string; JS: string };

const VIEWPORT =
  'width=device-width,initial-scale=1,maximum-scale=1,user-scalable=no,viewport-fit=cover';

export function releaseHtml(
  { name, CSS, JS }: ReleasePage,
  config: ReleasePageConfig & { lang: string; os: string },
): string {
  // The configuration script must stand before the page's own, which can then read it as soon as
  // it runs. The fonts come before the page's CSS, so on equal specificity the page's rules win.
  return [
    `<!doctype html><html lang="${config.lang}"><head><meta charset="utf-8">`,
    WIDGET_SANDBOX_CSP,
    `<meta name="viewport" content="${VIEWPORT}">`,
    `<style>${FONTS_CSS}</style><style>${CSS}</style></head><body><div id="app"></div>`,
    `<script>window.__release=${scriptJson({ page: name, ...config })};</script>`,
    `<script>${JS}</script></body></html>`,
  ].join('');
}

/**
 * The `&&` makes the message a silent no-op while the page has no handler, and the closing `true`
 * fixes the script's result whatever the handler returns.
 */
export function releaseMessageScript(message: ReleasePageMessage): string {
  return `window.__releaseMsg&&window.__releaseMsg(${scriptJson(message)});true;`;
}
