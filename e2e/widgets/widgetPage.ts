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

/** Shows a widget's document as the phone does, and gives what it has told the client so far. */
export async function showWidget(page: Page, options: Options) {
  await page.goto('about:blank');
  await page.evaluate(() => {
    const heard: string[] = [];
    Object.assign(window, { heard, ReactNativeWebView: { postMessage: heard.push.bind(heard) } });
  });
  await page.setContent(buildWidgetHtml(options));
  return async (): Promise<PageMessage[]> =>
    (await page.evaluate(() => (window as unknown as { heard: string[] }).heard)).map((text) =>
      JSON.parse(text),
    );
}

/** Marks its card as shown, as widgets do once their figures stand. */
export const READY = `<script>document.body.classList.add('ready')</script>`;
