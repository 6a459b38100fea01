import type { Page } from '@playwright/test';
import { loadClientModules } from '../../scripts/clientModules.ts';

type Options = {
  body: string;
  presentation?: 'compact' | 'detail';
  includeWidgetKit?: boolean;
  detailTopInset?: number;
  detailScale?: number;
  detailKeepOut?: 'apply';
};

type Client = { buildWidgetHtml: (options: Options) => string };

declare global {
  interface Window {
    __pelmoraReportWidgetHeight?: () => void;
    __pelmoraKeepOut?: { report: KeepOutReport; run: () => KeepOutReport };
  }
}

type KeepOutReport = { zone: object | null; moved: string[]; leftover: string[] };

export type PageMessage = { type: string; [field: string]: unknown };

const { buildWidgetHtml } = await loadClientModules<Client>('widgets/host/document/widgetDocument');

const ADDRESS = 'http://widget.test/';

/** Loads a widget's document as the web view does; gives a getter for the messages it has posted. */
export async function showWidget(page: Page, options: Options) {
  await page.addInitScript(() => {
    const messages: string[] = [];
    Object.assign(window, {
      messages,
      ReactNativeWebView: { postMessage: messages.push.bind(messages) },
    });
  });
  // Not `setContent`: after it, the headless shell sends no `pointerout`.
  const body = buildWidgetHtml(options);
  await page.route(ADDRESS, (route) =>
    route.fulfill({ contentType: 'text/html; charset=utf-8', body }),
  );
  await page.goto(ADDRESS);
  return async (): Promise<PageMessage[]> =>
    (await page.evaluate(() => (window as unknown as { messages: string[] }).messages)).map(
      (text) => JSON.parse(text),
    );
}

/** Marks its card as ready, as widgets do once they have rendered. */
export const READY = `<script>document.body.classList.add('ready')</script>`;
