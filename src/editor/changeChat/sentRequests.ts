import {
  isMessageOf,
  type ChangeAnchor,
  type ChangeChatMessage,
} from '@/api/dashboards/dashboardChanges';
import type { OutgoingMessage } from '@/composer/message/outgoingMessage';
import { createSessionMap } from '@/lib/state/sessionReset';
import { lastJobMessage } from './messages';
import { isStandInPrompt } from './prompts';

/** A request or an answer with everything that went with it. */
export type EditorRequest = Pick<OutgoingMessage, 'text' | 'attachments'> & {
  anchors: readonly ChangeAnchor[];
  /** The widget that the composer's tag named. */
  focusId: string | null;
};

/** What is sent to the service. */
export type ComposedRequest = {
  prompt: string;
  request: EditorRequest;
  /** The messages before it; null when they aren't known. */
  before: readonly ChangeChatMessage[] | null;
};

/** The message by which the conversation shows that a request has arrived. */
export function findArrived(
  messages: readonly ChangeChatMessage[],
  { prompt, request, before }: ComposedRequest,
): ChangeChatMessage | undefined {
  const said = { text: prompt, anchors: request.anchors };
  return messages.find(
    (message) => isMessageOf(message, said) && before?.every(({ id }) => id !== message.id),
  );
}

/** By dashboard, the last one that the service accepted. */
const sent = createSessionMap<string, EditorRequest & { jobId: string }>();

export function rememberSentRequest(dashboardId: string, jobId: string, request: EditorRequest) {
  sent.set(dashboardId, { ...request, jobId });
}

/** What the user last sent for the job, to be written again after a stop. The service keeps no files: after a restart those are gone. */
export function takeSentRequest(
  dashboardId: string,
  jobId: string,
  messages: readonly ChangeChatMessage[],
): EditorRequest | null {
  const remembered = sent.get(dashboardId);
  sent.delete(dashboardId);
  if (remembered?.jobId === jobId) return remembered;
  const message = lastJobMessage(
    messages,
    jobId,
    ({ role, kind }) => role === 'user' && (kind === 'request' || kind === 'clarification'),
  );
  if (!message) return null;
  const text = message.content.trim();
  return {
    text: isStandInPrompt(text) ? '' : text,
    attachments: [],
    anchors: message.anchors ?? [],
    focusId: null,
  };
}
