import { useEffect, useRef } from 'react';
import { sameChatTenant, type ChatTenant } from '@/session/chatTenant';
import { clearPendingAgentThread, usePendingAgentThread } from '@/session/intents/agentIntents';
import { openAgentThread } from '../openAgentThread';
import { getAssignment } from '../stores/assignments';
import { loadPendingAgentJob } from '../stores/pendingAgentJob';

/** Opens the thread that a push or a link asked for, and the dialog of a question that never got through. */
export function useHomeIntents({ orgId, userId }: ChatTenant, active: boolean) {
  const intent = usePendingAgentThread();
  useEffect(() => {
    if (!intent || !sameChatTenant({ orgId, userId }, intent.tenant)) return;
    clearPendingAgentThread();
    const { assignmentId, messageId } = intent;
    const dialogId = intent.dialogId ?? getAssignment(assignmentId ?? '')?.dialog_id;
    openAgentThread({ orgId, dialogId, assignmentId, messageId });
  }, [intent, orgId, userId]);

  const hasLooked = useRef(false);
  useEffect(() => {
    // After a switch of organisation another tab may be in front, and the dialog would cover it.
    if (!active || hasLooked.current) return undefined;
    let isWanted = true;
    void loadPendingAgentJob({ orgId, userId }).then((job) => {
      if (!isWanted) return;
      hasLooked.current = true;
      if (job) openAgentThread({ orgId, dialogId: job.dialogId, resume: true });
    });
    return () => void (isWanted = false);
  }, [active, orgId, userId]);
}
