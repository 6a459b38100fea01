/*
 * Sorts an address into one kind of link by trying the parsers in turn; the first that recognises
 * it wins. Reports, live activities, the chat and dashboards yield a destination, an invitation
 * yields its token, and whatever is left becomes `other`, so callers needn't handle null.
 */
import type { Destination } from '../destinations/destination';
import { extractInviteToken } from '../invitation/inviteToken';
import { parseLiveActivityUrl } from './liveActivityLink';
import { parseReportNotificationUrl } from './reportLink';

/** What a link opens. Its type is reported to analytics. */
export type Link =
  | { type: 'report' | 'live_activity' | 'chat' | 'dashboard'; destination: Destination }
  | { type: 'invite'; token: string }
  | { type: 'other' };

const CHAT = 'pelmora://chat';
const DASHBOARD = /^pelmora:\/\/dashboard\/([A-Za-z0-9_-]+)/;

export function parseLink(url: string): Link {
  const report = parseReportNotificationUrl(url);
  if (report) return { type: 'report', destination: report };
  const activity = parseLiveActivityUrl(url);
  if (activity) return { type: 'live_activity', destination: activity };
  if (url === CHAT) return { type: 'chat', destination: { opens: 'chat', orgId: null } };
  const id = DASHBOARD.exec(url)?.[1];
  if (id) return { type: 'dashboard', destination: { opens: 'dashboard', orgId: null, id } };
  const token = extractInviteToken(url);
  return token ? { type: 'invite', token } : { type: 'other' };
}
