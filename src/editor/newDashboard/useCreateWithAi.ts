/*
 * Runs the creation of a dashboard with AI from the screen's side: it starts the request, reports
 * the outcome and hands over to the editor. Where the API is disabled it opens the editor under a
 * fresh name without creating anything. Otherwise the session and organisation are noted before
 * the wait and checked after it, because either may change meanwhile.
 */
import { unexpectedErrorMessage } from '@/api/errors';
import { uniqueDashName } from '@/dashboards/dashboard';
import { getDashboardNames } from '@/dashboards/dashboards';
import { t } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import type { ScreenNavigation } from '@/lib/routes';
import { sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { getCurrentOrg, getCurrentOrgId } from '@/session/currentOrg';
import {
  requestOpenDashboard,
  requestOpenDashboardEditor,
} from '@/session/intents/dashboardIntents';
import { notifyFailed, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { success } from '@/ui/tokens/haptics';
import { dashboardDraft } from '../changeChat/dashboardDraft';
import { isStandInPrompt } from '../changeChat/prompts';
import { DEFAULT_QUERY } from '../demo/defaultQuery';
import { createDashboardWithAi, type NewAiDashboard } from './createDashboardWithAi';

type Request = Omit<NewAiDashboard, 'orgId'>;

/** Creates the dashboard, then leaves the screen for its editor. */
export function useCreateWithAi(navigation: ScreenNavigation) {
  const [creating, run] = useSingleFlight();
  return {
    creating,
    create: (request: Request) => void run(() => createAndOpen(request, navigation)),
  };
}

async function createAndOpen(request: Request, navigation: ScreenNavigation) {
  if (!apiEnabled) {
    const dashboard = uniqueDashName(t('dash.ai.defaultName'), getDashboardNames());
    requestOpenDashboard(dashboard);
    const query = { ...DEFAULT_QUERY, period: 'day', dashboard, org: getCurrentOrg() };
    return navigation.replace('ai-editor', { query });
  }

  const orgId = getCurrentOrgId();
  if (!orgId) return notifyFailed(unexpectedErrorMessage());
  // Must be taken before the first await, since it is compared with the session found afterwards.
  const isSameSession = sessionGuard();
  try {
    const result = await createDashboardWithAi({ ...request, orgId });
    // The session has changed, so nothing is shown, stored or navigated.
    if (!isSameSession()) return;
    if (result.status === 'not_created') return notifyFailed(unexpectedErrorMessage());
    const { id } = result.dashboard;
    // The editor opens with the request in its composer, ready to be sent again.
    if (!result.started) {
      const { prompt, attachments } = request;
      const text = isStandInPrompt(prompt) ? '' : prompt;
      dashboardDraft(orgId, id).giveBack({ text, attachments, quote: null });
    }
    // After a switch of organisation the haptic, toasts and open requests are skipped, as they
    // would concern a dashboard of the other one. The draft above is still kept under the original
    // `orgId`, and the screen still closes.
    if (getCurrentOrgId() === orgId) {
      if (result.started) success();
      else if ('isBusy' in result) notifyFailed(t('editor.liveConcurrentTask'));
      else notifySaveFailed(result.startError);
      requestOpenDashboard(id);
      requestOpenDashboardEditor(id);
    }
    navigation.goBack();
  } catch (error) {
    // There is no `goBack` on this path, so the screen stays open and the user can try again.
    if (isSameSession() && getCurrentOrgId() === orgId) notifySaveFailed(error);
  }
}
