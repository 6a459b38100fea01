import { placeWidget } from '../../world/dashboard.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Dashboard, PlacedWidget } from '../../world/records.ts';

/** The widgets that were taken off each dashboard and can be restored from the library. */
export const hiddenWidgets = () =>
  perRecord(({ id }: Dashboard): PlacedWidget[] =>
    id === 'network' || id === 'kitchen' ? [placeWidget('speed', 'day')] : [],
  );
