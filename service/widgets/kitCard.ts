import type { Chart } from './chart.ts';
import { html, json } from './markup.ts';
import type { Surface } from './page.ts';

/** A card that the client's kit lays out by itself: our part is to say what is on it. */
export type KitCard = { theme: 'porcelain' | 'aurora'; compact: Block[]; details: Block[] };

type Metric = { metricId: string; label: string; value: { value: string } };

export type ListItem = {
  label: string;
  secondary?: string;
  value: { value: string };
  progress?: { value: number };
};

type Block =
  | ({ id: string; type: 'hero'; comparison?: { value: string } } & Metric)
  | { id: string; type: 'metric-grid'; items: Metric[] }
  | { id: string; type: 'ranked-list'; title?: string; items: ListItem[] }
  | { id: string; type: 'insight'; text: string; tone: 'positive' | 'warning' | 'negative' }
  | { id: string; type: 'chart'; chart: Chart & { version: 1 } };

export function kitPage(title: string, card: KitCard, surface: Surface): string {
  const layout = (target: Surface) => ({
    version: 1,
    target,
    items: [
      ...card.compact.map(({ id }) => ({ blockId: id, area: 'compact' })),
      ...card.details.map(({ id }) => ({ blockId: id, area: 'detail' })),
    ],
  });
  const spec = {
    version: 1,
    content: {
      version: 1,
      title,
      theme: card.theme,
      blocks: [...card.compact, ...card.details].map(withRole),
    },
    mobileLayout: layout('mobile'),
    desktopLayout: layout('desktop'),
  };
  // The client reads the attribute to know whether the card is dark.
  return html`<div class="content" data-pelmora-theme="${card.theme}"></div>
    <script>
      document.body.classList.add('ready');
      PelmoraWidgetKit.v1.mountWidget(
        document.querySelector('.content'),
        ${json(spec)},
        {},
        {
          surface: '${surface}',
          presentation: document.documentElement.dataset.pelmoraPresentation,
        },
      );
    </script>`.text;
}

/** The kit wants to know which number the card is about. */
function withRole(block: Block) {
  if (block.type === 'hero') return { ...block, role: 'hero' };
  if (block.type !== 'metric-grid') return block;
  return { ...block, items: block.items.map((item) => ({ ...item, role: 'supporting' })) };
}
