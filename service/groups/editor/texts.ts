import { say, type Language, type Phrase } from '../../language.ts';

export const TEXTS = {
  whichToAdd: {
    ru: 'Какой виджет добавить?',
    kk: 'Қай виджетті қосайын?',
    ky: 'Кайсы виджетти кошоюн?',
    uz: 'Qaysi vidjetni qoʻshay?',
    en: 'Which widget should I add?',
    tr: 'Hangi widget’ı ekleyeyim?',
  },
  whichToChange: {
    ru: 'Какой виджет изменить?',
    kk: 'Қай виджетті өзгертейін?',
    ky: 'Кайсы виджетти өзгөртөйүн?',
    uz: 'Qaysi vidjetni oʻzgartiray?',
    en: 'Which widget should I change?',
    tr: 'Hangi widget’ı değiştireyim?',
  },
  published: {
    ru: 'Изменения опубликованы',
    kk: 'Өзгерістер жарияланды',
    ky: 'Өзгөртүүлөр жарыяланды',
    uz: 'Oʻzgarishlar eʼlon qilindi',
    en: 'The changes are published',
    tr: 'Değişiklikler yayınlandı',
  },
  unchanged: {
    ru: 'Не нашёл такого виджета, дашборд остался прежним.',
    kk: 'Мұндай виджет табылмады, дашборд өзгерген жоқ.',
    ky: 'Мындай виджет табылган жок, дашборд өзгөргөн жок.',
    uz: 'Bunday vidjet topilmadi, dashbord oʻzgarmadi.',
    en: 'I found no such widget, so the dashboard is unchanged.',
    tr: 'Böyle bir widget bulamadım, pano değişmedi.',
  },
  stopped: {
    ru: 'Задача остановлена',
    kk: 'Тапсырма тоқтатылды',
    ky: 'Тапшырма токтотулду',
    uz: 'Vazifa toʻxtatildi',
    en: 'The task was stopped',
    tr: 'Görev durduruldu',
  },
  baseline: {
    ru: 'Исходное состояние',
    kk: 'Бастапқы күй',
    ky: 'Баштапкы абал',
    uz: 'Dastlabki holat',
    en: 'Initial state',
    tr: 'İlk durum',
  },
  manual: {
    ru: 'Изменено вручную',
    kk: 'Қолмен өзгертілді',
    ky: 'Кол менен өзгөртүлдү',
    uz: 'Qoʻlda oʻzgartirildi',
    en: 'Changed by hand',
    tr: 'Elle değiştirildi',
  },
  rollback: {
    ru: 'Восстановлена прежняя версия',
    kk: 'Бұрынғы нұсқа қалпына келтірілді',
    ky: 'Мурунку версия калыбына келтирилди',
    uz: 'Avvalgi versiya tiklandi',
    en: 'An earlier version was restored',
    tr: 'Önceki bir sürüm geri yüklendi',
  },
  created: {
    ru: 'Виджет добавлен на дашборд',
    kk: 'Виджет дашбордқа қосылды',
    ky: 'Виджет дашбордго кошулду',
    uz: 'Vidjet dashbordga qoʻshildi',
    en: 'The widget was added to the dashboard',
    tr: 'Widget panoya eklendi',
  },
  archived: {
    ru: 'Виджет убран с дашборда',
    kk: 'Виджет дашбордтан алынды',
    ky: 'Виджет дашборддон алынды',
    uz: 'Vidjet dashborddan olib tashlandi',
    en: 'The widget was removed from the dashboard',
    tr: 'Widget panodan kaldırıldı',
  },
  restored: {
    ru: 'Виджет возвращён на дашборд',
    kk: 'Виджет дашбордқа қайтарылды',
    ky: 'Виджет дашбордго кайтарылды',
    uz: 'Vidjet dashbordga qaytarildi',
    en: 'The widget is back on the dashboard',
    tr: 'Widget panoya geri alındı',
  },
  updated: {
    ru: 'Виджет обновлён',
    kk: 'Виджет жаңартылды',
    ky: 'Виджет жаңыртылды',
    uz: 'Vidjet yangilandi',
    en: 'The widget was updated',
    tr: 'Widget güncellendi',
  },
  renamed: {
    ru: 'Изменён заголовок',
    kk: 'Тақырыбы өзгертілді',
    ky: 'Аталышы өзгөртүлдү',
    uz: 'Sarlavha oʻzgartirildi',
    en: 'The title was changed',
    tr: 'Başlık değiştirildi',
  },
  restyled: {
    ru: 'Изменены фон и цвета карточки',
    kk: 'Карточканың фоны мен түстері өзгертілді',
    ky: 'Карточканын фону жана түстөрү өзгөртүлдү',
    uz: 'Kartochka foni va ranglari oʻzgartirildi',
    en: 'The card’s background and colours were changed',
    tr: 'Kartın arka planı ve renkleri değiştirildi',
  },
  conflict: {
    ru: 'Дашборд уже изменился. Откройте историю заново.',
    kk: 'Дашборд өзгеріп кетті. Тарихты қайта ашыңыз.',
    ky: 'Дашборд өзгөрүп кетти. Тарыхты кайра ачыңыз.',
    uz: 'Dashbord allaqachon oʻzgargan. Tarixni qayta oching.',
    en: 'The dashboard has changed meanwhile. Open the history again.',
    tr: 'Pano bu arada değişti. Geçmişi yeniden açın.',
  },
} satisfies Record<string, Phrase>;

/** Never shown: the client reads the stage from the first words, and knows them in three languages. */
export const PLANNING_LINES: Phrase[] = [
  { ru: 'Разбираю запрос', en: 'Understanding the request', tr: 'Soruyu anlıyorum' },
  { ru: 'Определяю виджеты', en: 'Working out the widgets', tr: 'Hangi widget’lar gerekli' },
  { ru: 'Сверяю цифры', en: 'Checking the numbers', tr: 'Sayıları doğruluyorum' },
];

/** The answer to any question about a dashboard. */
export function dashboardAnswer(titles: string[], points: number, language: Language): string {
  const list = titles
    .slice(0, 5)
    .map((title) => `- ${title}`)
    .join('\n');
  return say(
    {
      ru: `Цифры считаются по **закрытым чекам** за выбранный период, без возвратов. Точек в расчёте: ${points}. Так устроены:\n\n${list}`,
      kk: `Сандар таңдалған кезеңдегі **жабылған чектер** бойынша, қайтарусыз есептеледі. Есептегі нүктелер: ${points}. Осылай есептелетіндер:\n\n${list}`,
      ky: `Сандар тандалган мезгилдеги **жабылган чектер** боюнча, кайтарууларсыз эсептелет. Эсептеги объекттер: ${points}. Ушундай эсептелгендер:\n\n${list}`,
      uz: `Raqamlar tanlangan davrdagi **yopilgan cheklar** boʻyicha, qaytarishlarsiz hisoblanadi. Hisobdagi nuqtalar: ${points}. Shunday hisoblanadi:\n\n${list}`,
      tr: `Rakamlar seçilen dönemin **kapanmış fişlerinden**, iadeler hariç hesaplanır. Dahil edilen lokasyonlar: ${points}. Bu şunlar için geçerli:\n\n${list}`,
      en: `The numbers come from **closed checks** of the selected period, without refunds. Locations included: ${points}. This holds for:\n\n${list}`,
    },
    language,
  );
}
