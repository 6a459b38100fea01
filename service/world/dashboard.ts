/*
 * Builds dashboards and placed widgets as plain objects and leaves storing them to the caller.
 * Every widget made here goes through `placeWidget`, which gives it ids of its own.
 */
import { randomUUID } from 'node:crypto';
import { PERIOD_TYPES, type PeriodType } from '../figures/period.ts';
import type { WidgetName } from '../widgets/catalogue.ts';
import type { Dashboard, PlacedWidget } from './records.ts';

type Given = Pick<Dashboard, 'name' | 'created_at' | 'created_by' | 'point_ids'>;

export function createDashboard(given: Given & Partial<Dashboard>): Dashboard {
  // `given` is spread last, so whatever it holds wins over these defaults, including the new id.
  return {
    id: randomUUID(),
    hidden: false,
    period_mode: 'tabs',
    head_only: false,
    personal: false,
    folder_id: null,
    icon: null,
    letters: null,
    color: null,
    grants: [],
    widgets: [],
    ...given,
  };
}

export function placeWidget(name: WidgetName, period_type: PeriodType): PlacedWidget {
  return { id: randomUUID(), name, period_type, version_id: randomUUID() };
}

/** These widgets for every type of period. */
export function placeEverywhere(names: readonly WidgetName[]): PlacedWidget[] {
  return PERIOD_TYPES.flatMap((type) => names.map((name) => placeWidget(name, type)));
}

/** The same widgets for another dashboard, where they live on their own. */
export function copyWidgets({ widgets }: Dashboard): PlacedWidget[] {
  // Only the name and period type carry over; fresh ids keep the copy distinct from its source.
  return widgets.map(({ name, period_type }) => placeWidget(name, period_type));
}
