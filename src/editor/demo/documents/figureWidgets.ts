/*
 * Draws number cards as HTML: a grid of four figures, plan against fact, a ring with its legend,
 * and a line with the area under it. The builders turn numbers into CSS percentages, gradient
 * stops or SVG coordinates and leave the header, the skeleton switch and the shared styles to
 * demoDocument. They keep no state between calls. The card heights are constants, so more cells or
 * legend rows would need a new height.
 */
import { fmtMillions, NBSP } from '@/i18n/numbers';
import { escapeHtml } from '@/lib/pages/escapeHtml';
import { indexOfMax } from '../draws';
import {
  BAR_SKELETON,
  block,
  deltaPill,
  demoDocument,
  each,
  shareColor,
  thousandsLabel,
} from './frame';

type Cell = {
  label: string;
  value: string;
  unit?: string;
  delta: number;
  ctx?: string;
  brand?: boolean;
};

/**
 * The lines between cells come from their position: odd cells get one on the right, the first two
 * get one below. That fits four cells in two rows; a third row would need other rules.
 */
const KPI_CSS = `
.grid{display:grid;grid-template-columns:1fr 1fr;gap:0;margin-top:10px}
.cell{padding:12px 0 12px 12px}
.cell:nth-child(odd){padding:12px 8px 12px 0;border-right:1px solid var(--line)}
.cell:nth-child(-n+2){border-bottom:1px solid var(--line)}
.label{font-size:12px;color:var(--text-secondary)}
.value{margin:3px 0;font-size:24px;font-weight:700;white-space:nowrap}
.value span{font-size:15px}
.brand{color:var(--brand)}
.ctx{font-size:10px;color:var(--text-tertiary)}`;

export function kpiQuadWidget({
  title,
  sub,
  cells,
}: {
  title: string;
  sub: string;
  cells: Cell[];
}) {
  const cell = ({ label, value, unit = '', delta, ctx = '', brand }: Cell) => `<div class="cell">
<div class="label">${escapeHtml(label)}</div>
<div class="value num${brand ? ' brand' : ''}">${escapeHtml(value)} <span>${escapeHtml(unit)}</span></div>
<div>${deltaPill(delta)} <span class="ctx">${escapeHtml(ctx)}</span></div></div>`;
  return demoDocument({
    title,
    sub,
    height: 252,
    readyMs: 550,
    css: KPI_CSS,
    skeleton: `${block(38, 14)}<div class="grid" style="gap:12px">${block(100, 74).repeat(4)}</div>`,
    content: `<div class="grid">${each(cells, cell)}</div>`,
  });
}

const PLAN_CSS = `
.fact{margin-top:10px;font-size:28px;font-weight:700}
.fact span{font-size:15px;font-weight:400;color:var(--text-secondary)}
.track{height:10px;margin:10px 0 7px;border-radius:5px}
.fill{background:linear-gradient(90deg,var(--brand),#5F74E8)}
.ready .fill{animation-duration:.9s}
.small{font-size:11.5px;color:var(--text-secondary)}
.forecast{margin-top:10px}
.forecast b{color:var(--ok)}`;

/**
 * Non-breaking spaces keep the number and its unit on one line.
 */
const millions = (tenge: number) => [fmtMillions(tenge), 'млн', '₸'].join(NBSP);

export function planFactWidget({
  month,
  plan,
  fact,
  forecast,
}: {
  month: string;
  plan: number;
  fact: number;
  forecast: number;
}) {
  // The plan is the divisor, so it must not be 0. With 21 million against 20 million the text says
  // 105%, while the bar stops at the full track.
  const done = Math.round((fact / plan) * 100);
  return demoDocument({
    title: 'План / факт',
    sub: month,
    height: 184,
    readyMs: 550,
    css: PLAN_CSS,
    skeleton: block(40, 14) + block(55, 26, 16) + block(100, 10, 16) + block(70, 12, 16),
    content: `<div class="fact num">${millions(fact)} <span>из ${millions(plan)}</span></div>
<div class="track"><div class="fill" style="width:${Math.min(100, done)}%"></div></div>
<div class="spread small num"><span>выполнено ${done}%</span><span>план ${millions(plan)}</span></div>
<div class="forecast small num">Прогноз к концу месяца: <b>${millions(forecast)}</b></div>`,
  });
}

/**
 * The skeleton reuses .ring for its size, so the turn is limited to .content to leave the
 * placeholder still. The hole lies 17 px inside the circle, which leaves a coloured band of that
 * width.
 */
const DONUT_CSS = `
.pair{display:flex;align-items:center;gap:18px;margin-top:20px}
.ring{position:relative;flex:none;width:124px;height:124px;border-radius:50%}
.ready .content .ring{animation:turn .9s cubic-bezier(.2,.8,.2,1)}
.hole{position:absolute;inset:17px;display:grid;place-content:center;border-radius:50%;text-align:center;font-size:9.5px;background:var(--card)}
.hole b{font-size:20px}
.legend{flex:1;min-width:0;display:grid;gap:9px;font-size:12px}
.cat{display:flex;align-items:center;gap:7px;min-width:0}
.cat i{flex:none;width:9px;height:9px;border-radius:3px}
.cat b{margin-left:auto}
@keyframes turn{from{opacity:0;transform:rotate(-80deg)}}`;

type Donut = {
  title: string;
  sub: string;
  centerLabel: string;
  centerSub: string;
  cats: { name: string; pct: number }[];
};

export function donutWidget({ title, sub, centerLabel, centerSub, cats }: Donut) {
  let reached = 0;
  const segments = cats.map(({ pct }, index) => {
    // Added before the stop is written, so reached - pct is where the segment starts: shares of 32
    // and 26 give 0% to 32%, then 32% to 58%. If the shares make less than 100, the last colour
    // fills the rest of the ring.
    reached += pct;
    return `${shareColor(index)} ${reached - pct}% ${reached}%`;
  });
  // The same index picks the colour here and in the gradient, which ties a legend row to its
  // segment.
  const legend = each(
    cats,
    ({ name, pct }, index) =>
      `<div class="cat"><i style="background:${shareColor(index)}"></i><span class="cut">${escapeHtml(name)}</span><b class="num">${pct}%</b></div>`,
  );
  return demoDocument({
    title,
    sub,
    height: 224,
    readyMs: 650,
    css: DONUT_CSS,
    skeleton: `${block(48, 14)}<div class="pair"><div class="sk ring"></div><div class="legend">${block(100, 16).repeat(4)}</div></div>`,
    content: `<div class="pair"><div class="ring" style="background:conic-gradient(${segments.join(',')})"><div class="hole"><b class="num">${escapeHtml(centerLabel)}</b>${escapeHtml(centerSub)}</div></div><div class="legend">${legend}</div></div>`,
  });
}

const TREND_CSS = `
.plot{position:relative;margin-top:34px}
.plot b{position:absolute;top:-12px;font-size:11px;white-space:nowrap}
svg{display:block;width:100%;height:96px;overflow:visible}
.ready svg{animation:appear .8s}
.spread{margin-top:7px;font-size:10px;color:var(--text-tertiary)}`;

type Trend = { title: string; sub: string; vals: number[]; startLabel: string; endLabel: string };

export function areaTrendWidget({ title, sub, vals, startLabel, endLabel }: Trend) {
  // There must be at least one value; the minimum and maximum of an empty list are infinite.
  const min = Math.min(...vals);
  const max = Math.max(...vals);
  // A single value is drawn at the left edge.
  const along = (index: number) => index / Math.max(1, vals.length - 1);
  // 320 is the width of the viewBox. The picture is stretched to the full plot width, so the
  // peak's label can use the same fraction as a percentage.
  const x = (index: number) => (along(index) * 320).toFixed(1);
  // SVG y grows downwards, so the maximum lands at 14 and the minimum, not zero, at 88. With
  // values from 500 to 700, 600 gives 88 - 0.5 * 74 = 51. A flat series divides by 1 and runs
  // along 88.
  const y = (value: number) => (88 - ((value - min) / Math.max(1, max - min)) * 74).toFixed(1);
  const points = vals.map((value, index) => `${x(index)},${y(value)}`).join(' ');
  // Of equal maxima the first is taken; the label and the dot share this index, so they stay
  // together.
  const peak = indexOfMax(vals);
  // Centred over the peak, but never over the card's edge.
  const left = `clamp(24px,${along(peak) * 100}%,calc(100% - 24px))`;
  return demoDocument({
    title,
    sub,
    height: 208,
    readyMs: 600,
    skeleton: BAR_SKELETON,
    css: TREND_CSS,
    content: `<div class="plot"><b class="num" style="left:${left};transform:translateX(-50%)">${thousandsLabel(max)}</b>
<svg viewBox="0 0 320 96" preserveAspectRatio="none" style="color:var(--brand)">
<linearGradient id="area" x2="0" y2="1"><stop stop-color="currentColor" stop-opacity=".22"/><stop offset="1" stop-color="currentColor" stop-opacity="0"/></linearGradient>
<polygon points="0,96 ${points} 320,96" fill="url(#area)"/>
<polyline points="${points}" fill="none" stroke="currentColor" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round" vector-effect="non-scaling-stroke"/>
<circle cx="${x(peak)}" cy="${y(max)}" r="3.4" fill="currentColor"/></svg></div>
<div class="spread"><span>${escapeHtml(startLabel)}</span><span>${escapeHtml(endLabel)}</span></div>`,
  });
}
