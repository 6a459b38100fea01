import { useEffect, useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { createRateBudget } from '@/lib/async/rateBudget';
import { useStableCallback } from '@/lib/async/stableCallback';
import { DocumentView } from '@/platform/webView/documentView';
import type { DocumentViewHandle } from '@/platform/webView/documentView.types';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { WIDGET_KIT_INLINE_JS } from '@/web/bundled/widgetKit';
import { SCROLL_TOP_SCRIPT } from '@/web/bundled/widgetPage';
import { pickWidgetCaller, type WidgetCaller } from './calls/callProviders';
import { handleWidgetCall, isWidgetCallMessage, widgetCallInjection } from './calls/widgetCall';
import { KIT_FROM_HOST } from './document/widgetDocument';
import { CardFrame } from './page/CardFrame';
import type { WidgetCommentPort } from './page/commentPort';
import { createLayoutWait } from './page/layoutWait';
import { usePageLoss } from './page/pageLoss';
import {
  pageReady,
  readPageMessage,
  reportedHeight,
  type PageMessage,
  type PageReady,
} from './page/pageMessage';
import { usePagePause } from './page/pagePause';
import { DEFAULT_SCALE_SCRIPT, pageScaleScript } from './page/pageScale';
import { useRemovedPage } from './page/removedPage';
import { useWebViewMountAllowed, useWidgetFeedReveal } from './reveal/feedHandoff';
import { INITIAL_WIDGET_STACK_SIZE } from './reveal/mountQueue';

type Props = {
  /** The whole document. */
  html: string;
  /** The card's height until its page reports one. */
  height: number;
  /** A card as high as its page, or the opened widget, which fills its parent and scrolls. */
  mode?: 'compact' | 'detail';
  /** Names a detail's page for screen readers; a card is named by the button around it. */
  title?: string;
  onReady?: (ready: PageReady) => void;
  /** Called once, when a card is laid out. */
  onInitialLayoutReady?: () => void;
  /** The card's id and index in a staggered reveal. */
  revealId?: string;
  revealIndex?: number;
  onScrollTopChange?: (atTop: boolean) => void;
  onCompactAction?: (action: 'open-detail' | 'open-menu') => void;
  surfaceColor?: string;
  widgetId?: string;
  /** Handles widget calls instead of the screen's provider. */
  onWidgetCall?: WidgetCaller;
  /** Below 1, the page is laid out at `pageWidth` and scaled down. */
  pageScale?: number;
  pageWidth?: number;
  commentPort?: WidgetCommentPort;
  /** Wraps the web view, to compose its scrolling with other gestures. */
  wrapPage?: (page: ReactElement) => ReactElement;
};

/** Hosts one widget document and handles its messages. */
export function WidgetIsland(props: Props) {
  const { mode = 'compact', revealId, revealIndex = 0, widgetId, commentPort } = props;
  const { surfaceColor = 'transparent', pageScale = 1, pageWidth, wrapPage } = props;
  const { key, html, onRemoved } = useRemovedPage(props.html, mode);
  const isCard = mode === 'compact';
  const page = useRef<DocumentViewHandle>(null);
  const [height, setHeight] = useState(props.height);
  const [layout] = useState(() => createLayoutWait(!isCard));
  const [mayCall] = useState(() => createRateBudget(CALLS));
  const laidOut = layout.useLaidOut();
  const feed = useWidgetFeedReveal();
  const stacked = isCard && revealId !== undefined && feed !== undefined;
  const allowed = useWebViewMountAllowed(stacked, revealIndex);
  const pauseAgain = usePagePause(page, useSceneActive());
  const loss = usePageLoss(page, mode);
  const scaleScript = pageScaleScript(pageWidth, pageScale);

  const onLaidOut = useStableCallback(() => props.onInitialLayoutReady?.());
  useEffect(() => {
    if (isCard && laidOut) onLaidOut();
  }, [isCard, laidOut, onLaidOut]);

  const mountQueue = stacked && revealIndex >= INITIAL_WIDGET_STACK_SIZE ? feed.mountQueue : null;
  useEffect(() => {
    if (!allowed) return undefined;
    if (isCard) layout.mounted();
    const next = setTimeout(() => mountQueue?.advance(revealIndex), SLOW_PAGE_MS);
    return () => {
      clearTimeout(next);
      layout.drop();
    };
    // A card that is moved keeps its place in the queue.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [allowed, isCard, layout]);

  useEffect(() => commentPort?.attach((script) => page.current?.inject(script)), [commentPort]);

  const lastScale = useRef(DEFAULT_SCALE_SCRIPT);
  useEffect(() => {
    if (lastScale.current !== scaleScript) page.current?.inject(scaleScript);
    lastScale.current = scaleScript;
  }, [scaleScript]);

  function loaded() {
    loss.loaded();
    commentPort?.pageLoaded();
    pauseAgain();
    mountQueue?.advance(revealIndex);
    if (!isCard) return;
    if (scaleScript !== DEFAULT_SCALE_SCRIPT) page.current?.inject(scaleScript);
    page.current?.inject(REPORT_SCRIPT);
    layout.loaded();
  }

  const wasAtTop = useRef(true);
  function onMessage(text: string) {
    const message = readPageMessage(text);
    if (!message || commentPort?.handle(message)) return;
    if (message.type === 'widget-ready') {
      if (isCard) layout.contentReady();
      props.onReady?.(pageReady(message));
    }
    if (isWidgetCallMessage(message)) {
      const answer = (json: string) => page.current?.inject(widgetCallInjection(json));
      void handleWidgetCall(
        message,
        mayCall() ? pickWidgetCaller(widgetId, props.onWidgetCall) : undefined,
        answer,
        widgetId,
      );
    }
    if (isCard) onCardMessage(message);
    else onOpenedMessage(message);
  }

  function onCardMessage(message: PageMessage) {
    const reported = reportedHeight(message);
    if (reported !== null) {
      setHeight(reported);
      layout.hasHeight();
    }
    const { type, action } = message;
    if (type !== 'widget-compact-action') return;
    if (action === 'open-detail' || action === 'open-menu') props.onCompactAction?.(action);
  }

  function onOpenedMessage({ type, atTop }: PageMessage) {
    if (type !== 'widget-scroll-top' || typeof atTop !== 'boolean') return;
    if (wasAtTop.current === atTop) return;
    wasAtTop.current = atTop;
    props.onScrollTopChange?.(atTop);
  }

  const view = (
    <DocumentView
      key={key}
      ref={page}
      html={html}
      scriptBeforeContent={html.includes(KIT_FROM_HOST) ? WIDGET_KIT_INLINE_JS : undefined}
      scriptAfterContent={isCard ? undefined : SCROLL_TOP_SCRIPT}
      title={props.title}
      scrollEnabled={!isCard}
      focusable={!isCard}
      backgroundColor={surfaceColor}
      onMessage={onMessage}
      onLoadEnd={loaded}
      onProcessGone={loss.gone}
      onRemoved={onRemoved}
    />
  );
  const shown = allowed && (wrapPage ? wrapPage(view) : view);

  if (!isCard) {
    return (
      <View {...PRIVATE_VIEW_PROPS} style={[styles.opened, { backgroundColor: surfaceColor }]}>
        {shown}
      </View>
    );
  }
  return (
    <CardFrame
      height={height}
      scale={Math.min(1, pageScale)}
      laidOut={laidOut}
      feed={stacked ? { ...feed, id: revealId, index: revealIndex } : null}
    >
      {shown}
    </CardFrame>
  );
}

/** Each call is a signed request, and a page can post thousands a second. */
const CALLS = { burst: 100, perSecond: 2 };

/** A page that takes longer must not hold up the cards behind it. */
const SLOW_PAGE_MS = 1_500;

/** Asks the page to report its height and readiness again, in case the first report was missed. */
const REPORT_SCRIPT =
  'window.__pelmoraReportWidgetHeight?.();window.__pelmoraReportWidgetReady?.();true';

const styles = StyleSheet.create({ opened: { flex: 1, overflow: 'hidden' } });
