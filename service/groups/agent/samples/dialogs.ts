import type { Phrase } from '../../../language.ts';
import type { Clock } from '../../../world/clock.ts';
import { answerFile, createDialog } from '../dialog.ts';
import type { StoredDialog } from '../records.ts';

type Exchange = { id: string; hours: number; title: Phrase; question: Phrase; answer: Phrase };

export const EXCHANGES: Exchange[] = [
  {
    id: 'bill',
    hours: 0.3,
    title: {
      ru: 'Средний чек в Астане',
      kk: 'Астанадағы орташа чек',
      ky: 'Астанадагы орточо чек',
      uz: 'Ostonadagi oʻrtacha chek',
      en: 'Average check in Astana',
      tr: 'Astana’da ortalama fiş',
    },
    question: {
      ru: 'Почему упал средний чек в Астане?',
      kk: 'Астанада орташа чек неге төмендеді?',
      ky: 'Астанада орточо чек эмнеге төмөндөдү?',
      uz: 'Ostonada oʻrtacha chek nega tushdi?',
      en: 'Why did the average check drop in Astana?',
      tr: 'Astana’da ortalama fiş neden düştü?',
    },
    answer: {
      ru: 'Чек снизился на **6 %**: доля бизнес-ланчей выросла, а десерты стали брать реже.',
      kk: 'Чек **6 %**-ға төмендеді: бизнес-ланч үлесі өсті, ал десертті сирек алатын болды.',
      ky: 'Чек **6 %** төмөндөдү: бизнес-ланчтын үлүшү өстү, ал эми десертти сейрек алып калышты.',
      uz: 'Chek **6 %** ga tushdi: biznes-lanch ulushi oshdi, desert esa kamroq olinmoqda.',
      en: 'The average check is down **6%**: set lunches took a larger share, and fewer guests order dessert.',
      tr: 'Ortalama fiş **%6** düştü: öğle menüsünün payı arttı, tatlı daha az sipariş ediliyor.',
    },
  },
  {
    id: 'waiters',
    hours: 25,
    title: {
      ru: 'Лучшие официанты',
      kk: 'Үздік даяшылар',
      ky: 'Мыкты официанттар',
      uz: 'Eng yaxshi ofitsiantlar',
      en: 'Top waiters of the month',
      tr: 'Ayın en iyi garsonları',
    },
    question: {
      ru: 'Кто из официантов продаёт больше всех?',
      kk: 'Қай даяшы ең көп сатады?',
      ky: 'Кайсы официант эң көп сатат?',
      uz: 'Qaysi ofitsiant eng koʻp sotadi?',
      en: 'Which waiters sell the most?',
      tr: 'En çok satışı hangi garsonlar yapıyor?',
    },
    answer: {
      ru: 'Впереди **Алия** из Mindal Abay: её чек на 14 % выше среднего по залу.',
      kk: 'Алда Mindal Abay-дан **Әлия**: оның чегі залдың орташасынан 14 %-ға жоғары.',
      ky: 'Алдыда Mindal Abay ресторанынан **Алия**: анын чеги залдын орточосунан 14 % жогору.',
      uz: 'Oldinda Mindal Abaydan **Aliya**: uning cheki zal oʻrtachasidan 14 % yuqori.',
      en: '**Aliya** of Mindal Abay leads: her checks are 14% above the room’s average.',
      tr: 'Mindal Abay’dan **Aliya** önde: fişleri salon ortalamasının %14 üzerinde.',
    },
  },
  {
    id: 'delivery',
    hours: 24 * 4,
    title: {
      ru: 'Опоздания доставки',
      kk: 'Жеткізудің кешігуі',
      ky: 'Жеткирүүнүн кечигиши',
      uz: 'Yetkazishdagi kechikishlar',
      en: 'Late deliveries',
      tr: 'Geciken teslimatlar',
    },
    question: {
      ru: 'Когда доставка опаздывает чаще всего?',
      kk: 'Жеткізу қашан жиі кешігеді?',
      ky: 'Жеткирүү качан көп кечигет?',
      uz: 'Yetkazish qachon koʻproq kechikadi?',
      en: 'When are deliveries late most often?',
      tr: 'Teslimatlar en çok ne zaman gecikiyor?',
    },
    answer: {
      ru: 'В пятницу с 19 до 21: опаздывает каждый пятый заказ, почти все из Mindal Dostyk.',
      kk: 'Жұма күні 19:00–21:00 аралығында: әр бесінші тапсырыс кешігеді, дерлік бәрі Mindal Dostyk-тан.',
      ky: 'Жума күнү 19:00–21:00 аралыгында: ар бир бешинчи буйрутма кечигет, дээрлик баары Mindal Dostyk ресторанынан.',
      uz: 'Juma kuni 19:00 dan 21:00 gacha: har beshinchi buyurtma kechikadi, deyarli barchasi Mindal Dostykdan.',
      en: 'On Fridays from 19:00 to 21:00: every fifth order is late, nearly all from Mindal Dostyk.',
      tr: 'Cuma günleri 19:00–21:00 arasında: her beş siparişten biri gecikiyor, neredeyse hepsi Mindal Dostyk’tan.',
    },
  },
  {
    id: 'menu',
    hours: 24 * 9,
    title: {
      ru: 'Что убрать из меню',
      kk: 'Мәзірден нені алып тастау керек',
      ky: 'Менюдан эмнени алып салуу керек',
      uz: 'Menyudan nimani olib tashlash kerak',
      en: 'What to take off the menu',
      tr: 'Menüden ne çıkmalı',
    },
    question: {
      ru: 'Какие блюда стоит убрать?',
      kk: 'Қай тағамдарды алып тастаған жөн?',
      ky: 'Кайсы тамактарды алып салуу керек?',
      uz: 'Qaysi taomlarni olib tashlash kerak?',
      en: 'Which dishes should go?',
      tr: 'Hangi yemekler menüden çıkmalı?',
    },
    answer: {
      ru: 'Четыре блюда дают меньше 1 % выручки и треть списаний кухни. Список в файле.',
      kk: 'Төрт тағам түсімнің 1 %-ынан азын және асүй шығынының үштен бірін береді. Тізім файлда.',
      ky: 'Төрт тамак кирешенин 1 %ынан азын жана ашкана чыгымынын үчтөн бирин берет. Тизме файлда.',
      uz: 'Toʻrtta taom tushumning 1 % idan kamini va oshxona isrofining uchdan birini beradi. Roʻyxat faylda.',
      en: 'Four dishes bring under 1% of revenue and a third of the kitchen’s waste. The list is in the file.',
      tr: 'Dört yemek cironun %1’inden azını, mutfak firesinin ise üçte birini oluşturuyor. Liste dosyada.',
    },
  },
  {
    id: 'banquets',
    hours: 24 * 21,
    title: {
      ru: 'Прогноз по банкетам',
      kk: 'Банкеттер болжамы',
      ky: 'Банкеттер боюнча божомол',
      uz: 'Banketlar prognozi',
      en: 'Banquet forecast',
      tr: 'Ziyafet tahmini',
    },
    question: {
      ru: 'Сколько принесут банкеты в этом месяце?',
      kk: 'Осы айда банкеттер қанша әкеледі?',
      ky: 'Бул айда банкеттер канча алып келет?',
      uz: 'Bu oy banketlar qancha keltiradi?',
      en: 'How much will banquets bring this month?',
      tr: 'Ziyafetler bu ay ne kadar getirecek?',
    },
    answer: {
      ru: 'Около **18 млн ₸**, если загрузка выходных останется такой же.',
      kk: 'Демалыс күндері осылай толса, шамамен **18 млн ₸**.',
      ky: 'Дем алыш күндөрү ушундай толсо, болжол менен **18 млн ₸**.',
      uz: 'Dam olish kunlari shunday toʻla boʻlsa, taxminan **18 mln ₸**.',
      en: 'About **18M ₸**, if weekends stay as full as they are.',
      tr: 'Hafta sonları böyle dolu kalırsa yaklaşık **18 milyon ₸**.',
    },
  },
];

const NEWS = {
  ru: 'Спрашивайте и поручайте в одном месте: агенты отвечают на вопросы и присылают отчёты.',
  kk: 'Бір жерден сұраңыз және тапсырыңыз: агенттер сұрақтарға жауап беріп, есептер жібереді.',
  ky: 'Бир жерден сураңыз жана тапшырыңыз: агенттер суроолорго жооп берип, отчетторду жөнөтөт.',
  uz: 'Bir joyda soʻrang va topshiring: agentlar savollarga javob beradi va hisobotlarni yuboradi.',
  en: 'Ask and assign in one place: agents answer questions and send reports.',
  tr: 'Tek yerden sorun ve görev verin: ajanlar soruları yanıtlar ve rapor gönderir.',
};

const SLOW_DISHES =
  'dish,sold,waste_kg\nOkroshka,14,9.5\nFish soup,17,8.1\nBeet salad,21,6.4\nFruit platter,23,7.8\n';

/** The dialogs of the owner and of the support team's member; the newest answer is unread. */
export function sampleDialogs(clock: Clock): StoredDialog[] {
  return ['aigerim', 'marina'].flatMap((personId) => {
    const newsAt = clock.ago({ hours: 24 * 6 });
    const news = createDialog({
      id: `news-${personId}`,
      personId,
      kind: 'service',
      created_at: newsAt,
      last_read_at: newsAt,
      messages: [
        {
          id: `news-${personId}-1`,
          role: 'assistant',
          text: NEWS,
          created_at: newsAt,
          extras: () => ({ service: { cover: 'tabs_merge', action: 'whats_new_agents' } }),
        },
      ],
    });
    const dialogs = EXCHANGES.map(({ id: name, hours, title, question, answer }) => {
      const id = `${name}-${personId}`;
      const [asked, answered] = [clock.ago({ hours: hours + 0.02 }), clock.ago({ hours })];
      const file = { id: 'dishes', path: 'results/slow-dishes.csv', mime: 'text/csv' };
      const files = name === 'menu' ? [{ ...file, bytes: Buffer.from(SLOW_DISHES) }] : [];
      return createDialog({
        id,
        personId,
        title,
        pinned: name === 'menu',
        created_at: asked,
        last_read_at: name === 'bill' ? asked : answered,
        messages: [
          { id: `${id}-1`, role: 'user', text: question, created_at: asked },
          {
            id: `${id}-2`,
            role: 'assistant',
            text: answer,
            created_at: answered,
            extras: () => ({ files: files.map(answerFile) }),
          },
        ],
        files: [...files],
      });
    });
    return [news, ...dialogs];
  });
}
