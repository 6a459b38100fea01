/*
 * Builds the second sample organisation, a small shop chain with one dashboard, from the same
 * people and clock as the restaurants. aigerim is a plain user here and an admin there, so signing
 * in as her shows two roles. When a scene lists the shops first, createScene applies its role,
 * widgets and dashboard count to this organisation instead.
 */
import { SHOPS } from '../figures/shops.ts';
import type { Clock } from './clock.ts';
import { createDashboard, placeEverywhere } from './dashboard.ts';
import { createOrganisation } from './organisation.ts';
import type { Organisation } from './records.ts';
import { memberOf, type SamplePeople } from './samplePeople.ts';

/** Three small shops, where the restaurants' owner only looks on. */
export function shopChain(
  { serik, zhanna, aigerim, marina }: SamplePeople,
  clock: Clock,
): Organisation {
  // The dashboard's point_ids repeat the three ids of the points, so a new shop has to be added in
  // both places. aigerim sees the dashboard through its grants.
  return createOrganisation({
    id: 'tal',
    name: 'Tal Market',
    country: 'kz',
    industry: 'other',
    trade: SHOPS,
    points: [
      { id: 'samal', name: 'Tal Samal', city_id: 'KZ-almaty', currency: 'KZT' },
      { id: 'orbita', name: 'Tal Orbita', city_id: 'KZ-almaty', currency: 'KZT' },
      { id: 'nursat', name: 'Tal Nursat', city_id: 'KZ-shymkent', currency: 'KZT' },
    ],
    members: [
      memberOf(serik, 'admin', 1, clock),
      memberOf(zhanna, 'regular', 5, clock),
      memberOf(aigerim, 'user', 48, clock),
      memberOf(marina, 'admin', 24 * 12, clock),
    ],
    dashboards: [
      createDashboard({
        id: 'shops',
        name: {
          ru: 'Магазины',
          kk: 'Дүкендер',
          ky: 'Дүкөндөр',
          uz: 'Doʻkonlar',
          en: 'Shops',
          tr: 'Mağazalar',
        },
        icon: '3d:bookmark_tabs',
        color: 'coral',
        created_at: clock.ago({ hours: 24 * 60 }),
        created_by: serik.id,
        point_ids: ['samal', 'orbita', 'nursat'],
        grants: [zhanna.id, aigerim.id],
        widgets: placeEverywhere(['revenue', 'venues', 'hours', 'bestsellers', 'stock', 'groups']),
      }),
    ],
  });
}
