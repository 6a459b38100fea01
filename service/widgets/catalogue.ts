/** Every widget that the service can draw, in the order of the main dashboard. */
export const MAIN_WIDGETS = [
  'revenue',
  'plan',
  'venues',
  'hours',
  'channels',
  'bestsellers',
  'reviews',
  'bill',
  'forecast',
  'guests',
  'delivery',
  'stock',
  'groups',
  'movers',
  'heat',
  'staff',
  'speed',
  'waste',
  'losses',
  'profit',
] as const;

export type WidgetName = (typeof MAIN_WIDGETS)[number];
