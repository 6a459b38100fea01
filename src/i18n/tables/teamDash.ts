/*
 * Holds the wordings that present a support account, in six languages: a badge, a title, an
 * explanation, a note on its permissions and a button. They are plain strings without gaps, so `t`
 * needs no params for them. The keys begin with `support.`, not with the name of the export, which
 * matters when searching for one.
 */
import { table } from '../table';

/**
 * The badge reads "Team" in all six languages, so only `support.badgeA11y` says in the user's own
 * language what it means. The body and the note describe behaviour that nothing here enforces: if
 * the account is no longer added automatically, or can be removed, all six wordings have to change
 * with it.
 */
export const teamDash = table({
  'support.badge': {
    ru: 'Team',
    kk: 'Team',
    ky: 'Team',
    uz: 'Team',
    en: 'Team',
    tr: 'Team',
  },
  'support.badgeA11y': {
    ru: 'Официальный аккаунт поддержки',
    kk: 'Қолдау қызметінің ресми аккаунты',
    ky: 'Колдоо кызматынын расмий аккаунту',
    uz: 'Qoʻllab-quvvatlash xizmatining rasmiy akkaunti',
    en: 'Official support account',
    tr: 'Resmi destek hesabı',
  },
  'support.title': {
    ru: 'Официальная поддержка',
    kk: 'Ресми қолдау',
    ky: 'Расмий колдоо',
    uz: 'Rasmiy qoʻllab-quvvatlash',
    en: 'Official support',
    tr: 'Resmi destek',
  },
  'support.body': {
    ru: 'Это аккаунт команды сервиса. Он автоматически добавляется во все организации, чтобы помогать с настройкой и отвечать на вопросы.',
    kk: 'Бұл — сервис командасының аккаунты. Баптауға көмектесіп, сұрақтарға жауап беру үшін ол барлық ұйымға автоматты түрде қосылады.',
    ky: 'Бул — сервис командасынын аккаунту. Жөндөөгө жардам берип, суроолорго жооп берүү үчүн ал бардык уюмдарга автоматтык түрдө кошулат.',
    uz: 'Bu — xizmat jamoasining akkaunti. Sozlashga yordam berish va savollarga javob berish uchun u barcha tashkilotlarga avtomatik qoʻshiladi.',
    en: 'This is an account of the service team. It is added to every organization automatically to help with setup and answer questions.',
    tr: 'Bu, hizmet ekibinin hesabıdır. Kuruluma yardımcı olmak ve soruları yanıtlamak için her kuruluşa otomatik olarak eklenir.',
  },
  'support.note': {
    ru: 'Права этого сотрудника изменить нельзя, и удалить его из организации тоже.',
    kk: 'Бұл қызметкердің құқықтарын өзгертуге де, оны ұйымнан шығаруға да болмайды.',
    ky: 'Бул кызматкердин укуктарын өзгөртүүгө да, аны уюмдан чыгарууга да болбойт.',
    uz: 'Bu xodimning huquqlarini oʻzgartirib ham, uni tashkilotdan chiqarib ham boʻlmaydi.',
    en: 'This member’s permissions can’t be changed, and they can’t be removed from the organization.',
    tr: 'Bu üyenin yetkileri değiştirilemez, kendisi kuruluştan da çıkarılamaz.',
  },
  'support.gotIt': {
    ru: 'Понятно',
    kk: 'Түсінікті',
    ky: 'Түшүнүктүү',
    uz: 'Tushunarli',
    en: 'Got it',
    tr: 'Anladım',
  },
});
