import type { OrgRecord } from '../../api/organisation/orgs';
import { t } from '../../i18n/translate';
import type { OrgRole } from '../../lib/roles';
import { createSessionStore } from '../../lib/sessionReset';
import { apiEnabled } from '../../platform/network/service';
import { ORGS } from '../demo/organisations';

export type Org = {
  id: string;
  name: string;
  /** How many points it has, in words; empty without any. */
  sub: string;
  /** The signed-in user's role in it. */
  role: OrgRole;
  /** The country's code. */
  country: string;
  logoUrl?: string | null;
  /** What the AI is told about the business. */
  about?: string | null;
  industry?: string | null;
};

/** The user's organisations. */
export const orgs = createSessionStore<Org[]>(apiEnabled ? [] : ORGS);

/** The one that every screen is about. */
export const currentOrgId = createSessionStore<string | null>(
  apiEnabled ? null : (ORGS[0]?.id ?? null),
);

export function orgFromRecord(record: OrgRecord): Org {
  const pointsCount = record.points_count ?? 0;
  return {
    id: record.id,
    name: record.name,
    sub: pointsCount > 0 ? t('org.pointsCount', { n: pointsCount }) : '',
    role: record.role,
    country: record.country ?? 'kz',
    logoUrl: record.logo_url ?? null,
    about: record.about ?? null,
    industry: record.industry ?? null,
  };
}
