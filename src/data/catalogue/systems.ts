/*
 * Holds the built-in table of data systems, with small helpers that build its credential fields.
 * With the service off, the table is the catalogue itself, in the order written here. With it on,
 * a row lends its name, colours, logo and first year of history to the matching item, while
 * credentials and recommendations come from the service. A change to a row's look therefore shows
 * in both modes, but one to its credentials shows in the demo only. Entries are compared by
 * identity, so the rows are built once at load and shared.
 */
import { LOGOS } from './logos';
import type { Credential, SystemEntry } from './systemEntry';

/**
 * No built-in row is recommended for `other`: choosing it filters the table down to an empty list,
 * and the check for the recommended heading then returns false.
 */
export const INDUSTRIES = ['restaurants', 'other'] as const;

/** Recommended while no industry is chosen; built-in ids. */
export const DEFAULT_RECOMMENDED = ['reviews-yandex', 'reviews-2gis', 'weather'];

/**
 * One array shared by the two review rows and the weather row, so changing it in place would
 * change all three.
 */
const VENUES = ['restaurants', 'retail', 'hotels'];

/**
 * The label is the same for each system, but the field's key differs, from `api_login` to `token`,
 * so it is passed in.
 */
const apiKey = (key: string): Credential => ({ key, labelKey: 'onb.cred.apiKey', secure: true });
/**
 * The key is fixed as `url`; just the example varies, to show the form of address each review site
 * has.
 */
const branchUrl = (example: string): Credential => ({
  key: 'url',
  labelKey: 'onb.cred.branchUrl',
  example,
});
/**
 * Without a `login` argument that example stays undefined, as for `rkeeper`, where only the server
 * field has one. No field sets `required`, so all three must be filled in.
 */
const serverLogin = (server: string, login?: string): Credential[] => [
  { key: 'server', labelKey: 'onb.cred.server', example: server },
  { key: 'login', labelKey: 'onb.cred.login', example: login },
  { key: 'password', labelKey: 'onb.cred.password', secure: true },
];

/** The looks of known systems, and the whole catalogue of the offline demo. Not all ids are the service's. */
export const SYSTEMS: SystemEntry[] = [
  {
    id: 'iiko',
    name: 'iiko',
    logo: LOGOS.iiko,
    catKey: 'onb.cat.pos',
    bg: '#F05623',
    mark: 'i',
    creds: serverLogin('pos.example.com', 'api_user'),
    recommendedFor: ['restaurants'],
    historyFrom: '2019',
  },
  {
    id: 'iiko_cloud',
    name: 'iiko Cloud',
    logo: LOGOS.iiko,
    catKey: 'onb.cat.pos',
    bg: '#F05623',
    mark: 'i',
    badge: 'cloud',
    creds: [apiKey('api_login')],
    recommendedFor: [],
    historyFrom: '2023',
  },
  {
    id: 'rkeeper',
    name: 'r_keeper',
    logo: LOGOS.rkeeper,
    catKey: 'onb.cat.pos',
    bg: '#C6303E',
    mark: 'rk',
    soon: true,
    creds: serverLogin('pos.example.com'),
    recommendedFor: ['restaurants'],
    historyFrom: '2020',
  },
  {
    id: 'reviews-yandex',
    name: 'Яндекс Карты',
    logo: LOGOS.yandexMaps,
    catKey: 'onb.cat.reviews',
    bg: '#F5C518',
    mark: 'Я',
    creds: [branchUrl('example.com/maps/org/1234567')],
    recommendedFor: VENUES,
    historyFrom: '2021',
  },
  {
    id: 'reviews-2gis',
    name: '2ГИС',
    logo: LOGOS.twoGis,
    catKey: 'onb.cat.reviews',
    bg: '#2AB748',
    mark: '2Г',
    creds: [branchUrl('example.com/almaty/firm/1234567')],
    recommendedFor: VENUES,
    historyFrom: '2021',
  },
  {
    id: 'weather',
    name: 'onb.sys.weather',
    catKey: 'onb.cat.context',
    bg: '#1273BF',
    mark: 'По',
    glyph: 'weather',
    geo: true,
    creds: [],
    recommendedFor: VENUES,
    historyFrom: '2019',
  },
  {
    id: '1c',
    name: '1C',
    logo: LOGOS.onec,
    catKey: 'onb.cat.erp',
    bg: '#E8A820',
    mark: '1C',
    creds: serverLogin('erp.example.com/base'),
    recommendedFor: ['retail'],
    historyFrom: '2018',
  },
  {
    id: 'fitbase',
    name: 'Fitbase',
    logo: LOGOS.fitbase,
    catKey: 'onb.cat.crm',
    bg: '#1F6BFF',
    mark: 'Fb',
    creds: [{ key: 'club', labelKey: 'onb.cred.club', example: 'a12345' }, apiKey('api_token')],
    recommendedFor: [],
    historyFrom: '2025',
  },
  {
    id: 'macdent',
    name: 'MACDENT CRM',
    logo: LOGOS.macdent,
    catKey: 'onb.cat.crm',
    bg: '#2F7DD1',
    mark: 'M',
    creds: [apiKey('api_key')],
    recommendedFor: [],
    historyFrom: '2024',
  },
  {
    id: 'qonaq',
    name: 'Qonaq',
    logo: LOGOS.qonaq,
    catKey: 'onb.cat.crm',
    bg: '#3448F4',
    mark: 'Q',
    creds: [apiKey('token')],
    recommendedFor: [],
    historyFrom: '2025',
  },
  {
    id: 'gsheets',
    name: 'Google Sheets',
    logo: LOGOS.gsheets,
    catKey: 'onb.cat.tables',
    bg: '#1EA362',
    mark: 'GS',
    custom: 'gsheets',
    creds: [],
    recommendedFor: [],
    historyFrom: '2025',
  },
  {
    id: 'pgdb',
    name: 'PostgreSQL',
    logo: LOGOS.postgresql,
    catKey: 'csrc.cat.pg',
    bg: '#336791',
    mark: 'PG',
    custom: 'pg',
    creds: [],
    recommendedFor: [],
    historyFrom: '2018',
  },
  {
    id: 'ozon',
    name: 'Ozon Seller',
    logo: LOGOS.ozon,
    catKey: 'onb.cat.marketplace',
    bg: '#005BFF',
    mark: 'Oz',
    creds: [{ key: 'clientId', labelKey: 'onb.cred.clientId' }, apiKey('apiKey')],
    recommendedFor: ['retail'],
    historyFrom: '2022',
  },
];

/** By built-in id; for the service's ids see `visualFor`. */
export function systemById(id: string): SystemEntry | undefined {
  // Gives the shared row itself, not a copy, so callers mustn't change it. An id without a row
  // gives undefined: `pgdb` is found, but `pgext` has to be translated first.
  return SYSTEMS.find((sys) => sys.id === id);
}
