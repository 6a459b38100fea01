import { useEffect, useEffectEvent, useRef } from 'react';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import type { RouteParams } from '@/lib/routes';
import { useSetParams } from '@/ui/navigation/ownRoute';
import type { DialogEngine } from './engine/dialogEngine';
import { useVisibleAgentDialog } from './useVisibleAgentDialog';

type Options = {
  params: RouteParams['agent-dialog'];
  active: boolean;
  engine: DialogEngine;
  /** Of the dialog that is open. */
  dialogId: string | undefined;
  onTarget: (messageId: string) => void;
};

/** Keeps the route and the engine in step. */
export function useDialogRoute({ params, active, engine, dialogId, onTarget }: Options) {
  const setParams = useSetParams<'agent-dialog'>();

  // The stack finds this screen again by the dialog's id.
  useEffect(() => {
    if (dialogId && dialogId !== params.dialogId) setParams({ dialogId });
  }, [dialogId, params.dialogId, setParams]);

  const askRouteQuestion = useEffectEvent(() => {
    const { question = '' } = params;
    const attachments = (params.attachments ?? []) as ComposerAttachment[];
    if (!question && attachments.length === 0) return;
    engine.ask(question, attachments);
    // A screen that is remounted, after a crash for example, must not ask again.
    setParams({ question: undefined, attachments: undefined });
  });
  useEffect(() => askRouteQuestion(), []);

  const { messageId } = params;
  useEffect(() => {
    if (messageId) onTarget(messageId);
  }, [messageId, onTarget]);

  const seen = useRef({ active, messageId });
  useEffect(() => {
    const cameBack = active && !seen.current.active;
    // A new target may lie outside the loaded pages.
    const isNewTarget = messageId && messageId !== seen.current.messageId;
    seen.current = { active, messageId };
    if (cameBack || isNewTarget) void engine.reload();
  }, [active, messageId, engine]);

  useVisibleAgentDialog(active ? (dialogId ?? null) : null, engine.reload);
}
