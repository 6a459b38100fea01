import { RESTAURANTS } from '../figures/restaurants.ts';
import { MAIN_WIDGETS } from '../widgets/catalogue.ts';
import type { Clock } from './clock.ts';
import { createDashboard, placeEverywhere } from './dashboard.ts';
import { restaurantNews } from './news.ts';
import { createOrganisation } from './organisation.ts';
import type { Organisation } from './records.ts';
import { memberOf, type SamplePeople } from './samplePeople.ts';
import { someVisits } from './visits.ts';

/** Six restaurants in four towns, with everything that the client shows of an organisation. */
export function restaurantGroup(people: SamplePeople, clock: Clock): Organisation {
  const { aigerim, daniyar, elena, azamat, nilufar, sofia, marina } = people;
  const created_at = clock.ago({ hours: 24 * 90 });
  const point_ids = RESTAURANTS.venues.map(({ pointId }) => pointId);
  return createOrganisation({
    id: 'mindal',
    name: 'Mindal',
    country: 'kz',
    industry: 'restaurants',
    about:
      'Six family restaurants with Central Asian food in Almaty, Astana, Bishkek and Tashkent.',
    trade: RESTAURANTS,
    points: [
      { id: 'abay', name: 'Mindal Abay', city_id: 'KZ-almaty', currency: 'KZT' },
      { id: 'dostyk', name: 'Mindal Dostyk', city_id: 'KZ-almaty', currency: 'KZT' },
      { id: 'esil', name: 'Mindal Esil', city_id: 'KZ-astana', currency: 'KZT' },
      { id: 'mangilik', name: 'Mindal Mangilik El', city_id: 'KZ-astana', currency: 'KZT' },
      { id: 'chuy', name: 'Mindal Chuy', city_id: 'KG-bishkek', currency: 'KGS' },
      { id: 'navoi', name: 'Mindal Navoi', city_id: 'UZ-tashkent', currency: 'UZS' },
    ],
    members: [
      memberOf(aigerim, 'admin', 0, clock),
      memberOf(daniyar, 'master_user', 0.01, clock),
      memberOf(elena, 'regular', 2, clock),
      memberOf(nilufar, 'regular', 19, clock),
      memberOf(azamat, 'user', 30, clock),
      memberOf(sofia, 'reader', 24 * 9, clock),
      memberOf(marina, 'admin', 24 * 3, clock),
    ],
    folders: [
      {
        id: 'cities',
        name: { sample: 'Города | Қалалар | Шаарлар | Shaharlar | Cities | Şehirler' },
      },
    ],
    dashboards: [
      createDashboard({
        id: 'network',
        name: {
          sample:
            'Вся сеть | Бүкіл желі | Бүт тармак | Butun tarmoq | All restaurants | Tüm restoranlar',
        },
        icon: '3d:bar_chart',
        color: 'blue',
        created_at,
        created_by: aigerim.id,
        point_ids,
        grants: [daniyar.id, elena.id, nilufar.id, azamat.id, sofia.id],
        widgets: placeEverywhere(MAIN_WIDGETS),
        links: [
          {
            id: 'investors',
            widget_id: null,
            url: 'http://localhost/d/investors',
            period_type: 'custom',
            date_start: clock.ago({ hours: 24 * 40 }).slice(0, 10),
            date_end: clock.ago({ hours: 24 * 11 }).slice(0, 10),
            created_at: clock.ago({ hours: 24 * 10 }),
            created_by: aigerim.name,
            expiry_type: 'forever',
            expires_at: null,
            visits: someVisits(64, clock),
          },
        ],
      }),
      createDashboard({
        id: 'kitchen',
        name: {
          sample:
            'Кухня и склад | Ас үй мен қойма | Ашкана жана кампа | Oshxona va ombor | Kitchen and stock | Mutfak ve stok',
        },
        icon: '3d:clipboard',
        color: 'teal',
        created_at,
        created_by: elena.id,
        point_ids,
        grants: [daniyar.id, elena.id, nilufar.id],
        widgets: placeEverywhere(['stock', 'waste', 'bestsellers', 'movers', 'groups']),
      }),
      createDashboard({
        id: 'delivery',
        name: {
          sample:
            'Доставка и отзывы | Жеткізу мен пікірлер | Жеткирүү жана пикирлер | Yetkazish va sharhlar | Delivery and reviews | Teslimat ve yorumlar',
        },
        period_mode: 'range',
        icon: '3d:hot_beverage',
        color: 'amber',
        created_at,
        created_by: aigerim.id,
        point_ids,
        grants: [daniyar.id, azamat.id],
        widgets: placeEverywhere(['delivery', 'channels', 'reviews', 'hours']),
      }),
      createDashboard({
        id: 'almaty',
        name: { sample: 'Алматы | Алматы | Алматы | Olmaota | Almaty | Almatı' },
        folder_id: 'cities',
        letters: 'AL',
        color: 'violet',
        created_at,
        created_by: daniyar.id,
        point_ids: ['abay', 'dostyk'],
        grants: [elena.id],
        widgets: placeEverywhere(['revenue', 'venues', 'hours', 'staff', 'plan']),
      }),
      createDashboard({
        id: 'month',
        name: { sample: 'Мой месяц | Менің айым | Менин айым | Mening oyim | My month | Ayım' },
        personal: true,
        icon: '3d:money_bag',
        color: 'graphite',
        created_at,
        created_by: aigerim.id,
        point_ids,
        widgets: placeEverywhere(['profit', 'plan', 'bill']),
      }),
    ],
    notifications: restaurantNews(clock),
  });
}
