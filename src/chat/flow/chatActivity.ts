import { t } from '@/i18n/translate';
import { aiLiveActivityDriver } from '@/platform/system/nativeWidgets';
import { beginAiLiveActivity, liveActivityLink, liveActivityTitle } from '@/session/liveActivity';

export type ChatActivity = ReturnType<typeof beginChatActivity>;

/** Shows a running question outside the app. */
export function beginChatActivity(orgId: string, jobId: string, question: string) {
  const activity = beginAiLiveActivity(aiLiveActivityDriver, {
    jobId,
    orgId,
    kind: 'chat',
    title: liveActivityTitle(question) || t('chat.liveActivityTitle'),
    detail: t('chat.stepAnalyze'),
    deepLink: liveActivityLink('chat', orgId, jobId),
  });
  const open = t('chat.liveActivityOpen');
  return {
    handoffToServer: activity.handoffToServer,
    progressed: (steps: readonly string[]) =>
      void activity.update(steps.at(-1) ?? '', steps.length),
    answered: () =>
      void activity.succeed(t('chat.liveActivityReady'), t('chat.liveActivityReadyDetail'), open),
    failed: (text: string) => void activity.fail(t('chat.liveActivityFailed'), text, open),
    stopped: () => void activity.fail(t('chat.liveActivityStopped'), '', open),
  };
}
