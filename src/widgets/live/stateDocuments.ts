import { t } from '@/i18n/translate';
import { escapeHtml } from '@/lib/pages/escapeHtml';
import { buildWidgetHtml, type WidgetDocumentOptions } from '../host/document/widgetDocument';

/** Placeholder documents for widgets without a body. */

type Surface = 'mobile' | 'desktop';
type PageOptions = Omit<WidgetDocumentOptions, 'body' | 'css'>;

/** The prefix of the service's message while it validates a new widget against the dashboard's data. */
const CHECKING = 'Виджет проверяется на данных этого дашборда.';

const CARD_CSS = `
  .state{padding:18px 20px;background:var(--card);border:1px solid var(--line);border-radius:20px}
  .state h2{font-size:14px;font-weight:600;color:var(--text)}
  .state p{margin-top:6px;font-size:12px;line-height:1.45;color:var(--text-secondary)}`;

const CHOICE_CSS = `${CARD_CSS}
  .state h2{font-size:17px;line-height:1.25}
  .state p{font-size:14px}
  .pill{display:inline-block;margin-top:14px;padding:10px 18px;border-radius:100px;
    background:var(--brand);color:#fff;font-size:14px;font-weight:600}`;

const SCREEN_CSS = `
  .state{display:flex;flex-direction:column;align-items:center;justify-content:center;
    padding:0 24px;background:var(--card);text-align:center}
  .tile{display:grid;place-items:center;width:72px;height:72px;border-radius:24px;background:var(--brand-soft)}
  .state h2{margin-top:20px;font-size:20px;font-weight:600;line-height:1.25;color:var(--text)}
  .state p{max-width:300px;margin-top:8px;font-size:15px;line-height:1.45;color:var(--text-secondary)}`;

const CLOCK = '<path d="M12 7.5V12l3 2"/>';
const EXCLAMATION = '<path d="M12 7.5v5M12 16v.1"/>';

/** The card of a widget that could not be computed. */
export function errorWidgetHtml(errorText: string, surface: Surface = 'mobile'): string {
  const { title, message } = explain(errorText);
  return page(`<h2>${escapeHtml(title)}</h2><p>${escapeHtml(message)}</p>`, CARD_CSS, { surface });
}

/** The same, opened over the whole screen. */
export function errorScreenHtml(errorText: string, options: PageOptions): string {
  const { title, message, isChecking } = explain(errorText);
  const icon = `<svg width="34" height="34" viewBox="0 0 24 24" fill="none" stroke="var(--brand)" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round"><circle cx="12" cy="12" r="8.5"/>${isChecking ? CLOCK : EXCLAMATION}</svg>`;
  const body = `<div class="tile">${icon}</div><h2>${escapeHtml(title)}</h2><p>${escapeHtml(message)}</p>`;
  return page(body, SCREEN_CSS, options);
}

/** The card of a widget awaiting a design choice; the host handles the press. */
export function choicePendingWidgetHtml(title: string, surface: Surface = 'mobile'): string {
  const texts = `<h2>${escapeHtml(title)}</h2><p>${escapeHtml(t('dash.choicePendingText'))}</p>`;
  const pill = `<span class="pill">${escapeHtml(t('dash.choicePendingAction'))}</span>`;
  return page(texts + pill, CHOICE_CSS, { surface });
}

function explain(errorText: string) {
  const isChecking = errorText.startsWith(CHECKING);
  return isChecking
    ? { isChecking, title: t('dash.widgetCheckingTitle'), message: t('dash.widgetCheckingText') }
    : { isChecking, title: t('dash.widgetUnavailableTitle'), message: t('common.unexpectedError') };
}

/** There is nothing to wait for: the page is ready at once. */
function page(inner: string, css: string, options: PageOptions): string {
  const body = `<div class="content"><div class="state">${inner}</div></div><script>document.body.classList.add('ready')</script>`;
  return buildWidgetHtml({ ...options, body, css, includeWidgetKit: false });
}
