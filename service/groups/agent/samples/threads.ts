import type { Phrase } from '../../../language.ts';
import type { Clock } from '../../../world/clock.ts';
import { createDialog } from '../dialog.ts';
import type { StoredAssignment, StoredDialog } from '../records.ts';

type Release = { hours: number; title: Phrase; text: Phrase; unread?: true };

const RELEASES: Partial<Record<string, Release[]>> = {
  morning: [
    {
      hours: 27,
      title: {
        ru: 'Спокойный день',
        kk: 'Тыныш күн',
        ky: 'Тынч күн',
        uz: 'Tinch kun',
        en: 'A calm day',
        tr: 'Sakin bir gün',
      },
      text: {
        ru: 'Выручка на уровне прошлой недели, заметных отклонений нет.',
        kk: 'Түсім өткен апта деңгейінде, елеулі ауытқу жоқ.',
        ky: 'Киреше өткөн аптанын деңгээлинде, олуттуу четтөө жок.',
        uz: 'Tushum oʻtgan hafta darajasida, sezilarli ogʻish yoʻq.',
        en: 'Revenue is level with last week, and nothing stands out.',
        tr: 'Ciro geçen haftayla aynı düzeyde, dikkat çeken bir şey yok.',
      },
    },
    {
      hours: 3,
      title: {
        ru: 'Выручка выше на 8 %',
        kk: 'Түсім 8 %-ға жоғары',
        ky: 'Киреше 8 % жогору',
        uz: 'Tushum 8 % yuqori',
        en: 'Revenue is up 8%',
        tr: 'Ciro %8 arttı',
      },
      text: {
        ru: 'Выручка выше прошлой недели на **8 %**. Сильнее всех вырос Mindal Esil.',
        kk: 'Түсім өткен аптадан **8 %**-ға жоғары. Ең көп өскені — Mindal Esil.',
        ky: 'Киреше өткөн аптадан **8 %** жогору. Эң көп өскөнү — Mindal Esil.',
        uz: 'Tushum oʻtgan haftadan **8 %** yuqori. Eng koʻp Mindal Esil oʻsdi.',
        en: 'Revenue is **8%** above last week. Mindal Esil grew the most.',
        tr: 'Ciro geçen haftanın **%8** üzerinde. En çok Mindal Esil büyüdü.',
      },
    },
  ],
  voids: [
    {
      hours: 5,
      unread: true,
      title: {
        ru: 'Удалён заказ на 7 900 ₸',
        kk: '7 900 ₸ тапсырыс жойылды',
        ky: '7 900 ₸ буйрутма өчүрүлдү',
        uz: '7 900 ₸ lik buyurtma oʻchirildi',
        en: 'An order of 7,900 ₸ was deleted',
        tr: '7.900 ₸ tutarında sipariş silindi',
      },
      text: {
        ru: 'В Mindal Esil удалили заказ на **7 900 ₸** через 4 минуты после пречека.',
        kk: 'Mindal Esil-де шот басылғаннан 4 минут өткен соң **7 900 ₸** тапсырыс жойылды.',
        ky: 'Mindal Esil ресторанында эсеп басылгандан 4 мүнөт өткөндө **7 900 ₸** буйрутма өчүрүлдү.',
        uz: 'Mindal Esilda hisob chop etilgandan 4 daqiqa oʻtib **7 900 ₸** lik buyurtma oʻchirildi.',
        en: 'Mindal Esil deleted an order of **7,900 ₸** four minutes after printing it.',
        tr: 'Mindal Esil’de **7.900 ₸** tutarındaki sipariş, yazdırıldıktan dört dakika sonra silindi.',
      },
    },
    {
      hours: 0.7,
      unread: true,
      title: {
        ru: 'Удалён заказ на 18 400 ₸',
        kk: '18 400 ₸ тапсырыс жойылды',
        ky: '18 400 ₸ буйрутма өчүрүлдү',
        uz: '18 400 ₸ lik buyurtma oʻchirildi',
        en: 'An order of 18,400 ₸ was deleted',
        tr: '18.400 ₸ tutarında sipariş silindi',
      },
      text: {
        ru: 'В Mindal Abay удалили заказ на **18 400 ₸** после пречека, стол 12.',
        kk: 'Mindal Abay-да шот басылған соң **18 400 ₸** тапсырыс жойылды, 12-үстел.',
        ky: 'Mindal Abay ресторанында эсеп басылгандан кийин **18 400 ₸** буйрутма өчүрүлдү, 12-стол.',
        uz: 'Mindal Abayda hisob chop etilgach **18 400 ₸** lik buyurtma oʻchirildi, 12-stol.',
        en: 'Mindal Abay deleted an order of **18,400 ₸** after printing it, table 12.',
        tr: 'Mindal Abay’da **18.400 ₸** tutarındaki sipariş yazdırıldıktan sonra silindi, masa 12.',
      },
    },
  ],
  weekly: [
    {
      hours: 24 * 5,
      title: {
        ru: 'Неделя: 103 % плана',
        kk: 'Апта: жоспардың 103 %-ы',
        ky: 'Апта: пландын 103 %ы',
        uz: 'Hafta: rejaning 103 % i',
        en: 'The week: 103% of plan',
        tr: 'Hafta: hedefin %103’ü',
      },
      text: {
        ru: 'План выполнен на **103 %**. Плов и манты снова лидируют в меню.',
        kk: 'Жоспар **103 %**-ға орындалды. Палау мен мәнті мәзірде тағы алда.',
        ky: 'План **103 %** аткарылды. Палоо менен манты менюда кайра алдыда.',
        uz: 'Reja **103 %** ga bajarildi. Palov va manti menyuda yana yetakchi.',
        en: 'The plan was met at **103%**. Plov and manti lead the menu again.',
        tr: 'Hedef **%103** oranında tuttu. Pilav ve mantı yine menünün lideri.',
      },
    },
  ],
  reviews: [
    {
      hours: 50,
      title: {
        ru: 'Две звезды за ожидание',
        kk: 'Күткені үшін екі жұлдыз',
        ky: 'Күткөнү үчүн эки жылдыз',
        uz: 'Kutgani uchun ikki yulduz',
        en: 'Two stars for the wait',
        tr: 'Bekleme yüzünden iki yıldız',
      },
      text: {
        ru: 'Гость Mindal Chuy ждал горячее 40 минут и поставил две звезды.',
        kk: 'Mindal Chuy қонағы ыстық тағамды 40 минут күтіп, екі жұлдыз қойды.',
        ky: 'Mindal Chuy коногу ысык тамакты 40 мүнөт күтүп, эки жылдыз койду.',
        uz: 'Mindal Chuy mehmoni issiq taomni 40 daqiqa kutib, ikki yulduz qoʻydi.',
        en: 'A guest of Mindal Chuy waited 40 minutes for the main course and left two stars.',
        tr: 'Bir Mindal Chuy misafiri ana yemeği 40 dakika bekledi ve iki yıldız verdi.',
      },
    },
  ],
  plan: [
    {
      hours: 24 * 3,
      title: {
        ru: 'Mindal Navoi отстаёт',
        kk: 'Mindal Navoi қалып келеді',
        ky: 'Mindal Navoi артта калууда',
        uz: 'Mindal Navoi ortda qolmoqda',
        en: 'Mindal Navoi is behind',
        tr: 'Mindal Navoi geride',
      },
      text: {
        ru: 'Mindal Navoi отстаёт от плана на **14 %**.',
        kk: 'Mindal Navoi жоспардан **14 %**-ға қалып келеді.',
        ky: 'Mindal Navoi пландан **14 %** артта калууда.',
        uz: 'Mindal Navoi rejadan **14 %** ortda qolmoqda.',
        en: 'Mindal Navoi is **14%** behind plan.',
        tr: 'Mindal Navoi hedefin **%14** gerisinde.',
      },
    },
  ],
};

/** Every recipient's thread of every assignment, named like "voids-aigerim". */
export function sampleThreads(assignments: StoredAssignment[], clock: Clock): StoredDialog[] {
  return assignments.flatMap((assignment) =>
    assignment.recipientIds.map((personId) => {
      const id = `${assignment.id}-${personId}`;
      const releases = RELEASES[assignment.id] ?? [];
      const messages = releases.map(({ hours, title, text }, index) => ({
        id: `${id}-${index + 1}`,
        role: 'assistant' as const,
        releaseTitle: title,
        text,
        created_at: clock.ago({ hours }),
      }));
      return createDialog({
        id,
        personId,
        assignment_id: assignment.id,
        title: assignment.title,
        created_at: assignment.created_at ?? clock.iso(),
        last_read_at: messages[releases.findLastIndex(({ unread }) => !unread)]?.created_at ?? null,
        messages,
      });
    }),
  );
}
