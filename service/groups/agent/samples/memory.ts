/*
 * Supplies the facts the agent is shown to remember about the restaurant group, with ages counted
 * back from the given clock. A fact carries its text in several languages, may name the person who
 * taught it, and may keep the uploaded file it came with. The list runs from the newest to the
 * oldest.
 */
import type { UploadedFile } from '../../../http/routes.ts';
import type { Clock } from '../../../world/clock.ts';
import type { Name } from '../../../world/names.ts';

export type StoredMemory = {
  id: string;
  text: Name;
  created_at: string;
  /** Absent on what the agent remembered by itself. */
  authorId?: string;
  /**
   * Set when the fact came with an upload; the bytes are held in memory along with the text.
   */
  file?: UploadedFile;
};

/**
 * The first line is the header, and each later line gives a price per kilogram. It is encoded into
 * a new buffer on each call, so two lists never share the file's bytes.
 */
const PRICES = 'item,unit,price\nlamb,kg,3900\nbeef,kg,3400\nrice,kg,780\nflour,kg,260\n';

export function sampleMemory(clock: Clock): StoredMemory[] {
  // Accepts fractions: 0.01 days is 0.24 hours, a little over 14 minutes, which makes the first
  // entry look just learned.
  const daysAgo = (days: number) => clock.ago({ hours: 24 * days });
  // The banquet entry leaves out `authorId` on purpose of its meaning: it is the one the agent
  // noted by itself. Its limit of 20 guests also appears in the condition of the `weekly`
  // assignment, so the two texts should change together.
  return [
    {
      id: 'banquets',
      created_at: daysAgo(0.01),
      text: {
        ru: 'Банкеты от 20 гостей не учитываем в среднем чеке: они его сильно искажают.',
        kk: '20 және одан көп қонағы бар банкеттер орташа чекке кірмейді: олар оны бұрмалайды.',
        ky: '20 жана андан көп коногу бар банкеттер орточо чекке кирбейт: алар аны бурмалайт.',
        uz: '20 va undan koʻp mehmonli banketlar oʻrtacha chekka kirmaydi: ular uni buzadi.',
        en: 'Banquets of 20 guests or more are left out of the average check: they distort it.',
        tr: '20 ve üzeri misafirli ziyafetler ortalama fişe katılmaz: ortalamayı bozarlar.',
      },
    },
    {
      id: 'purchasing',
      created_at: daysAgo(1),
      authorId: 'daniyar',
      text: {
        ru: 'Закупками в Алматы на самом деле занимается Елена, хотя в кассе указан управляющий.',
        kk: 'Кассада басқарушы көрсетілгенімен, Алматыда сатып алумен іс жүзінде Елена айналысады.',
        ky: 'Кассада башкаруучу көрсөтүлгөнү менен, Алматыда сатып алууну чындыгында Елена жүргүзөт.',
        uz: 'Kassada boshqaruvchi koʻrsatilgan boʻlsa-da, Olmaotada xaridlar bilan aslida Yelena shugʻullanadi.',
        en: 'Elena really does the purchasing in Almaty, although the register names the manager.',
        tr: 'Kasada müdür görünse de Almatı’da satın almayı aslında Elena yapıyor.',
      },
    },
    {
      id: 'prices',
      created_at: daysAgo(5),
      authorId: 'elena',
      text: {
        ru: 'С поставщиком мяса и круп цены зафиксированы на полгода.',
        kk: 'Ет пен жарма жеткізушісімен бағалар жарты жылға бекітілген.',
        ky: 'Эт жана акшак жеткирүүчү менен баалар жарым жылга бекитилген.',
        uz: 'Goʻsht va yorma yetkazib beruvchi bilan narxlar yarim yilga belgilangan.',
        en: 'Prices with the meat and grain supplier are fixed for six months.',
        tr: 'Et ve tahıl tedarikçisiyle fiyatlar altı ay için sabitlendi.',
      },
      file: { name: 'prices.csv', type: 'text/csv', bytes: Buffer.from(PRICES) },
    },
    {
      id: 'cleaning',
      created_at: daysAgo(44),
      authorId: 'aigerim',
      text: {
        ru: 'Первый понедельник месяца — санитарный день: смена начинается на два часа раньше.',
        kk: 'Айдың бірінші дүйсенбісі — санитарлық күн: ауысым екі сағат ерте басталады.',
        ky: 'Айдын биринчи дүйшөмбүсү — санитардык күн: нөөмөт эки саат эрте башталат.',
        uz: 'Oyning birinchi dushanbasi — sanitariya kuni: smena ikki soat erta boshlanadi.',
        en: 'The first Monday of the month is for a deep clean: the shift starts two hours earlier.',
        tr: 'Ayın ilk pazartesisi genel temizlik günüdür: vardiya iki saat erken başlar.',
      },
    },
  ];
}
