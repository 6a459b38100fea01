/** How our cards look. The client's page brings the font, the backgrounds and their colours. */
export const PAGE_CSS = `
.card {
  --text: var(--widget-foreground); --text-secondary: var(--widget-muted);
  --text-tertiary: #6B7690; --line: var(--widget-surface-line);
  --card: #FFF;
  padding: 16px 18px 18px; font-size: 14px; line-height: 1.35;
}
.card[data-pelmora-background^=porcelain] {
  --pelmora-chart-1: #3F58F4; --pelmora-chart-2: #12A67C; --pelmora-chart-3: #F0A02E;
  --pelmora-chart-4: #8A6CF0; --pelmora-chart-5: #E25C6C; --pelmora-chart-6: #2FAFC2;
}
/* The colour that parts the marks of a chart from each other. */
.card[data-pelmora-background^=aurora], .card[data-pelmora-bg-theme=dark] { --card: #141D63; --brand: #9DB0FF; --text-tertiary: #A3AFD3; --ok: #5CE2AB; --bad: #FF98A2; --warn: #FFC670; }
.head { display: flex; align-items: center; min-height: 28px; }
.hero-row { display: flex; flex-wrap: wrap; align-items: center; gap: 8px 10px; margin-top: 8px; }
.hero-value { font-size: 36px; line-height: 1.1; letter-spacing: -.025em; }
.note { margin-top: 3px; color: var(--text-secondary); font-size: 13px; }
.change {
  padding: 3px 8px; border-radius: 9px;
  color: var(--tone, var(--text-secondary));
  background: color-mix(in srgb, currentColor 14%, transparent);
  font-size: 13px; font-weight: 600; white-space: nowrap;
}
.picture { margin-top: 14px; }
/* Charts keep room above for a legend and below for dates, whether they have them or not. */
.picture > .chart:first-child { margin-top: -14px; }
.chart:is(.chart-lollipop, .chart-diverging, .chart-interval, .chart-donut, .chart-treemap,
  .chart-heatmap, .chart-waffle, .chart-stacked-share) { margin-bottom: -20px; }
/* Shares lying in rows have their names beside them already. */
.picture > .chart-stacked-share:first-child { margin-top: 0; }
.chart-stacked-share :is(line, [data-pelmora-axis-label]) { display: none; }
.tiles { display: grid; grid: auto auto auto / auto-flow minmax(0, 1fr); margin-top: 16px; padding-top: 14px; border-top: 1px solid var(--line); }
/* Shared rows keep the figures in line when one label wraps. */
.tiles > div { display: grid; grid-row: span 3; grid-template-rows: subgrid; justify-items: start; }
.tiles > div + div { margin-left: 12px; padding-left: 12px; border-left: 1px solid var(--line); }
.tiles b { display: block; margin-top: 2px; font-size: 17px; font-weight: 600; }
.tiles .change { display: inline-block; margin-top: 5px; padding: 1px 6px; font-size: 12px; }
.label { color: var(--text-secondary); font-size: 12px; }
.rows { display: grid; gap: 13px; list-style: none; }
.rows li { display: grid; grid-template-columns: minmax(0, 1fr) auto; gap: 0 12px; align-items: baseline; }
.rows .name { font-size: 15px; }
.rows small { display: block; color: var(--text-secondary); font-size: 12px; }
.rows b { font-size: 15px; font-weight: 600; }
.bar { grid-column: 1 / -1; height: 5px; margin-top: 7px; border-radius: 3px; background: var(--line); }
.bar > i { display: block; height: 100%; border-radius: 3px; background: var(--tone, var(--pelmora-chart-1, #7899FF)); }
.good { --tone: var(--ok); } .poor { --tone: var(--bad); } .warn { --tone: var(--warn); }
.rows b:last-child { color: var(--tone, inherit); }
.beside { display: grid; margin-top: -16px; }
.beside > * { grid-area: 1 / 1; }
/* In the order of the cells beside it, which fill from below. */
.key { display: flex; flex-direction: column-reverse; gap: 18px; width: 38%; margin-left: auto; place-self: center end; list-style: none; }
.key li { padding-left: 12px; border-left: 4px solid var(--tone); }
.key .label { display: block; }
.key b { font-size: 22px; font-weight: 600; }
.people { display: grid; gap: 14px; list-style: none; }
.people li { display: grid; grid-template-columns: 40px minmax(0, 1fr) auto; gap: 12px; align-items: center; }
.people i {
  display: grid; place-items: center; height: 40px; border-radius: 50%; color: #FFF; font: 600 15px 'Golos Text', system-ui, sans-serif;
}
.people small { display: block; color: var(--text-secondary); font-size: 12px; }
.people b { font-size: 15px; font-weight: 600; }
.quotes { display: grid; gap: 12px; margin-top: 16px; }
.quotes blockquote { padding: 12px 14px; border-radius: 14px; background: var(--widget-surface); border: 1px solid var(--line); }
.quotes footer { margin-top: 5px; color: var(--text-secondary); font-size: 12px; }
.more {
  width: 100%; margin-top: 14px; padding: 12px; border: 0; border-radius: 14px;
  color: var(--text); background: var(--line); font: 600 15px 'Golos Text', system-ui, sans-serif;
}
.dsection { margin-top: 26px; }
.dsection h3 { margin-bottom: 12px; font-size: 16px; font-weight: 600; }
.desktop.card { border-radius: 24px; }
.desktop .widget-body { display: grid; grid-template-columns: minmax(230px, 1fr) 2fr; gap: 0 28px; }
.desktop .head { grid-column: 1 / -1; }
.desktop .picture { margin-top: 0; }
`.replace(/\/\*.*?\*\/|\n\s*/g, '');
