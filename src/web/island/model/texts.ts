import { ACTIVITIES, TOOL_PRODUCTS } from './places';
import { stepOf, type Agent } from './world';

const MINUTE = 60_000;
const DAY = 86_400_000;
const WEEKDAYS = ['вс', 'пн', 'вт', 'ср', 'чт', 'пт', 'сб'];
const NEAR_DAYS = ['сегодня', 'завтра'];

const twoDigits = (n: number) => String(n).padStart(2, '0');
const lowerFirst = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);
const midnight = (time: number) => new Date(time).setHours(0, 0, 0, 0);

function timeLeft(ms: number): string {
  const minutes = Math.max(1, Math.round(ms / MINUTE));
  if (minutes < 60) return `${minutes} мин`;
  const hours = Math.round(minutes / 60);
  return hours < 24 ? `${hours} ч` : `${Math.round(hours / 24)} дн`;
}

/** A time ahead: "завтра, 09:00". */
export function momentText(time: number, now: number): string {
  const date = new Date(time);
  const days = Math.round((midnight(time) - midnight(now)) / DAY);
  const far =
    days < 7 ? WEEKDAYS[date.getDay()] : `${date.getDate()}.${twoDigits(date.getMonth() + 1)}`;
  return `${NEAR_DAYS[days] ?? far}, ${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
}

export function statusLine(agent: Agent, now: number): string {
  const { state, run, unread, kind, nextAt } = agent;
  if (state === 'err') return 'не может проверить';
  if (state === 'off') return 'пауза';
  const step = stepOf(agent);
  if (run && step) {
    if (step.k === 'think') return ACTIVITIES[step.id].text;
    if (step.k !== 'tool') return step.k === 'src' ? 'бежит за данными' : 'отправляет';
    if (!run.atSite) return 'несёт задачу';
    const phase = run.t / (step.dur ?? Infinity);
    return `${phase < 0.16 ? 'заказывает' : phase < 0.86 ? 'ждёт' : 'забирает'} ${TOOL_PRODUCTS[step.id]}`;
  }
  if (unread > 0) return unread > 1 ? `${unread} новых` : 'новый выпуск';
  if (kind === 'event') return 'следит';
  return nextAt && nextAt > now ? `спит ещё ${timeLeft(nextAt - now)}` : 'спит';
}

/** The last line of an agent's card. */
export function waitLine({ state, broken, unread, wake, nextAt }: Agent, now: number): string {
  if (state === 'err')
    return broken ? `Не может проверить: ${lowerFirst(broken)}` : 'Не может проверить';
  if (state === 'off') return 'На паузе';
  if (state === 'new')
    return unread > 1 ? `Непрочитанных выпусков: ${unread}` : 'Есть непрочитанный выпуск';
  if (state === 'watch') return wake ? `Следит: ${lowerFirst(wake)}` : 'Следит за данными';
  if (nextAt && nextAt > now) return `Спит до ${momentText(nextAt, now)}`;
  return wake ? `Спит: ${lowerFirst(wake)}` : 'Спит до своего часа';
}
