/*
 * Pairs two fixed HTML pages with data prepared here, so numbers reach the scripts already
 * formatted as text. The bar page scales rows to the highest value: with a highest of 200, a value
 * of 50 is 25% wide, and a value of 1 is raised to the minimum of 2%. Rows sharing the highest
 * value all start highlighted. Labels go in through `textContent`, so markup in them is shown as
 * text.
 */
import type { AgentWidget } from '../../../../src/api/agent/message.ts';
import type { AnswerPresentation } from '../../../../src/api/assistant/answer.ts';

// Written against the answer widgets' page: `DATA`, `kit`, `--c`, and `.w` with `data-carousel` for the bleed.

const BARS = `<style>
.w{padding:10px 0 6px}h4{margin:0 0 6px;font-size:13px;font-weight:500;color:#687086}
.r{padding:5px 0;font-size:14px}.t{display:flex;justify-content:space-between;gap:12px}
.t span{overflow:hidden;white-space:nowrap;text-overflow:ellipsis}.t b{font-weight:600;white-space:nowrap}
i{display:block;height:6px;margin-top:4px;border-radius:3px;background:var(--c);opacity:.35}.on i{opacity:1}
</style><div class="w"><h4></h4><div id="rows"></div></div><script>
document.querySelector('h4').textContent = DATA.title;
const highest = Math.max(...DATA.points.map((point) => point.value));
for (const { label, value, text } of DATA.points) {
  const row = document.getElementById('rows').appendChild(document.createElement('div'));
  row.className = value === highest ? 'r on' : 'r';
  row.innerHTML = '<div class="t"><span></span><b></b></div><i></i>';
  row.querySelector('span').textContent = label;
  row.querySelector('b').textContent = text;
  row.querySelector('i').style.width = kit.clamp(100 * value / highest, 2, 100) + '%';
  row.onclick = () => {
    document.querySelector('.on').classList.remove('on');
    row.classList.add('on');
    kit.haptic('selection');
  };
}
</script>`;

/**
 * Here DATA is the array of cards itself, not an object with a title. A card whose change is null
 * or undefined keeps an empty last line, while a change of 0 is shown, in the colour for growth.
 */
const CARDS = `<style>
[data-carousel]{display:flex;gap:8px;overflow-x:auto;scrollbar-width:none}
.c{flex:none;min-width:132px;padding:12px;border-radius:14px;background:#F4F5FA}
small,em{display:block;font-size:12px;font-style:normal;color:#687086}b{font-size:18px;font-weight:600}
</style><div class="w"><div data-carousel></div></div><script>
for (const { label, text, change } of DATA) {
  const card = document.querySelector('[data-carousel]').appendChild(document.createElement('div'));
  card.className = 'c';
  card.innerHTML = '<small></small><b></b><em></em>';
  card.querySelector('small').textContent = label;
  card.querySelector('b').textContent = text;
  if (change == null) continue;
  card.querySelector('em').textContent = kit.delta(change, '%');
  card.querySelector('em').style.color = change < 0 ? '#DE4A56' : '#0E9F74';
}
</script>`;

/**
 * The first seven points are kept in the chart's order, and the page takes its highest value from
 * these alone.
 */
const MAX_BARS = 7;

/** A chart under the short answer, and a row of metrics for the full answer's first marker. */
export function answerWidgets(
  { chart, metrics = [] }: AnswerPresentation,
  language: string,
): AgentWidget[] {
  // Metrics depend on the chart as well: without one, no cards are made.
  if (!chart) return [];
  // The defaults apply to undefined, and `trim` removes the space left by a missing unit.
  const amount = (value: number, unit = '', digits = 0) =>
    `${value.toLocaleString(language, { maximumFractionDigits: digits })} ${unit}`.trim();
  // Values below 10 keep up to one decimal, where rounding would hide too much: 4.26 becomes 4.3,
  // but 12.6 becomes 13.
  const points = chart.points.slice(0, MAX_BARS).map((point) => ({
    ...point,
    text: amount(point.value, chart.unit, point.value < 10 ? 1 : 0),
  }));
  const cards = metrics.map(({ label, value, unit, precision, change_percent }) => ({
    label,
    text: amount(value, unit, precision),
    change: change_percent,
  }));
  // Position 1 corresponds to `{{widget:1}}` in the full text. Both widgets share it, and `slot`
  // tells them apart.
  const common = { position: 1, status: 'ready', accent: '#2E45F0', title: chart.title ?? null };
  return [
    { ...common, id: 'chart', slot: 'short', html: BARS, data: { title: chart.title, points } },
    { ...common, id: 'metrics', slot: 'full', html: CARDS, data: cards },
  ];
}
