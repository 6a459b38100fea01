/*
 * Words a start and an answer whose content lies elsewhere: in comments on the widgets or in
 * attached materials. All four are plain strings without parameters, and `table` returns them
 * unchanged while its type demands all six languages.
 */
import { table } from '../../table';

/**
 * The order of languages within an entry has no effect, as they are read by code. Uzbek needs ʻ as
 * in "oʻzgarishlarni" and the spelling "dashbord": the glossary test rejects a plain or curly
 * apostrophe after a Latin letter, and "dashboard".
 */
export const standInPrompts = table({
  'editor.commentsOnlyStart': {
    en: 'Comments on the widgets',
    ru: 'Комментарии к виджетам',
    kk: 'Виджеттерге пікірлер',
    ky: 'Виджеттерге комментарийлер',
    uz: 'Vidjetlarga izohlar',
    tr: 'Widget yorumları',
  },
  'editor.commentsOnlyAnswer': {
    en: 'My answer is in the comments on the widgets.',
    ru: 'Мой ответ — в комментариях к виджетам.',
    kk: 'Менің жауабым — виджеттерге жазған пікірлерімде.',
    ky: 'Менин жообум — виджеттерге комментарийлерде.',
    uz: 'Mening javobim — vidjetlarga yozgan izohlarimda.',
    tr: 'Yanıtım widget’lardaki yorumlarda.',
  },
  'editor.attachmentsOnlyStart': {
    en: 'Analyse the attached materials and suggest the changes the dashboard needs.',
    ru: 'Проанализируй приложенные материалы и предложи необходимые изменения дашборда.',
    kk: 'Қоса берілген материалдарды талдап, дашбордқа қажетті өзгерістерді ұсын.',
    ky: 'Тиркелген материалдарды талдап, дашбордго керектүү өзгөртүүлөрдү сунушта.',
    uz: 'Ilova qilingan materiallarni tahlil qilib, dashbordga kerakli oʻzgarishlarni taklif qil.',
    tr: 'Ekli materyalleri analiz edin ve panonun ihtiyaç duyduğu değişiklikleri önerin.',
  },
  'editor.attachmentsOnlyAnswer': {
    en: 'My answer is in the attached materials.',
    ru: 'Мой ответ — в приложенных материалах.',
    kk: 'Менің жауабым — қоса берілген материалдарда.',
    ky: 'Менин жообум — тиркелген материалдарда.',
    uz: 'Mening javobim — ilova qilingan materiallarda.',
    tr: 'Yanıtım ekli materyallerde.',
  },
});
