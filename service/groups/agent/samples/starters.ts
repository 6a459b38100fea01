/*
 * Supplies the texts that offer a user something to ask the agent: fixed suggestions, fixed goals
 * with their questions, and a few starters computed from the business's own figures. Only focusOf
 * does any work; for each language it loads the figures of a period, reads some values from them
 * and puts these into the templates of FOCUS. SUGGESTIONS and GOALS are plain data without
 * placeholders, so they are the same for every business. All of them share one shape, a pair of
 * strings per language, in which the order of the two strings matters.
 */
import type { StarterKind } from '../../../../src/api/agent/starters.ts';
import { periodOf } from '../../../analyst/question.ts';
import type { Figures } from '../../../figures/figures.ts';
import { lastPeriod, type RequestedPeriod } from '../../../figures/period.ts';
import { sum, type VenueDay } from '../../../figures/venueDay.ts';
import { figuresOfTrade } from '../../../figures/writtenFrom.ts';
import { createFormatter, type Formatter } from '../../../formatter.ts';
import { fill, inEveryLanguage, say, type Localized, type Phrase } from '../../../language.ts';
import { growth, growthOf, ofVenue, type Compared } from '../../../widgets/compare.ts';
import { discounts } from '../../../widgets/sales/losses.ts';
import { nameOf, type Business } from './releases.ts';

/**
 * The pair is positional and both halves are plain strings, so the compiler can't notice if they
 * are swapped. In SUGGESTIONS it is label and prompt, in FOCUS question and caption.
 */
type TwoTexts = Localized<[string, string]>;

/** A chip's label and its prompt. */
export const SUGGESTIONS: TwoTexts[] = [
  {
    ru: ['Какая точка впереди?', 'Сравни точки за месяц'],
    kk: ['Қай нүкте алда?', 'Осы айда нүктелерді салыстыр'],
    ky: ['Кайсы объект алдыда?', 'Бул айда объекттерди салыштыр'],
    uz: ['Qaysi nuqta oldinda?', 'Bu oyda nuqtalarni solishtir'],
    en: ['Which location leads?', 'Compare the locations for this month'],
    tr: ['Hangi lokasyon önde?', 'Bu ay lokasyonları karşılaştır'],
  },
  {
    ru: ['Что берут чаще всего?', 'Какие блюда вчера брали чаще всего?'],
    kk: ['Не жақсы сатылады?', 'Кеше не жақсы сатылды?'],
    ky: ['Эмне жакшы сатылат?', 'Кечээ эмне жакшы сатылды?'],
    uz: ['Nima koʻp sotiladi?', 'Kecha nima eng koʻp sotildi?'],
    en: ['What sells best?', 'What sold best yesterday?'],
    tr: ['En çok ne satıyor?', 'Dün en çok satan neydi?'],
  },
  {
    ru: ['Что говорят гости?', 'Что гости писали в отзывах за месяц?'],
    kk: ['Қонақтар не дейді?', 'Осы айда пікірлерде не жазды?'],
    ky: ['Коноктор эмне дейт?', 'Бул айда пикирлерде эмне жазышты?'],
    uz: ['Mehmonlar nima deydi?', 'Bu oyda sharhlarda nima yozishdi?'],
    en: ['What do guests say?', 'What did guests write in reviews this month?'],
    tr: ['Misafirler ne diyor?', 'Bu ay yorumlarda neler yazıldı?'],
  },
];

/** A question and why it is worth asking, from the same figures as the analyst's answer to it. */
export function focusOf(org: Business, now: number): { kind: StarterKind; texts: TwoTexts }[] {
  // These two pick a number from one day of one venue. They are handed to `growth`, `growthOf` and
  // `sum`, which do the adding up, so they must return plain amounts and not averages.
  const revenue = (day: VenueDay) => day.revenue;
  const checks = (day: VenueDay) => day.checks;

  // Turns one template pair into finished texts. `read` picks the values from the figures, so each
  // starter differs only in its template, its period and its reader. The values are keyed by
  // placeholder name, and an undefined one is allowed for a business without venues.
  const filled = (
    texts: TwoTexts,
    asked: RequestedPeriod,
    read: (figures: Figures, formatter: Formatter) => Record<string, string | undefined>,
  ) =>
    inEveryLanguage((language): [string, string] => {
      // Inside the language callback because the figures and the formatter both depend on the
      // language. The figures are therefore read again for every language, which is worth knowing
      // before adding a starter with a long period.
      const figures = figuresOfTrade(org.trade, asked, now, language);
      const values = read(figures, createFormatter(language));
      const [question, caption] = say(texts, language);
      // Both halves get the same values, though each may use only some of them: for `bill` the
      // question takes `{place}` and the caption takes `{change}`.
      return [fill(question, values), fill(caption, values)];
    });

  /** The venue whose measure changed the most. */
  const furthest =
    (measure: (here: Compared) => number) =>
    (figures: Figures, { change }: Formatter) => {
      // `furthest` takes a measure and gives back a reader that fits `filled`. Each venue is
      // measured on its own figures through `ofVenue`, and the sort ignores the sign: with -0.15,
      // +0.09 and +0.02 the venue with -0.15 wins. Venues with equal changes keep the order they
      // have in the figures, as the sort is stable.
      const [found] = figures.venues
        .map((venue) => ({ venue, share: measure(ofVenue(figures, venue.pointId)) }))
        .sort((a, b) => Math.abs(b.share) - Math.abs(a.share));
      // `change` gets the signed share, so the reader still sees whether the venue rose or fell.
      // Both values are undefined when there are no venues. The name goes through `nameOf`, so a
      // venue is called the same here as in the releases.
      return { place: nameOf(org, found?.venue), change: found && change(found.share) };
    };

  // Shared by the bill and revenue starters, so both compare the same days. It comes from the
  // analyst's own period logic, which keeps the caption in step with the answer to the question.
  // The captions say "in a week" as fixed text, so another period here needs other words in FOCUS.
  const byDefault = periodOf('', now);
  // The first two starters differ only in their measure: revenue set against the number of checks
  // for the average check, and revenue alone. They may therefore name two different venues. The
  // third covers the whole business for the last day, because its caption speaks of yesterday:
  // discounts of 12,000 on revenue of 400,000 give 0.03, shown as a percentage. The 3% in its
  // question is wording and is not compared with that share, so this starter is offered whatever
  // the share is.
  return [
    {
      kind: 'question',
      texts: filled(
        FOCUS.bill,
        byDefault,
        furthest((here) => growthOf(here, revenue, checks)),
      ),
    },
    {
      kind: 'question',
      texts: filled(
        FOCUS.revenue,
        byDefault,
        furthest((here) => growth(here, revenue)),
      ),
    },
    {
      kind: 'assignment',
      texts: filled(FOCUS.discounts, lastPeriod('day', now), (figures, { percent }) => ({
        share: percent(discounts(figures) / sum(figures.days, revenue)),
      })),
    },
  ];
}

/**
 * Declared below focusOf, which works because the function reads it only when called. A call to
 * focusOf while this module is still loading, from above this line, would throw. Each key needs a
 * reader that supplies its placeholders: `{place}` and `{change}` for bill and revenue, `{share}`
 * for discounts. A placeholder must be spelt the same in all languages, as the types see only
 * strings.
 */
const FOCUS = {
  bill: {
    ru: ['Что со средним чеком в {place}?', '{change} за неделю'],
    kk: ['{place}: орташа чек қалай өзгерді?', 'Бір аптада {change}'],
    ky: ['{place}: орточо чек кандай өзгөрдү?', 'Бир аптада {change}'],
    uz: ['{place}: oʻrtacha chek qanday oʻzgardi?', 'Bir haftada {change}'],
    en: ['How is the average check at {place} changing?', '{change} in a week'],
    tr: ['{place}: ortalama fiş nasıl değişti?', 'Bir haftada {change}'],
  },
  revenue: {
    ru: ['От чего зависит выручка в {place}?', '{change} за неделю'],
    kk: ['{place}: түсімге не әсер етті?', 'Бір аптада {change}'],
    ky: ['{place}: кирешеге эмне таасир этти?', 'Бир аптада {change}'],
    uz: ['{place}: tushumga nima taʼsir qildi?', 'Bir haftada {change}'],
    en: ['What moves revenue at {place}?', '{change} in a week'],
    tr: ['{place}: ciroyu ne etkiledi?', 'Bir haftada {change}'],
  },
  discounts: {
    ru: ['Сообщай, если скидки превысят 3 % выручки', 'Вчера было {share}'],
    kk: ['Жеңілдіктер түсімнің 3 %-ынан асса, хабарла', 'Кеше {share} болды'],
    ky: ['Арзандатуулар кирешенин 3 %ынан ашса, кабарла', 'Кечээ {share} болгон'],
    uz: ['Chegirmalar tushumning 3 % idan oshsa, xabar ber', 'Kecha {share} edi'],
    en: ['Tell me if discounts exceed 3% of revenue', 'Yesterday they were {share}'],
    tr: ['İndirimler cironun %3’ünü aşarsa haber ver', 'Dün {share} idi'],
  },
} satisfies Record<string, TwoTexts>;

/**
 * One aim of the business together with the questions that serve it. `title` is a single text per
 * language, while a question holds a pair.
 */
type Goal = {
  id: string;
  /**
   * `icon` and `palette` are plain strings, so a misspelt name compiles; whoever draws the goal
   * has to know the names used in GOALS.
   */
  icon: string;
  palette: string;
  title: Phrase;
  /**
   * `partial` sits beside the language keys in the same object. Code that walks the keys of a
   * question will meet it too, so look texts up by language instead. It is optional, and entries
   * that don't set it leave it out rather than storing false.
   */
  questions: (TwoTexts & { partial?: boolean })[];
};

/**
 * The first string of a question is the question itself, the second narrows it down, say by a
 * period, a comparison or a grouping. Spans such as "the last 3 months" are part of the wording
 * and aren't computed. The ids are distinct within the list and should stay so if goals are looked
 * up by id. A new question needs its pair in every language, or the type check fails.
 */
export const GOALS: Goal[] = [
  {
    id: 'revenue',
    icon: 'chart',
    palette: 'blue',
    title: {
      ru: 'Поднять выручку',
      kk: 'Түсімді өсіру',
      ky: 'Кирешени өстүрүү',
      uz: 'Tushumni oshirish',
      en: 'Grow revenue',
      tr: 'Ciroyu artırmak',
    },
    questions: [
      {
        ru: ['В какие часы мы недозарабатываем', 'Сравни часы с лучшей неделей'],
        kk: ['Қай сағаттарда түсім аз', 'Сағаттарды ең жақсы аптамен салыстыр'],
        ky: ['Кайсы сааттарда киреше аз', 'Сааттарды эң мыкты апта менен салыштыр'],
        uz: ['Qaysi soatlarda tushum kam', 'Soatlarni eng yaxshi hafta bilan solishtir'],
        en: ['Which hours earn too little', 'Compare the hours with our best week'],
        tr: ['Hangi saatler az kazandırıyor', 'Saatleri en iyi haftamızla karşılaştır'],
      },
      {
        ru: ['Какой ресторан растёт быстрее', 'Возьми последние 3 месяца'],
        kk: ['Қай мейрамхана жылдам өсуде', 'Соңғы 3 айды ал'],
        ky: ['Кайсы ресторан тез өсүүдө', 'Акыркы 3 айды ал'],
        uz: ['Qaysi restoran tezroq oʻsmoqda', 'Oxirgi 3 oyni ol'],
        en: ['Which restaurant grows fastest', 'Take the last 3 months'],
        tr: ['En hızlı hangi restoran büyüyor', 'Son 3 ayı al'],
      },
      {
        ru: ['Выполним ли план месяца', 'Дай прогноз по каждому ресторану'],
        kk: ['Ай жоспарын орындаймыз ба', 'Әр мейрамханаға болжам бер'],
        ky: ['Айдын планын аткарабызбы', 'Ар бир ресторанга божомол бер'],
        uz: ['Oy rejasini bajaramizmi', 'Har bir restoranga prognoz ber'],
        en: ['Will we meet this month’s plan', 'Forecast each restaurant'],
        tr: ['Bu ayın hedefini tutturur muyuz', 'Her restoran için tahmin yap'],
      },
      {
        ru: ['Что поднимает средний чек', 'Разбери напитки, десерты и закуски'],
        kk: ['Орташа чекті не көтереді', 'Сусындарды, десерттерді және тіскебасарларды талда'],
        ky: ['Орточо чекти эмне көтөрөт', 'Суусундуктарды, десерттерди жана шам-шумду талда'],
        uz: ['Oʻrtacha chekni nima oshiradi', 'Ichimlik, desert va gazaklarni tahlil qil'],
        en: ['What lifts the average check', 'Look at drinks, desserts and starters'],
        tr: ['Ortalama fişi ne yükseltiyor', 'İçeceklere, tatlılara ve başlangıçlara bak'],
      },
      {
        ru: ['Окупаются ли скидки', 'Сравни чеки со скидкой и без'],
        kk: ['Жеңілдіктер өзін ақтай ма', 'Жеңілдігі бар және жоқ чектерді салыстыр'],
        ky: ['Арзандатуулар өзүн актайбы', 'Арзандатуусу бар жана жок чектерди салыштыр'],
        uz: ['Chegirmalar oʻzini oqlaydimi', 'Chegirmali va chegirmasiz cheklarni solishtir'],
        en: ['Do discounts pay off', 'Compare checks with and without them'],
        tr: ['İndirimler karşılığını veriyor mu', 'İndirimli ve indirimsiz fişleri karşılaştır'],
      },
      {
        partial: true,
        ru: ['Как погода влияет на выручку', 'Сравни дождливые и ясные дни'],
        kk: ['Ауа райы түсімге қалай әсер етеді', 'Жаңбырлы және ашық күндерді салыстыр'],
        ky: ['Аба ырайы кирешеге кандай таасир этет', 'Жаанчыл жана ачык күндөрдү салыштыр'],
        uz: ['Ob-havo tushumga qanday taʼsir qiladi', 'Yomgʻirli va ochiq kunlarni solishtir'],
        en: ['How does weather affect revenue', 'Compare rainy and clear days'],
        tr: ['Hava durumu ciroyu nasıl etkiliyor', 'Yağmurlu ve açık günleri karşılaştır'],
      },
    ],
  },
  {
    id: 'menu',
    icon: 'dish',
    palette: 'amber',
    title: {
      ru: 'Улучшить меню',
      kk: 'Мәзірді жақсарту',
      ky: 'Менюну жакшыртуу',
      uz: 'Menyuni yaxshilash',
      en: 'Improve the menu',
      tr: 'Menüyü iyileştirmek',
    },
    questions: [
      {
        ru: ['Какие блюда приносят больше всего', 'Учти себестоимость'],
        kk: ['Қай тағамдар ең көп пайда әкеледі', 'Өзіндік құнын ескер'],
        ky: ['Кайсы тамактар эң көп пайда берет', 'Өздүк наркын эске ал'],
        uz: ['Qaysi taomlar eng koʻp foyda keltiradi', 'Tannarxni hisobga ol'],
        en: ['Which dishes earn the most', 'Take their cost into account'],
        tr: ['En çok hangi yemekler kazandırıyor', 'Maliyetlerini hesaba kat'],
      },
      {
        ru: ['Что заказывают вместе', 'Предложи 3 комбо'],
        kk: ['Нені бірге алады', '3 комбо ұсын'],
        ky: ['Эмнени чогуу алышат', '3 комбо сунушта'],
        uz: ['Nimalar birga buyurtma qilinadi', '3 ta kombo taklif qil'],
        en: ['What is ordered together', 'Suggest 3 combos'],
        tr: ['Neler birlikte sipariş ediliyor', '3 menü öner'],
      },
      {
        partial: true,
        ru: ['Где пора поднять цену', 'Найди блюда с упавшей наценкой'],
        kk: ['Бағаны қайда көтеру керек', 'Үстемесі азайған тағамдарды тап'],
        ky: ['Бааны кайда көтөрүү керек', 'Үстөгү азайган тамактарды тап'],
        uz: ['Narxni qayerda oshirish kerak', 'Ustamasi kamaygan taomlarni top'],
        en: ['Where should prices go up', 'Find dishes whose margin has fallen'],
        tr: ['Fiyatlar nerede artmalı', 'Kâr marjı düşen yemekleri bul'],
      },
    ],
  },
  {
    id: 'losses',
    icon: 'shield',
    palette: 'coral',
    title: {
      ru: 'Сократить потери',
      kk: 'Шығынды азайту',
      ky: 'Жоготууларды азайтуу',
      uz: 'Yoʻqotishlarni kamaytirish',
      en: 'Cut losses',
      tr: 'Kayıpları azaltmak',
    },
    questions: [
      {
        ru: ['Кто чаще удаляет заказы', 'Покажи по кассирам и сменам'],
        kk: ['Тапсырыстарды кім жиі жояды', 'Кассирлер мен ауысымдар бойынша көрсет'],
        ky: ['Буйрутмаларды ким көп өчүрөт', 'Кассирлер жана нөөмөттөр боюнча көрсөт'],
        uz: ['Buyurtmalarni kim koʻp oʻchiradi', 'Kassirlar va smenalar boʻyicha koʻrsat'],
        en: ['Who deletes orders most often', 'Show cashiers and shifts'],
        tr: ['Siparişleri en çok kim siliyor', 'Kasiyerlere ve vardiyalara göre göster'],
      },
      {
        ru: ['Что мы списываем больше всего', 'Посчитай в деньгах за месяц'],
        kk: ['Нені ең көп есептен шығарамыз', 'Ай бойынша ақшамен есепте'],
        ky: ['Эмнени эң көп эсептен чыгарабыз', 'Ай боюнча акча менен эсепте'],
        uz: ['Nimani eng koʻp hisobdan chiqaramiz', 'Oy boʻyicha pulda hisobla'],
        en: ['What do we write off most', 'Count it in money for the month'],
        tr: ['En çok neyi zayi ediyoruz', 'Ay için para olarak hesapla'],
      },
    ],
  },
  {
    id: 'guests',
    icon: 'star',
    palette: 'green',
    title: {
      ru: 'Вернуть гостей',
      kk: 'Қонақтарды қайтару',
      ky: 'Конокторду кайтаруу',
      uz: 'Mehmonlarni qaytarish',
      en: 'Bring guests back',
      tr: 'Misafirleri geri kazanmak',
    },
    questions: [
      {
        ru: ['На что жалуются гости', 'Сгруппируй отзывы за месяц'],
        kk: ['Қонақтар неге шағымданады', 'Осы айдың пікірлерін топтастыр'],
        ky: ['Коноктор эмнеге нааразы', 'Бул айдын пикирлерин топто'],
        uz: ['Mehmonlar nimadan shikoyat qiladi', 'Shu oy sharhlarini guruhla'],
        en: ['What do guests complain about', 'Group this month’s reviews'],
        tr: ['Misafirler neden şikâyet ediyor', 'Bu ayın yorumlarını grupla'],
      },
      {
        partial: true,
        ru: ['Сколько гостей приходит снова', 'Сравни рестораны'],
        kk: ['Қанша қонақ қайта келеді', 'Мейрамханаларды салыстыр'],
        ky: ['Канча конок кайра келет', 'Ресторандарды салыштыр'],
        uz: ['Qancha mehmon qayta keladi', 'Restoranlarni solishtir'],
        en: ['How many guests return', 'Compare the restaurants'],
        tr: ['Kaç misafir yeniden geliyor', 'Restoranları karşılaştır'],
      },
    ],
  },
  {
    id: 'team',
    icon: 'flag',
    palette: 'violet',
    title: {
      ru: 'Усилить команду',
      kk: 'Команданы күшейту',
      ky: 'Команданы күчөтүү',
      uz: 'Jamoani kuchaytirish',
      en: 'Strengthen the team',
      tr: 'Ekibi güçlendirmek',
    },
    questions: [
      {
        ru: ['Кому из официантов нужна помощь', 'Сравни чек и скорость'],
        kk: ['Қай даяшыға көмек керек', 'Чек пен жылдамдықты салыстыр'],
        ky: ['Кайсы официантка жардам керек', 'Чекти жана ылдамдыкты салыштыр'],
        uz: ['Qaysi ofitsiantga yordam kerak', 'Chek va tezlikni solishtir'],
        en: ['Which waiters need help', 'Compare their checks and speed'],
        tr: ['Hangi garsonların yardıma ihtiyacı var', 'Fişlerini ve hızlarını karşılaştır'],
      },
      {
        ru: ['Хватает ли людей в часы пик', 'Сопоставь смены и заказы'],
        kk: ['Қарбалас сағаттарда адам жете ме', 'Ауысымдар мен тапсырыстарды салыстыр'],
        ky: ['Кызуу сааттарда киши жетеби', 'Нөөмөттөрдү буйрутмалар менен салыштыр'],
        uz: ['Tigʻiz soatlarda odam yetadimi', 'Smenalarni buyurtmalar bilan solishtir'],
        en: ['Are there enough people at peak hours', 'Match shifts against orders'],
        tr: ['Yoğun saatlerde personel yetiyor mu', 'Vardiyaları siparişlerle karşılaştır'],
      },
    ],
  },
];
