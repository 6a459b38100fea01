import type { OrgRole } from '@/lib/roles';

export type Org = {
  id: string;
  name: string;
  pointsCount: number;
  /** The signed-in user's role in it. */
  role: OrgRole;
  /** The country's code. */
  country: string;
  logoUrl?: string | null;
  /** What the AI is told about the business. */
  about?: string | null;
  industry?: string | null;
};
