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
    ru: 'Итоги месяца',
    kk: 'Ай қорытындысы',
    ky: 'Айдын жыйынтыгы',
    uz: 'Oy yakunlari',
    en: 'The month in numbers',
    tr: 'Ayın özeti',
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
      ru: 'По Mindal Mangilik El перестали приходить новые отзывы.',
      kk: 'Mindal Mangilik El бойынша жаңа пікірлер келмей қалды.',
      ky: 'Mindal Mangilik El боюнча жаңы пикирлер келбей калды.',
      uz: 'Mindal Mangilik El boʻyicha yangi sharhlar kelmay qoʻydi.',
      en: 'New reviews of Mindal Mangilik El have stopped arriving.',
      tr: 'Mindal Mangilik El için yeni yorum gelmiyor.',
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
      ru: 'Дашборды теперь можно раскладывать по папкам',
      kk: 'Дашбордтарды енді қалталарға бөлуге болады',
      ky: 'Дашборддорду эми папкаларга бөлсө болот',
      uz: 'Dashbordlarni endi papkalarga ajratish mumkin',
      en: 'Dashboards can now live in folders',
      tr: 'Panolar artık klasörlere ayrılabiliyor',
    },
    body: {
      ru: 'Откройте список дашбордов, задержите палец на нужном и выберите **«Переместить в папку»**.',
      kk: 'Дашбордтар тізімін ашып, керегін басып тұрыңыз да, **«Қалтаға жылжыту»** тармағын таңдаңыз.',
      ky: 'Дашборддордун тизмесин ачып, керектүүсүн басып туруңуз да, **«Папкага жылдыруу»** дегенди тандаңыз.',
      uz: 'Dashbordlar roʻyxatini oching, keraklisini bosib turing va **«Papkaga koʻchirish»** bandini tanlang.',
      en: 'Open the list of dashboards, hold the one you want and choose **Move to folder**.',
      tr: 'Pano listesini açın, istediğinize basılı tutun ve **Klasöre taşı** seçeneğini seçin.',
    },
  },
};
