/*
 * Recognises report addresses by prefix, either the app's scheme or a configured web host, and
 * reads the organisation's and the notification's ids from the rest.
 */
import { buildSettings } from '@/platform/version/buildSettings';
import type { Destination } from '../destinations/destination';

const ID = '([A-Za-z0-9_-]+)';
/**
 * Anchored at both ends: `o1/n2/` passes, but `o1/n2?x=1` or a third segment doesn't.
 */
const IDS = new RegExp(`^${ID}/${ID}/?$`);

/** The notification that a report link names; null for any other address. */
export function parseReportNotificationUrl(url: string): Destination | null {
  const prefixes = [
    'pelmora://report/',
    ...[buildSettings.linkHost, buildSettings.stagingLinkHost].filter(Boolean).map(webPrefix),
  ];
  const prefix = prefixes.find((start) => url.startsWith(start));
  // Without a prefix, `slice(undefined)` keeps the whole address, and the check below returns
  // null.
  const [, orgId, notificationId] = IDS.exec(url.slice(prefix?.length)) ?? [];
  return prefix && orgId && notificationId
    ? { opens: 'notification', orgId, notificationId }
    : null;
}

const webPrefix = (host: string) => `https://${host}/r/`;
