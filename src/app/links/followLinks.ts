import { track } from '@/analytics/analytics';
import { hasSession } from '@/api/tokens';
import { sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { links } from '@/platform/system/links';
import { setCurrentOrgById } from '@/session/currentOrg';
import { requestChatTab } from '@/session/intents/chatIntents';
import { requestOpenDashboard } from '@/session/intents/dashboardIntents';
import { requestOpenNotifications } from '@/session/intents/notificationIntents';
import { refreshMe } from '@/session/me';
import { refreshOrgs } from '@/session/organisations';
import { resolveInvite, restoreInvitation } from '../invitation/invitation';
import { returnHome } from '../navigation/returnHome';
import type { LiveActivityLink } from './liveActivityLink';
import { parseLink } from './parseLink';

/**
 * Routes the launch link once `language` has resolved (the service's replies are localised), then every link that
 * arrives while running.
 */
export function followLinks(language: Promise<void>) {
  if (!apiEnabled) return;
  void language.then(links.initial).then((url) => (url ? routeUrl(url) : restoreInvitation()));
  links.onOpened((url) => void routeUrl(url));
}

/** A link posts at most one intent; the home screen consumes it once mounted. */
export async function routeUrl(url: string | null): Promise<void> {
  if (!url) return;
  const link = parseLink(url);
  track('deep_link_opened', { type: link.type });
  switch (link.type) {
    case 'report':
      return requestOpenNotifications(link.report);
    case 'live_activity':
      return routeLiveActivity(link.activity);
    case 'chat':
      return openChat();
    case 'dashboard':
      return openDashboard(link.dashboardId);
    case 'invite':
      return resolveInvite(link.token);
    case 'other':
  }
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
