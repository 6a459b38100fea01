import { WIDGET_BACKGROUNDS, widgetBackgroundGradient } from './catalogue';
import { cssLinearGradientLine } from './gradientLine';
import { catalogBackground, widgetSurfaceGradient } from './widgetBackground';

const custom = (theme: string, base = '#102030', end = '"#405060"') =>
  `<p>1 < 2</p><div class='card' data-pelmora-background="custom" data-pelmora-bg-base='${base}' data-pelmora-bg-end=${end} data-pelmora-bg-theme="${theme}">`;

test.each([
  [`<div class="card" data-pelmora-background='porcelain-03'>`, 'porcelain-03 light'],
  ['<div DATA-X="1" data-pelmora-background = "AURORA-01">', 'aurora-01 dark'],
  ['<div data-pelmora-background="aurora-07">', undefined],
  ['<p>data-pelmora-background="aurora-01"</p>', undefined],
  [custom('dark'), 'custom dark'],
  [custom('farfor'), 'custom light'],
  [custom('Dark'), undefined],
  [custom('dark', '#fff'), undefined],
  [custom('dark', '#102030', '#405060'), undefined],
])('%s asks for %s', (html, asked) => {
  const found = catalogBackground(html);
  expect(found && `${found.id} ${found.theme}`).toBe(asked);
});

test('what is drawn behind an opened widget', () => {
  const asking = '<div data-pelmora-background="porcelain-01">';
  const own = { base: '#FFFFFF', end: '#F6F9FF', angle: 145 };
  expect(widgetSurfaceGradient(asking, true)).toEqual(own);
  expect(widgetSurfaceGradient('', true)).toEqual({ base: '#10162E', end: '#1A2247', angle: 160 });
  expect(widgetSurfaceGradient('', false)).toBeUndefined();
});

test('a gradient as CSS writes it', () => {
  expect(widgetBackgroundGradient(WIDGET_BACKGROUNDS[4]!)).toBe(
    'linear-gradient(150deg,#121A5A,#090E33)',
  );
});

test.each([
  [0, [50, 100, 50, 0]],
  [90, [0, 50, 100, 50]],
  [135, [0, 0, 100, 100]],
  [180, [50, 0, 50, 100]],
])('the line of a gradient of %i degrees', (angle, line) => {
  const { x1, y1, x2, y2 } = cssLinearGradientLine(100, 100, angle);
  [x1, y1, x2, y2].forEach((place, index) => expect(place).toBeCloseTo(line[index]!));
});
