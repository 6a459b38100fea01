/*
 * Provides the public link, with its visits, that a sample dashboard starts with. Times are
 * counted back from the clock, so the sample keeps its age whenever the service starts.
 */
import type {
  PublicLinkRecord,
  PublicLinkVisitRecord,
} from '../../../src/api/dashboards/dashboardShares.ts';
import { seededRandom, pick } from '../../figures/random.ts';
import type { Clock } from '../../world/clock.ts';

/**
 * The views count is left out because it is derived from visits when a reply is built. A null
 * widget_id marks a link that is not tied to one widget.
 */
export type PublicLink = Omit<PublicLinkRecord, 'views'> & {
  widget_id: string | null;
  visits: PublicLinkVisitRecord[];
};

export function sampleLinks(clock: Clock, url: string): PublicLink[] {
  return [
    {
      id: 'investors',
      widget_id: null,
      url,
      period_type: 'custom',
      date_start: clock.ago({ hours: 24 * 40 }).slice(0, 10),
      date_end: clock.ago({ hours: 24 * 11 }).slice(0, 10),
      created_at: clock.ago({ hours: 24 * 10 }),
      created_by: 'Aigerim Sadykova',
      expiry_type: 'forever',
      expires_at: null,
      visits: sampleVisits(64, clock),
    },
  ];
}

/** Visits to a public link, the latest first. The addresses are from the ranges kept for examples. */
function sampleVisits(count: number, clock: Clock): PublicLinkVisitRecord[] {
  // Each visit falls in its own 3.6-hour slot, which keeps the list in order: visit 0 is under 3.6
  // hours old, and visit 63 is 226.8 to 230.4 hours old, still after the link's creation 240 hours
  // ago.
  return Array.from({ length: count }, (_, index) => ({
    id: `visit-${index}`,
    country_code: pick(['KZ', 'KZ', 'KZ', 'UZ', 'TR'], 'country', index),
    ip_address: `203.0.113.${Math.floor(seededRandom('address', index) * 250) + 1}`,
    device: pick(['Android', 'Windows', 'Mac'], 'device', index),
    browser: pick(['Chrome', 'Firefox', 'Edge'], 'browser', index),
    visited_at: clock.ago({ hours: (index + seededRandom('hour', index)) * 3.6 }),
  }));
}
