import type { Group } from '../service.ts';
import { account } from './account/account.ts';
import { help } from './account/help.ts';
import { push } from './account/push.ts';
import { signIn } from './account/signIn.ts';
import { telegramSignIn } from './account/telegramSignIn.ts';
import { transcriptions } from './account/transcriptions.ts';
import { deckReviews } from './agent/answers/deckReviews.ts';
import { agentJobs } from './agent/answers/jobs.ts';
import { agentMessages } from './agent/answers/messages.ts';
import { agentAssignments } from './agent/assignments/assignments.ts';
import { assignmentJournal } from './agent/assignments/journal.ts';
import { assignmentProposals } from './agent/assignments/proposals.ts';
import { assignmentSharing } from './agent/assignments/sharing.ts';
import { agentDialogs } from './agent/dialogs.ts';
import { agentMemory } from './agent/memory.ts';
import { agentStarters } from './agent/starters.ts';
import { notifications } from './assistant/notifications.ts';
import { chatConversations } from './chat/conversations.ts';
import { chatJobs } from './chat/jobs.ts';
import { dashboards } from './dashboards/dashboards.ts';
import { folders } from './dashboards/folders.ts';
import { homescreen } from './dashboards/homescreen.ts';
import { library } from './dashboards/library.ts';
import { shares } from './dashboards/shares.ts';
import { variants } from './dashboards/variants.ts';
import { widgets } from './dashboards/widgets.ts';
import { bindingSettings } from './data/bindingSettings.ts';
import { connections } from './data/connections.ts';
import { customSources } from './data/customSources.ts';
import { kassas } from './data/kassas.ts';
import { onecUploads } from './data/onecUploads.ts';
import { reloads } from './data/reloads.ts';
import { changeJobs } from './editor/changeJobs.ts';
import { dataContext } from './editor/dataContext.ts';
import { firstDashboard } from './editor/firstDashboard.ts';
import { revisions } from './editor/revisions.ts';
import { widgetJobs } from './editor/widgetJobs.ts';
import { widgetVersions } from './editor/widgetVersions.ts';
import { activity } from './organisation/activity.ts';
import { businessContext } from './organisation/businessContext.ts';
import { grants } from './organisation/grants.ts';
import { invites } from './organisation/invites.ts';
import { members } from './organisation/members.ts';
import { onboardingDraft } from './organisation/onboardingDraft.ts';
import { organisations } from './organisation/organisations.ts';
import { places } from './organisation/places.ts';
import { points } from './organisation/points.ts';
import { reportPreviews } from './pulse/previews.ts';
import { reportSchedules } from './pulse/schedules.ts';
import { reportThemes } from './pulse/themes.ts';
import { reportEditor } from './reports/reportEditor.ts';
import { reportFiles } from './reports/reportFiles.ts';

/** Every group of endpoints that the service has; a new feature adds its own line. */
export const GROUPS: Group[] = [
  account,
  activity,
  agentMemory,
  agentAssignments,
  assignmentProposals,
  assignmentJournal,
  assignmentSharing,
  agentDialogs,
  agentMessages,
  agentJobs,
  deckReviews,
  agentStarters,
  bindingSettings,
  businessContext,
  changeJobs,
  widgetJobs,
  widgetVersions,
  dataContext,
  firstDashboard,
  chatConversations,
  chatJobs,
  connections,
  customSources,
  dashboards,
  folders,
  grants,
  help,
  homescreen,
  invites,
  kassas,
  library,
  members,
  notifications,
  onboardingDraft,
  onecUploads,
  organisations,
  places,
  points,
  push,
  reportEditor,
  reportFiles,
  reportPreviews,
  reportSchedules,
  reportThemes,
  revisions,
  reloads,
  shares,
  signIn,
  telegramSignIn,
  transcriptions,
  variants,
  widgets,
];
