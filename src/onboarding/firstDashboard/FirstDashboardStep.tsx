/*
 * Leads the user from a goal in words to a built dashboard. `useFirstDashboard` supplies the stage
 * and the plan, and the stage picks the heading and one of two layouts: `asking`, with the
 * composer, or `working`, with a list of progress steps. Effects run beside this: one settles the
 * stored goal against what became of the plan, one gives a haptic signal at the end, and one hands
 * a running build to a background poll when the page goes away.
 */
import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { EMPTY_MESSAGE } from '@/composer/message/outgoingMessage';
import { createStoredDrafts } from '@/composer/message/storedDrafts';
import { AgentPlan } from '@/conversation/progress/AgentPlan';
import { planSteps, type AgentPlanStep } from '@/conversation/progress/planSteps';
import { useComposerTail } from '@/conversation/scroll/useComposerTail';
import { refreshDashboards } from '@/dashboards/dashboards';
import { LoadingCard } from '@/data/layout/notices';
import { DataTables } from '@/editor/widgetChat/DataTables';
import type { TextKey } from '@/i18n/dictionary';
import { useT } from '@/i18n/translate';
import { requestOpenDashboard } from '@/session/intents/dashboardIntents';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { COMPOSER_SCREEN_OFFSET } from '@/ui/screen/layoutOffsets';
import { success } from '@/ui/tokens/haptics';
import { StepPage } from '../StepPage';
import { useSubmit } from '../useSubmit';
import { buildSteps, type Stage } from './firstDashboardStage';
import { GoalComposer } from './GoalComposer';
import { PlanCard } from './PlanCard';
import { refreshWhenBuilt } from './refreshWhenBuilt';
import { useFirstDashboard } from './useFirstDashboard';

/** What the user wants to follow, kept until the service has it. */
const goals = createStoredDrafts((orgId) => `pelmora.onboarding.goal:${orgId}`);

/**
 * Typed by `Stage`, so a new stage doesn't compile until it has a title and a lead.
 */
const HEADINGS: Record<Stage, [title: TextKey, lead: TextKey]> = {
  empty: ['editor.bulkIntroTitle', 'editor.bulkIntroText'],
  planning: ['onb.dash.planningTitle', 'onb.dash.planningLead'],
  ready: ['onb.dash.readyTitle', 'onb.dash.readyLead'],
  building: ['onb.dash.buildingTitle', 'onb.dash.buildingLead'],
  done: ['onb.dash.doneTitle', 'onb.dash.doneLead'],
  failed: ['onb.dash.failedTitle', 'onb.dash.failedLead'],
};

type Props = { orgId: string; onQuit: () => void; onFinish: () => void };

/** A first dashboard that the AI plans from the user's words, and builds once they agree. */
export function FirstDashboardStep({ orgId, onQuit, onFinish }: Props) {
  const t = useT();
  const first = useFirstDashboard(orgId);
  const { stage, plan, status, failedChange } = first;
  const [confirming, confirm] = useSubmit(first.confirm);
  const { tailStyle, composerH, onComposerHeight } = useComposerTail(COMPOSER_SCREEN_OFFSET, 12);
  const goal = goals(orgId);

  // Decides what happens to the text in the composer. A failed change goes back into the field,
  // and the notice is shown only if `giveBackStopped` reports that it did. After a failed plan the
  // prompt itself goes back. In the other cases a draft that equals the plan's prompt is accepted,
  // so the same words aren't left there to be sent twice; a draft with different words stays.
  const settleGoal = useEffectEvent(() => {
    if (!plan) return;
    const message = goal.get();
    const giveBack = (text: string) => goal.giveBackStopped({ ...EMPTY_MESSAGE, text });
    if (stage === 'ready' && failedChange) {
      // Whoever has it in the field already has been told.
      if (giveBack(failedChange)) notifyFailed(t('onb.dash.changeFailed'), 'bar');
    } else if (stage === 'failed') giveBack(plan.prompt);
    // The service has it: only the reply to an earlier run was lost.
    else if (message.text.trim() === plan.prompt) goal.accept(message);
  });
  // Only a new plan, stage or failed change runs this. An effect event reads the current values
  // without being a dependency, so rendering for another reason doesn't give the text back again.
  useEffect(() => settleGoal(), [plan?.id, stage, failedChange]);
  useEffect(() => {
    if (stage === 'done') success();
  }, [stage]);

  // As an effect event it sees the stage and the job id of the last render. Read directly in the
  // cleanup below, they would be those of the first render, when a build may not have begun.
  const leave = useEffectEvent(() => {
    if (stage === 'building' && plan?.bulk_job_id) void refreshWhenBuilt(orgId, plan.bulk_job_id);
  });
  // The empty list makes the cleanup run when the page unmounts, not at each change of stage.
  useEffect(() => () => leave(), []);

  // The request to open the dashboard is placed before `onFinish` leaves the set-up. The list is
  // reloaded without waiting, and a failure there doesn't hold the user back.
  function open() {
    if (plan?.dashboard_name) requestOpenDashboard(plan.dashboard_name);
    onFinish();
    // The list may have been read before the dashboard was there.
    refreshDashboards().catch(() => {});
  }

  const [title, lead] = HEADINGS[stage];
  // Spread into every layout below. `busy` follows the confirmation, so back and close do nothing
  // while it is under way.
  const page = { step: 5, title: t(title), lead: t(lead), busy: confirming, onQuit } as const;
  const skip = <Button variant="ghost" label={t('onb.sources.skip')} onPress={onFinish} />;

  const working = (
    heading: string | null | undefined,
    steps: AgentPlanStep[],
    action: ReactNode,
  ) => (
    <StepPage {...page} action={action}>
      <Private style={styles.steps}>
        <AgentPlan title={heading ?? ''} steps={steps} />
      </Private>
    </StepPage>
  );

  // Without `onBuild` the composer takes a first goal; with it, there is a plan to build or to
  // change. The animated view at the end is the tail that `StepPage` asks for, so that the last
  // content can scroll clear of the floating composer.
  const asking = (content: ReactNode, onBuild?: () => void) => (
    <StepPage
      {...page}
      composer={
        <GoalComposer
          goal={goal}
          height={composerH}
          confirming={confirming}
          onBuild={onBuild}
          onHeight={onComposerHeight}
          onSend={first.start}
          onSkip={onFinish}
        />
      }
    >
      {content}
      <Animated.View style={tailStyle} />
    </StepPage>
  );

  // Comes before the switch, so that a load that is pending or has failed doesn't show the form
  // for a first goal. Skipping stays possible in both cases.
  if (status === 'loading' || status === 'error') {
    return (
      <StepPage {...page} action={skip}>
        {status === 'loading' ? (
          <LoadingCard text={t('common.loading')} />
        ) : (
          <FailedBlock text={t('onb.dash.loadFailed')} onRetry={first.retry} />
        )}
      </StepPage>
    );
  }

  switch (stage) {
    case 'planning': {
      // The index of the last message goes along as the current step: with three messages that is
      // 2. Before the first message a single placeholder text stands in, with index 0.
      const texts = plan?.messages.length ? plan.messages : [t('onb.dash.reading')];
      return working(plan?.prompt, planSteps(texts, texts.length - 1), skip);
    }
    case 'ready':
      return asking(plan && <PlanCard plan={plan} />, confirm);
    case 'building':
      return working(plan?.dashboard_name, buildSteps(first), skip);
    case 'done':
      return working(
        plan?.dashboard_name,
        buildSteps(first),
        <Button shine label={t('onb.dash.open')} onPress={open} />,
      );
    // Takes `empty` and `failed` alike: after a failure the user can word the goal anew under the
    // failure's heading.
    default:
      return asking(
        <View>
          <DataTables orgId={orgId} heading={<GroupLabel>{t('onb.dash.data')}</GroupLabel>} />
        </View>,
      );
  }
}

const styles = StyleSheet.create({ steps: { marginTop: 14 } });
