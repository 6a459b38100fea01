/** Runs a named action of one widget on the service. */
export type WidgetCaller = (name: string, payload: Record<string, unknown>) => Promise<unknown>;

/** Returns the caller for a widget that the provider owns. */
export type WidgetCallProvider = (widgetId: string) => WidgetCaller | null | undefined;

// Survives logout: screens unregister when they unmount.
const providers: WidgetCallProvider[] = [];

/** Registers a screen as the handler of its widgets' calls; returns the unregister function. */
export function registerWidgetCallProvider(provider: WidgetCallProvider): () => void {
  // Wrapped, so that a provider registered twice is removed once per registration.
  const registered: WidgetCallProvider = (widgetId) => provider(widgetId);
  providers.push(registered);
  return () => {
    const place = providers.indexOf(registered);
    if (place >= 0) providers.splice(place, 1);
  };
}

/** The caller from the most recent provider that owns the widget. */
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
