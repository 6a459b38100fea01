import type { Figures } from '../figures/figures.ts';
import type { Formatter } from '../formatter.ts';
import type { Fields } from '../http/fields.ts';
import type { Phrase } from '../language.ts';
import type { KitCard } from './kitCard.ts';
import type { Card } from './page.ts';

/** One kind of widget. */
export type WidgetTemplate = {
  title: Phrase;
  render(figures: Figures, formatter: Formatter): Card | KitCard;
  /** The actions that its page may call. */
  actions?: Record<string, (payload: Fields, figures: Figures, formatter: Formatter) => unknown>;
};
