import { chat } from './tables/chat';
import { common } from './tables/common';
import { dashboard } from './tables/dashboard';
import { dashList } from './tables/dashList';
import { editor } from './tables/editor';
import { empty } from './tables/empty';
import { liveActivity } from './tables/liveActivity';
import { notifSettings } from './tables/notifSettings';
import { onboarding } from './tables/onboarding';
import { orgs } from './tables/orgs';
import { profile } from './tables/profile';
import { publicDashboard } from './tables/publicDashboard';
import { pulse } from './tables/pulse';
import { release } from './tables/release';
import { screens } from './tables/screens';
import { teamDash } from './tables/teamDash';
import { web } from './tables/web';

/** Every text of the client. Of a key that two tables hold, the later one counts. */
export const DICT = {
  ...common,
  ...profile,
  ...dashboard,
  ...dashList,
  ...editor,
  ...orgs,
  ...chat,
  ...notifSettings,
  ...onboarding,
  ...empty,
  ...pulse,
  ...teamDash,
  ...web,
  ...publicDashboard,
  ...liveActivity,
  ...release,
  ...screens,
};

export type TextKey = keyof typeof DICT;
