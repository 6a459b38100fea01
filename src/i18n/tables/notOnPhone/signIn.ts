import { table } from '../../table';

/** Texts of the desktop layout and of other clients of the service; no screen of the phone shows them. */
export const signInNotOnPhone = table({
  'onb.auth.telegramPending': {
    en: 'Not confirmed in Telegram yet',
    ru: 'Вход ещё не подтверждён в Telegram',
    kk: 'Кіру Telegram-да әлі расталмады',
    ky: 'Кирүү Telegram’да али ырастала элек',
    uz: 'Kirish Telegramda hali tasdiqlanmagan',
    tr: 'Giriş Telegram’da henüz onaylanmadı',
  },
  'onb.auth.sessionSaveFailed': {
    en: 'Could not keep you signed in. Please sign in again',
    ru: 'Не удалось сохранить вход. Войдите ещё раз',
    kk: 'Кіруді сақтау мүмкін болмады. Қайта кіріңіз',
    ky: 'Кирүүнү сактоо мүмкүн болгон жок. Кайра кириңиз',
    uz: 'Kirishni saqlab boʻlmadi. Qaytadan kiring',
    tr: 'Oturumunuz kaydedilemedi. Lütfen tekrar giriş yapın',
  },
});
