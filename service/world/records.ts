import type { Language } from '../language.ts';
import type { PeriodType } from '../figures/period.ts';
import type { Trade } from '../figures/trade.ts';
import type { WidgetName } from '../widgets/catalogue.ts';
import type { Name } from './names.ts';

/** From the least to the most rights. */
export const ROLES = ['reader', 'user', 'regular', 'master_user', 'admin'] as const;

export type Role = (typeof ROLES)[number];

/** What the service holds. Fields with underscores are sent as they stand; the others stay inside. */

export type Picture = { bytes: Buffer; type: string };

export type Person = {
  id: string;
  name: string;
  email: string;
  avatar: Picture | null;
  locale: Language | null;
  is_support_team: boolean;
  agent_enabled: boolean;
  created_at: string;
  telegram: string | null;
};

export type Member = {
  personId: string;
  role: Role;
  /** The name given to the person in this organisation only. */
  name: string | null;
  last_seen_at: string | null;
};

export type Point = {
  id: string;
  name: string;
  city_id: string | null;
  currency: string;
};

export type PlacedWidget = {
  id: string;
  name: WidgetName;
  period_type: PeriodType;
  version_id: string;
};

export type Visit = {
  id: string;
  country_code: string;
  ip_address: string;
  device: string;
  browser: string;
  visited_at: string;
};

export type PublicLink = {
  id: string;
  widget_id: string | null;
  url: string;
  period_type: string;
  date_start: string;
  date_end: string;
  created_at: string;
  created_by: string;
  expiry_type: string;
  expires_at: string | null;
  visits: Visit[];
};

export type Dashboard = {
  id: string;
  name: Name;
  point_ids: string[];
  hidden: boolean;
  created_at: string;
  created_by: string;
  period_mode: 'tabs' | 'range';
  head_only: boolean;
  personal: boolean;
  folder_id: string | null;
  icon: string | null;
  letters: string | null;
  color: string | null;
  /** Who may see it besides the directors. */
  grants: string[];
  /** In the order in which the feed shows them. */
  widgets: PlacedWidget[];
  links: PublicLink[];
};

export type Invite = {
  id: string;
  token: string;
  role: Role;
  label: string;
  dashboard_ids: string[];
  invitedBy: string;
  usedBy: string | null;
};

export type Notification = {
  id: string;
  kind: string;
  texts: Record<'ru' | 'en', { title: string; body: string }>;
  created_at: string;
  target_id: string | null;
  source_items: Record<string, unknown>[] | null;
  /** Who has read it. */
  readBy: string[];
};

export type ActivityEvent = {
  id: string;
  personId: string;
  kind: string;
  occurred_at: string;
  subject_id: string | null;
  meta: Record<string, unknown> | null;
};

export type Organisation = {
  id: string;
  name: string;
  country: string;
  industry: string | null;
  about: string | null;
  logo: Picture | null;
  points: Point[];
  members: Member[];
  dashboards: Dashboard[];
  folders: { id: string; name: Name }[];
  invites: Invite[];
  notifications: Notification[];
  activity: ActivityEvent[];
  /** What its points sell; an organisation made by the user has no figures yet. */
  trade: Trade | null;
};

export type World = {
  people: Person[];
  organisations: Organisation[];
  /** The oldest builds of the client that may still run. */
  requiredBuild: { ios: number | null; android: number | null; android_url: string | null } | null;
};
