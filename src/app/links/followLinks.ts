import { track } from '../../analytics/analytics';
import { hasSession } from '../../api/tokens';
import { requestOpenDashboard } from '../../dashboards/requests';
import { sessionGuard } from '../../lib/state/sessionReset';
import { links } from '../../platform/system/links';
import { apiEnabled } from '../../platform/network/service';
import { requestChatTab } from '../../session/intents/chatIntents';
import { setCurrentOrgById } from '../../session/currentOrg';
import { refreshMe } from '../../session/me';
import { refreshOrgs } from '../../session/organisations';
import { extractInviteToken } from '../invitation/inviteToken';
import { parseReportNotificationUrl, routeReportNotificationUrl } from '../push/reportLink';
import { returnHome } from '../navigation/returnHome';
import { resolveInvite, restoreInvitation } from './invitation';
import { parseLiveActivityUrl, type LiveActivityLink } from './liveActivityLink';

const CHAT = 'pelmora://chat';
const DASHBOARD = /^pelmora:\/\/dashboard\/([A-Za-z0-9_-]+)/;

/**
 * Routes the launch link once `language` has resolved (the service's replies are localised), then every link that
 * arrives while running.
 */
export function followLinks(language: Promise<void>) {
  if (!apiEnabled) return;
  void language.then(links.initial).then((url) => (url ? routeUrl(url) : restoreInvitation()));
  links.onOpened((url) => void routeUrl(url));
}

export function deepLinkType(url: string | null) {
  if (!url) return 'other';
  if (parseReportNotificationUrl(url)) return 'report';
  if (parseLiveActivityUrl(url)) return 'live_activity';
  if (url === CHAT) return 'chat';
  if (DASHBOARD.test(url)) return 'dashboard';
  return extractInviteToken(url) ? 'invite' : 'other';
}

/** A link posts at most one intent; the home screen consumes it once mounted. */
export async function routeUrl(url: string | null): Promise<void> {
  if (!url) return;
  track('deep_link_opened', { type: deepLinkType(url) });
  if (routeReportNotificationUrl(url)) return;

  const live = parseLiveActivityUrl(url);
  if (live) return routeLiveActivity(live);
  if (url === CHAT) return openChat();

  const dashboardId = DASHBOARD.exec(url)?.[1];
  if (dashboardId) return openDashboard(dashboardId);

  const token = extractInviteToken(url);
  if (token) await resolveInvite(token);
}

async function routeLiveActivity(link: LiveActivityLink): Promise<void> {
  const signedIn = await hasSession().catch(() => false);
  if (!signedIn) return;
  const isSameSession = sessionGuard();
  // The link may come before the first screen has loaded anything.
  await Promise.allSettled([refreshOrgs(), refreshMe()]);
  try {
    // Lazy: it needs the chat's and the editor's endpoints, which no start does.
    const { openLiveActivity } = await import('./openLiveActivity');
    if (isSameSession() && (await setCurrentOrgById(link.orgId))) await openLiveActivity(link);
  } catch {
    // Without a connection the link still leads to the right place, once the boot gets through.
    if (!isSameSession()) return;
    if (link.kind === 'chat') openChat();
    else if ('dashboardId' in link) openDashboard(link.dashboardId);
  }
}

function openChat() {
  returnHome(requestChatTab);
}

function openDashboard(id: string) {
  returnHome(() => requestOpenDashboard(id));
}
