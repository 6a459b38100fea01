import type { Phrase } from '../../../language.ts';

/** How an assignment looks and what it sends, by what it watches. */
export const WATCHED = {
  voids: {
    title: {
      ru: 'Удаления заказов после пречека',
      kk: 'Басылған соң жойылған тапсырыстар',
      ky: 'Басылгандан кийин өчүрүлгөн буйрутмалар',
      uz: 'Chop etilgach oʻchirilgan buyurtmalar',
      en: 'Orders deleted after printing',
      tr: 'Yazdırıldıktan sonra silinen siparişler',
    },
    short_title: {
      ru: 'Касса',
      kk: 'Касса',
      ky: 'Касса',
      uz: 'Kassa',
      en: 'Register',
      tr: 'Kasa',
    },
    icon: '3d:police_car_light',
    color: 'coral',
    what: {
      ru: 'Кто удалил заказ, на какую сумму и в каком ресторане',
      kk: 'Тапсырысты кім, қандай сомаға және қайда жойды',
      ky: 'Буйрутманы ким, канча суммага жана кайда өчүрдү',
      uz: 'Buyurtmani kim, qancha summaga va qayerda oʻchirdi',
      en: 'Who deleted the order, for how much and where',
      tr: 'Siparişi kimin, hangi tutarda ve nerede sildiği',
    },
  },
  stock: {
    title: {
      ru: 'Продукты на исходе',
      kk: 'Азайып қалған өнімдер',
      ky: 'Түгөнүп бараткан азыктар',
      uz: 'Tugayotgan mahsulotlar',
      en: 'Ingredients running low',
      tr: 'Azalan malzemeler',
    },
    short_title: { ru: 'Склад', kk: 'Қойма', ky: 'Кампа', uz: 'Ombor', en: 'Stock', tr: 'Stok' },
    icon: '3d:package',
    color: 'teal',
    what: {
      ru: 'Что заказать и сколько',
      kk: 'Нені және қанша тапсырыс беру керек',
      ky: 'Эмнеге жана канча буйрутма берүү керек',
      uz: 'Nimani va qancha buyurtma qilish kerak',
      en: 'What to order, and how much',
      tr: 'Neyin ne kadar sipariş edileceği',
    },
  },
  plan: {
    title: {
      ru: 'Отставание от дневного плана',
      kk: 'Күн жоспарынан қалу',
      ky: 'Күндүн планынан артта калуу',
      uz: 'Kun rejasidan ortda qolish',
      en: 'Falling behind the daily plan',
      tr: 'Günlük hedefin gerisinde kalma',
    },
    short_title: {
      ru: 'План дня',
      kk: 'Күн жоспары',
      ky: 'Күндүн планы',
      uz: 'Kun rejasi',
      en: 'Daily plan',
      tr: 'Günlük hedef',
    },
    icon: '3d:bullseye',
    color: 'graphite',
    what: {
      ru: 'Рестораны, которые не успевают выполнить план',
      kk: 'Жоспарды орындап үлгермейтін мейрамханалар',
      ky: 'Планды аткарууга үлгүрбөгөн ресторандар',
      uz: 'Rejani bajarishga ulgurmaydigan restoranlar',
      en: 'The restaurants that will miss their plan',
      tr: 'Hedefini tutturamayacak restoranlar',
    },
  },
} satisfies Record<
  string,
  { title: Phrase; short_title: Phrase; icon: string; color: string; what: Phrase }
>;
