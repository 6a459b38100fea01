import type { PeriodType } from '../figures/period.ts';
import type { Trade } from '../figures/trade.ts';
import type { Language } from '../language.ts';
import type { WidgetName } from '../widgets/catalogue.ts';
import type { Name } from './names.ts';

/** From the least to the most rights. */
export const ROLES = ['reader', 'user', 'regular', 'master_user', 'admin'] as const;

export type Role = (typeof ROLES)[number];

/**
 * The records that access checks need; a feature's own data lives with its endpoint group.
 * Fields with underscores go on the wire unchanged.
 */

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
  joined_at: string;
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
  edit?: WidgetEdit;
};

/** What the AI editor has changed in a widget. */
export type WidgetEdit = { title?: string; tone?: 'dark' | 'light'; accent?: string };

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
  /** The colour of the widgets that the AI builds for it. */
  accent?: string;
  /** Who may see it besides the directors. */
  grants: string[];
  /** In the order in which the feed shows them. */
  widgets: PlacedWidget[];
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
  /** A folder with an owner holds that person's personal dashboards; one without is shared. */
  folders: { id: string; name: Name; ownerId: string | null }[];
  /** What its points sell; an organisation made by the user has no figures yet. */
  trade: Trade | null;
};

export type World = {
  people: Person[];
  organisations: Organisation[];
  /** The oldest builds of the client that may still run. */
  requiredBuild: { ios: number | null; android: number | null; android_url: string | null } | null;
};
