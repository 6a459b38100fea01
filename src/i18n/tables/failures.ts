import { table } from '../table';

/** The fallback for a screen or a card that can't be shown. */
export const failures = table({
  'failure.outdated': {
    ru: 'Приложение обновилось. Перезагрузите страницу, чтобы продолжить.',
    kk: 'Қолданба жаңартылды. Жалғастыру үшін бетті қайта жүктеңіз.',
    ky: 'Колдонмо жаңырды. Улантуу үчүн баракты кайра жүктөңүз.',
    uz: 'Ilova yangilandi. Davom etish uchun sahifani qayta yuklang.',
    en: 'The app has been updated. Reload the page to go on.',
    tr: 'Uygulama güncellendi. Devam etmek için sayfayı yenileyin.',
  },
  'failure.loadTitle': {
    ru: 'Не удалось открыть экран',
    kk: 'Экранды ашу мүмкін болмады',
    ky: 'Экранды ачуу мүмкүн болгон жок',
    uz: 'Ekranni ochib boʻlmadi',
    en: 'Couldn’t open this screen',
    tr: 'Ekran açılamadı',
  },
  'failure.crashTitle': {
    ru: 'Что-то пошло не так',
    kk: 'Бірдеңе дұрыс болмады',
    ky: 'Бир нерсе туура эмес болду',
    uz: 'Nimadir xato ketdi',
    en: 'Something went wrong',
    tr: 'Bir şeyler ters gitti',
  },
  'failure.card': {
    ru: 'Не удалось показать карточку',
    kk: 'Карточканы көрсету мүмкін болмады',
    ky: 'Карточканы көрсөтүү мүмкүн болгон жок',
    uz: 'Kartochkani koʻrsatib boʻlmadi',
    en: 'Couldn’t show this card',
    tr: 'Kart gösterilemedi',
  },
});
