import { table } from '../table';

/** The titles of the profile's screens. */
export const screens = table({
  'screen.metric-rules': {
    ru: 'Правила метрик',
    kk: 'Көрсеткіш ережелері',
    ky: 'Көрсөткүч эрежелери',
    uz: 'Hisoblash qoidalari',
    en: 'Metric rules',
    tr: 'Gösterge kuralları',
  },
  'screen.tariff': {
    ru: 'Тариф',
    kk: 'Тариф',
    ky: 'Тариф',
    uz: 'Tarif',
    en: 'Plan',
    tr: 'Abonelik',
  },
  'screen.notif-settings': {
    ru: 'Уведомления',
    kk: 'Хабарландырулар',
    ky: 'Билдирмелер',
    uz: 'Bildirishnomalar',
    en: 'Notifications',
    tr: 'Bildirimler',
  },
  'screen.help-chat': {
    ru: 'Помощь',
    kk: 'Көмек',
    ky: 'Жардам',
    uz: 'Yordam',
    en: 'Help',
    tr: 'Yardım',
  },
  'screen.pass': {
    ru: 'Личный пропуск',
    kk: 'Жеке рұқсаттама',
    ky: 'Жеке өткөрмө',
    uz: 'Shaxsiy ruxsatnoma',
    en: 'Personal pass',
    tr: 'Kişisel geçiş kartı',
  },
});
