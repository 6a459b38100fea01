import { table } from '../table';

/** The titles of the profile's screens. */
export const screens = table({
  'screen.metric-rules': {
    ru: 'Правила метрик',
    kk: 'Метрика ережелері',
    ky: 'Метрика эрежелери',
    uz: 'Metrika qoidalari',
    en: 'Metric rules',
    tr: 'Metrik kuralları',
  },
  'screen.tariff': { ru: 'Тариф', kk: 'Тариф', ky: 'Тариф', uz: 'Tarif', en: 'Plan', tr: 'Tarife' },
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
    uz: 'Shaxsiy pass',
    en: 'Personal pass',
    tr: 'Kişisel geçiş kartı',
  },
});
