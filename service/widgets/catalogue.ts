/** Every widget that the service can draw, in the order of the main dashboard. */
export const MAIN_WIDGETS = [
  'revenue',
  'venues',
  'hours',
  'bestsellers',
  'plan',
  'channels',
  'reviews',
  'bill',
  'guests',
  'forecast',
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
