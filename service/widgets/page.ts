import { say, type Language } from '../language.ts';
import { backgroundAttributes } from './background.ts';
import { html, Markup } from './markup.ts';
import { PAGE_CSS } from './pageStyle.ts';

export type Surface = 'mobile' | 'desktop';

/** What a widget gives: the card shown in the feed, and more of it for those who open it. */
export type Card = {
  /** One of the client's backgrounds for widgets, which also decides whether the card is dark. */
  background: string;
  /** Recolours the background. */
  accent?: string;
  /** The number of the card and what belongs to it. */
  summary: Markup;
  /** The picture beside or below it. */
  picture?: Markup;
  details?: Markup;
};

const MOUNT_SCRIPT = `(() => {
  // The feed hides the details, so their charts needn't be mounted.
  const compact = document.documentElement.dataset.pelmoraPresentation === 'compact';
  document.body.classList.add('ready');
  for (const container of document.querySelectorAll('[data-chart]')) {
    if (compact && container.closest('.widget-details')) continue;
    PelmoraWidgetKit.v1.mountChart(container, JSON.parse(container.textContent));
  }
})();`;

/** The body of the page in which the client shows the widget. */
export function cardPage(title: string, card: Card, surface: Surface): string {
  const details = card.details
    ? html`<div class="widget-details">
        <div class="widget-details-inner">${card.details}</div>
      </div>`
    : null;
  return html`<style>${new Markup(PAGE_CSS)}</style>
    <div class="content">
      <article class="card ${surface}" ${backgroundAttributes(card.background, card.accent)}>
        <div class="widget-body">
          <div class="head"><h2 class="wtitle">${title}</h2></div>
          <div class="summary">${card.summary}</div>
          ${card.picture ? html`<div class="picture">${card.picture}</div>` : null}
        </div>
        ${details}
      </article>
    </div>
    <script>
      ${new Markup(MOUNT_SCRIPT)};
    </script>`.text;
}

/** A card for points or days without any figures. */
export function emptyPage(title: string, language: Language): string {
  const text = {
    ru: 'Данных пока нет',
    kk: 'Әзірге дерек жоқ',
    ky: 'Азырынча маалымат жок',
    uz: 'Hozircha maʼlumot yoʻq',
    en: 'No data yet',
    tr: 'Henüz veri yok',
  };
  const stub = html`<div class="pelmora-period-stub"><strong>${say(text, language)}</strong></div>`;
  return cardPage(title, { background: 'porcelain-06', summary: stub }, 'mobile');
}
