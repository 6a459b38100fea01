/*
 * Works out the texts a system is shown and searched by, falling back to its category when nothing
 * better was sent.
 */
import type { TextKey } from '@/i18n/dictionary';
import { useT, type Translate } from '@/i18n/translate';
import type { SystemEntry } from './systemEntry';

const WEATHER_NAME: TextKey = 'onb.sys.weather';

export type SysName = (sys: Pick<SystemEntry, 'name'>) => string;

/**
 * The weather name is the one text key translated here; other names are shown as they are.
 */
export function useSysName(): SysName {
  const t = useT();
  return ({ name }) => (name === WEATHER_NAME ? t(WEATHER_NAME) : name);
}

/** What a system delivers, in one line. */
export function systemGivesText(sys: SystemEntry, t: Translate): string {
  return sys.summary ?? sys.provides?.join(', ') ?? t(sys.catKey);
}

/** Everything but the name that the catalogue search looks through. */
export function systemSearchText(sys: SystemEntry, t: Translate): string {
  // Without a summary, `systemGivesText` already returns the `provides` list, so it is added only
  // beside a summary and its words aren't repeated.
  const provides = sys.summary ? (sys.provides ?? []) : [];
  const datasets = (sys.datasets ?? []).flatMap(({ title, summary }) => [title, summary]);
  return [systemGivesText(sys, t), ...provides, ...datasets].filter(Boolean).join(' ');
}
