import { reportClientError } from '../../../analytics/analytics';
import { t } from '../../../i18n/translate';
import { isApiError } from '../../../lib/errorCode';
import type { WidgetCaller } from './callProviders';

/** What a page sends to run an action; nothing in it is to be relied on. */
export type WidgetCallMessage = {
  type: 'widget-call';
  id?: unknown;
  name?: unknown;
  payload?: unknown;
};

const MAX_ID_LENGTH = 64;
const NAME = /^[A-Za-z_][A-Za-z0-9_]{0,63}$/;
// Read by those who write widgets, so these stay in their language.
const INVALID = 'Некорректный вызов';
const UNAVAILABLE = 'Действие недоступно';

export function isWidgetCallMessage(message: unknown): message is WidgetCallMessage {
  return typeof message === 'object' && message !== null && 'type' in message
    ? message.type === 'widget-call'
    : false;
}

/** Runs what a page asks for and answers it; `send` takes the JSON text of each answer. */
export async function handleWidgetCall(
  message: WidgetCallMessage,
  caller: WidgetCaller | undefined,
  send: (json: string) => void,
  widgetId?: string,
): Promise<void> {
  const { id, name, payload } = message;
  if (typeof id !== 'string' || id === '') return;
  const answer = (fields: Record<string, unknown>) => sendJson(send, { id, ...fields });
  const result = (fields: { ok: boolean; data?: unknown; error?: string }) =>
    answer({ type: 'widget-call-result', ...fields });

  // At once, whatever the call is worth: the page gives up on a host that it does not hear.
  answer({ type: 'widget-call-ack' });
  if (id.length > MAX_ID_LENGTH || typeof name !== 'string' || !NAME.test(name)) {
    result({ ok: false, error: INVALID });
    return;
  }
  if (!caller) {
    result({ ok: false, error: UNAVAILABLE });
    return;
  }
  try {
    const data = await caller(name, isRecord(payload) ? payload : {});
    if (!result({ ok: true, data })) {
      result({ ok: false, error: t('common.unexpectedError') });
    }
  } catch (error) {
    reportClientError(error, 'widget_call', widgetId ? { widget_id: widgetId } : {});
    result({ ok: false, error: isApiError(error) ? error.message : t('common.unexpectedError') });
  }
}

/** The script that hands an answer to the page. */
export function widgetCallInjection(json: string): string {
  const literal = JSON.stringify(json)
    // Older engines end a script's line at these, even inside a text.
    .replaceAll('\u2028', '\\u2028')
    .replaceAll('\u2029', '\\u2029');
  return `window.__pelmoraWidgetCall&&window.__pelmoraWidgetCall(${literal});true`;
}

/** Whether the answer could be written as JSON; a page that is gone meanwhile is no failure. */
function sendJson(send: (json: string) => void, answer: Record<string, unknown>): boolean {
  let json: string;
  try {
    json = JSON.stringify(answer);
  } catch {
    return false;
  }
  try {
    send(json);
  } catch {
    // The page is gone.
  }
  return true;
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
