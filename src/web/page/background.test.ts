/**
 * Runs the background script on a page with one card in the detail presentation, then changes the
 * card's attributes and looks at the layer behind the page. The script is loaded once, and the
 * later cases need the layer that the first test leaves behind.
 */
const card = () => document.querySelector<HTMLElement>('.card')!;
const layers = () =>
  document.querySelectorAll<HTMLElement>('.pelmora-fixed-widget-background[aria-hidden]');
const gradient = ({ style }: HTMLElement) => style.getPropertyValue('--widget-background');
/** Lets the page's observer see what changed, and what it changed itself. */
const settled = () => new Promise((resolve) => setTimeout(resolve));

beforeAll(() => {
  // The script reads this table, the presentation and the card as it loads, so all three have to
  // be in place before the `requireActual` below.
  Object.assign(globalThis, {
    __WIDGET_BACKGROUNDS__: {
      ids: ['aurora-01', 'porcelain-01'],
      themes: { dark: 'dark', farfor: 'light' },
      angles: { dark: 150, light: 145 },
    },
  });
  document.documentElement.dataset.pelmoraPresentation = 'detail';
  document.body.innerHTML =
    '<div class="content"><div class="card" data-pelmora-background="aurora-01"></div></div>';
  jest.requireActual('./background');
});

afterAll(() => window.__pelmoraWidgetBackgroundHost?.observer.disconnect());

test('one layer follows the card through all of its changes', async () => {
  // Nothing has been awaited yet: the first drawing happens during loading.
  expect(card().dataset.pelmoraTheme).toBe('dark');

  // The observer reports these four writes together once the code yields, so the half-filled
  // states in between are never drawn.
  Object.assign(card().dataset, {
    pelmoraBgBase: '#102030',
    pelmoraBgEnd: '#405060',
    pelmoraBgTheme: 'farfor',
    pelmoraBackground: 'custom',
  });
  await settled();
  expect(card().dataset.pelmoraTheme).toBe('light');
  expect(gradient(layers()[0]!)).toBe('linear-gradient(145deg,#102030,#405060)');

  card().dataset.pelmoraBackground = 'porcelain-01';
  await settled();
  expect(layers()).toHaveLength(1);
  expect(layers()[0]!.dataset).toMatchObject({ pelmoraBackground: 'porcelain-01' });
  // The card still has its custom colours here, but a catalog background must not carry them over
  // to the layer.
  expect(layers()[0]!.dataset.pelmoraBgBase).toBeUndefined();
  expect(gradient(card())).toBe('');
});

test.each([
  ['an unknown name', { pelmoraBackground: 'aurora-07' }],
  ['a short colour', { pelmoraBackground: 'custom', pelmoraBgBase: '#fff' }],
  ['a name of every object', { pelmoraBackground: 'custom', pelmoraBgTheme: 'constructor' }],
])('%s changes nothing', async (_, asked) => {
  const before = layers()[0]!.outerHTML;
  // A complete custom set, of which `asked` spoils one part, so that part alone is the reason for
  // the refusal.
  const whole = { pelmoraBgBase: '#102030', pelmoraBgEnd: '#405060', pelmoraBgTheme: 'dark' };
  Object.assign(card().dataset, whole, asked);
  await settled();
  expect(layers()[0]!.outerHTML).toBe(before);
});
