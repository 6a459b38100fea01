/*
 * Converts a send time between its hour and minute and text such as "07:05".
 */
import { twoDigits } from '@/lib/calendar/twoDigits';

export type SendTime = { hour: number; minute: number };

/** "07:05"; empty where there is no single time. */
export function joinTime({ hour, minute }: SendTime): string {
  // NaN in either part makes the sum NaN, so one test covers both.
  if (Number.isNaN(hour + minute)) return '';
  return [hour, minute].map(twoDigits).join(':');
}

export function splitTime(time: string): SendTime {
  const [hour = 9, minute = 0] = time.split(':').map(Number);
  return { hour, minute };
}
