import { ApiError } from '@/api/errors';
import { t } from '@/i18n/translate';
import { pickWidgetCaller, registerWidgetCallProvider, type WidgetCaller } from './callProviders';
import { handleWidgetCall, widgetCallInjection } from './widgetCall';

/** The answers to a call, in the order in which the page gets them. */
async function answers(call: Record<string, unknown>, caller?: WidgetCaller) {
  const sent: unknown[] = [];
  const message = { type: 'widget-call' as const, id: 'c1', name: 'more', ...call };
  await handleWidgetCall(message, caller, (json) => void sent.push(JSON.parse(json)), 'w1');
  return sent;
}

const acknowledged = (id = 'c1') => ({ type: 'widget-call-ack', id });
const refused = (error: string, id = 'c1') => ({
  type: 'widget-call-result',
  id,
  ok: false,
  error,
});
const echo: WidgetCaller = (name, payload) => Promise.resolve({ name, payload });

test.each([
  ['no id', { id: '' }, []],
  ['an id that is no text', { id: 1 }, []],
  ['a long id', { id: 'c'.repeat(65) }, ['Некорректный вызов']],
  ['a name that begins with a digit', { name: '1st' }, ['Некорректный вызов']],
  ['a long name', { name: 'a'.repeat(65) }, ['Некорректный вызов']],
  ['a name with a line behind it', { name: 'more\n' }, ['Некорректный вызов']],
])('a call with %s is refused, but never unheard', async (_, call, errors) => {
  const id = String('id' in call ? call.id : 'c1');
  const expected = errors.flatMap((error) => [acknowledged(id), refused(error, id)]);
  expect(await answers(call, echo)).toEqual(expected);
});

test.each(['_', 'a', 'more_2', 'a'.repeat(64)])('%s is a name', async (name) => {
  const data = { name, payload: {} };
  const result = { type: 'widget-call-result', id: 'c1', ok: true, data };
  expect(await answers({ name, payload: [1] }, echo)).toEqual([acknowledged(), result]);
});

const GENERIC = t('common.unexpectedError');

test.each([
  ['nobody holds the widget', undefined, 'Действие недоступно'],
  ['the result cannot be written down', async () => ({ big: 1n }), GENERIC],
  [
    'the service refuses',
    () => Promise.reject(new ApiError('TIMEOUT', 'timeout')),
    new ApiError('TIMEOUT', '').message,
  ],
  ['the client fails', () => Promise.reject(new Error('secret')), GENERIC],
])('when %s, the page learns it', async (_, caller, error) => {
  expect(await answers({}, caller)).toEqual([acknowledged(), refused(error)]);
});

test('the screen opened last serves the widget until it closes', async () => {
  const feed: WidgetCaller = async () => 'feed';
  const editor: WidgetCaller = async () => 'editor';
  const closeFeed = registerWidgetCallProvider((id) => (id === 'w1' ? feed : null));
  const closeEditor = registerWidgetCallProvider((id) => (id === 'w1' ? editor : null));
  expect(pickWidgetCaller('w1', undefined)).toBe(editor);
  expect(pickWidgetCaller('w1', echo)).toBe(echo);
  expect(pickWidgetCaller('w2', undefined)).toBeUndefined();
  closeEditor();
  expect(pickWidgetCaller('w1', undefined)).toBe(feed);
  closeFeed();
  expect(pickWidgetCaller('w1', undefined)).toBeUndefined();
});

test('an answer reaches the page as it was, whatever is in it', () => {
  const json = JSON.stringify({ text: '"</script>\u2028\\' });
  const script = widgetCallInjection(json);
  expect(script).not.toContain('\u2028');
  const heard: string[] = [];
  new Function('window', script)({ __pelmoraWidgetCall: (text: string) => heard.push(text) });
  expect(heard).toEqual([json]);
});
