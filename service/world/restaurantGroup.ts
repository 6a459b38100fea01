/*
 * Builds a whole restaurant organisation from the people and the clock that the caller gives. The
 * points come first, because their ids tie the dashboards to them; the ids of people do the same
 * for members, creators and grants. Times are counted back from the clock. createScene may
 * afterwards change the user's role, the widgets of the first dashboard and the number of
 * dashboards.
 */
import { RESTAURANTS } from '../figures/restaurants.ts';
import { MAIN_WIDGETS } from '../widgets/catalogue.ts';
import type { Clock } from './clock.ts';
import { createDashboard, placeEverywhere } from './dashboard.ts';
import { createOrganisation } from './organisation.ts';
import type { Organisation } from './records.ts';
import { memberOf, type SamplePeople } from './samplePeople.ts';

/** Six restaurants in four towns, with everything that the client shows of an organisation. */
export function restaurantGroup(people: SamplePeople, clock: Clock): Organisation {
  // Both organisations draw on the same people: aigerim and marina are members of the shop chain
  // too. createScene has applied its changes to aigerim by now, so the ids read below are the
  // changed ones.
  const { aigerim, daniyar, elena, azamat, nilufar, sofia, marina } = people;
  // 24 * 90 = 2160 hours, or ninety days, for each dashboard here. The creators joined earlier,
  // elena last of them 288 days ago, so a larger age could put a dashboard before its creator's
  // arrival.
  const created_at = clock.ago({ hours: 24 * 90 });
  // The almaty dashboard repeats 'abay' and 'dostyk' by hand and the checks dashboard 'esil', so a
  // renamed id must change there too. The list mixes three currencies, while the two points of
  // almaty share KZT.
  const points = [
    { id: 'abay', name: 'Mindal Abay', city_id: 'KZ-almaty', currency: 'KZT' },
    { id: 'dostyk', name: 'Mindal Dostyk', city_id: 'KZ-almaty', currency: 'KZT' },
    { id: 'esil', name: 'Mindal Esil', city_id: 'KZ-astana', currency: 'KZT' },
    { id: 'mangilik', name: 'Mindal Mangilik El', city_id: 'KZ-astana', currency: 'KZT' },
    { id: 'chuy', name: 'Mindal Chuy', city_id: 'KG-bishkek', currency: 'KGS' },
    { id: 'navoi', name: 'Mindal Navoi', city_id: 'UZ-tashkent', currency: 'UZS' },
  ];
  // Taken from the list, so that a new point reaches the five dashboards for the whole group
  // without further edits.
  const point_ids = points.map(({ id }) => id);
  // The network dashboard has to stay first: createScene replaces the widgets of the first one,
  // builds copies from it, and cuts surplus ones from the end, so a scene with two keeps network
  // and kitchen. The folder_id of almaty must match the id in folders. The personal dashboards and
  // the head_only one are given no grants. Hours for memberOf may be fractions: 0.01 is 36 seconds
  // ago, 24 * 9 is nine days.
  return createOrganisation({
    id: 'mindal',
    name: 'Mindal',
    country: 'kz',
    industry: 'restaurants',
    about:
      'Six family restaurants with Central Asian food in Almaty, Astana, Bishkek and Tashkent.',
    trade: RESTAURANTS,
    points,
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
        ownerId: null,
        name: {
          ru: 'Города',
          kk: 'Қалалар',
          ky: 'Шаарлар',
          uz: 'Shaharlar',
          en: 'Cities',
          tr: 'Şehirler',
        },
      },
    ],
    dashboards: [
      createDashboard({
        id: 'network',
        name: {
          ru: 'Вся сеть',
          kk: 'Бүкіл желі',
          ky: 'Бүт тармак',
          uz: 'Butun tarmoq',
          en: 'All restaurants',
          tr: 'Tüm restoranlar',
        },
        icon: '3d:bar_chart',
        color: 'blue',
        created_at,
        created_by: aigerim.id,
        point_ids,
        grants: [daniyar.id, elena.id, nilufar.id, azamat.id, sofia.id],
        widgets: placeEverywhere(MAIN_WIDGETS),
      }),
      createDashboard({
        id: 'kitchen',
        name: {
          ru: 'Кухня и склад',
          kk: 'Ас үй мен қойма',
          ky: 'Ашкана жана кампа',
          uz: 'Oshxona va ombor',
          en: 'Kitchen and stock',
          tr: 'Mutfak ve stok',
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
          ru: 'Доставка и отзывы',
          kk: 'Жеткізу мен пікірлер',
          ky: 'Жеткирүү жана пикирлер',
          uz: 'Yetkazish va sharhlar',
          en: 'Delivery and reviews',
          tr: 'Teslimat ve yorumlar',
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
        name: {
          ru: 'Алматы',
          kk: 'Алматы',
          ky: 'Алматы',
          uz: 'Olmaota',
          en: 'Almaty',
          tr: 'Almatı',
        },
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
        name: {
          ru: 'Мой месяц',
          kk: 'Менің айым',
          ky: 'Менин айым',
          uz: 'Mening oyim',
          en: 'My month',
          tr: 'Ayım',
        },
        personal: true,
        icon: '3d:money_bag',
        color: 'graphite',
        created_at,
        created_by: aigerim.id,
        point_ids,
        widgets: placeEverywhere(['profit', 'plan', 'bill']),
      }),
      createDashboard({
        id: 'checks',
        name: {
          ru: 'Сверка касс',
          kk: 'Кассаларды салыстыру',
          ky: 'Кассаларды салыштыруу',
          uz: 'Kassalarni solishtirish',
          en: 'Till checks',
          tr: 'Kasa kontrolü',
        },
        personal: true,
        icon: '3d:receipt',
        color: 'coral',
        created_at,
        created_by: marina.id,
        point_ids: ['esil'],
        widgets: placeEverywhere(['revenue', 'bill']),
      }),
      createDashboard({
        id: 'director',
        name: {
          ru: 'Для директора',
          kk: 'Директорға',
          ky: 'Директор үчүн',
          uz: 'Direktor uchun',
          en: 'For the director',
          tr: 'Yönetici için',
        },
        head_only: true,
        icon: '3d:crown',
        color: 'neutral',
        created_at,
        created_by: aigerim.id,
        point_ids,
        widgets: placeEverywhere(['profit', 'venues']),
      }),
    ],
  });
}
