/*
 * Holds three pulse wordings in six languages. None is a list of plural forms, so `t` picks no
 * form for them.
 */
import { table } from '../../table';

/**
 * `{count}` must stay spelled the same in each language: `t` fills a gap by its exact name.
 */
export const pulseSummaries = table({
  'pulse.noRecipients': {
    ru: 'Выберите хотя бы одного получателя',
    kk: 'Кемінде бір алушыны таңдаңыз',
    ky: 'Жок дегенде бир алуучуну тандаңыз',
    uz: 'Kamida bitta qabul qiluvchini tanlang',
    en: 'Choose at least one recipient',
    tr: 'En az bir alıcı seçin',
  },
  'pulse.moreRecipientsBadge': {
    ru: '+ ещё {count}',
    kk: '+ тағы {count}',
    ky: '+ дагы {count}',
    uz: '+ yana {count}',
    en: '+ {count} more',
    tr: '+ {count} kişi daha',
  },
  'pulse.moreLocations': {
    ru: '+ ещё {count}',
    kk: '+ тағы {count}',
    ky: '+ дагы {count}',
    uz: '+ yana {count}',
    en: '+ {count} more',
    tr: '+ {count} lokasyon',
  },
});
