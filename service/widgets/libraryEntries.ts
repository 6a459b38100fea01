/*
 * Holds the library's text for each widget: a topic, a description in six languages and the data
 * sources it draws on. A small helper builds every entry and puts the point-of-sale source first,
 * so an entry names only what it needs beyond that. The sources are shared constants, and the list
 * of unconnected ones is made from the same constants, so ids can be matched between the two. The
 * table is built once, when the module loads, which is why the constants and the helper have to
 * stand above it. Both imports are types and leave nothing behind at run time.
 */
import type { Phrase } from '../language.ts';
import type { WidgetName } from './catalogue.ts';

/**
 * The helper adds this source to every entry, so it is never passed by hand; passing it as an
 * extra would list it twice. All entries refer to this same object, so a change made to it at run
 * time would show up in each of them.
 */
const IIKO = { id: 'iiko', title: 'iiko', category: 'pos' };
/**
 * Only the forecast entry adds this one, giving it two sources: the common one first, then the
 * weather. It is absent from the unconnected list, so it counts as connected for the sample
 * organisations.
 */
const WEATHER = { id: 'weather', title: 'Weather', category: 'context' };
/**
 * Only the entry for reviews adds this source. The id differs from the title, and it is the id
 * that has to stay stable, because the list of unconnected sources identifies sources by id and
 * not by title.
 */
const REVIEWS = { id: 'reviews_2gis', title: '2GIS', category: 'reviews' };
/**
 * Used by two entries, profit and staff, and one of the two ids in the unconnected list. Both of
 * those widgets therefore depend on a source that the sample organisations lack, even though their
 * common first source is connected.
 */
const BOOKS = { id: 'costbook', title: 'Costbook', category: 'erp' };
/**
 * Has no category, unlike the four sources above. The entries still accept it because their type
 * asks for an id and a title only. Staff is the one entry that uses it, after the book source, so
 * that entry ends up with three sources.
 */
const SHIFTS = { id: 'shiftbook', title: 'Shiftbook' };

/** The sample organisations have connected every source but these. */
export const UNCONNECTED_SOURCES = [BOOKS.id, SHIFTS.id];

/**
 * The source type leaves out category. The constants that carry one still fit, since TypeScript
 * checks for surplus properties only on object literals written in place, and the property stays
 * on the object at run time. The topic is a plain string, so entries belong to the same topic only
 * when they spell it identically.
 */
type Entry = { topic: string; sources: { id: string; title: string }[]; description: Phrase };

/**
 * Collects any number of further sources after the description and places them behind the common
 * one. With none, as for revenue, the list holds one source; for staff, which passes two, it holds
 * three in the order given. Each call makes a new array, so adding to the list of one entry leaves
 * the others alone, although the source objects inside are shared.
 */
const entry = (topic: string, description: Phrase, ...more: Entry['sources']): Entry => ({
  topic,
  description,
  sources: [IIKO, ...more],
});

/** What the widget library says about each widget. */
export const LIBRARY_ENTRIES: Record<WidgetName, Entry> = {
  revenue: entry('revenue', {
    ru: 'Выручка, чеки и гости в сравнении с прошлым периодом.',
    kk: 'Түсім, чектер және қонақтар өткен кезеңмен салыстырғанда.',
    ky: 'Киреше, чектер жана коноктор мурунку мезгилге салыштырмалуу.',
    uz: 'Tushum, cheklar va mehmonlar oldingi davrga nisbatan.',
    en: 'Revenue, checks and guests against the period before.',
    tr: 'Önceki döneme göre ciro, fişler ve misafirler.',
  }),
  venues: entry('revenue', {
    ru: 'Какие точки растут, а какие отстают.',
    kk: 'Қай нүктелер өсіп, қайсысы артта қалып жатыр.',
    ky: 'Кайсы объекттер өсүп, кайсылары артта калууда.',
    uz: 'Qaysi nuqtalar oʻsmoqda, qaysilari ortda qolmoqda.',
    en: 'Which locations grow and which fall behind.',
    tr: 'Hangi lokasyonlar büyüyor, hangileri geride kalıyor.',
  }),
  hours: entry('revenue', {
    ru: 'Когда приходит больше всего заказов.',
    kk: 'Тапсырыс ең көп түсетін уақыт.',
    ky: 'Буйрутмалар эң көп түшкөн убакыт.',
    uz: 'Buyurtmalar eng koʻp tushadigan vaqt.',
    en: 'When the most orders come in.',
    tr: 'En çok siparişin geldiği saatler.',
  }),
  plan: entry('revenue', {
    ru: 'Сколько осталось до плана.',
    kk: 'Жоспарға дейін қанша қалды.',
    ky: 'Планга чейин канча калды.',
    uz: 'Rejagacha qancha qoldi.',
    en: 'How far there is to go to the target.',
    tr: 'Hedefe ne kadar kaldı.',
  }),
  bill: entry('revenue', {
    ru: 'Как меняется средний чек по точкам.',
    kk: 'Нүктелер бойынша орташа чек қалай өзгереді.',
    ky: 'Объекттер боюнча орточо чек кандай өзгөрөт.',
    uz: 'Nuqtalar boʻyicha oʻrtacha chek qanday oʻzgaradi.',
    en: 'How the average check changes at each location.',
    tr: 'Ortalama fiş lokasyonlarda nasıl değişiyor.',
  }),
  forecast: entry(
    'revenue',
    {
      ru: 'Ожидаемая выручка с учётом погоды.',
      kk: 'Ауа райын ескергендегі күтілетін түсім.',
      ky: 'Аба ырайын эске алганда күтүлгөн киреше.',
      uz: 'Ob-havoni hisobga olgan holda kutilayotgan tushum.',
      en: 'Expected revenue, given the weather.',
      tr: 'Hava durumuna göre beklenen ciro.',
    },
    WEATHER,
  ),
  bestsellers: entry('menu', {
    ru: 'Что покупают чаще всего.',
    kk: 'Ең жиі не сатып алады.',
    ky: 'Эң көп эмне сатып алышат.',
    uz: 'Eng koʻp nima sotib olinadi.',
    en: 'What people buy most often.',
    tr: 'En çok ne satın alınıyor.',
  }),
  groups: entry('menu', {
    ru: 'Вклад каждой категории в продажи.',
    kk: 'Әр санаттың сатылымға үлесі.',
    ky: 'Ар бир категориянын сатуудагы үлүшү.',
    uz: 'Har bir toifaning sotuvdagi ulushi.',
    en: 'What each category adds to sales.',
    tr: 'Her kategorinin satışlardaki payı.',
  }),
  movers: entry('menu', {
    ru: 'Позиции, которые резко выросли или упали.',
    kk: 'Күрт өскен немесе төмендеген позициялар.',
    ky: 'Кескин өскөн же төмөндөгөн позициялар.',
    uz: 'Keskin oʻsgan yoki tushgan pozitsiyalar.',
    en: 'Items that rose or fell sharply.',
    tr: 'Hızla yükselen veya düşen ürünler.',
  }),
  profit: entry(
    'finance',
    {
      ru: 'Что остаётся от выручки после расходов.',
      kk: 'Шығындардан кейін түсімнен не қалады.',
      ky: 'Чыгымдардан кийин кирешеден эмне калат.',
      uz: 'Xarajatlardan keyin tushumdan nima qoladi.',
      en: 'What is left of revenue after costs.',
      tr: 'Giderlerden sonra cirodan ne kalıyor.',
    },
    BOOKS,
  ),
  losses: entry('finance', {
    ru: 'Скидки, возвраты и отмены.',
    kk: 'Жеңілдіктер, қайтарулар және бас тартулар.',
    ky: 'Арзандатуулар, кайтаруулар жана жокко чыгаруулар.',
    uz: 'Chegirmalar, qaytarishlar va bekor qilishlar.',
    en: 'Discounts, refunds and voids.',
    tr: 'İndirimler, iadeler ve iptaller.',
  }),
  stock: entry('purchases', {
    ru: 'На сколько дней хватит запасов.',
    kk: 'Қор неше күнге жетеді.',
    ky: 'Кор канча күнгө жетет.',
    uz: 'Zaxira necha kunga yetadi.',
    en: 'How many days the stock will last.',
    tr: 'Stok kaç gün yeter.',
  }),
  waste: entry('purchases', {
    ru: 'Что и почему списывают.',
    kk: 'Не және неге есептен шығарылады.',
    ky: 'Эмне жана эмне үчүн эсептен чыгарылат.',
    uz: 'Nima va nega hisobdan chiqariladi.',
    en: 'What is written off, and why.',
    tr: 'Ne, neden zayi yazılıyor.',
  }),
  guests: entry('guests', {
    ru: 'Новые и постоянные гости.',
    kk: 'Жаңа және тұрақты қонақтар.',
    ky: 'Жаңы жана туруктуу коноктор.',
    uz: 'Yangi va doimiy mehmonlar.',
    en: 'New and returning guests.',
    tr: 'Yeni ve sürekli misafirler.',
  }),
  reviews: entry(
    'guests',
    {
      ru: 'Оценки и свежие отзывы.',
      kk: 'Бағалар мен соңғы пікірлер.',
      ky: 'Баалар жана акыркы пикирлер.',
      uz: 'Baholar va soʻnggi sharhlar.',
      en: 'Ratings and the latest reviews.',
      tr: 'Puanlar ve son yorumlar.',
    },
    REVIEWS,
  ),
  staff: entry(
    'team',
    {
      ru: 'Продажи сотрудников за смену.',
      kk: 'Қызметкерлердің ауысымдағы сатылымы.',
      ky: 'Кызматкерлердин нөөмөттөгү сатуулары.',
      uz: 'Xodimlarning smenadagi sotuvi.',
      en: 'Sales per employee and shift.',
      tr: 'Çalışan ve vardiya başına satışlar.',
    },
    BOOKS,
    SHIFTS,
  ),
  channels: entry('operations', {
    ru: 'Зал, навынос и доставка.',
    kk: 'Зал, өзімен алып кету және жеткізу.',
    ky: 'Зал, алып кетүү жана жеткирүү.',
    uz: 'Zal, olib ketish va yetkazish.',
    en: 'Dine-in, takeaway and delivery.',
    tr: 'Salon, gel-al ve teslimat.',
  }),
  delivery: entry('operations', {
    ru: 'Заказы и время в пути.',
    kk: 'Тапсырыстар және жолдағы уақыт.',
    ky: 'Буйрутмалар жана жолдогу убакыт.',
    uz: 'Buyurtmalar va yoʻldagi vaqt.',
    en: 'Orders and time on the road.',
    tr: 'Siparişler ve yolda geçen süre.',
  }),
  speed: entry('operations', {
    ru: 'Сколько гость ждёт заказ.',
    kk: 'Қонақ тапсырысты қанша күтеді.',
    ky: 'Конок буйрутманы канча күтөт.',
    uz: 'Mehmon buyurtmani qancha kutadi.',
    en: 'How long a guest waits for an order.',
    tr: 'Misafir siparişini ne kadar bekliyor.',
  }),
  heat: entry('operations', {
    ru: 'Загрузка по дням и часам.',
    kk: 'Күндер мен сағаттар бойынша жүктеме.',
    ky: 'Күндөр жана сааттар боюнча жүктөм.',
    uz: 'Kunlar va soatlar boʻyicha bandlik.',
    en: 'How busy each day and hour is.',
    tr: 'Gün ve saatlere göre yoğunluk.',
  }),
};
