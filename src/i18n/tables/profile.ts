/*
 * Holds the labels of the profile's entries and the question asked about signing out, each as one
 * plain string per language.
 */
import { table } from '../table';

/**
 * Giving a Russian text here several forms would make the dictionary test demand two in English as
 * well. The Kazakh question about signing out has to keep "аккаунт", since the glossary test turns
 * down "тіркелгі".
 */
export const profile = table({
  'profile.organizations': {
    ru: 'Организации',
    kk: 'Ұйымдар',
    ky: 'Уюмдар',
    uz: 'Tashkilotlar',
    en: 'Organizations',
    tr: 'Kuruluşlar',
  },
  'profile.settings': {
    ru: 'Настройки',
    kk: 'Баптаулар',
    ky: 'Жөндөөлөр',
    uz: 'Sozlamalar',
    en: 'Settings',
    tr: 'Ayarlar',
  },
  'profile.logout': {
    ru: 'Выйти',
    kk: 'Шығу',
    ky: 'Чыгуу',
    uz: 'Chiqish',
    en: 'Sign out',
    tr: 'Çıkış yap',
  },
  'profile.logoutQuestion': {
    ru: 'Выйти из аккаунта?',
    kk: 'Аккаунттан шығасыз ба?',
    ky: 'Аккаунттан чыгасызбы?',
    uz: 'Hisobdan chiqasizmi?',
    en: 'Sign out of your account?',
    tr: 'Hesabınızdan çıkılsın mı?',
  },
  'profile.language': {
    ru: 'Язык интерфейса',
    kk: 'Интерфейс тілі',
    ky: 'Интерфейстин тили',
    uz: 'Interfeys tili',
    en: 'Interface language',
    tr: 'Arayüz dili',
  },
  'profile.privacyPolicy': {
    ru: 'Политика конфиденциальности',
    kk: 'Құпиялылық саясаты',
    ky: 'Купуялык саясаты',
    uz: 'Maxfiylik siyosati',
    en: 'Privacy Policy',
    tr: 'Gizlilik Politikası',
  },
});
