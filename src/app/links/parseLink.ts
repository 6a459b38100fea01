import { extractInviteToken } from '../invitation/inviteToken';
import { parseLiveActivityUrl, type LiveActivityLink } from './liveActivityLink';
import { parseReportNotificationUrl, type ReportLink } from './reportLink';

/** What a link opens. Its type is also reported to analytics. */
export type Link =
  | { type: 'report'; report: ReportLink }
  | { type: 'live_activity'; activity: LiveActivityLink }
  | { type: 'chat' }
  | { type: 'dashboard'; dashboardId: string }
  | { type: 'invite'; token: string }
  | { type: 'other' };

const CHAT = 'pelmora://chat';
const DASHBOARD = /^pelmora:\/\/dashboard\/([A-Za-z0-9_-]+)/;

export function parseLink(url: string): Link {
  const report = parseReportNotificationUrl(url);
  if (report) return { type: 'report', report };
  const activity = parseLiveActivityUrl(url);
  if (activity) return { type: 'live_activity', activity };
  if (url === CHAT) return { type: 'chat' };
  const dashboardId = DASHBOARD.exec(url)?.[1];
  if (dashboardId) return { type: 'dashboard', dashboardId };
  const token = extractInviteToken(url);
  return token ? { type: 'invite', token } : { type: 'other' };
}
