import { chance, pick } from '../figures/chance.ts';
import type { Clock } from './clock.ts';
import type { Visit } from './records.ts';

/** Visits to a public link, the latest first. The addresses are from the ranges kept for examples. */
export function someVisits(count: number, clock: Clock): Visit[] {
  return Array.from({ length: count }, (_, place) => ({
    id: `visit-${place}`,
    country_code: pick(['KZ', 'KZ', 'KZ', 'UZ', 'TR'], 'country', place),
    ip_address: `203.0.113.${Math.floor(chance('address', place) * 250) + 1}`,
    device: pick(['Android', 'Windows', 'Mac'], 'device', place),
    browser: pick(['Chrome', 'Firefox', 'Edge'], 'browser', place),
    visited_at: clock.ago({ hours: (place + chance('hour', place)) * 3.6 }),
  }));
}
