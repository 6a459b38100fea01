import type { TextKey } from '@/i18n/dictionary';
import { APP_RELEASE } from '@/platform/version/appRelease';

/** The tabs of the home screen, from left to right. */
export const HOME_TABS = [
  { key: 'reports', label: 'tab.reports' },
  { key: 'chat', label: 'tab.chat' },
  { key: 'agent', label: 'tab.agent' },
  { key: 'pulse', label: 'tab.pulse' },
  { key: 'profile', label: 'tab.profile' },
] as const satisfies readonly { key: string; label: TextKey }[];

export type HomeTab = (typeof HOME_TABS)[number]['key'];

export type HomeTabFlags = {
  chatEnabled: boolean;
  agentEnabled: boolean;
  /** Whether agents replace chat and pulse where they are allowed; the running build decides by default. */
  agentOnly?: boolean;
};

const FIRST_AGENT_ONLY_BUILDS: Record<string, number> = { android: 14, ios: 72 };

export function agentOnlyBuild(
  platform = 'android',
  build: string | undefined = APP_RELEASE.nativeBuild,
): boolean {
  return Number(build ?? 0) >= (FIRST_AGENT_ONLY_BUILDS[platform] ?? Infinity);
}

export const AGENT_ONLY_BUILD = agentOnlyBuild();

export function isTabAvailable(tab: HomeTab, flags: HomeTabFlags): boolean {
  if (tab === 'agent') return flags.agentEnabled;
  if (tab === 'chat') return flags.chatEnabled && !agentsReplaceChat(flags);
  return tab !== 'pulse' || !agentsReplaceChat(flags);
}

/** The tab to show when the requested one is unavailable. */
export function fallbackTab(tab: HomeTab, flags: HomeTabFlags): HomeTab {
  return agentsReplaceChat(flags) && (tab === 'chat' || tab === 'pulse') ? 'agent' : 'reports';
}

export function availableHomeTabs(flags: HomeTabFlags) {
  return HOME_TABS.filter(({ key }) => isTabAvailable(key, flags));
}

/** Whether the agents tab stands in place of the chat and pulse tabs. */
export function agentsReplaceChat({
  agentEnabled,
  agentOnly = AGENT_ONLY_BUILD,
}: Omit<HomeTabFlags, 'chatEnabled'>): boolean {
  return agentEnabled && agentOnly;
}
