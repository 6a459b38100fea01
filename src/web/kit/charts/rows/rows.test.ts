/*
 * Checks the row charts and the timeline by drawing them and reading positions, sizes and texts
 * back from the SVG. Expected positions come mostly from other drawn elements, such as a stem or
 * the zero line, and the few fixed numbers depend on the default chart size. The two constants
 * below build the series and data that several tests share.
 */
import { drawChart, numbersOf } from '../drawChart.testing';

const series = ['now', 'before'].map((id) => ({ id, field: id, label: id }));

/**
 * The labels differ in their last letter only, which the test of long names relies on. There are
 * letters for four rows.
 */
function rows(...values: Record<string, number | null>[]) {
  return values.map((figures, index) => ({
    key: `d${index}`,
    label: `Кофейня на проспекте ${'АБВГ'[index]}`,
    values: figures,
  }));
}

test('a ranking has a row for each datum, with a dot for each of two series', () => {
  const { marks, find } = drawChart({
    kind: 'lollipop',
    showValues: true,
    data: rows({ now: 100, before: 50 }, { now: null }, { now: -5, before: null }),
    series,
  });
  // The first line is the stem of the first row. Its 100 is the largest value, so the stem spans
  // the whole scale and 50 must lie at its middle.
  const [start = 0, end = 0] = numbersOf(find('line'), 'x1', 'x2').flat();
  expect(numbersOf(marks, 'cx', 'r')).toEqual([
    [end, 5],
    [(start + end) / 2, 5],
    [start, 7],
  ]);
  expect(find('[data-pelmora-value-label]').map((text) => text.textContent)).toEqual([
    '100 / 50',
    '-5',
  ]);
});

test('names that are too long lose what they share, not what tells them apart', () => {
  const data = rows({ now: 1 }, { now: 2 });
  for (const kind of ['diverging', 'bullet', 'interval', 'lollipop'] as const) {
    // At this width the names have to be shortened. `low` and `high` are there for the interval
    // chart, which draws no row without them.
    const { find } = drawChart({
      kind,
      data,
      series,
      width: 280,
      fields: { low: 'now', high: 'now' },
    });
    const labels = find('text[aria-label]');
    expect(labels.map((text) => text.textContent)).toEqual(['А', 'Б']);
    expect(labels[0]?.getAttribute('aria-label')).toBe('Кофейня на проспекте А');
  }
});

test('losses lie left of the zero line, gains right of it', () => {
  const { marks, find } = drawChart({ kind: 'diverging', values: [10, -20, null, 0] });
  const [zero = 0] = numbersOf(find('line'), 'x1').flat();
  // The null draws no bar, so the third mark belongs to the 0.
  const [gain, loss, none] = numbersOf(marks, 'x', 'width');
  expect(gain?.[0]).toBe(zero);
  expect((loss?.[0] ?? 0) + (loss?.[1] ?? 0)).toBeCloseTo(zero);
  expect(loss?.[1]).toBeCloseTo(2 * (gain?.[1] ?? 0));
  expect(none).toEqual([zero, 1]);
});

test('a goal out of reach is drawn past the track, and still on the drawing', () => {
  const { marks, find } = drawChart({
    kind: 'bullet',
    data: rows({ now: 50, goal: 50, full: 100 }, { now: 10, goal: 900 }),
    series: series.slice(0, 1),
    fields: { target: 'goal', max: 'full' },
  });
  const [start = 0, length = 0] = numbersOf(marks, 'x', 'width').flat();
  // The first goal equals its value and so meets the end of the filled part. The second, 900 on a
  // scale of 100, is held at the edge.
  expect(numbersOf(find('line'), 'x1').flat()).toEqual([start + length, 396]);
  // A value of 50 out of 100 fills half the track, so twice that length ends at the right side of
  // the plot.
  expect(start + 2 * length).toBe(392);
});

test('a range is drawn from its lower to its higher end, whichever way it is given', () => {
  const { marks, find } = drawChart({
    kind: 'interval',
    showValues: true,
    data: rows({ low: 0, mid: 5, high: 10 }, { low: 10, high: 0 }, { low: 1 }),
    series: [{ id: 'wait', field: 'mid', label: 'Минуты', format: { kind: 'duration' } }],
    fields: { low: 'low', high: 'high', median: 'mid' },
  });
  // The second row is the first with its ends swapped; the third has no high value and leaves no
  // mark.
  const [first, second, none] = numbersOf(marks, 'x1', 'x2');
  expect(first).toEqual(second);
  expect(none).toBeUndefined();
  const [text] = find('[data-pelmora-interval-value]');
  expect(text?.textContent).toBe('5 мин · p90 10 мин');
});

test('events stand in order, named above and below in turn', () => {
  // Values are null on purpose: events are placed by their order alone.
  const { marks, find } = drawChart({ kind: 'timeline', values: [null, null, null] });
  expect(numbersOf(marks, 'cx', 'r')).toEqual([
    [6, 7],
    [199, 7],
    [392, 9],
  ]);
  const heights = numbersOf(find('[data-pelmora-timeline-label]'), 'y').flat();
  // The axis lies at 109, with names 28 above it or 35 below it.
  expect(heights).toEqual([81, 144, 81]);
});
