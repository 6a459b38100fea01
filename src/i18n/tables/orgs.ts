/*
 * Holds texts about an organization's locations and members and about a presentation in
 * preparation.
 */
import { table } from '../table';

/**
 * The Russian forms stand in the order that `plural` takes: 21 picks the first, 3 the second, 11
 * the third. Languages with one form still use an array here, which counts the same as a plain
 * string.
 */
export const orgs = table({
  'org.pointsCount': {
    ru: ['{n} объект', '{n} объекта', '{n} объектов'],
    kk: ['{n} нүкте'],
    ky: ['{n} объект'],
    uz: ['{n} nuqta'],
    en: ['{n} location', '{n} locations'],
    tr: ['{n} lokasyon'],
  },
  'org.memberUnnamed': {
    ru: 'Участник',
    kk: 'Қатысушы',
    ky: 'Катышуучу',
    uz: 'Ishtirokchi',
    en: 'Member',
    tr: 'Üye',
  },
  'notif.preparationTitle': {
    ru: 'Презентация готовится',
    kk: 'Презентация дайындалуда',
    ky: 'Презентация даярдалууда',
    uz: 'Taqdimot tayyorlanmoqda',
    en: 'Preparing your presentation',
    tr: 'Sunumunuz hazırlanıyor',
  },
  'notif.preparationUnavailable': {
    ru: 'Презентация недоступна',
    kk: 'Презентация қолжетімсіз',
    ky: 'Презентация жеткиликсиз',
    uz: 'Taqdimot mavjud emas',
    en: 'Presentation unavailable',
    tr: 'Sunum kullanılamıyor',
  },
});
