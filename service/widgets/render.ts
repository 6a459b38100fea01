/*
 * Connects widget names to their templates and turns a template's result into what the client
 * receives. A card passes through the design, then the user's tone, and is then laid out once for
 * each surface. Cards come in two shapes, told apart by whether they have a theme, and that test
 * decides both how a tone is applied and which page function is used. Actions go to the same
 * templates but skip the design and the page.
 */
import type { Figures } from '../figures/figures.ts';
import { createFormatter } from '../formatter.ts';
import { badRequest, notFound } from '../http/failure.ts';
import type { Fields } from '../http/fields.ts';
import { say, type Language } from '../language.ts';
import type { PlacedWidget, WidgetEdit } from '../world/records.ts';
import type { WidgetName } from './catalogue.ts';
import { inDesign, type Design } from './designs.ts';
import { kitPage, type KitCard } from './kitCard.ts';
import { speed } from './kitchen/speed.ts';
import { stock } from './kitchen/stock.ts';
import { waste } from './kitchen/waste.ts';
import { bestsellers } from './menu/bestsellers.ts';
import { groups } from './menu/groups.ts';
import { movers } from './menu/movers.ts';
import { cardPage, emptyPage, type Card, type Surface } from './page.ts';
import { delivery } from './people/delivery.ts';
import { guests } from './people/guests.ts';
import { reviews } from './people/reviews.ts';
import { staff } from './people/staff.ts';
import { bill } from './sales/bill.ts';
import { channels } from './sales/channels.ts';
import { forecast } from './sales/forecast.ts';
import { heat } from './sales/heat.ts';
import { hours } from './sales/hours.ts';
import { losses } from './sales/losses.ts';
import { plan } from './sales/plan.ts';
import { profit } from './sales/profit.ts';
import { revenue } from './sales/revenue.ts';
import { venues } from './sales/venues.ts';
import type { WidgetTemplate } from './template.ts';

/**
 * The Record type makes the compiler demand a template for each WidgetName, so a new name has to
 * be added here too.
 */
const TEMPLATES: Record<WidgetName, WidgetTemplate> = {
  bestsellers,
  bill,
  channels,
  delivery,
  forecast,
  groups,
  guests,
  heat,
  hours,
  losses,
  movers,
  plan,
  profit,
  revenue,
  reviews,
  speed,
  staff,
  stock,
  venues,
  waste,
};

export function widgetTitle(
  { name, edit }: Pick<PlacedWidget, 'name' | 'edit'>,
  language: Language,
) {
  // Only a missing title falls back to the template's; an empty one would be kept.
  return edit?.title ?? say(TEMPLATES[name].title, language);
}

function inTone(card: Card | KitCard, tone: WidgetEdit['tone']): Card | KitCard {
  // Without a tone the template's own look stays.
  if (!tone) return card;
  const theme = tone === 'dark' ? 'aurora' : 'porcelain';
  // A kit card swaps its theme, the other kind its whole background: aurora-05 with a tone other
  // than dark becomes porcelain-03, so the template's own number is lost.
  return 'theme' in card ? { ...card, theme } : { ...card, background: `${theme}-03` };
}

export function widgetCard(name: WidgetName, figures: Figures, design: Design) {
  return inDesign(TEMPLATES[name].render(figures, createFormatter(figures.language)), design);
}

/** A widget as the client gets it: its title and its page for either layout. */
export function renderWidget(
  name: WidgetName,
  figures: Figures | null,
  language: Language,
  edit?: WidgetEdit,
  design: Design = 'classic',
) {
  const title = widgetTitle({ name, edit }, language);
  // Without figures no template runs; both layouts share one empty page, and this is not reported
  // as an error.
  if (!figures) {
    const page = emptyPage(title, language);
    return { title, body_html: page, desktop_body_html: page, error: null };
  }
  // The card is made once and used for both surfaces, so the two layouts show the same numbers.
  const card = inTone(widgetCard(name, figures, design), edit?.tone);
  const page = (surface: Surface) =>
    'theme' in card
      ? kitPage(title, card, surface)
      : cardPage(title, { ...card, accent: edit?.accent }, surface);
  return { title, body_html: page('mobile'), desktop_body_html: page('desktop'), error: null };
}

/** Runs an action that a widget's page calls. */
export function runAction(
  name: WidgetName,
  action: string,
  payload: Fields,
  figures: Figures | null,
): unknown {
  const run = TEMPLATES[name].actions?.[action];
  // Checked before the figures, so an unknown action is reported as not found even when there are
  // no figures.
  if (!run) throw notFound('WIDGET_ACTION_NOT_FOUND');
  if (!figures) throw badRequest('period');
  return run(payload, figures, createFormatter(figures.language));
}
