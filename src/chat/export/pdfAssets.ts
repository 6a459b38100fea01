import { WORDMARK_PATH } from '@/lib/pages/wordmarkPath';
import { colors } from '@/ui/tokens/colors';
import { WIDGET_FONT_CSS } from '@/web/bundled/widgetPage';
import type { PdfAssets } from './pdfHtml';

const svgUri = (viewBox: string, content: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}">${content}</svg>`)}`;

/** The mark of assets/drawings/logo-mark.svg on a plain background. */
const MARK = `<path fill="${colors.brand}" d="M0 0h64v64H0z"/><g stroke-width="3.6" stroke-linejoin="round">
<path fill="#fff" stroke="#fff" d="M29.6 16.45A10.8 10.8 0 0 0 20.6 27.1V47.7h4.8V36.08A10.8 10.8 0 0 0 42.05 28.9H37.12A6 6 0 1 1 29.6 21.38z"/>
<path fill="#8ff0f5" stroke="#8ff0f5" d="M35.8 13.85A10.8 10.8 0 0 1 44.65 22.7H39.72A6 6 0 0 0 35.8 18.78z"/></g>`;

export const PDF_ASSETS: PdfAssets = {
  fontFaces: WIDGET_FONT_CSS,
  logoUri: svgUri('0 0 64 64', MARK),
  wordmarkUri: svgUri('0 0 481 62', `<path fill="#fff" d="${WORDMARK_PATH}"/>`),
};
