import { Dimensions } from 'react-native';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { getLocale } from '@/i18n/locale';
import { t } from '@/i18n/translate';
import { buildWidgetHtml, type WidgetDocumentOptions } from '../host/document/widgetDocument';
import { choicePendingWidgetHtml, errorScreenHtml, errorWidgetHtml } from './stateDocuments';

export const DEFAULT_WIDGET_HEIGHT = 160;
export const CHOICE_PENDING_HEIGHT = 170;
export const ERROR_WIDGET_HEIGHT = 170;

/** How and where a widget is shown; without any of these it is a card of the feed. */
export type LiveWidgetOptions = Pick<
  WidgetDocumentOptions,
  | 'surface'
  | 'presentation'
  | 'detailTopInset'
  | 'detailBottomInset'
  | 'detailScale'
  | 'detailSourceHeight'
  | 'detailKeepOut'
  | 'liveMotion'
  | 'commentBridge'
>;

/** A full document, and its height until it reports its own. */
export type WidgetPage = { html: string; height: number };

const cards = new WeakMap<LiveWidget, { page: WidgetPage; madeFor: string }>();

export function liveWidgetHtml(widget: LiveWidget, options: LiveWidgetOptions = {}): WidgetPage {
  if (Object.keys(options).length > 0) return build(widget, options);
  // A card shows its part of a background as large as the window.
  const { width, height } = Dimensions.get('window');
  const madeFor = `${width}x${height} ${getLocale()}`;
  const built = cards.get(widget);
  if (built?.madeFor === madeFor) return built.page;
  const page = build(widget, { backgroundWindow: { width, height } });
  cards.set(widget, { page, madeFor });
  return page;
}

function build(
  widget: LiveWidget,
  options: LiveWidgetOptions & Pick<WidgetDocumentOptions, 'backgroundWindow'>,
): WidgetPage {
  const { surface = 'mobile', presentation } = options;
  if (widget.choice_pending) {
    return { html: choicePendingWidgetHtml(widget.title, surface), height: CHOICE_PENDING_HEIGHT };
  }
  const isDesktop = surface === 'desktop';
  const body = (isDesktop ? widget.desktop_body_html : null) ?? widget.body_html;
  if (body && widget.error === null) {
    const kitTexts = { empty: t('dash.chartEmpty'), category: t('dash.chartCategory') };
    const html = buildWidgetHtml({ ...options, body, widgetKitDelivery: 'host', kitTexts });
    return { html, height: DEFAULT_WIDGET_HEIGHT };
  }
  const errorText = widget.error ?? '';
  if (presentation !== 'detail') {
    return { html: errorWidgetHtml(errorText, surface), height: ERROR_WIDGET_HEIGHT };
  }
  // There is nothing on it to comment, to move or to move out of the way.
  const inert = { commentBridge: undefined, liveMotion: false, detailKeepOut: undefined };
  return {
    html: errorScreenHtml(errorText, { ...options, ...inert }),
    height: ERROR_WIDGET_HEIGHT,
  };
}
