/** A message from a page. Untrusted. */
export type PageMessage = { type?: unknown } & Record<string, unknown>;

/** Null for anything that isn't a valid message. */
export function readPageMessage(text: string): PageMessage | null {
  try {
    const message: unknown = JSON.parse(text);
    return typeof message === 'object' && message !== null ? { ...message } : null;
  } catch {
    return null;
  }
}

/** About a dozen screens; a taller card would bury the ones after it. */
const MAX_HEIGHT = 10_000;

export function reportedHeight({ type, h }: PageMessage): number | null {
  return type === 'widget-height' && typeof h === 'number' && h > 0
    ? Math.min(h, MAX_HEIGHT)
    : null;
}

export type PageReady = {
  /** Whether the widget has more to show to those who open it. */
  hasDetails: boolean;
  /** The top padding of its content. */
  cardPaddingTop?: number;
};

export function pageReady({ hasDetails, cardPaddingTop }: PageMessage): PageReady {
  const isKnown = Number.isFinite(cardPaddingTop) && Number(cardPaddingTop) >= 0;
  return {
    hasDetails: hasDetails === true,
    cardPaddingTop: isKnown ? Number(cardPaddingTop) : undefined,
  };
}
