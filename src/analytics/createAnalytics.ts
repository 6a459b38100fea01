/*
 * Wraps an analytics sink in a facade that filters what the app reports. Each call goes through
 * `withSink`, which looks up the sink anew and swallows what it throws. Events and screens then
 * share one rate limit, errors are deduplicated by a fingerprint, and properties and errors are
 * cleaned before they are handed over. The limiter's times, the last screen and the deduplicated
 * errors live in the closure, so each facade has its own.
 */
import { cleanError } from './cleanError';
import { sanitizeProps, type CleanProps } from './sanitizeProps';
import { createWindowDedupe } from './windowDedupe';

/** Where analytics go. */
export type AnalyticsSink = {
  capture(event: string, props: CleanProps): void;
  screen(name: string): void;
  identify(userId: string, props: CleanProps): void;
  /** Properties of all later events. */
  register(props: CleanProps): void;
  reset(): void;
  captureException(error: unknown, props: CleanProps): void;
  addExceptionStep(message: string, props?: CleanProps): void;
};

type Membership = { role?: string | null; orgId?: string | null };

const RATE_LIMIT_MAX_EVENTS = 50;
const RATE_LIMIT_WINDOW_MS = 10_000;
const ERROR_DEDUPE_MS = 10_000;

/** The analytics facade. It never throws, and without a sink it sends nothing. */
export function createAnalytics({
  getSink,
  now = Date.now,
}: {
  getSink: () => AnalyticsSink | null;
  now?: () => number;
}) {
  // Times of accepted events, oldest first. Refused events are not added, so a steady flood can't
  // keep the window full forever.
  let acceptedAt: number[] = [];
  let lastScreen: string | null = null;
  const errors = createWindowDedupe(now);

  // With a null sink the callback doesn't run, so nothing is counted against the rate limit or
  // marked as a reported error.
  function withSink(report: (sink: AnalyticsSink) => void) {
    try {
      const sink = getSink();
      if (sink) report(sink);
    } catch {}
  }

  function withinRate(): boolean {
    const time = now();
    // Sliding window: with fifty events accepted at 0 ms, one at 10,000 ms is refused and one at
    // 10,001 ms is accepted.
    acceptedAt = acceptedAt.filter((accepted) => time - accepted <= RATE_LIMIT_WINDOW_MS);
    if (acceptedAt.length >= RATE_LIMIT_MAX_EVENTS) return false;
    acceptedAt.push(time);
    return true;
  }

  return {
    track(event: string, props?: Record<string, unknown>) {
      withSink((sink) => {
        if (!withinRate()) return;
        const clean = sanitizeProps(props).props;
        sink.capture(event, clean);
        sink.addExceptionStep(event, clean);
      });
    },
    /** The same screen twice in a row is one view. */
    screen(name: string) {
      if (name === lastScreen) return;
      lastScreen = name;
      withSink((sink) => {
        if (!withinRate()) return;
        sink.screen(name);
        sink.addExceptionStep(`screen:${name}`);
      });
    },
    identify({ id, ...membership }: Membership & { id: string }) {
      withSink((sink) => {
        const props = membershipProps(membership);
        sink.identify(id, props);
        if (Object.keys(props).length > 0) sink.register(props);
      });
    },
    /** The same user, now in another organisation or role. */
    setOrg(membership: Membership) {
      withSink((sink) => {
        const props = membershipProps(membership);
        if (Object.keys(props).length > 0) sink.register(props);
      });
    },
    /** Forgets the user. */
    reset() {
      lastScreen = null;
      // Otherwise an error seen by the previous user would hide the same error of the next one for
      // the rest of its window.
      errors.clear();
      withSink((sink) => sink.reset());
    },
    captureError(error: unknown, props?: Record<string, unknown>) {
      withSink((sink) => {
        // The fingerprint is taken from the raw error, before cleaning, and stays in memory; only
        // the cleaned copy goes to the sink.
        if (!errors.fresh(fingerprint(error), ERROR_DEDUPE_MS)) return;
        sink.captureException(cleanError(error), sanitizeProps(props).props);
      });
    },
  };
}

function membershipProps({ role, orgId }: Membership): CleanProps {
  // Spreading a null, undefined or empty value adds no key, so a missing role or organisation
  // doesn't overwrite one registered earlier.
  return { ...(role && { org_role: role }), ...(orgId && { org_id: orgId }) };
}

function fingerprint(error: unknown): string {
  if (error instanceof Error) return `${error.name}:${error.message.slice(0, 80)}`;
  return String(error).slice(0, 80);
}
