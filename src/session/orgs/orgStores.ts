/*
 * Holds the organisation list and the current organisation's id for the session, and turns service
 * records into the app's shape. Without a service both stores start from `ORGS`, and the id is
 * null if that list is empty.
 */
import type { OrgRecord } from '@/api/organisation/orgs';
import { createSessionStore } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { ORGS } from '../demo/organisations';
import type { Org } from './org';

/** The user's organisations. */
export const orgs = createSessionStore<Org[]>(apiEnabled ? [] : ORGS);

/** The one that every screen is about. */
export const currentOrgId = createSessionStore<string | null>(
  apiEnabled ? null : (ORGS[0]?.id ?? null),
);

export function orgFromRecord(record: OrgRecord): Org {
  // Defaults replace only null or undefined, so a count of 0 stays 0.
  return {
    id: record.id,
    name: record.name,
    pointsCount: record.points_count ?? 0,
    role: record.role,
    country: record.country ?? 'kz',
    logoUrl: record.logo_url ?? null,
    about: record.about ?? null,
    industry: record.industry ?? null,
  };
}
