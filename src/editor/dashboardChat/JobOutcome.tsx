/*
 * Shows how the chat's job ended. Mode 'error' gives one failure card for the whole job. Mode
 * 'done' gives a completion card if there is a revision and a failure card if an item failed, so a
 * partly successful job can show both. Retrying from either failure card goes through chat.retry.
 */
import { useState } from 'react';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import { useScreenFocused } from '@/ui/navigation/screenFocus';
import { EditorCompletionCard } from '../cards/EditorCompletionCard';
import { EditorFailureCard } from '../cards/EditorFailureCard';
import { failureCardProps } from '../cards/jobProgress';
import type { ChangeChat } from '../changeChat/useDashboardChangeChat';

type Props = {
  chat: ChangeChat;
  orgId: string;
  dashboardId: string;
  onViewChanges: (revisionId: string) => void;
};

/** The cards of a job that has ended: done, failed, or some of both. */
export function JobOutcome({ chat, orgId, dashboardId, onViewChanges }: Props) {
  const t = useT();
  const refreshKey = useFocusCount();
  const { job, mode } = chat;
  const retry = () => void chat.retry();
  if (job && mode === 'error') return <EditorFailureCard {...failureCardProps(job, t, retry)} />;
  if (!job || mode !== 'done') return null;

  const revisionId = job.result_revision_id;
  function onOpen(widgetId: string, title: string) {
    // With no context selected in the chat, the variants screen opens for the day period.
    const query = chat.selectedContext ?? { period: 'day' as const };
    openRoute('widget-variants', { orgId, dashboardId, widgetId, title, surface: 'mobile', query });
  }
  return (
    <>
      {!!revisionId && (
        <EditorCompletionCard
          key={revisionId}
          items={job.items}
          variants={{ orgId, dashboardId, refreshKey, onOpen }}
          onViewChanges={() => onViewChanges(revisionId)}
        />
      )}
      {job.items.some(({ status }) => status === 'failed') && (
        <EditorFailureCard
          title={t('editor.chatPartialFailed')}
          subtitle={t('editor.chatPartialHint')}
          items={job.items}
          action={{ label: t('editor.chatRetryFailed'), onPress: retry }}
        />
      )}
    </>
  );
}

/** Grows each time the user comes back to this screen, perhaps from choosing a design. */
function useFocusCount() {
  const focused = useScreenFocused();
  const [seen, setSeen] = useState({ focused, count: 0 });
  // Setting state during render makes React render again at once, and the comparison with the
  // stored focus keeps that from looping. Gaining focus adds one and losing it adds nothing: a
  // screen opened in focus starts at 0, stays at 0 when left and gets 1 on return.
  if (seen.focused !== focused) setSeen({ focused, count: seen.count + (focused ? 1 : 0) });
  return seen.count;
}
