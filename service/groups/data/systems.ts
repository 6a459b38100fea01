/*
 * Holds the catalogue of systems that a point can be bound to, and looks them up by id. An entry
 * joins what people see, the feeds it delivers and how a binding is set up. Other code branches on
 * these entries: sourceBindings starts a history load when historyYears is set, and the cash desk
 * and 1C upload routes select bindings by system id. Field definitions and feeds are shared
 * between entries by reference, so treat them as read-only.
 */
import type { Phrase } from '../../language.ts';
import {
  ADS,
  GUESTS,
  MENU,
  REVIEWS,
  SALES,
  SHIFTS,
  STOCK,
  TABLES,
  WASTE,
  WEATHER,
  type Feed,
} from './feeds.ts';

/**
 * One input that a system asks for. The key names the value, as in the values map of a binding, so
 * changing it separates the field from values already held. The secure mark is on the password and
 * API key fields and can only be true or absent.
 */
export type SystemField = { key: string; label: Phrase; secure?: true };

/**
 * The optional fields separate the ways to connect. Most entries ask for credentials, reviews for
 * a link, tables use custom and weather uses geo; onecdt has none of these, as its data arrives as
 * uploaded files. In limit, null and absent mean opposite things, so a default applied with the
 * nullish operator would turn unlimited into one.
 */
export type System = {
  /**
   * Appears at the start of sample binding ids, as in iiko-abay, and is compared literally in
   * other groups, so renaming one means changing those places too.
   */
  id: string;
  title: Phrase;
  /**
   * Groups similar systems, as pos does for iiko, iiko_cloud and rkeeper. Any string compiles, so
   * a typing mistake quietly makes a new group.
   */
  category: string;
  summary: Phrase;
  /**
   * Order counts: the reconciliation streams keep it after snapshots are left out. For iiko that
   * gives sales, write-offs and shifts.
   */
  feeds: Feed[];
  /**
   * Asked in array order. Absent means that nothing is asked here, as for the review systems,
   * which use link instead.
   */
  credentials?: SystemField[];
  /** Asked once for each point. */
  link?: SystemField;
  /** Years of history that a new binding loads. */
  historyYears?: number;
  /** Bindings per point; null is unlimited, absent is one. */
  limit?: number | null;
  /**
   * Marks the two systems whose tables are the customer's own. The value differs from the id in
   * one case: pgext has pg.
   */
  custom?: 'gsheets' | 'pg';
  /**
   * Set on weather alone, which has no other connection field.
   */
  geo?: true;
  /**
   * Set on rkeeper, which has feeds but no credentials or history yet. systemOf still returns such
   * an entry.
   */
  soon?: true;
  /** The one organisation that sees it. */
  privateTo?: string;
};

/** A name that is the same in every language. */
const brand = (name: string): Phrase => ({ ru: name, en: name });

/**
 * Used by iiko. The server and login keys match the default values that sampleBindings fills in;
 * the password has no value there.
 */
const SERVER_LOGIN: SystemField[] = [
  {
    key: 'server',
    label: { ru: 'Сервер', kk: 'Сервер', ky: 'Сервер', uz: 'Server', en: 'Server', tr: 'Sunucu' },
  },
  {
    key: 'login',
    label: { ru: 'Логин', kk: 'Логин', ky: 'Логин', uz: 'Login', en: 'Login', tr: 'Kullanıcı adı' },
  },
  {
    key: 'password',
    label: {
      ru: 'Пароль',
      kk: 'Құпиясөз',
      ky: 'Сырсөз',
      uz: 'Parol',
      en: 'Password',
      tr: 'Parola',
    },
    secure: true,
  },
];
/**
 * One definition for iiko_cloud, iikocard, qonaq and meta_ads, so a change to the key or label
 * affects all four.
 */
const API_KEY: SystemField[] = [
  {
    key: 'api_key',
    label: {
      ru: 'API-ключ',
      kk: 'API кілті',
      ky: 'API ачкычы',
      uz: 'API kaliti',
      en: 'API key',
      tr: 'API anahtarı',
    },
    secure: true,
  },
];
/**
 * The link field of both review systems. It is a single field and not a list, because such a
 * system needs just one address per point, held under the url key.
 */
const BRANCH: SystemField = {
  key: 'url',
  label: {
    ru: 'Ссылка на филиал',
    kk: 'Филиал сілтемесі',
    ky: 'Филиалдын шилтемеси',
    uz: 'Filial havolasi',
    en: 'Branch link',
    tr: 'Şube bağlantısı',
  },
};
/**
 * Shared by the two review systems, so that they differ in the catalogue only by id and name.
 */
const REVIEWS_SUMMARY = {
  ru: 'Отзывы и рейтинг филиала',
  kk: 'Филиалдың пікірлері мен рейтингі',
  ky: 'Филиалдын пикирлери жана рейтинги',
  uz: 'Filial sharhlari va reytingi',
  en: 'The branch’s reviews and rating',
  tr: 'Şubenin yorumları ve puanı',
};

/** In the catalogue's order. */
export const SYSTEMS: System[] = [
  {
    id: 'iiko',
    title: brand('iiko'),
    category: 'pos',
    summary: {
      ru: 'Продажи, склад и смены ресторана',
      kk: 'Мейрамхананың сатылымы, қоймасы және ауысымдары',
      ky: 'Ресторандын сатуулары, кампасы жана нөөмөттөрү',
      uz: 'Restoran sotuvlari, ombori va smenalari',
      en: 'A restaurant’s sales, stock and shifts',
      tr: 'Restoranın satışları, stoku ve vardiyaları',
    },
    feeds: [SALES, STOCK, WASTE, SHIFTS, MENU],
    credentials: SERVER_LOGIN,
    historyYears: 4,
    limit: 2,
  },
  {
    id: 'iiko_cloud',
    title: brand('iiko Cloud'),
    category: 'pos',
    summary: {
      ru: 'Заказы доставки и меню',
      kk: 'Жеткізу тапсырыстары мен мәзір',
      ky: 'Жеткирүү буйрутмалары жана меню',
      uz: 'Yetkazish buyurtmalari va menyu',
      en: 'Delivery orders and the menu',
      tr: 'Teslimat siparişleri ve menü',
    },
    feeds: [SALES, MENU],
    credentials: API_KEY,
    historyYears: 2,
  },
  {
    id: 'rkeeper',
    title: brand('r_keeper'),
    category: 'pos',
    summary: {
      ru: 'Продажи ресторана',
      kk: 'Мейрамхана сатылымы',
      ky: 'Ресторандын сатуулары',
      uz: 'Restoran sotuvlari',
      en: 'A restaurant’s sales',
      tr: 'Restoranın satışları',
    },
    feeds: [SALES],
    soon: true,
  },
  {
    id: 'iikocard',
    title: brand('iikoCard'),
    category: 'crm',
    summary: {
      ru: 'Программа лояльности',
      kk: 'Адалдық бағдарламасы',
      ky: 'Лоялдуулук программасы',
      uz: 'Sodiqlik dasturi',
      en: 'The loyalty programme',
      tr: 'Sadakat programı',
    },
    feeds: [GUESTS],
    credentials: API_KEY,
    historyYears: 2,
    privateTo: 'mindal',
  },
  {
    id: 'qonaq',
    title: brand('Qonaq'),
    category: 'crm',
    summary: {
      ru: 'Брони и гости',
      kk: 'Броньдар мен қонақтар',
      ky: 'Брондор жана коноктор',
      uz: 'Bronlar va mehmonlar',
      en: 'Bookings and guests',
      tr: 'Rezervasyonlar ve misafirler',
    },
    feeds: [GUESTS],
    credentials: API_KEY,
    historyYears: 1,
  },
  {
    id: 'reviews_yandex',
    title: brand('Яндекс Карты'),
    category: 'reviews',
    summary: REVIEWS_SUMMARY,
    feeds: [REVIEWS],
    link: BRANCH,
    historyYears: 3,
  },
  {
    id: 'reviews_2gis',
    title: brand('2ГИС'),
    category: 'reviews',
    summary: REVIEWS_SUMMARY,
    feeds: [REVIEWS],
    link: BRANCH,
    historyYears: 3,
  },
  {
    id: 'meta_ads',
    title: brand('Meta Ads'),
    category: 'ads',
    summary: {
      ru: 'Расходы и результаты рекламы',
      kk: 'Жарнама шығыны мен нәтижелері',
      ky: 'Жарнаманын чыгымы жана натыйжасы',
      uz: 'Reklama xarajatlari va natijalari',
      en: 'Ad spend and results',
      tr: 'Reklam harcaması ve sonuçları',
    },
    feeds: [ADS],
    credentials: API_KEY,
    historyYears: 1,
  },
  {
    id: 'weather',
    title: {
      ru: 'Погода',
      kk: 'Ауа райы',
      ky: 'Аба ырайы',
      uz: 'Ob-havo',
      en: 'Weather',
      tr: 'Hava durumu',
    },
    category: 'context',
    summary: {
      ru: 'Объясняет спады и всплески продаж',
      kk: 'Сатылымның құлдырауы мен өсуін түсіндіреді',
      ky: 'Сатуунун азайышын жана өсүшүн түшүндүрөт',
      uz: 'Sotuv pasayishi va oʻsishini tushuntiradi',
      en: 'Explains dips and peaks in sales',
      tr: 'Satışlardaki iniş çıkışları açıklar',
    },
    feeds: [WEATHER],
    geo: true,
    historyYears: 4,
  },
  {
    id: 'gsheets',
    title: brand('Google Sheets'),
    category: 'tables',
    summary: {
      ru: 'Планы, бюджеты и ваши таблицы',
      kk: 'Жоспарлар, бюджеттер және кестелеріңіз',
      ky: 'Пландар, бюджеттер жана таблицаларыңыз',
      uz: 'Rejalar, byudjetlar va jadvallaringiz',
      en: 'Plans, budgets and your own tables',
      tr: 'Planlar, bütçeler ve tablolarınız',
    },
    feeds: [TABLES],
    custom: 'gsheets',
    limit: null,
  },
  {
    id: 'pgext',
    title: brand('PostgreSQL'),
    category: 'pg',
    summary: {
      ru: 'Таблицы вашей базы данных',
      kk: 'Дерекқорыңыздың кестелері',
      ky: 'Маалымат базаңыздын таблицалары',
      uz: 'Maʼlumotlar bazangiz jadvallari',
      en: 'Tables of your own database',
      tr: 'Veritabanınızın tabloları',
    },
    feeds: [TABLES],
    custom: 'pg',
    limit: null,
  },
  {
    id: 'onecdt',
    title: {
      ru: '1С (файл)',
      kk: '1С (файл)',
      ky: '1С (файл)',
      uz: '1C (fayl)',
      en: '1C (file)',
      tr: '1C (dosya)',
    },
    category: 'erp',
    summary: {
      ru: 'Учёт из файла .dt',
      kk: '.dt файлындағы есеп',
      ky: '.dt файлындагы эсеп',
      uz: '.dt faylidagi hisob',
      en: 'Accounting from a .dt file',
      tr: '.dt dosyasından muhasebe',
    },
    feeds: [{ ...STOCK, everyMinutes: 0 }],
  },
];

/**
 * Gives undefined for an unknown id, which callers must handle; sampleBindings drops the row in
 * that case. It applies neither soon nor privateTo, so iikocard is returned whoever asks, and a
 * caller that cares has to check those fields.
 */
export function systemOf(id: string): System | undefined {
  return SYSTEMS.find((system) => system.id === id);
}
