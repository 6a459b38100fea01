import { isDarkWidget } from './widgetAppearance';

test.each([
  ['nothing at all', '', false],
  ['a dark background', '<i data-pelmora-background="aurora-02"></i>', true],
  [
    'a light background over a dark theme',
    '<i data-pelmora-background="porcelain-01" data-pelmora-theme="dark"></i>',
    false,
  ],
  ['a theme', `<i data-pelmora-theme='Aurora'></i>`, true],
  ['the class of a theme', '<i class="card pelmora-widget-theme-porcelain"></i>', false],
  ['a card in the dark colour', '<style>.card{background:var(--widget-dark)}</style>', true],
  [
    'the first card that has a colour',
    '<style>.card{color:red}.wide > .card.flat{background-color:var(--card)}.card{background:var(--widget-dark2)}</style>',
    false,
  ],
  [
    'another part in the dark colour',
    '<style>.cardio{background:var(--widget-dark)}</style>',
    false,
  ],
])('%s', (_, body_html, dark) => {
  expect(isDarkWidget({ body_html })).toBe(dark);
});
