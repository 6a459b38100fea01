/*
 * Builds a demonstration set of assignments for a restaurant group, with every moment set relative
 * to the given clock, so the set looks equally recent whenever it is created. Each entry states
 * only what is particular to it; a final pass lays it over common defaults and works out the check
 * and run times from the way the assignment wakes. Some entries take part of their content from
 * WATCHED and add their own wake and condition. The order of the spreads matters in both places,
 * because the later value wins. Nothing is stored here: the caller gets a new list on each call.
 */
import type { Clock } from '../../../world/clock.ts';
import { lastRunAt, nextRunAt, scheduleOf } from '../assignments/schedule.ts';
import type { StoredAssignment } from '../records.ts';
import { WATCHED } from './watched.ts';

/**
 * The picked fields have no default in the final map, so each entry must supply them, either
 * directly or through a WATCHED spread. The rest may be left out. Together with the declared
 * return type this guards the defaults: if StoredAssignment gains a required field, the map stops
 * compiling until the field gets a default or joins the picked ones. An entry shouldn't set a
 * field to undefined to ask for its default, since the spread would copy that undefined over it.
 */
type Sample = Pick<StoredAssignment, 'id' | 'title' | 'wake' | 'what' | 'condition'> &
  Partial<StoredAssignment>;

/** The restaurant group's assignments, one in each state. Aigerim receives all, and owns all but the stock. */
export function sampleAssignments(clock: Clock): StoredAssignment[] {
  /** The first such full hour that lies at least `days` ahead. */
  function next(hour: number, days = 0) {
    // Days are counted as blocks of 24 hours from the clock's present, not from midnight. With the
    // clock at Monday 10:00, `days` = 2 gives Wednesday 10:00 as the earliest moment allowed, and
    // the default of 0 gives the present itself.
    const date = new Date(clock.ms() + days * 86_400_000);
    // The limit has to be saved before the next step, because setHours changes `date` in place and
    // the comparison below needs the moment from before that change.
    const from = date.getTime();
    // Sets the hour in the local time zone of the running process, so the same clock can give
    // another UTC moment on a machine set to another zone. Minutes, seconds and milliseconds are
    // cleared as well, which makes the result a full hour.
    date.setHours(hour, 0, 0, 0);
    // Setting the hour may have moved the date back before the limit; then one more day is added.
    // From Wednesday 10:00, hour 9 gives Wednesday 9:00, which is too early, so the result is
    // Thursday 9:00, while hour 18 stays on Wednesday. The comparison is strict: a limit of
    // exactly 9:00 also moves on to the next day. The result therefore lies after the limit and at
    // most 24 hours past it, and it is returned as a UTC string in ISO format.
    return new Date(date.getTime() + (date.getTime() > from ? 0 : 86_400_000)).toISOString();
  }

  // Entries differ from the defaults only where their state needs it. A failing source is shown by
  // `broken_reason` and an older `checked_at`, while the status of `reviews` stays active; a pause
  // needs both `status` and `paused_until`. The paused `plan` also sets its own run times. With
  // the clock at Monday 10:00, next(9, 2) ends the pause on Thursday at 9:00 and next(18, 3) puts
  // the next run on Thursday at 18:00. The run can't fall inside the pause: the first lies at most
  // three days ahead, the second more than three.
  const samples: Sample[] = [
    {
      id: 'morning',
      title: {
        ru: 'Утренняя сводка по сети',
        kk: 'Желі бойынша таңғы шолу',
        ky: 'Тармак боюнча таңкы маалымат',
        uz: 'Tarmoq boʻyicha tonggi xulosa',
        en: 'Morning summary of all restaurants',
        tr: 'Tüm restoranların sabah özeti',
      },
      short_title: {
        ru: 'Утренняя сводка',
        kk: 'Таңғы шолу',
        ky: 'Таңкы маалымат',
        uz: 'Tonggi xulosa',
        en: 'Morning summary',
        tr: 'Sabah özeti',
      },
      icon: '3d:sunrise',
      color: 'amber',
      wake: {
        kind: 'schedule',
        text: {
          ru: 'Каждый день в 9:00',
          kk: 'Күн сайын 9:00-де',
          ky: 'Күн сайын саат 9:00',
          uz: 'Har kuni 9:00 da',
          en: 'Every day at 9:00',
          tr: 'Her gün saat 9:00',
        },
      },
      what: {
        ru: 'Выручку, чеки и гостей за вчера и главное отклонение',
        kk: 'Кешегі түсім, чектер, қонақтар және басты ауытқу',
        ky: 'Кечээги киреше, чектер, коноктор жана негизги четтөө',
        uz: 'Kechagi tushum, cheklar, mehmonlar va asosiy ogʻish',
        en: 'Yesterday’s revenue, checks and guests, and the largest deviation',
        tr: 'Dünün cirosu, fişleri, misafirleri ve en büyük sapma',
      },
      condition: {
        ru: 'Каждое утро собери итоги вчерашнего дня по всем ресторанам: выручку, средний чек и число гостей.\n\nСравни с тем же днём прошлой недели и назови ресторан, который отклонился сильнее всех.',
        kk: 'Күнде таңертең барлық мейрамхана бойынша кешегі күнді қорытындыла: түсім, орташа чек және қонақ саны.\n\nӨткен аптаның сол күнімен салыстырып, ең көп ауытқыған мейрамхананы ата.',
        ky: 'Күн сайын эртең менен бардык ресторандар боюнча кечээги күндү жыйынтыкта: киреше, орточо чек жана коноктордун саны.\n\nӨткөн аптанын ошол күнү менен салыштырып, эң көп четтеген ресторанды ата.',
        uz: 'Har tong barcha restoranlar boʻyicha kechagi kunni yakunla: tushum, oʻrtacha chek va mehmonlar soni.\n\nOʻtgan haftaning shu kuni bilan solishtirib, eng koʻp ogʻgan restoranni ayt.',
        en: 'Every morning, sum up yesterday for all restaurants: revenue, the average check and the number of guests.\n\nCompare with the same day of last week and name the restaurant that deviates most.',
        tr: 'Her sabah tüm restoranlar için dünü özetle: ciro, ortalama fiş ve misafir sayısı.\n\nGeçen haftanın aynı günüyle karşılaştır ve en çok sapan restoranı belirt.',
      },
      attachments: ['widgets'],
      recipientIds: ['aigerim', 'daniyar', 'marina'],
    },
    {
      id: 'voids',
      ...WATCHED.voids,
      wake: {
        kind: 'event',
        text: {
          ru: 'Сразу, как случится',
          kk: 'Болған бойда',
          ky: 'Болоору менен',
          uz: 'Sodir boʻlishi bilan',
          en: 'As soon as it happens',
          tr: 'Olur olmaz',
        },
      },
      condition: {
        ru: 'Сообщи сразу, если кассир удалил заказ после печати пречека.\n\nЗаказы дешевле 3 000 ₸ пропускай.',
        kk: 'Кассир шот басылған соң тапсырысты жойса, бірден хабарла.\n\n3 000 ₸-ден арзан тапсырыстарды өткізіп жібер.',
        ky: 'Кассир эсеп басылгандан кийин буйрутманы өчүрсө, дароо кабарла.\n\n3 000 ₸ден арзан буйрутмаларды өткөрүп жибер.',
        uz: 'Kassir hisob chop etilgach buyurtmani oʻchirsa, darhol xabar ber.\n\n3 000 ₸ dan arzon buyurtmalarni oʻtkazib yubor.',
        en: 'Tell me right away if a cashier deletes an order after the check was printed.\n\nSkip orders under 3,000 ₸.',
        tr: 'Kasiyer hesap yazdırıldıktan sonra bir siparişi silerse hemen haber ver.\n\n3.000 ₸ altındaki siparişleri atla.',
      },
      backtest: { days: 30, would_fire: 9 },
      recipientIds: ['aigerim', 'marina'],
      last_run_at: clock.ago({ hours: 0.7 }),
    },
    {
      id: 'weekly',
      title: {
        ru: 'Итоги недели в презентации',
        kk: 'Апта қорытындысы презентацияда',
        ky: 'Апта жыйынтыгы презентацияда',
        uz: 'Hafta yakuni taqdimotda',
        en: 'The week in a presentation',
        tr: 'Haftanın sunumu',
      },
      short_title: {
        ru: 'Итоги недели',
        kk: 'Апта қорытындысы',
        ky: 'Апта жыйынтыгы',
        uz: 'Hafta yakuni',
        en: 'Weekly summary',
        tr: 'Haftalık özet',
      },
      icon: '3d:trophy',
      color: 'violet',
      wake: {
        kind: 'schedule',
        text: {
          ru: 'По понедельникам в 9:00',
          kk: 'Әр дүйсенбіде 9:00-де',
          ky: 'Ар дүйшөмбүдө саат 9:00',
          uz: 'Har dushanba 9:00 da',
          en: 'Mondays at 9:00',
          tr: 'Her pazartesi saat 9:00',
        },
      },
      what: {
        ru: 'Презентацию с выручкой, меню и лучшими сменами недели',
        kk: 'Аптаның түсімі, мәзірі және үздік ауысымдары туралы презентация',
        ky: 'Аптанын кирешеси, менюсу жана мыкты нөөмөттөрү тууралуу презентация',
        uz: 'Haftaning tushumi, menyusi va eng yaxshi smenalari haqida taqdimot',
        en: 'A presentation with the week’s revenue, menu and best shifts',
        tr: 'Haftanın cirosunu, menüsünü ve en iyi vardiyalarını içeren sunum',
      },
      condition: {
        ru: 'По понедельникам собери презентацию об итогах прошлой недели: выручка против плана, лидеры меню и лучшие официанты.\n\nСравни каждый ресторан с прошлой неделей и с тем же периодом прошлого года. Банкеты от 20 гостей считай отдельно, чтобы они не искажали средний чек.\n\nЕсли списания или скидки выросли больше чем на пятую часть, вынеси это на отдельный слайд и назови причину.\n\nЗакончи тремя советами на новую неделю.',
        kk: 'Әр дүйсенбіде өткен апта туралы презентация жина: түсімнің жоспарға қатынасы, мәзір көшбасшылары және үздік даяшылар.\n\nӘр мейрамхананы алдыңғы аптамен және өткен жылдың осы кезеңімен салыстыр. Орташа чекті бұрмаламауы үшін 20 және одан көп қонағы бар банкеттерді бөлек есепте.\n\nЕсептен шығару немесе жеңілдіктер бестен бірден көп өссе, оны жеке слайдқа шығарып, себебін ата.\n\nСоңында жаңа аптаға үш кеңес бер.',
        ky: 'Ар дүйшөмбүдө өткөн апта тууралуу презентация түз: кирешенин планга катышы, менюнун лидерлери жана мыкты официанттар.\n\nАр бир ресторанды мурунку апта жана өткөн жылдын ушул мезгили менен салыштыр. Орточо чекти бурмалабашы үчүн 20 жана андан көп коногу бар банкеттерди өзүнчө эсепте.\n\nЭсептен чыгаруулар же арзандатуулар бештен бирден көп өссө, аны өзүнчө слайдга чыгарып, себебин ата.\n\nАягында жаңы аптага үч кеңеш бер.',
        uz: 'Har dushanba oʻtgan hafta haqida taqdimot tuz: tushumning rejaga nisbati, menyu yetakchilari va eng yaxshi ofitsiantlar.\n\nHar bir restoranni oldingi hafta va oʻtgan yilning shu davri bilan solishtir. Oʻrtacha chekni buzmasligi uchun 20 va undan koʻp mehmonli banketlarni alohida hisobla.\n\nHisobdan chiqarish yoki chegirmalar beshdan birdan koʻproq oshsa, buni alohida slaydga chiqarib, sababini ayt.\n\nOxirida yangi haftaga uchta maslahat ber.',
        en: 'On Mondays, build a presentation on last week: revenue against plan, the menu’s leaders and the best waiters.\n\nCompare each restaurant with the week before and with the same period last year. Count banquets of 20 guests or more separately, so that they don’t distort the average check.\n\nIf waste or discounts grew by more than a fifth, give that a slide of its own and name the cause.\n\nEnd with three suggestions for the new week.',
        tr: 'Her pazartesi geçen haftayla ilgili bir sunum hazırla: hedefe göre ciro, menünün liderleri ve en iyi garsonlar.\n\nHer restoranı önceki haftayla ve geçen yılın aynı dönemiyle karşılaştır. Ortalama fişi bozmamaları için 20 ve üzeri misafirli ziyafetleri ayrı hesapla.\n\nFire veya indirimler beşte birden fazla arttıysa buna ayrı bir slayt ayır ve nedenini belirt.\n\nSunumu yeni hafta için üç somut öneriyle bitir.',
      },
      attachments: ['widgets', 'deck_vertical'],
      recipientIds: ['aigerim', 'daniyar', 'elena', 'marina'],
    },
    {
      id: 'reviews',
      title: {
        ru: 'Отзывы на три звезды и ниже',
        kk: 'Үш жұлдыз және одан төмен пікірлер',
        ky: 'Үч жылдыз жана андан төмөн пикирлер',
        uz: 'Uch yulduz va undan past sharhlar',
        en: 'Reviews of three stars or lower',
        tr: 'Üç yıldız ve altındaki yorumlar',
      },
      short_title: {
        ru: 'Отзывы',
        kk: 'Пікірлер',
        ky: 'Пикирлер',
        uz: 'Sharhlar',
        en: 'Reviews',
        tr: 'Yorumlar',
      },
      icon: '3d:star',
      color: 'blue',
      wake: {
        kind: 'event',
        text: {
          ru: 'Когда появится отзыв',
          kk: 'Пікір түскенде',
          ky: 'Пикир келгенде',
          uz: 'Sharh kelganda',
          en: 'When a review comes in',
          tr: 'Yorum geldiğinde',
        },
      },
      what: {
        ru: 'Текст отзыва и черновик ответа',
        kk: 'Пікір мәтіні және жауап жобасы',
        ky: 'Пикирдин тексти жана жооптун долбоору',
        uz: 'Sharh matni va javob qoralamasi',
        en: 'The review and a draft reply',
        tr: 'Yorum ve yanıt taslağı',
      },
      condition: {
        ru: 'Сообщай о каждом отзыве на три звезды и ниже и предлагай вежливый ответ гостю.',
        kk: 'Үш жұлдыз және одан төмен әр пікір туралы хабарлап, қонаққа сыпайы жауап ұсын.',
        ky: 'Үч жылдыз жана андан төмөн ар бир пикир тууралуу кабарлап, конокко сылык жооп сунушта.',
        uz: 'Uch yulduz va undan past har bir sharh haqida xabar ber va mehmonga xushmuomala javob taklif qil.',
        en: 'Report every review of three stars or lower and suggest a polite reply to the guest.',
        tr: 'Üç yıldız ve altındaki her yorumu bildir ve misafire nazik bir yanıt öner.',
      },
      broken_reason: {
        ru: 'источник отзывов не отвечает',
        kk: 'пікірлер дереккөзі жауап бермей тұр',
        ky: 'пикирлер булагы жооп бербей жатат',
        uz: 'sharhlar manbasi javob bermayapti',
        en: 'the reviews source is not responding',
        tr: 'yorum kaynağı yanıt vermiyor',
      },
      backtest: { days: 30, would_fire: 14 },
      recipientIds: ['aigerim', 'marina'],
      checked_at: clock.ago({ hours: 6 }),
      last_run_at: clock.ago({ hours: 50 }),
    },
    {
      id: 'stock',
      ...WATCHED.stock,
      wake: {
        kind: 'event',
        text: {
          ru: 'Когда запас на исходе',
          kk: 'Қор азайғанда',
          ky: 'Запас азайганда',
          uz: 'Zaxira kamayganda',
          en: 'When stock runs low',
          tr: 'Stok azaldığında',
        },
      },
      condition: {
        ru: 'Предупреди, когда мяса, риса или муки остаётся меньше чем на два дня.',
        kk: 'Ет, күріш немесе ұн екі күнге жетпейтін болса, ескерт.',
        ky: 'Эт, күрүч же ун эки күнгө жетпей калса, эскерт.',
        uz: 'Goʻsht, guruch yoki un ikki kunga yetmay qolsa, ogohlantir.',
        en: 'Warn me when meat, rice or flour will last less than two days.',
        tr: 'Et, pirinç veya un iki günden az yetecekse uyar.',
      },
      backtest: { days: 30, would_fire: 4 },
      point_ids: ['abay', 'dostyk'],
      ownerId: 'elena',
      recipientIds: ['elena', 'aigerim', 'marina'],
    },
    {
      id: 'plan',
      ...WATCHED.plan,
      wake: {
        kind: 'schedule',
        text: {
          ru: 'Каждый день в 18:00',
          kk: 'Күн сайын 18:00-де',
          ky: 'Күн сайын саат 18:00',
          uz: 'Har kuni 18:00 da',
          en: 'Every day at 18:00',
          tr: 'Her gün saat 18:00',
        },
      },
      condition: {
        ru: 'В 18:00 проверь выручку и напиши, только если какой-то ресторан отстаёт от плана больше чем на 10 %.',
        kk: '18:00-де түсімді тексер де, бір мейрамхана жоспардан 10 %-дан көп қалса ғана жаз.',
        ky: 'Саат 18:00 болгондо кирешени текшер да, бир ресторан пландан 10 %дан көп артта калса гана жаз.',
        uz: '18:00 da tushumni tekshir va biror restoran rejadan 10 % dan koʻp ortda qolsagina yoz.',
        en: 'At 18:00, check revenue and write only if a restaurant is more than 10% behind plan.',
        tr: 'Saat 18:00 olunca ciroyu kontrol et ve yalnızca bir restoran hedefin %10’dan fazla gerisindeyse yaz.',
      },
      status: 'paused',
      paused_until: next(9, 2),
      last_run_at: clock.ago({ hours: 24 * 3 }),
      next_run_at: next(18, 3),
    },
  ];

  // `...sample` comes last so that an entry's own values replace the defaults; moved to the top,
  // it would lose the pause, the failure and the narrower restaurant list. Event assignments get a
  // check 0.03 hours ago, about 108 seconds, and no last run; scheduled ones get no check and a
  // last run worked out from their wake. For `voids`, the default null for the last run gives way
  // to 0.7 hours ago, which is 42 minutes. A scheduled wake holds just a kind and a text here, so
  // rewording that text can change the computed runs. The array literals are created anew for each
  // assignment, so changing one `mutedBy` leaves the others alone.
  return samples.map((sample) => ({
    status: 'active',
    short_title: null,
    paused_until: null,
    running: false,
    broken_reason: null,
    created_at: clock.ago({ hours: 24 * 40 }),
    checked_at: sample.wake.kind === 'event' ? clock.ago({ hours: 0.03 }) : null,
    last_run_at:
      sample.wake.kind === 'event' ? null : lastRunAt(scheduleOf(sample.wake), clock.ms()),
    next_run_at: nextRunAt(sample.wake, clock.ms()),
    icon: '',
    color: '',
    attachments: [],
    point_ids: ['abay', 'dostyk', 'esil', 'mangilik', 'chuy', 'navoi'],
    backtest: null,
    ownerId: 'aigerim',
    recipientIds: ['aigerim'],
    mutedBy: [],
    about: sample.id,
    ...sample,
  }));
}
