/*
 * Draws lists as HTML cards: ranked dishes, shares with bars, and short remarks on a dark card.
 * The builders map their rows to markup, start each row's animation a little after the one before,
 * and work out the card's height from the number of rows. The row heights in the styles and in
 * those sums have to change together.
 */
import { fmtMoney, fmtNumber } from '@/i18n/numbers';
import { escapeHtml } from '@/lib/pages/escapeHtml';
import type { DishRow, ShareRow } from '../figures';
import { block, demoDocument, each, shareColor } from './frame';

type List<Row> = { title: string; sub: string; rows: Row[] };

const listSkeleton = (rows: number) => block(40, 14) + block(100, 30, 12).repeat(rows);

/**
 * The first row is found by .top+.row, which works only while the rows follow the header directly,
 * without a wrapper.
 */
const TOP_CSS = `
.row{display:flex;align-items:center;gap:10px;height:44px}
.top+.row{margin-top:12px}
.rank{width:18px;text-align:center;font-size:12px;font-weight:700;color:var(--text-tertiary)}
.top+.row .rank{color:var(--brand)}
.dish{flex:1;min-width:0;font-size:13px;font-weight:600}
.track{height:5px;margin-top:5px}
.fill{background:var(--brand)}
.amount{min-width:74px;text-align:right;font-size:13px;font-weight:700}
.amount div{font-size:10px;font-weight:400;color:var(--text-tertiary)}`;

export function topListWidget({ title, sub, rows }: List<DishRow>) {
  // Bars are measured against the first row, so rows must come in falling order: 280,000 after
  // 350,000 gives 80%. The fallback to 1 covers an empty list and a first revenue of 0.
  const best = rows[0]?.revenue || 1;
  const row = ({ name, revenue, portions }: DishRow, index: number) => `<div class="row">
<div class="rank num">${index + 1}</div>
<div class="dish"><div class="cut">${escapeHtml(name)}</div><div class="track"><div class="fill" style="width:${Math.round((revenue / best) * 100)}%;animation-delay:${index * 90}ms"></div></div></div>
<div class="amount num">${fmtMoney(revenue)}<div>${fmtNumber(portions)} порций</div></div></div>`;
  return demoDocument({
    title,
    sub,
    height: 96 + 44 * rows.length,
    readyMs: 600,
    skeleton: listSkeleton(rows.length),
    css: TOP_CSS,
    content: each(rows, row),
  });
}

const SHARES_CSS = `
.row{height:46px;padding-top:12px}
.top+.row{margin-top:8px}
.name{font-size:13px;font-weight:600}
.amount{font-size:12px;color:var(--text-secondary)}
.track{height:7px;margin-top:6px}`;

export function hbarListWidget({ title, sub, rows }: List<ShareRow>) {
  // The share itself is the width, so even the largest bar fills only its own part of the track:
  // 42% stays 42%.
  const row = ({ name, share, revenue }: ShareRow, index: number) => `<div class="row">
<div class="spread"><span class="name cut">${escapeHtml(name)}</span><span class="amount num">${fmtMoney(revenue)} · ${share}%</span></div>
<div class="track"><div class="fill" style="width:${share}%;background:${shareColor(index)};animation-delay:${index * 110}ms"></div></div></div>`;
  return demoDocument({
    title,
    sub,
    height: 84 + 46 * rows.length,
    readyMs: 600,
    skeleton: listSkeleton(rows.length),
    css: SHARES_CSS,
    content: each(rows, row),
  });
}

const DOTS = ['var(--widget-glow)', '#19A0B5', '#DB8A18'];

const INSIGHTS_CSS = `
.item{display:flex;gap:10px;margin-top:14px;font-size:12.5px;line-height:1.4;color:#DCE3FF}
.item i{flex:none;width:7px;height:7px;margin-top:5px;border-radius:50%}
.ready .item{animation:rise .5s backwards}
@keyframes rise{from{opacity:0;transform:translateY(6px)}}`;

/**
 * The height allows 52 px for a remark: two lines of 17.5 px and a margin of 14 px make 49. Three
 * remarks give 92 + 156 = 248 px.
 */
export function aiInsightsWidget({ sub, items }: { sub: string; items: string[] }) {
  return demoDocument({
    title: 'Что заметил ИИ',
    mark: '<span style="color:var(--widget-glow)">✦</span> ',
    sub,
    height: 92 + 52 * items.length,
    readyMs: 750,
    glow: { at: 'bottom right', strength: 38 },
    skeleton: block(52, 13) + block(100, 30, 12).repeat(3),
    css: INSIGHTS_CSS,
    content: each(
      items,
      (item, index) =>
        `<div class="item" style="animation-delay:${index * 130}ms"><i style="background:${DOTS[index % DOTS.length]}"></i>${escapeHtml(item)}</div>`,
    ),
  });
}
