import { useEffect, useEffectEvent } from 'react';
import {
  onAgentThreadReopened,
  releaseVisibleAgentDialog,
  setVisibleAgentDialog,
} from '@/session/intents/agentIntents';
import { useSetParams } from '@/ui/navigation/ownRoute';

/** While given an id, pushes about that dialog show no banner, and a request to open it reloads it instead. */
export function useVisibleAgentDialog(dialogId: string | null, reload: () => void) {
  const setParams = useSetParams<'agent-dialog'>();
  const onReopened = useEffectEvent((messageId: string | null) => {
    if (messageId) setParams({ messageId });
    reload();
  });
  useEffect(() => {
    if (!dialogId) return undefined;
    setVisibleAgentDialog(dialogId);
    const unsubscribe = onAgentThreadReopened((target) => {
      if (target.dialogId === dialogId) onReopened(target.messageId);
    });
    return () => {
      unsubscribe();
      releaseVisibleAgentDialog(dialogId);
    };
  }, [dialogId]);
}
