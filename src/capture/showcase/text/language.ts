import { pageParameter } from '@/platform/system/launchSettings';

export const SHOWCASE_LANGS = ['ru', 'kk', 'uz', 'en'] as const;

export type ShowcaseLang = (typeof SHOWCASE_LANGS)[number];

// Survives logout: the showcase has no user; its language comes from the page's address.
let current: ShowcaseLang = SHOWCASE_LANGS.find((code) => code === pageParameter('lang')) ?? 'ru';

export function showcaseLang(): ShowcaseLang {
  return current;
}

/**
 * Mounted scenes don't follow: a film is shot in one language.
 * @public The page's address sets it; this is for tools that go through the languages.
 */
export function setShowcaseLang(code: ShowcaseLang) {
  current = code;
}

/** A layout value tuned for longer or shorter translations. */
export function byLang<T>(ruValue: T, perLang: Partial<Record<Exclude<ShowcaseLang, 'ru'>, T>>): T {
  return current === 'ru' ? ruValue : (perLang[current] ?? ruValue);
}
