import type { PeriodType } from '../../figures/period.ts';
import type { JobQuestion } from '../../jobs/job.ts';
import { LANGUAGES, type Language } from '../../language.ts';
import { MAIN_WIDGETS, type WidgetName } from '../../widgets/catalogue.ts';
import { widgetTitle } from '../../widgets/render.ts';
import { placeWidget } from '../../world/dashboard.ts';
import type { PlacedWidget, WidgetEdit } from '../../world/records.ts';
import { TEXTS } from './texts.ts';

/** One thing that a job does to one widget. */
export type Operation =
  | { action: 'create'; widget: PlacedWidget }
  | { action: 'update'; widget: PlacedWidget; edit: WidgetEdit }
  | { action: 'remove'; widget: PlacedWidget };

/** Words of the user, and the widget that they were pinned to or sent from. */
export type Wish = { text: string; widgetId?: string | null };

const ADD = /\b(add|create|build)|добав|созда|собер|қос|кош|qo.sh|ekle/i;
const REMOVE = /\b(remove|delete)|убер|убра|удал|алып|olib|kaldır/i;
const LIGHT = /\b(light|white)|светл|бел|ашық|ачык|och rang|açık/i;
/** The client's wording for "rebuild all options", in each language. */
export const REBUILD =
  /build it again|сделай её заново|қайта жаса|кайра жаса|qaytadan yarat|yeniden oluştur/;
const QUOTED = /["“«]([^"”»]{1,60})["”»]/;

/** What a dashboard starts with when the request names nothing. */
const STARTERS: WidgetName[] = ['revenue', 'venues', 'bestsellers'];

const isNamedIn = (text: string, widget: Pick<PlacedWidget, 'name' | 'edit'>) =>
  LANGUAGES.some((language) =>
    text.toLowerCase().includes(widgetTitle(widget, language).toLowerCase()),
  );

function change(widget: PlacedWidget, text: string): Operation {
  if (REBUILD.test(text)) return { action: 'update', widget, edit: { tone: undefined } };
  if (REMOVE.test(text)) return { action: 'remove', widget };
  const title = QUOTED.exec(text)?.[1];
  if (title && !isNamedIn(title, widget)) return { action: 'update', widget, edit: { title } };
  const tone = LIGHT.test(text) || widget.edit?.tone === 'dark' ? 'light' : 'dark';
  return { action: 'update', widget, edit: { tone } };
}

/**
 * Stands in for the AI. It finds widgets by their titles, adds and removes them, takes quoted words as a new
 * title, and meets any other wish with another look.
 */
export function planChanges(
  wishes: Wish[],
  placed: PlacedWidget[],
  period: PeriodType,
): Operation[] {
  const create = (name: WidgetName): Operation => ({
    action: 'create',
    widget: placeWidget(name, period),
  });
  const operations = wishes.flatMap(({ text, widgetId }) => {
    const pinned = placed.find(({ id }) => id === widgetId);
    if (pinned) return [change(pinned, text)];
    const named = MAIN_WIDGETS.filter((name) => isNamedIn(text, { name }));
    if (placed.length === 0) return [...new Set([...named, ...STARTERS])].slice(0, 4).map(create);
    if (ADD.test(text) && !REBUILD.test(text)) return named.map(create);
    return placed.filter((widget) => isNamedIn(text, widget)).map((widget) => change(widget, text));
  });
  return [...new Map(operations.map((operation) => [operation.widget.id, operation])).values()];
}

/** What to ask when a request names no widget. */
export function questionAbout(prompt: string, placed: PlacedWidget[]): JobQuestion {
  const adding = ADD.test(prompt);
  const missing = MAIN_WIDGETS.filter((name) => !placed.some((widget) => widget.name === name));
  const toAdd = (missing.length > 0 ? missing : STARTERS).map((name) => ({ name }));
  return {
    text: adding ? TEXTS.whichToAdd : TEXTS.whichToChange,
    options: (adding ? toAdd : placed)
      .slice(0, 3)
      .map((widget) => inEveryLanguage((language) => widgetTitle(widget, language))),
  };
}

const inEveryLanguage = (text: (language: Language) => string) =>
  Object.fromEntries(LANGUAGES.map((language) => [language, text(language)])) as Record<
    Language,
    string
  >;
