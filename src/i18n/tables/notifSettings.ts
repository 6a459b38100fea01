/*
 * Holds a single text, the word for notifications, in all six languages.
 */
import { table } from '../table';

export const notifSettings = table({
  'nset.notificationChannel': {
    ru: 'Уведомления',
    kk: 'Хабарландырулар',
    ky: 'Билдирмелер',
    uz: 'Bildirishnomalar',
    en: 'Notifications',
    tr: 'Bildirimler',
  },
});
