import { postToHost } from '../host';
import { hasDetails, prepareDetail } from './details';

/** Tells the client how tall the widget is, and when it is painted and may be shown. */

declare global {
  interface Window {
    __pelmoraReportWidgetHeight?: () => void;
    __pelmoraReportWidgetReady?: () => void;
  }
}

/** A widget whose own styles keep it transparent must not hold the client's skeleton for ever. */
const PAINT_LIMIT_MS = 650;
/** The parent frame may start listening only after the first message. */
const REPEAT_MS = 50;

let lastHeight = 0;
let isReadySent = false;
let isReadyScheduled = false;

const content = () => document.querySelector('.content');

function reportHeight(isForced: boolean) {
  // The page's own height never falls below that of its window: a window too tall could not shrink.
  const height = Math.ceil(content()?.getBoundingClientRect().bottom ?? 0);
  if (height === 0 || (height === lastHeight && !isForced)) return;
  lastHeight = height;
  postToHost({ type: 'widget-height', h: height });
}

function finishReady() {
  const isFirst = !isReadySent;
  isReadySent = true;
  reportHeight(true);
  const card = document.querySelector('.card');
  const cardPaddingTop = card ? Number.parseFloat(getComputedStyle(card).paddingTop) || 0 : 0;
  postToHost({ type: 'widget-ready', hasDetails: hasDetails(), cardPaddingTop });
  if (isFirst) setTimeout(finishReady, REPEAT_MS);
}

function finishFirstReady() {
  if (!isReadySent) finishReady();
}

function waitForPaint() {
  if (isReadySent) return;
  const shown = content();
  if (shown && Number(getComputedStyle(shown).opacity) < 0.99) {
    requestAnimationFrame(waitForPaint);
    return;
  }
  // Late fonts would cause a visible layout shift.
  void Promise.resolve(document.fonts?.ready).then(() =>
    // The first frame is laid out but not painted yet.
    requestAnimationFrame(() => requestAnimationFrame(finishFirstReady)),
  );
}

function reportReady() {
  if (isReadySent || isReadyScheduled || !document.body.classList.contains('ready')) return;
  isReadyScheduled = true;
  prepareDetail();
  requestAnimationFrame(() => {
    reportHeight(false);
    waitForPaint();
  });
  setTimeout(finishFirstReady, PAINT_LIMIT_MS);
}

window.__pelmoraReportWidgetHeight = () => reportHeight(true);
window.__pelmoraReportWidgetReady = () => (isReadySent ? finishReady() : reportReady());

const reportChangedHeight = () => reportHeight(false);
window.addEventListener('load', reportChangedHeight);
if (typeof ResizeObserver !== 'undefined') {
  const resizing = new ResizeObserver(reportChangedHeight);
  // A card that grows inside a body of fixed height leaves the body as it was.
  for (const element of [document.body, content()]) if (element) resizing.observe(element);
}
new MutationObserver(reportReady).observe(document.body, { attributeFilter: ['class'] });

prepareDetail();
reportReady();
setTimeout(() => {
  reportHeight(false);
  reportReady();
}, REPEAT_MS);
