/*
 * Builds the common shell of the demo cards: header, skeleton, content, shared styles and the
 * timer that ends the pretended loading. demoDocument puts these together and passes the result to
 * buildWidgetHtml; the smaller helpers make pieces of markup and text for the builders. The timer
 * adds the ready class to the body, and the entry animations wait for it.
 */
import { fmtNumber, NBSP } from '@/i18n/numbers';
import { escapeHtml } from '@/lib/pages/escapeHtml';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { buildWidgetHtml } from '@/widgets/host/document/widgetDocument';

export type DemoDocument = { title: string; height: number; html: string };

type Card = {
  title: string;
  sub: string;
  height: number;
  /** How long the page pretends to load, plus up to 300 ms. */
  readyMs: number;
  skeleton: string;
  /**
   * Inserted as it is, like the skeleton and the mark, so whoever builds it must escape the text
   * inside. Title and sub are escaped in demoDocument.
   */
  content: string;
  css: string;
  /**
   * Runs in the same script element just before the ready timer, so it has to end as a complete
   * statement.
   */
  script?: string;
  /** Makes the card dark: where its glow sits, and how strong it is in percent. */
  glow?: { at: string; strength: number };
  /** Markup before the title. */
  mark?: string;
};

const SHARE_PALETTE = ['#3D56F0', '#1F9EA8', '#8A63E8', '#DB8A18', '#98A2C0'];

export const shareColor = (index: number) => SHARE_PALETTE[index % SHARE_PALETTE.length];

export const thousandsLabel = (value: number) => [fmtNumber(value), 'тыс', '₸'].join(NBSP);

const SHARED_CSS = `
.card{padding:16px;border-radius:20px;overflow:hidden;background:var(--card);border:1px solid var(--line);color:var(--text)}
.top,.spread{display:flex;justify-content:space-between;align-items:baseline;gap:8px}
.sub{font-size:11px;white-space:nowrap;color:var(--text-tertiary)}
.cut{min-width:0;overflow:hidden;white-space:nowrap;text-overflow:ellipsis}
.pill{display:inline-block;padding:2px 7px;border-radius:8px;font-size:11px;font-weight:600;white-space:nowrap}
.up{background:var(--ok-soft);color:var(--ok)}
.down{background:#FBE7E9;color:var(--bad)}
.track{overflow:hidden;border-radius:4px;background:var(--bg)}
.fill{height:100%;border-radius:inherit;transform-origin:left}
.ready .fill{animation:widen .8s cubic-bezier(.2,.8,.2,1) backwards}
@keyframes widen{from{transform:scaleX(0)}}
@keyframes appear{from{opacity:0}}`;

/**
 * Strength is a percentage, so 46 becomes an opacity of 0.46. These rules go after the shared ones
 * they override and before the card's own, which can override both.
 */
const darkCss = ({ at, strength }: NonNullable<Card['glow']>) => `
.card{border:0;color:var(--splash-ink);background:radial-gradient(220px at ${at},${withAlpha(colors.widgetGlow, strength / 100)},transparent),linear-gradient(160deg,var(--widget-dark),var(--widget-dark2))}
.skel{background:linear-gradient(160deg,#10162E,#1A2247)}
.skel .sk{background-image:linear-gradient(90deg,#1b2344 25%,#262f55 50%,#1b2344 75%)}
.wtitle{color:#C7D1FF}
.sub{color:#8FA0E8}`;

/** A card under its own skeleton, which gives way after a moment. */
export function demoDocument(card: Card): DemoDocument {
  const { title, height, glow, script = '', mark = '' } = card;
  const head = `<div class="top"><div class="wtitle">${mark}${escapeHtml(title)}</div><div class="sub num">${escapeHtml(card.sub)}</div></div>`;
  // A readyMs of 650 gives a wait of 650 to just under 950 ms.
  const ready = `setTimeout(function(){document.body.classList.add('ready')},${card.readyMs}+Math.random()*300);`;
  // The script comes last because it may look up elements of the content as soon as it runs.
  const body = `<div class="skel">${card.skeleton}</div><div class="content"><div class="card">${head}${card.content}</div></div><script>${script}${ready}</script>`;
  return {
    title,
    height,
    html: buildWidgetHtml({ css: SHARED_CSS + (glow ? darkCss(glow) : '') + card.css, body }),
  };
}

/** A skeleton block: its width in percent, its height and the space above it in pixels. */
export function block(width: number, height: number, above = 0): string {
  return `<div class="sk" style="width:${width}%;height:${height}px;margin-top:${above}px"></div>`;
}

/**
 * The percentages refer to the row's height, which is why that is fixed in pixels.
 */
export function barBlocks(percents: number[], height: number, above: number): string {
  const bars = percents.map(
    (percent) => `<div class="sk" style="flex:1;height:${percent}%"></div>`,
  );
  return `<div style="display:flex;align-items:flex-end;gap:6px;height:${height}px;margin-top:${above}px">${bars.join('')}</div>`;
}

export const BAR_SKELETON = block(46, 14) + barBlocks([30, 45, 70, 40, 85, 100, 55, 35], 96, 34);

export function deltaPill(delta: number, vs = ''): string {
  // Callers can test for the empty string to learn that there is no pill to make room for.
  if (delta === 0) return '';
  // The arrow carries the sign, so -2.5 becomes ▼ 2,5% with a decimal comma.
  const text = `${delta > 0 ? '▲' : '▼'} ${String(Math.abs(delta)).replace('.', ',')}%${vs && ` ${escapeHtml(vs)}`}`;
  return `<span class="pill ${delta > 0 ? 'up' : 'down'} num">${text}</span>`;
}

/**
 * Joining with an empty string matters: an array put straight into a template would get commas
 * between its items.
 */
export const each = <Item>(items: readonly Item[], markup: (item: Item, index: number) => string) =>
  items.map(markup).join('');
