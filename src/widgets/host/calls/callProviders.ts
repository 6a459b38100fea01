/** Runs a named action of one widget on the service. */
export type WidgetCaller = (name: string, payload: Record<string, unknown>) => Promise<unknown>;

/** Gives the caller of a widget that it holds. */
export type WidgetCallProvider = (widgetId: string) => WidgetCaller | null | undefined;

const providers: WidgetCallProvider[] = [];

/** Serves the calls of widgets that a screen holds, until the returned function is called. */
export function registerWidgetCallProvider(provider: WidgetCallProvider): () => void {
  // A function of its own, so that the same provider registered twice leaves once at a time.
  const registered: WidgetCallProvider = (widgetId) => provider(widgetId);
  providers.push(registered);
  return () => {
    const place = providers.indexOf(registered);
    if (place >= 0) providers.splice(place, 1);
  };
}

/** The caller of the screen opened last that holds the widget. */
export function resolveWidgetCaller(widgetId: string): WidgetCaller | undefined {
  for (const provider of providers.toReversed()) {
    const caller = provider(widgetId);
    if (caller) return caller;
  }
  return undefined;
}

export function pickWidgetCaller(
  widgetId: string | undefined,
  explicitCaller: WidgetCaller | undefined,
): WidgetCaller | undefined {
  return explicitCaller ?? (widgetId ? resolveWidgetCaller(widgetId) : undefined);
}
