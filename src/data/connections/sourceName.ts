import type { Translate } from '@/i18n/translate';
import { oneLine } from '@/lib/oneLine';
import type { PointConnection } from './pointConnection';

export type SourceName = {
  title: string;
  /** The system's name, when the title doesn't tell it. */
  sub: string | null;
  /** The title is the user's own text and stays out of screen recordings. */
  masked: boolean;
};

type Named = Pick<PointConnection, 'bindingId' | 'pluginId' | 'connectedAt' | 'label'>;

/** Numbers, by age, the bindings of one system that their labels don't tell apart. */
export function bindingOrdinals(bindings: Named[]): Map<string, number> {
  const ordinals = new Map<string, number>();
  for (const binding of bindings) {
    const group = bindings.filter(({ pluginId }) => pluginId === binding.pluginId).sort(byAge);
    const label = comparable(binding.label);
    const lookalikes = label ? group.filter((other) => comparable(other.label) === label) : group;
    if (lookalikes.length > 1) ordinals.set(binding.bindingId, group.indexOf(binding) + 1);
  }
  return ordinals;
}

export function sourceName(
  systemName: string,
  label: string | null,
  ordinal: number | null,
  t: Translate,
): SourceName {
  const number = ordinal === null ? '' : ` ${t('mng.src.ordinal', { n: ordinal })}`;
  if (!label) return { title: systemName + number, sub: null, masked: false };
  const namesSystem = comparable(label).includes(comparable(systemName));
  return { title: label + number, sub: namesSystem ? null : systemName, masked: true };
}

function byAge(a: Named, b: Named): number {
  const time = ({ connectedAt }: Named) => Date.parse(connectedAt) || 0;
  return time(a) - time(b) || a.bindingId.localeCompare(b.bindingId);
}

function comparable(text: string | null): string {
  return oneLine(text).toLowerCase();
}
