/**
 * Holds the wording of the sample notifications in six languages, as plain data that
 * `sampleNotifications.ts` turns into feed entries. The keys `day` and `week` double as report
 * types there, so renaming one breaks the lookup of a deck's title; `month` gives a title to a
 * report that has no deck yet. A notice's body is sent as `body_md`, which is why the menu path in
 * `news` carries Markdown asterisks. The restaurant in `trouble` and the person in `joined` also
 * occur in the sample code, as the stale source and as the member whose joining dates the notice,
 * so change them together.
 */
export const REPORT_TITLES = {
  day: {
    ru: 'Итоги вчерашнего дня',
    kk: 'Кешегі күн қорытындысы',
    ky: 'Кечээки күндүн жыйынтыгы',
    uz: 'Kechagi kun yakunlari',
    en: 'Yesterday in numbers',
    tr: 'Dünün özeti',
  },
  week: {
    ru: 'Итоги недели',
    kk: 'Апта қорытындысы',
    ky: 'Аптанын жыйынтыгы',
    uz: 'Hafta yakunlari',
    en: 'The week in numbers',
    tr: 'Haftanın özeti',
  },
  month: {
    ru: 'Месяц в Алматы',
    kk: 'Алматыдағы бір ай',
    ky: 'Алматыдагы бир ай',
    uz: 'Olmaotada bir oy',
    en: 'The month in Almaty',
    tr: 'Almatı’da bir ay',
  },
};

/** The sample notifications that are no reports. */
export const NOTICES = {
  trouble: {
    title: {
      ru: 'Отзывы не обновляются',
      kk: 'Пікірлер жаңартылмай тұр',
      ky: 'Пикирлер жаңыртылбай жатат',
      uz: 'Sharhlar yangilanmayapti',
      en: 'Reviews are not updating',
      tr: 'Yorumlar güncellenmiyor',
    },
    body: {
      ru: 'По Mindal Mangilik El перестали приходить новые отзывы из 2ГИС.',
      kk: 'Mindal Mangilik El бойынша 2ГИС-тен жаңа пікірлер келмей қалды.',
      ky: 'Mindal Mangilik El боюнча 2ГИСтен жаңы пикирлер келбей калды.',
      uz: 'Mindal Mangilik El boʻyicha 2GISdan yangi sharhlar kelmay qoʻydi.',
      en: 'New reviews of Mindal Mangilik El have stopped arriving from 2GIS.',
      tr: 'Mindal Mangilik El için 2GIS’ten yeni yorum gelmiyor.',
    },
  },
  finished: {
    title: {
      ru: 'Виджет готов',
      kk: 'Виджет дайын',
      ky: 'Виджет даяр',
      uz: 'Vidjet tayyor',
      en: 'Your widget is ready',
      tr: 'Widget hazır',
    },
    body: {
      ru: '«Загрузка по часам» добавлен на дашборд «Вся сеть».',
      kk: '«Сағат бойынша жүктеме» «Бүкіл желі» дашбордына қосылды.',
      ky: '«Саат боюнча жүктөм» «Бүт тармак» дашбордуна кошулду.',
      uz: '«Soatlar boʻyicha yuklama» «Butun tarmoq» dashbordiga qoʻshildi.',
      en: '“Busy hours” is now on “All restaurants”.',
      tr: '“Saatlere göre yoğunluk”, “Tüm restoranlar” panosuna eklendi.',
    },
  },
  joined: {
    title: {
      ru: 'Новый участник',
      kk: 'Жаңа қызметкер',
      ky: 'Жаңы катышуучу',
      uz: 'Yangi aʼzo',
      en: 'Someone joined',
      tr: 'Yeni üye',
    },
    body: {
      ru: 'София Петренко теперь в команде Mindal.',
      kk: 'София Петренко енді Mindal командасында.',
      ky: 'София Петренко эми Mindal командасында.',
      uz: 'Sofia Petrenko endi Mindal jamoasida.',
      en: 'Sofia Petrenko is now in the Mindal team.',
      tr: 'Sofia Petrenko artık Mindal ekibinde.',
    },
  },
  news: {
    title: {
      ru: 'Появились тихие часы',
      kk: 'Тыныш сағаттар пайда болды',
      ky: 'Тынч сааттар пайда болду',
      uz: 'Sokin soatlar paydo boʻldi',
      en: 'Quiet hours are here',
      tr: 'Sessiz saatler geldi',
    },
    body: {
      ru: 'Откройте **Профиль → Уведомления** и выберите, с какого до какого часа вас не беспокоить.',
      kk: '**Профиль → Хабарландырулар** бөлімін ашып, қай сағаттан қай сағатқа дейін мазаламау керегін таңдаңыз.',
      ky: '**Профиль → Билдирмелер** бөлүмүн ачып, кайсы сааттан кайсы саатка чейин тынчыңызды албоо керегин тандаңыз.',
      uz: '**Profil → Bildirishnomalar** boʻlimini ochib, qaysi soatdan qaysi soatgacha bezovta qilmaslikni tanlang.',
      en: 'Open **Profile → Notifications** and choose the hours in which nothing should disturb you.',
      tr: '**Profil → Bildirimler** bölümünü açın ve hangi saatler arasında rahatsız edilmek istemediğinizi seçin.',
    },
  },
};
