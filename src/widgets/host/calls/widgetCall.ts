import { reportClientError } from '@/analytics/analytics';
import { t } from '@/i18n/translate';
import { isApiError } from '@/lib/errorCode';
import { isRecord } from '@/lib/isRecord';
import { scriptJson } from '@/lib/pages/scriptJson';
import type { WidgetCaller } from './callProviders';

/** A page's action request. Untrusted. */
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

/** Runs a page's call and replies; `send` takes each reply as JSON. */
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

  // Acknowledge first, even an invalid call: the page times out on a silent host.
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
  return `window.__pelmoraWidgetCall&&window.__pelmoraWidgetCall(${scriptJson(json)});true`;
}

/** False when the reply can't be serialised; an unmounted page is not a failure. */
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
