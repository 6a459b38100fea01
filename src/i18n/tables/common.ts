/*
 * Holds the wording of the cancel action in six languages.
 */
import { table } from '../table';

export const common = table({
  'common.cancel': {
    ru: 'Отмена',
    kk: 'Болдырмау',
    ky: 'Жокко чыгаруу',
    uz: 'Bekor qilish',
    en: 'Cancel',
    tr: 'İptal',
  },
});
