import { t } from '@/i18n/translate';
import { lookDraft, tileLook, type LookDraft } from '@/looks/look';
import { hiveOrder, suggestLook } from '@/looks/suggestLook';
import type { CopySource } from '../../newDashboard/copySource';
import type { Scope } from '../sections';
import { EMPTY_SHARE, type ShareDraft } from '../sharing/shareDraft';

export type ChosenLook = {
  look: LookDraft;
  /** Why it was suggested; null once the user has changed it. */
  origin: 'matched' | 'letters' | 'source' | null;
  order: number[];
};

/** What the pages of the create flow have collected. */
export type CreateDraft = {
  name: string;
  source: CopySource | null;
  scope: Scope;
  share: ShareDraft;
  chosen: ChosenLook | null;
};

export function newCreateDraft(scope: Scope): CreateDraft {
  return { name: '', source: null, scope, share: EMPTY_SHARE, chosen: null };
}

/** The name follows the source for as long as the user hasn't typed one. */
export function nameForSource({ name, source: before }: CreateDraft, source: CopySource): string {
  const copyName = ({ dashboard }: CopySource) => t('dlist.copyName', { name: dashboard.name });
  return name.trim() === '' || (before && name === copyName(before)) ? copyName(source) : name;
}

/** The look to open the icon page with: the user's own, else the source's, else one that suits the name. */
export function settledLook({ name, source, chosen }: CreateDraft): ChosenLook {
  if (chosen?.origin === null) return chosen;
  if (source) {
    const look = lookDraft(tileLook(source.dashboard));
    return { look, origin: 'source', order: hiveOrder(look.icon) };
  }
  const suggestion = suggestLook(name.trim());
  return { ...suggestion, look: lookDraft(suggestion.look) };
}

/** A copy keeps those of its source's points that still exist here; anything else gets all points. */
export function pointsFor(source: CopySource | null, allPointIds: string[]): string[] {
  const kept =
    source && !source.org ? source.dashboard.pointIds.filter((id) => allPointIds.includes(id)) : [];
  return kept.length > 0 ? kept : allPointIds;
}

/** A personal dashboard takes no people and no folder, whatever was ticked under "Team" before. */
export function shareOf({ scope, share }: CreateDraft, canGrant: boolean): ShareDraft {
  if (scope === 'mine') return EMPTY_SHARE;
  return canGrant ? share : { ...share, picked: [] };
}
