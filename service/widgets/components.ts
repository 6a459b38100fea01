import type { Formatter } from '../formatter.ts';
import { html, type Markup } from './markup.ts';

/** The components that cards are built from. */

/** The number that a card is about, and how it changed. */
export function hero(value: string, change?: Markup, note?: string): Markup {
  return html` <div class="hero-row">
      <span class="hero-value num" data-pelmora-role="hero">${value}</span>${change}
    </div>
    ${note ? html`<p class="note">${note}</p>` : null}`;
}

/** A change as a small coloured label; for costs and complaints less is better. */
export function change(
  share: number,
  { change: text }: Formatter,
  better: 'more' | 'less' = 'more',
) {
  if (!Number.isFinite(share)) return html``;
  const good = better === 'more' ? share > 0 : share < 0;
  const tone = Math.abs(share) < 0.005 ? 'even' : good ? 'good' : 'poor';
  return html`<span class="change ${tone} num">${text(share)}</span>`;
}

export function tiles(facts: { label: string; value: string; change?: Markup }[]): Markup {
  const cells = facts.map(
    ({ label, value, change: mark }) =>
      html`<div><span class="label">${label}</span><b class="num">${value}</b>${mark}</div>`,
  );
  return html`<div class="tiles">${cells}</div>`;
}

type Row = { name: string; note?: string; value: string; share?: number; tone?: string };

/** A list with a value at the end of each row and, where there is a share to show, a bar. A tone colours one of them. */
export function rows(list: Row[]): Markup {
  const items = list.map(({ name, note, value, share, tone }) => {
    const width = Math.round(Math.min(1, Math.max(0, share ?? 0)) * 100);
    const bar =
      share === undefined ? null : html`<i class="bar"><i style="width:${width}%"></i></i>`;
    return html`<li class="${tone}">
      <span class="name">${name}${note ? html`<small>${note}</small>` : null}</span>
      <b class="num">${value}</b>${bar}
    </li>`;
  });
  return html`<ul class="rows">
    ${items}
  </ul>`;
}

/** A part of the details under a heading of its own. */
export function section(title: string, content: Markup): Markup {
  return html`<section class="dsection">
    <h3>${title}</h3>
    ${content}
  </section>`;
}
