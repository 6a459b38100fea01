/*
 * Turns a change job into what the cards show: step lists for planning, answering and building,
 * and the props of the progress and failure cards. For planning and answering, the job's summary
 * line is matched to a stage, the stage to a step index, and planSteps builds the list from it.
 * For building, the steps come from the items' own statuses instead. All functions are pure, and
 * the small item predicates are shared with the other cards.
 */
import type { ChangeJobItem, DashboardChangeJob } from '@/api/dashboards/dashboardChanges';
import { planSteps, type AgentPlanStep } from '@/conversation/progress/planSteps';
import type { Translate } from '@/i18n/translate';
import type { EditorMode } from '../changeChat/changeChatState';

/** The service's status line is free text; its first words tell the stage, in three languages. */
const STAGE_PREFIXES = {
  understand: ['разбираю', 'understanding', 'soruyu anl'],
  widgets: ['определяю', 'working out', 'hangi widget'],
  queries: ['выполняю', 'running', 'veri sorgular'],
  verify: ['сверяю', 'checking the numbers', 'sayıları doğrula', 'sayıları verilerle'],
};

type Stage = keyof typeof STAGE_PREFIXES;
type Summary = string | null | undefined;

/**
 * Compares trimmed, lower-case text, so the prefixes above must be lower-case too. An empty or
 * unknown line gives null.
 */
export function detectProgressStage(summary: Summary): Stage | null {
  const line = summary?.trim().toLowerCase() ?? '';
  const stages = Object.keys(STAGE_PREFIXES) as Stage[];
  return (
    stages.find((stage) => STAGE_PREFIXES[stage].some((prefix) => line.startsWith(prefix))) ?? null
  );
}

/**
 * Returns an index into PLANNING_STEPS. Steps 1 and 3 have no stage of their own and are never
 * returned; an unknown line counts as the first step.
 */
export function planningActiveStep(summary: Summary): number {
  return { understand: 0, widgets: 2, queries: 4, verify: 5 }[
    detectProgressStage(summary) ?? 'understand'
  ];
}

export function answeringActiveStep(summary: Summary): number {
  const stage = detectProgressStage(summary);
  // Without a summary the work has only begun. Any other text that is not recognised means step 2,
  // unlike in planning, where it means step 0.
  if (!summary || stage === 'understand') return 0;
  return stage === 'verify' ? 3 : 2;
}

/**
 * The order matters: planningActiveStep returns positions in this list.
 */
const PLANNING_STEPS = [
  'editor.planStepRead',
  'editor.planStepSources',
  'editor.planStepWidgets',
  'editor.planStepMetrics',
  'editor.planStepQueries',
  'editor.planStepVerify',
] as const;

/**
 * answeringActiveStep returns 0, 2 or 3 here, so the second step is never the active one.
 */
const ANSWERING_STEPS = [
  'editor.answerStepRead',
  'editor.answerStepMethod',
  'editor.answerStepData',
  'editor.answerStepVerify',
] as const;

export function planningSteps(summary: Summary, t: Translate): AgentPlanStep[] {
  return planSteps(
    PLANNING_STEPS.map((key) => t(key)),
    planningActiveStep(summary),
  );
}

export function answeringSteps(summary: Summary, t: Translate): AgentPlanStep[] {
  return planSteps(
    ANSWERING_STEPS.map((key) => t(key)),
    answeringActiveStep(summary),
  );
}

/**
 * Ready means built but not yet published; only done means published.
 */
export const isBuilt = ({ status }: ChangeJobItem) => status === 'done' || status === 'ready';

/** Whether the job touches the item's widget at all. */
export const isChanged = ({ action }: ChangeJobItem) => action !== 'keep';

export function buildingSteps(job: DashboardChangeJob | null, t: Translate): AgentPlanStep[] {
  const items = job?.items ?? [];
  // The length check is needed because every() is true for an empty list, which would mark a job
  // without items as built.
  const allBuilt = items.length > 0 && items.every(isBuilt);
  // A missing attempt counts as the first, so the retry text starts at attempt 2. A failed item is
  // shown as pending, since a step has no failed state.
  const itemStep = (item: ChangeJobItem): AgentPlanStep => ({
    text: t((item.attempt ?? 1) > 1 ? 'editor.buildStepItemRetry' : 'editor.buildStepItem', {
      title: item.title,
    }),
    state: isBuilt(item) ? 'done' : item.status === 'running' ? 'active' : 'pending',
  });
  // With one item done and one running, "prepare" and the running item are both active. Once all
  // are built, "prepare" is done and the readability check becomes active.
  return [
    { text: t('editor.buildStepConfirmed'), state: 'done' },
    { text: t('editor.buildStepPrepare'), state: allBuilt ? 'done' : 'active' },
    ...items.map(itemStep),
    { text: t('editor.buildStepReadability'), state: allBuilt ? 'active' : 'pending' },
    { text: t('editor.buildStepPublish'), state: 'pending' },
    { text: t('editor.buildStepNotify'), state: 'pending' },
  ];
}

/**
 * Takes the last active step, because "prepare" stays active beside a running item and the item
 * says more.
 */
export const currentStep = (steps: readonly AgentPlanStep[]) =>
  steps.findLast(({ state }) => state === 'active')?.text ?? '';

/**
 * Kept items are left out: they are done without anything having been applied.
 */
export const partlyApplied = ({ items }: DashboardChangeJob) =>
  items.some((item) => isChanged(item) && item.status === 'done');

/**
 * Building mode takes precedence over isQuestion. Before the job has loaded, the card still gets a
 * title and steps, but no start time or live rows.
 */
export function progressCardProps(
  mode: EditorMode,
  isQuestion: boolean,
  job: DashboardChangeJob | null,
  t: Translate,
) {
  const startedAt = job?.created_at;
  if (mode === 'building') {
    const live = job ? { items: job.items, progress: job.progress } : undefined;
    return { title: t('editor.chatBuilding'), startedAt, live, steps: buildingSteps(job, t) };
  }
  return isQuestion
    ? { title: t('editor.chatAnswering'), startedAt, steps: answeringSteps(job?.summary, t) }
    : { title: t('editor.chatPlanning'), startedAt, steps: planningSteps(job?.summary, t) };
}

/**
 * Changes already published decide the title, whatever the status. Otherwise a conflict is called
 * a stale plan and anything else not applied. Only a failed job can be retried; a conflict has no
 * action, so the card shows the footnote.
 */
export function failureCardProps(job: DashboardChangeJob, t: Translate, onRetry: () => void) {
  const isStale = job.status === 'conflict';
  const nothingApplied = isStale ? 'editor.chatPlanStale' : 'editor.chatNotApplied';
  return {
    title: t(partlyApplied(job) ? 'editor.chatPartiallyApplied' : nothingApplied),
    intro: isStale ? undefined : t('common.unexpectedError'),
    items: job.items,
    action:
      job.status === 'failed' ? { label: t('editor.chatRetryTask'), onPress: onRetry } : undefined,
    footnote: t('editor.chatPlanStaleNote'),
  };
}
