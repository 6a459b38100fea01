/*
 * Supplies the demo's organisations, team members and points as constants. The generated networks
 * derive their size, role and country from their index, so the list comes out the same on each
 * start. `member` and `point` fill in the fields that are shared or follow from their arguments.
 */
import type { OrgMember } from '@/api/organisation/team';
import { DEMO_POINT_NAMES } from '@/lib/demoPoints';
import type { OrgRole } from '@/lib/roles';
import type { Org } from '../orgs/org';
import type { Point } from '../orgs/point';

/**
 * The index is `place % 4`, so a fifth role added here would go unused.
 */
const NETWORK_ROLES: OrgRole[] = ['master_user', 'regular', 'user', 'reader'];

/** Enough organisations to try the switcher's search and scrolling. */
export const ORGS: Org[] = [
  { id: 'demo-cafe', name: 'Кофейня «Алма»', pointsCount: 3, role: 'admin', country: 'kz' },
  {
    id: 'demo-shop',
    name: 'Магазин «Береке»',
    pointsCount: 2,
    role: 'master_user',
    country: 'kz',
  },
  ...Array.from({ length: 34 }, (_, place): Org => {
    // `place` starts at 0: place 6 becomes `mock-network-7` with 2 points, the role `user` and the
    // country `kz`.
    return {
      id: `mock-network-${place + 1}`,
      name: `Сеть №${place + 1}`,
      pointsCount: 1 + (place % 5),
      role: NETWORK_ROLES[place % 4] ?? 'reader',
      country: place % 2 === 0 ? 'kz' : 'uz',
    };
  }),
];

export const DEMO_MEMBERS: OrgMember[] = [
  member('Aliya', 'Алия Нурланова', 'admin', true),
  member('Marat', 'Марат Сейтов', 'master_user'),
  member('Dina', 'Дина Ахметова', 'regular'),
  member('Timur', 'Тимур Ли', 'regular'),
  member('Saule', 'Сауле Омарова', 'reader'),
];

export const DEMO_POINTS: Point[] = [
  point('p1', DEMO_POINT_NAMES.meridian, 'almaty', 'Алматы'),
  point('p2', DEMO_POINT_NAMES.harbour, 'almaty', 'Алматы'),
  point('p3', DEMO_POINT_NAMES.linden, 'astana', 'Астана'),
];

/**
 * Id and email come from the lower-cased first name, so two members with the same one would share
 * both.
 */
function member(firstName: string, name: string, role: OrgRole, isYou = false): OrgMember {
  const login = firstName.toLowerCase();
  return { user_id: `m-${login}`, name, email: `${login}@example.com`, role, is_you: isYou };
}

function point(id: string, name: string, cityId: string, city: string): Point {
  return { id, name, city, cityId, currency: 'KZT', cityRegion: null, country: 'kz' };
}
