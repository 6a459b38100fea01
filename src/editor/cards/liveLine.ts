/*
 * Turns the state of a running dashboard change job into display text and rows. buildRows pairs
 * each changed item with its progress entry and a key, liveLine picks the text for such a pair,
 * and dotLabel words the state of a dot. Nothing is stored here, and the language depends on the
 * translate function passed in.
 */
import type {
  ChangeItemProgress,
  ChangeJobItem,
  DashboardChangeJob,
} from '@/api/dashboards/dashboardChanges';
import type { WidgetSurface } from '@/api/dashboards/period';
import type { TextKey } from '@/i18n/dictionary';
import type { Translate } from '@/i18n/translate';
import { isBuilt, isChanged } from './jobProgress';

export const QUIET_AFTER_SECONDS = 60;

const STAGE_TEXTS = new Map<string, TextKey>([
  ['data', 'editor.liveData'],
  ['directions', 'editor.liveDirections'],
  ['variants', 'editor.liveBuilding'],
  ['pick', 'editor.livePick'],
  ['save', 'editor.liveSave'],
  ['design', 'editor.liveDesign'],
]);

/** The status of one widget of a running job. */
export function liveLine(
  item: ChangeJobItem,
  progress: ChangeItemProgress | undefined,
  t: Translate,
): string {
  // The item's own status comes before its progress, so a progress entry left from an earlier
  // stage can't hide a finished or failed item.
  if (isBuilt(item)) return t('editor.liveDone');
  if (item.status === 'failed') return t('editor.liveFailed');
  if (item.status === 'pending') return t('editor.liveQueued');
  const variants = progress?.variants ?? [];
  // Three variants, two accepted on mobile and one on desktop, give n 3, phone 2 and desktop 1.
  // While the list is empty, the text of the stage is used instead.
  if (progress?.stage === 'variants' && variants.length > 0) {
    const accepted = (surface: WidgetSurface) =>
      variants.filter((variant) => variant[surface] === 'accepted').length;
    return t('editor.liveVariants', {
      n: variants.length,
      phone: accepted('mobile'),
      desktop: accepted('desktop'),
    });
  }
  const key = STAGE_TEXTS.get(progress?.stage ?? '');
  // An unknown stage falls back on the label sent with the progress. The `||` lets an empty label
  // reach the starting text too.
  return key ? t(key) : progress?.label || t('editor.liveStarting');
}

export function dotLabel(state: string, t: Translate): string {
  if (state === 'accepted') return t('editor.liveDotAccepted');
  return t(state === 'working' ? 'editor.liveDotWorking' : 'editor.liveDotWaiting');
}

/** The rows of a running job. Progress is keyed by the position among all items, unchanged ones included. */
export function buildRows(
  items: readonly ChangeJobItem[],
  progress: DashboardChangeJob['progress'],
) {
  // The index has to be taken before the filter: with an unchanged item first and a changed one
  // second, the only row needs progress[1].
  return items
    .map((item, index) => ({ key: itemKey(item, index), item, progress: progress?.[index] }))
    .filter(({ item }) => isChanged(item));
}

export type NamedItem = Pick<ChangeJobItem, 'operation_id' | 'title'>;

/**
 * Without an operation id, the position keeps two items with the same title apart.
 */
export const itemKey = ({ operation_id, title }: NamedItem, index: number) =>
  operation_id ?? `${title}:${index}`;
