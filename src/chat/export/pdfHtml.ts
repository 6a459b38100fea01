import { oneLine } from '@/lib/oneLine';
import { createParser } from '@/ui/markdown/syntax/parser';
import type { ExportPair } from './exportPairs';
import { PDF_STYLE } from './pdfStyle';

export const COVER_TITLE_MAX = 70;
const LONG_TITLE = 38;

export type PdfDocumentInfo = { chatTitle: string; org: string; user: string; stamp: string };
export type PdfLabels = { kicker: string; questions: string; assistant: string };
export type PdfAssets = { fontFaces: string; logoUri: string; wordmarkUri: string };

/** Nothing in the document may run or reach the network. */
const POLICY = "default-src 'none'; style-src 'unsafe-inline'; img-src data:; font-src data:";

/** Escapes raw HTML, and drops images and every link that leads elsewhere than to a site or an address. */
const parser = createParser({ breaks: true });

export const markdownToHtml = (markdown: string) => parser.render(markdown);

const { escapeHtml } = parser.utils;

/** One line, cut at a word where it is too long. */
export function coverTitle(text: string, max = COVER_TITLE_MAX): string {
  const title = oneLine(text);
  if (title.length <= max) return title;
  const start = title.slice(0, max);
  const cut = start.includes(' ') ? start.slice(0, start.lastIndexOf(' ')) : start;
  return `${cut.replace(/[\s,.;:\-–—]+$/, '')}…`;
}

/** A cover page, then the questions and answers. */
export function pdfHtml(
  pairs: readonly ExportPair[],
  info: PdfDocumentInfo,
  labels: PdfLabels,
  assets: PdfAssets,
): string {
  const title = coverTitle(info.chatTitle);
  const user = escapeHtml(info.user);
  const [first = 'P'] = info.user;
  const initial = escapeHtml(first.toUpperCase());
  const pairHtml = ({ question, answer }: ExportPair) => `<div class="pair">
<div class="who"><div class="ava">${initial}</div>${user}</div>
<div class="q">${escapeHtml(question)}</div>
<div class="who ai"><div class="mini logoBg"></div>${escapeHtml(labels.assistant)}</div>
<div class="a">${markdownToHtml(answer)}</div>
</div>`;

  return `<!doctype html>
<html><head><meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${POLICY}">
<meta name="viewport" content="width=595">
<title>${escapeHtml(title)}</title>
<style>${assets.fontFaces}${PDF_STYLE}.logoBg { background-image: url("${assets.logoUri}"); }</style>
</head><body>
<section class="cover">
<div class="glow"></div><div class="ring"></div>
<div class="brandRow"><img class="logo" alt="" src="${assets.logoUri}"><img class="wordmark" alt="" src="${assets.wordmarkUri}"></div>
<div class="coverMain">
<div class="kicker">${escapeHtml(labels.kicker)}</div>
<div class="coverTitle${title.length > LONG_TITLE ? ' long' : ''}">${escapeHtml(title)}</div>
<div class="coverOrg">${escapeHtml(info.org)}</div>
</div>
<div class="footCard"><div class="footAva">${initial}</div><div>
<div class="footName">${user}</div>
<div class="footSub">${escapeHtml(`${info.stamp} · ${labels.questions}`)}</div>
</div></div>
</section>
<section class="content">${pairs.map(pairHtml).join('')}</section>
</body></html>`;
}
