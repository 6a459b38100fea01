/*
 * Draws bar charts as HTML cards: one series with a highlighted peak, a dark week, and two series
 * laid over each other. The first two share one routine that scales the values to the largest and
 * attaches the tips; the third builds its own slots, because its series need a common scale. The
 * cards end in demoDocument, and their bars start to grow once the page gets its ready class.
 */
import { escapeHtml } from '@/lib/pages/escapeHtml';
import { OPENING_HOUR } from '../figures';
import { BAR_SKELETON, barBlocks, block, deltaPill, demoDocument, each } from './frame';

export const DEMO_WEEKDAYS = ['пн', 'вт', 'ср', 'чт', 'пт', 'сб', 'вс'];

/** Bars from this share of the largest are highlighted. */
const HOT = 0.55;

/**
 * The animation's backwards fill holds a bar flat during its delay; without it, later bars would
 * show at full height and then jump to zero.
 */
const BARS_CSS = `
.bars{display:flex;align-items:flex-end;gap:5px;height:96px}
.slot{position:relative;flex:1}
.bar{position:absolute;inset:0;border-radius:5px 5px 2px 2px;background:#D5DBF7;transform-origin:bottom}
.hot .bar{background:var(--brand)}
.ready .bar{animation:grow .7s cubic-bezier(.2,.8,.2,1) backwards}
.peak::after{content:attr(data-tip);position:absolute;top:-22px;left:50%;transform:translateX(-50%);font-size:11px;font-weight:700;white-space:nowrap}
.axis{display:flex;gap:5px;margin-top:7px;font-size:9px;color:var(--text-tertiary)}
.axis span{flex:1;text-align:center}
@keyframes grow{from{transform:scaleY(0)}}`;

/** Tapping a bar moves the tip to it. */
const TAP_SCRIPT = `document.querySelectorAll('.slot').forEach(function(slot,_,all){slot.onclick=function(){all.forEach(function(other){other.classList.toggle('peak',other===slot)})}});`;

/**
 * Labels stand under their bars only when both rows have as many items and the same gap, so a
 * style that changes one gap has to change both.
 */
const axis = (labels: readonly (string | number)[]) =>
  `<div class="axis num">${each(labels, (label) => `<span>${escapeHtml(String(label))}</span>`)}</div>`;

type Bars = { vals: number[]; tips: string[] };

function bars(
  { vals, tips }: Bars,
  stepMs: number,
  classesOf: (value: number, index: number) => string,
) {
  // The floor of 1 avoids dividing by zero when the values are all 0. With a largest value of 128,
  // a value of 64 gets a height of 50%.
  const max = Math.max(1, ...vals);
  return `<div class="bars num">${each(vals, (value, index) => `<div class="slot ${classesOf(value, index)}" data-tip="${escapeHtml(tips[index] ?? '')}" style="height:${(value / max) * 100}%"><div class="bar" style="animation-delay:${index * stepMs}ms"></div></div>`)}</div>`;
}

type LightBars = Bars & {
  title: string;
  sub: string;
  delta?: number;
  deltaVs?: string;
  labels: (string | number)[];
};

export function lightBarsWidget({ title, sub, delta = 0, deltaVs, labels, ...series }: LightBars) {
  // A delta of 0 gives an empty pill, which also drops its wrapper and picks the shorter card.
  const pill = deltaPill(delta, deltaVs);
  const max = Math.max(...series.vals);
  // With a maximum of 100, a value of 56 is highlighted and 54 is not. Equal maxima are each
  // marked as peak, so several tips can show until a tap leaves one.
  const classesOf = (value: number) =>
    value === max ? 'hot peak' : value >= HOT * max ? 'hot' : '';
  return demoDocument({
    title,
    sub,
    height: pill ? 208 : 196,
    readyMs: 650,
    skeleton: BAR_SKELETON,
    css: `${BARS_CSS}.bars{margin-top:${pill ? 24 : 30}px}`,
    content:
      (pill && `<div style="margin-top:8px">${pill}</div>`) +
      bars(series, 45, classesOf) +
      axis(labels),
    script: TAP_SCRIPT,
  });
}

const WEEK_CSS = `
.total{margin-top:10px;font-size:34px;font-weight:700}
.total span{font-size:16px;color:#AEB9EE}
.note{font-size:12px;color:#8FA0E8}
.bars{gap:8px;height:64px;margin-top:14px}
.bar{background:linear-gradient(var(--widget-glow),#3D4FB8)}
.ready .bar{animation-duration:.8s}
.alt .bar{background:linear-gradient(#19A0B5,#137285)}
.peak .bar{filter:brightness(1.45)}
.peak::after{top:-20px;color:#C7D1FF}
.axis{gap:8px;font-size:10px;color:#6E7BAE}`;

type Week = Bars & {
  range: string;
  total: string;
  totalUnit: string;
  note: string;
  altIdx: number;
};

/**
 * No bar is a peak at first, so tips appear only after a tap; altIdx merely recolours one bar.
 */
export function darkWeekWidget({ range, total, totalUnit, note, altIdx, ...series }: Week) {
  return demoDocument({
    title: 'Неделя',
    sub: range,
    height: 236,
    readyMs: 850,
    glow: { at: 'top right', strength: 46 },
    skeleton: block(30, 13) + block(55, 30, 14) + barBlocks([50, 60, 45, 65, 80, 100, 60], 64, 36),
    css: BARS_CSS + WEEK_CSS,
    content:
      `<div class="total num">${escapeHtml(total)} <span>${escapeHtml(totalUnit)}</span></div><div class="note">${escapeHtml(note)}</div>` +
      bars(series, 60, (_, index) => (index === altIdx ? 'alt' : '')) +
      axis(DEMO_WEEKDAYS),
    script: TAP_SCRIPT,
  });
}

/**
 * These rules have to follow BARS_CSS. With top:auto a bar stands on the bottom edge; with top
 * still 0 it would hang from above. In a highlighted slot, .slot .previous ties with .hot .bar in
 * specificity and wins by coming later, so last week's bar stays grey.
 */
const COMPARE_CSS = `
.legend{display:flex;align-items:center;gap:5px;margin-top:8px;font-size:11px;color:var(--text-secondary)}
.legend i{width:9px;height:9px;border-radius:3px;background:var(--brand)}
.legend i~i{margin-left:8px;background:#E4E8F5}
.bars{margin-top:20px}
.slot{height:100%}
.bar{top:auto;left:15%;right:15%;background:#AAB6F2}
.slot .previous{left:0;right:0;background:#E4E8F5}`;

export function hoursCompareWidget({
  sub,
  cur,
  prev,
}: {
  sub: string;
  cur: number[];
  prev: number[];
}) {
  // One scale serves both series: 90 today against 120 a week ago gives 75% and 100%.
  const max = Math.max(1, ...cur, ...prev);
  const bar = (classes: string, value: number, index: number) =>
    `<div class="${classes}" style="height:${(value / max) * 100}%;animation-delay:${index * 45}ms"></div>`;
  // The earlier bar is written first so that the narrower current one is painted over it. An hour
  // missing from prev counts as 0.
  const slots = each(
    cur,
    (value, index) =>
      `<div class="slot${value >= HOT * max ? ' hot' : ''}">${bar('bar previous', prev[index] ?? 0, index)}${bar('bar', value, index)}</div>`,
  );
  return demoDocument({
    title: 'Выручка по часам',
    sub,
    height: 208,
    readyMs: 500,
    skeleton: BAR_SKELETON,
    css: BARS_CSS + COMPARE_CSS,
    content: `<div class="legend"><i></i>этот день<i></i>прошлая неделя</div><div class="bars">${slots}</div>${axis(cur.map((_, index) => OPENING_HOUR + index))}`,
  });
}
