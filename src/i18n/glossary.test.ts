/*
 * Keeps the wording of the dictionary uniform by searching each language for words that the
 * glossary rules out. A row becomes a test of its own, which goes through all of `DICT` in the
 * row's language and collects the keys whose text matches the pattern. The preferred word itself
 * is not looked for: it only names the test.
 */
import { DICT } from './dictionary';
import type { LocaleCode } from './locales';
import type { Entry } from './table';

/** The word that we use, the other words for the same thing, and the keys whose settled wording differs. */
const GLOSSARY: [LocaleCode, string, RegExp, string[]?][] = [
  ['ru', 'диалог', /бесед/i],
  ['ru', 'уведомление', /оповещен/i],
  ['ru', 'вкладка', /закладк/i],
  ['ru', 'превью', /предпросмотр/i, ['pulse.reportPreviewTitle', 'pulse.reportPreviewPreparing']],
  ['kk', 'диалог', /әңгіме/i],
  ['kk', 'дереккөз', /дерек(тер)? көз/i, ['empty.pointsSub']],
  ['kk', 'аккаунт', /тіркелгі/i],
  ['kk', 'лента', /таспа/i],
  ['kk', 'қызметкер', /мүше|қатысушы/i],
  ['kk', 'көрсеткіш', /метрик/i],
  ['kk', 'түйме', /батырма/i],
  ['ky', 'диалог', /мае[кг]/i],
  ['ky', 'көрсөткүч', /метрик/i],
  ['ky', 'кирүү укугу', /доступ/i],
  ['ky', 'жыйыштыруу', /бүктө|түрмөктө/i],
  ['ky', 'отчет', /отчёт/i],
  ['ky', 'киреше', /түшкөн акча/i],
  ['ky', 'апта', /жума/i, ['pp.wd.5', 'pulse.friday']],
  ['ky', 'объект', /түйүн/i],
  ['ky', 'сүрөтчө', /иконка/i],
  ['ky', 'мүмкүн болгон жок', /мүмкүн болбоду/i],
  ['uz', 'dashbord', /dashboard(?!\})/i, ['tab.reports']],
  ['uz', 'qabul qiluvchi', /\boluvchi/i],
  ['uz', 'sotuv', /savdo/i],
  [
    'uz',
    'oʻ, gʻ and ʼ',
    /[a-z]['‘’]/i,
    [
      'boot.reloginMessage',
      'chat.less',
      'chat.quote',
      'web.comments.chipOpen',
      'web.comments.limit',
      'web.comments.placeholder',
      'web.comments.whereSheet',
      'web.dash.changeDate',
      'web.session.noOrgsTextAs',
    ],
  ],
  ['uz', 'aʼzo', /ishtirokchi/i],
  ['uz', 'koʻrsatkich', /metrik/i],
  ['uz', 'hisobot', /reliz/i],
  ['uz', 'usul', /metod/i],
  ['uz', '« »', /[“”„"]/, ['pulse.stopBody', 'web.comments.chipOpen']],
  ['tr', 'fiş', /(^|\s)çek(i|ler)?(\s|$)|adisyon/i],
  ['tr', 'zamanlama', /\bprogram|takvim/i],
  ['tr', 'gösterge', /metri[kğ]/i],
  ['tr', 'hedef', /\bamaç|\bamac/i],
  ['tr', 'abonelik', /üyelik/i],
  ['tr', 'AI', /yapay zek/i, ['onb.auth.aiConsentShort']],
  ['tr', 'tekrar dene', /yeniden dene/i],
  ['tr', 'sohbet', /görüşme/i, ['empty.chatsSub']],
];

// Rows become objects so that the title can take `$locale` and `$word`; a row without a fourth
// item excuses no key. The patterns carry no `g` flag, and must not: `test` would then remember
// its position from one text to the next and miss matches.
test.each(GLOSSARY.map(([locale, word, others, keys = []]) => ({ locale, word, others, keys })))(
  '$locale says "$word"',
  ({ locale, others, keys }) => {
    // `String` joins plural forms with commas, so one search covers them all. A key listed in the
    // row is let through whatever its text says.
    const differing = Object.entries<Entry>(DICT)
      .filter(([key, entry]) => others.test(String(entry[locale])) && !keys.includes(key))
      .map(([key]) => key);
    expect(differing).toEqual([]);
  },
);
