/*
 * Builds the demo's automations and applies saved drafts to such a list. Each automation is an
 * `entry` with the common fields, spread together with a `report` or `event` that sets its kind
 * and settings. `withSavedDraft` returns a new list and leaves the given one untouched, so the
 * caller has to keep the result.
 */
import type { TextKey } from '@/i18n/dictionary';
import { DEMO_POINTS } from '@/session/demo/organisations';
import {
  DEFAULT_REPORT,
  type Automation,
  type AutomationDraft,
  type EventSettings,
  type ReportSettings,
} from '../schedules/automation';
import { PULSE_RECIPIENTS } from './recipients';

/**
 * Takes recipients by position, with `to` excluded as in `slice`: `people(4, 9)` gives the five at
 * indexes 4 to 8, and `people(0)` gives everyone.
 */
const people = (from: number, to?: number) => PULSE_RECIPIENTS.slice(from, to).map(({ id }) => id);

const allPoints = DEMO_POINTS.map(({ id }) => id);
/**
 * The second scope covers the first demo point only, so the order of `DEMO_POINTS` matters here.
 */
const SCOPE_POINTS = { 'pulse.allLocations': allPoints, 'pulse.meridian': allPoints.slice(0, 1) };

/**
 * Everything starts as active; a paused automation sets `status` after the spread, as `stock`
 * does, because the later key wins.
 */
function entry(
  id: string,
  titleKey: TextKey,
  scope: keyof typeof SCOPE_POINTS,
  recipientIds: string[],
) {
  return {
    id,
    titleKey,
    scopeKeys: [scope],
    pointIds: SCOPE_POINTS[scope],
    recipientIds,
    status: 'active' as const,
  };
}

/**
 * Passed settings go last, so they override both the defaults and the landscape orientation.
 */
function report(settings: Partial<ReportSettings> = {}): Pick<Automation, 'kind' | 'report'> {
  return {
    kind: 'scheduled_report',
    report: { ...DEFAULT_REPORT, orientation: 'landscape', ...settings },
  };
}

function event(
  metric: string,
  condition: EventSettings['condition'],
  threshold: string,
): Pick<Automation, 'kind' | 'event'> {
  return {
    kind: 'event_notification',
    event: { metric, condition, threshold, messagePrompt: '', cooldown: '1h' },
  };
}

export const PULSE_AUTOMATIONS: readonly Automation[] = [
  { ...entry('morning', 'pulse.morningTitle', 'pulse.meridian', people(0, 9)), ...report() },
  {
    ...entry('network', 'pulse.networkTitle', 'pulse.allLocations', people(0)),
    ...report({ cadence: 'weekly', time: '10:00', themePreset: 'lime' }),
  },
  {
    ...entry('stock', 'pulse.stockScheduleTitle', 'pulse.meridian', people(0, 5)),
    ...report({ time: '18:00' }),
    status: 'paused',
  },
  {
    ...entry('purchase', 'pulse.purchaseTitle', 'pulse.meridian', people(4, 9)),
    ...report({ time: '18:00', presentationEnabled: false }),
  },
  {
    ...entry('trigger-stop', 'pulse.stopTitle', 'pulse.meridian', people(0, 9)),
    ...event('Остаток товара', 'below', '1'),
  },
  {
    ...entry('trigger-price', 'pulse.priceTitle', 'pulse.allLocations', people(0, 5)),
    ...event('Закупочная цена', 'changed', '20'),
  },
];

/** The list after a save: in place of `edited`, or at the end. */
export function withSavedDraft(
  list: readonly Automation[],
  { name, active, ...draft }: AutomationDraft,
  edited: Automation | undefined,
): readonly Automation[] {
  // A blank name is saved as an empty `customTitle`, since trimming is all that happens to it
  // here.
  const saved = {
    ...draft,
    customTitle: name.trim(),
    status: active ? 'active' : 'paused',
  } as const;
  // Saved fields win over the old ones, while `id` and `titleKey` stay, as `saved` sets neither.
  // The match is by id; if the list no longer holds that id, nothing is added.
  if (edited) return list.map((old) => (old.id === edited.id ? { ...old, ...saved } : old));
  // A new automation gets a default title key by kind, next to whatever custom title was typed.
  const titleKey =
    draft.kind === 'scheduled_report' ? 'pulse.defaultReportName' : 'pulse.defaultEventName';
  return [...list, { ...saved, id: `local-${Date.now()}`, titleKey }];
}
