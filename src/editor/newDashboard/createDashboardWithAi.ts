import { track } from '@/analytics/analytics';
import type { WidgetSurface } from '@/api/dashboards/period';
import { widgets } from '@/api/dashboards/widgets';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { encodeAttachments } from '@/composer/attachments/encodeAttachments';
import type { Dashboard } from '@/dashboards/dashboard';
import { addDashboard } from '@/dashboards/dashboardChanges';
import { t } from '@/i18n/translate';
import { getCurrentOrgId } from '@/session/currentOrg';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { beginDashboardChangeActivity } from '../changeChat/changeActivity';
import { announceLater } from '../changeChat/jobAnnouncer';
import {
  attachmentsOnlyStartPrompt,
  isPromptTooLong,
  promptTooLongMessage,
} from '../changeChat/prompts';
import { lookToAppearance, type DashboardLook } from './dashboardLook';

export type DashboardIdea = { prompt: string; attachments: ComposerAttachment[] };

export type NewAiDashboard = DashboardIdea & {
  orgId: string;
  pointIds: string[];
  look: DashboardLook;
  previewSurface?: WidgetSurface;
};

type Creation =
  | { status: 'not_created' }
  | { status: 'created'; dashboard: Dashboard; started: true }
  | { status: 'created'; dashboard: Dashboard; started: false; startError: unknown }
  /** A try whose reply was lost had made the dashboard, and it is being changed already. */
  | { status: 'created'; dashboard: Dashboard; started: false; isBusy: true };

/** The prompt for what the composer sent; null when there is none or it is too long, which a toast then says. */
export function newDashboardPrompt(
  text: string,
  attachments: readonly ComposerAttachment[],
): string | null {
  const prompt = text || (attachments.length > 0 ? attachmentsOnlyStartPrompt() : null);
  if (!prompt || !isPromptTooLong(prompt)) return prompt;
  notifyFailed(promptTooLongMessage(prompt));
  return null;
}

/** Creates an empty dashboard and starts the job that fills it. Throws only while no dashboard exists. */
export async function createDashboardWithAi(request: NewAiDashboard): Promise<Creation> {
  const { orgId, prompt, look, previewSurface } = request;
  const attachments = await encodeAttachments(request.attachments);
  // The store creates in the current organisation, which may have changed while the files were read.
  if (getCurrentOrgId() !== orgId) return { status: 'not_created' };
  const dashboard = await addDashboard({
    name: t('dash.ai.defaultName'),
    pointIds: request.pointIds,
    appearance: lookToAppearance(look),
  });
  if (!dashboard) return { status: 'not_created' };
  track('dashboard_created', { via: 'ai', dashboard_id: dashboard.id, look_accent: look.accent });

  try {
    const job = await widgets.dashboardChangeStart(
      orgId,
      dashboard.id,
      {
        prompt,
        ...(attachments.length > 0 && { attachments }),
        period_type: 'day',
        placeholder_dashboard_name: dashboard.name,
        ...(previewSurface && { preview_surface: previewSurface }),
      },
      [],
    );
    if (job.reused) return { status: 'created', dashboard, started: false, isBusy: true };
    beginDashboardChangeActivity({ orgId, dashboardId: dashboard.id, jobId: job.id, prompt });
    announceLater(job.id);
    return { status: 'created', dashboard, started: true };
  } catch (startError) {
    return { status: 'created', dashboard, started: false, startError };
  }
}
