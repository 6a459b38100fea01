import { isRecord } from '@/lib/isRecord';
import { createIntent } from '@/lib/state/intent';
import { currentChatTenantScope, type ChatTenant } from '../chatTenant';

/** A dialog with an agent, by itself or by the assignment that it belongs to, and a message in it. */
export type AgentThreadTarget = {
  dialogId: string | null;
  assignmentId: string | null;
  messageId: string | null;
};

export type AgentThreadIntent = AgentThreadTarget & { tenant: ChatTenant };

/** What a push or a notification's payload points at; null when that is no agent thread. */
export function agentThreadTarget(data: unknown): AgentThreadTarget | null {
  if (!isRecord(data)) return null;
  const payload = isRecord(data.payload) ? data.payload : {};
  const id = (name: string) => [data[name], payload[name]].find(isFilledText) ?? null;
  const [dialogId, assignmentId] = [id('dialog_id'), id('assignment_id')];
  return dialogId || assignmentId ? { dialogId, assignmentId, messageId: id('message_id') } : null;
}

const thread = createIntent<AgentThreadIntent>();
const reopenListeners = new Set<(target: AgentThreadTarget) => void>();
const visibleListeners = new Set<(dialogId: string) => void>();
// Survives logout: the dialog's screen releases it when it unmounts.
let visibleDialogId: string | null = null;

/** Asks for an agent thread to be opened; false when nobody is signed in to an organisation. */
export function requestAgentThread(target: AgentThreadTarget): boolean {
  const tenant = currentChatTenantScope();
  if (!tenant) return false;
  if (target.dialogId && target.dialogId === visibleDialogId) {
    for (const listener of reopenListeners) listener(target);
  }
  thread.post({ ...target, tenant });
  return true;
}

export const usePendingAgentThread = thread.usePending;
export const clearPendingAgentThread = thread.clear;

/** Records which dialog is on screen. */
export function setVisibleAgentDialog(dialogId: string): void {
  visibleDialogId = dialogId;
  if (dialogId) for (const listener of visibleListeners) listener(dialogId);
}

/** A dialog that goes away after another one came to the front changes nothing. */
export function releaseVisibleAgentDialog(dialogId: string): void {
  if (visibleDialogId === dialogId) visibleDialogId = null;
}

export function visibleAgentDialogId(): string | null {
  return visibleDialogId;
}

/** Whether a push is about the dialog that is already on screen. */
export function isVisibleAgentDialogPush(data: unknown): boolean {
  return visibleDialogId !== null && agentThreadTarget(data)?.dialogId === visibleDialogId;
}

/** @public Who needs to know about the dialog on screen asks `isVisibleAgentDialogPush`. */
export function onAgentDialogVisible(listener: (dialogId: string) => void): () => void {
  visibleListeners.add(listener);
  return () => void visibleListeners.delete(listener);
}

/** Tells `listener` of requests for the dialog that is already on screen. */
export function onAgentThreadReopened(listener: (target: AgentThreadTarget) => void): () => void {
  reopenListeners.add(listener);
  return () => void reopenListeners.delete(listener);
}

function isFilledText(value: unknown): value is string {
  return typeof value === 'string' && value !== '';
}
