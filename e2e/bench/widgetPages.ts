/*
 * Builds widget pages from the service's own card markup and the client's own document code, so
 * that the benchmark times what the feed would load. `widgetPages` fills a card for each chart
 * spec and `weighPage` an empty one; both finish in `shown`, so the weight includes the same
 * injected scripts as the timed pages.
 */
import { loadClientModules } from '../../scripts/clientModules.ts';
import { html, json } from '../../service/widgets/markup.ts';
import { cardPage } from '../../service/widgets/page.ts';
import { DOCUMENT_CHANNEL_SCRIPT } from '../../src/web/bundled/documentChannel.ts';
import { WIDGET_KIT_INLINE_JS } from '../../src/web/bundled/widgetKit.ts';
import type { ChartSpec } from '../../src/web/kit/core/chartSpec.ts';
import { chartsFor } from './charts.ts';

type Client = {
  buildWidgetHtml: (options: { body: string; widgetKitDelivery: 'host' }) => string;
  withFirstScripts: (html: string, ...scripts: string[]) => string;
};

/**
 * Awaited at the top level, so importers get `widgetPages` only after the client's modules have
 * loaded.
 */
const client = await loadClientModules<Client>(
  'widgets/host/document/widgetDocument',
  'platform/webView/documentText',
);

/** The pages as the feed loads them: the service's markup plus what the client injects. */
export function widgetPages(count: number): string[] {
  return chartsFor(count).map(pageOf);
}

/** The bytes of a page whose widget shows nothing. */
export function weighPage(): number {
  // Counts UTF-8 bytes, not characters.
  return Buffer.byteLength(
    shown(cardPage('', { background: 'porcelain-01', summary: html`` }, 'mobile')),
  );
}

function pageOf(spec: ChartSpec): string {
  // The figure in the summary is the same on every page; only the title and the chart vary.
  const card = {
    background: 'porcelain-01',
    summary: html`<div class="hero-row"><b class="hero-value">1 234 567</b></div>`,
    picture: html`<div data-chart><script type="application/json">${json(spec)}</script></div>`,
  };
  return shown(cardPage(spec.title, card, 'mobile'));
}

function shown(body: string): string {
  const page = client.buildWidgetHtml({ body, widgetKitDelivery: 'host' });
  return client.withFirstScripts(page, DOCUMENT_CHANNEL_SCRIPT, WIDGET_KIT_INLINE_JS);
}
