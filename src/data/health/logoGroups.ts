import { SEVERITY, type HealthSource } from './health';

export const ROW_LOGO_SIZE = 28;
export const ROW_LOGO_GAP = 7;

/** A point's sources of one system, with the kind of the worst. */
export type LogoGroup = Pick<HealthSource, 'pluginId' | 'sys' | 'kind'> & { count: number };

export function groupLogos(sources: HealthSource[]): LogoGroup[] {
  const groups = new Map<string, LogoGroup>();
  for (const { pluginId, sys, kind } of sources) {
    const group = groups.get(pluginId) ?? { pluginId, sys, kind, count: 0 };
    group.count += 1;
    if (SEVERITY[kind] > SEVERITY[group.kind]) group.kind = kind;
    groups.set(pluginId, group);
  }
  return [...groups.values()];
}

export function logoCapacity(width: number): number {
  return Math.max(1, Math.floor((width + ROW_LOGO_GAP) / (ROW_LOGO_SIZE + ROW_LOGO_GAP)));
}

/** Where they don't all fit, the least severe give way to a "+N" tile, the rightmost first. */
export function fitLogoGroups(
  groups: LogoGroup[],
  capacity: number,
): { shown: LogoGroup[]; hidden: number } {
  if (groups.length <= capacity) return { shown: groups, hidden: 0 };
  const kept = [...groups]
    .sort((a, b) => SEVERITY[b.kind] - SEVERITY[a.kind] || groups.indexOf(a) - groups.indexOf(b))
    .slice(0, Math.max(1, capacity - 1));
  return {
    shown: groups.filter((group) => kept.includes(group)),
    hidden: groups.length - kept.length,
  };
}
