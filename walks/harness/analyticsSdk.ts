import type { AnalyticsClient } from '@/platform/system/analyticsClient';

type Props = Record<string, unknown>;

/** An event as the SDK would send it: with the identity and the registered properties of its moment. */
type SentEvent = { event: string; userId: string | null; props: Props };

export const sentEvents: SentEvent[] = [];
/** Breadcrumbs, which leave the phone with the next exception. */
export const exceptionSteps: Props[] = [];

/** Stands in for the analytics SDK, and records what reaches it. */
export class PostHog implements AnalyticsClient {
  private userId: string | null = null;
  private registered: Props = {};

  capture(event: string, props: Props) {
    sentEvents.push({ event, userId: this.userId, props: { ...this.registered, ...props } });
  }

  async screen(name: string, props: Props) {
    this.capture(`screen:${name}`, props);
  }

  identify(userId: string, props: Props) {
    this.userId = userId;
    this.capture('$identify', props);
  }

  async register(props: Props) {
    Object.assign(this.registered, props);
  }

  reset() {
    this.userId = null;
    this.registered = {};
  }

  captureException(error: unknown, props: Props) {
    this.capture('$exception', { ...props, error: String(error) });
  }

  addExceptionStep(message: string, props?: Props) {
    exceptionSteps.push({ message, ...props });
  }
}
