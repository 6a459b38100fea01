/** The offline demo's three points. Its organisation, its dashboards and its translated texts all name them from here. */
export const DEMO_POINT_NAMES = {
  meridian: 'Меридиан',
  harbour: 'Гавань',
  linden: 'Липа',
} as const;
