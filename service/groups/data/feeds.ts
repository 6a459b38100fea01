/*
 * Defines the data sets that the system catalogue in systems.ts hands out as the feeds of its
 * entries. Each constant pairs texts in six languages with a kind and an interval in minutes. The
 * same object is shared by the systems that list it, so a change here reaches all of them, and
 * code that needs a variant must copy it, as the onecdt entry does. The kind matters beyond
 * display: reloads.ts leaves out snapshot feeds when it names the streams of a nightly
 * reconciliation. It is a plain string, so the compiler does not catch a misspelt one, which would
 * count as a non-snapshot.
 */
import type { Phrase } from '../../language.ts';

/** A data set that a system delivers. */
export type Feed = { title: Phrase; summary: Phrase; kind: string; everyMinutes: number };

/**
 * Shared by iiko, iiko_cloud and rkeeper. Its interval of 15 minutes is the shortest among these
 * feeds.
 */
export const SALES: Feed = {
  title: {
    ru: 'Продажи',
    kk: 'Сатылымдар',
    ky: 'Сатуулар',
    uz: 'Sotuvlar',
    en: 'Sales',
    tr: 'Satışlar',
  },
  summary: {
    ru: 'Чеки, позиции, скидки и оплаты',
    kk: 'Чектер, позициялар, жеңілдіктер мен төлемдер',
    ky: 'Чектер, позициялар, арзандатуулар жана төлөмдөр',
    uz: 'Cheklar, pozitsiyalar, chegirmalar va toʻlovlar',
    en: 'Receipts, items, discounts and payments',
    tr: 'Fişler, ürünler, indirimler ve ödemeler',
  },
  kind: 'daily',
  everyMinutes: 15,
};

/**
 * A snapshot, so it is left out of reconciliation streams. The onecdt system lists a copy of it
 * with everyMinutes set to 0.
 */
export const STOCK: Feed = {
  title: {
    ru: 'Остатки',
    kk: 'Қалдықтар',
    ky: 'Калдыктар',
    uz: 'Qoldiqlar',
    en: 'Stock',
    tr: 'Stok',
  },
  summary: {
    ru: 'Товары на складах',
    kk: 'Қоймадағы тауарлар',
    ky: 'Кампадагы товарлар',
    uz: 'Ombordagi tovarlar',
    en: 'Goods in the stores',
    tr: 'Depodaki ürünler',
  },
  kind: 'snapshot',
  everyMinutes: 60,
};

/**
 * Being accumulated and not a snapshot, it does appear among the reconciliation streams of iiko,
 * with sales and shifts.
 */
export const WASTE: Feed = {
  title: {
    ru: 'Списания',
    kk: 'Есептен шығару',
    ky: 'Эсептен чыгаруулар',
    uz: 'Hisobdan chiqarishlar',
    en: 'Write-offs',
    tr: 'Zayiatlar',
  },
  summary: {
    ru: 'Акты списания с причинами',
    kk: 'Себептері көрсетілген актілер',
    ky: 'Себептери көрсөтүлгөн актылар',
    uz: 'Sabablari koʻrsatilgan dalolatnomalar',
    en: 'Write-offs with their reasons',
    tr: 'Nedenleriyle zayiat kayıtları',
  },
  kind: 'accumulated',
  everyMinutes: 1440,
};

/**
 * Listed by iiko alone, as one of its three feeds that are not snapshots.
 */
export const SHIFTS: Feed = {
  title: {
    ru: 'Смены',
    kk: 'Ауысымдар',
    ky: 'Нөөмөттөр',
    uz: 'Smenalar',
    en: 'Shifts',
    tr: 'Vardiyalar',
  },
  summary: {
    ru: 'Явки сотрудников',
    kk: 'Қызметкерлердің келуі',
    ky: 'Кызматкерлердин келиши',
    uz: 'Xodimlar davomati',
    en: 'Staff attendance',
    tr: 'Personel devamı',
  },
  kind: 'daily',
  everyMinutes: 120,
};

/**
 * A snapshot like stock, so a binding to iiko_cloud, which has sales and this, reports sales as
 * its one stream.
 */
export const MENU: Feed = {
  title: { ru: 'Меню', kk: 'Мәзір', ky: 'Меню', uz: 'Menyu', en: 'Menu', tr: 'Menü' },
  summary: {
    ru: 'Блюда, цены и себестоимость',
    kk: 'Тағамдар, бағалар және өзіндік құн',
    ky: 'Тамактар, баалар жана өздүк нарк',
    uz: 'Taomlar, narxlar va tannarx',
    en: 'Dishes, prices and costs',
    tr: 'Yemekler, fiyatlar ve maliyetler',
  },
  kind: 'snapshot',
  everyMinutes: 1440,
};

/**
 * Both review systems list this same object, so their stream titles match.
 */
export const REVIEWS: Feed = {
  title: {
    ru: 'Отзывы',
    kk: 'Пікірлер',
    ky: 'Пикирлер',
    uz: 'Sharhlar',
    en: 'Reviews',
    tr: 'Yorumlar',
  },
  summary: {
    ru: 'Тексты, оценки и ответы',
    kk: 'Мәтіндер, бағалар мен жауаптар',
    ky: 'Тексттер, баалар жана жооптор',
    uz: 'Matnlar, baholar va javoblar',
    en: 'Texts, ratings and replies',
    tr: 'Metinler, puanlar ve yanıtlar',
  },
  kind: 'accumulated',
  everyMinutes: 360,
};

/**
 * The one feed of the weather system, which asks for neither credentials nor a link.
 */
export const WEATHER: Feed = {
  title: {
    ru: 'Погода по дням',
    kk: 'Күнделікті ауа райы',
    ky: 'Күнүмдүк аба ырайы',
    uz: 'Kunlik ob-havo',
    en: 'Daily weather',
    tr: 'Günlük hava durumu',
  },
  summary: {
    ru: 'Температура и осадки',
    kk: 'Температура мен жауын-шашын',
    ky: 'Температура жана жаан-чачын',
    uz: 'Harorat va yogʻingarchilik',
    en: 'Temperature and rain',
    tr: 'Sıcaklık ve yağış',
  },
  kind: 'daily',
  everyMinutes: 180,
};

/**
 * The one feed of meta_ads; its daily kind puts it into reconciliation streams.
 */
export const ADS: Feed = {
  title: {
    ru: 'Кампании',
    kk: 'Науқандар',
    ky: 'Өнөктүктөр',
    uz: 'Kampaniyalar',
    en: 'Campaigns',
    tr: 'Kampanyalar',
  },
  summary: {
    ru: 'Расходы, показы и клики',
    kk: 'Шығындар, көрсетілімдер мен басулар',
    ky: 'Чыгымдар, көрсөтүүлөр жана басуулар',
    uz: 'Xarajatlar, koʻrsatuvlar va bosishlar',
    en: 'Spend, impressions and clicks',
    tr: 'Harcama, gösterim ve tıklamalar',
  },
  kind: 'daily',
  everyMinutes: 360,
};

/**
 * The one feed with the journal kind, shared by iikocard and qonaq. It passes the not-a-snapshot
 * test and so counts as a stream.
 */
export const GUESTS: Feed = {
  title: {
    ru: 'Гости',
    kk: 'Қонақтар',
    ky: 'Коноктор',
    uz: 'Mehmonlar',
    en: 'Guests',
    tr: 'Misafirler',
  },
  summary: {
    ru: 'Карты, бонусы и визиты',
    kk: 'Карталар, бонустар мен келулер',
    ky: 'Карталар, бонустар жана келүүлөр',
    uz: 'Kartalar, bonuslar va tashriflar',
    en: 'Cards, bonuses and visits',
    tr: 'Kartlar, puanlar ve ziyaretler',
  },
  kind: 'journal',
  everyMinutes: 60,
};

/**
 * Stands for whatever tables a gsheets or pgext binding holds. As it is their one feed and a
 * snapshot, those bindings report an empty list of streams.
 */
export const TABLES: Feed = {
  title: {
    ru: 'Таблицы',
    kk: 'Кестелер',
    ky: 'Таблицалар',
    uz: 'Jadvallar',
    en: 'Tables',
    tr: 'Tablolar',
  },
  summary: {
    ru: 'Выбранные при подключении',
    kk: 'Қосу кезінде таңдалғандар',
    ky: 'Туташтырууда тандалгандар',
    uz: 'Ulashda tanlanganlar',
    en: 'Those chosen when connecting',
    tr: 'Bağlanırken seçilenler',
  },
  kind: 'snapshot',
  everyMinutes: 60,
};
