import names from './names.json';

/** The curated icons are the first of the catalogue. */
const CURATED_COUNT = names.curated.reduce((count, { ids }) => count + ids.length, 0);
const CURATED_BONUS = 5;

/** Each text starts with a space, so that " " + query finds the start of any word. */
type Entry = { ru: string; ruTags: string; en: string; enTags: string };

// Survives logout: built from catalogue data.
let index: Entry[] | undefined;
// Survives logout: built from catalogue data.
let curatedWords: string[][] | undefined;

/** Catalogue numbers, best match first; null for a blank query. */
export function searchIcons(query: string, limit = 400): number[] | null {
  const needle = normalize(query.trim());
  if (!needle) return null;
  index ??= names.ru.map((ru, n) => ({
    ru: indexed(ru),
    ruTags: indexed(names.ruTags[n]),
    en: indexed(names.en[n]),
    enTags: indexed(names.enTags[n]),
  }));
  return index
    .flatMap((entry, n) => {
      const points = score(entry, needle);
      return points > 0 ? [{ n, points: points + (n < CURATED_COUNT ? CURATED_BONUS : 0) }] : [];
    })
    .sort((a, b) => b.points - a.points || a.n - b.n)
    .slice(0, limit)
    .map(({ n }) => n);
}

function score({ ru, ruTags, en, enTags }: Entry, needle: string): number {
  const wordStart = ` ${needle}`;
  if (ru === wordStart) return 100;
  if (ru.startsWith(wordStart)) return 80;
  if (ru.includes(wordStart)) return 70;
  const isTag = (tags: string) => `${tags} `.includes(`${wordStart} `);
  if (isTag(ruTags)) return 60;
  // A query inside a word is often chance: "еда" is in the Russian for "victory".
  if (ru.includes(needle)) return 50;
  if (ruTags.includes(wordStart)) return 40;
  if (ruTags.includes(needle)) return 30;
  if (isTag(enTags)) return 24;
  if (en.includes(needle)) return 18;
  return enTags.includes(needle) ? 10 : 0;
}

/** The curated icons whose name shares a word with this one, in catalogue order. */
export function iconsForName(name: string): number[] {
  const words = longWords(name);
  if (words.length === 0) return [];
  return warmIconNames().flatMap((own, n) =>
    own.some((a) => words.some((b) => sameWord(a, b))) ? [n] : [],
  );
}

/** Builds the word lists of `iconsForName`; call it when idle, so that the first suggestion doesn't pay for them. */
export function warmIconNames(): string[][] {
  curatedWords ??= names.ru
    .slice(0, CURATED_COUNT)
    .map((ru, n) => longWords(`${ru} ${names.en[n]}`));
  return curatedWords;
}

/** Whether two words differ only in their ending. */
export function sameWord(a: string, b: string): boolean {
  const shorter = Math.min(a.length, b.length);
  let prefix = 0;
  while (prefix < shorter && a[prefix] === b[prefix]) prefix += 1;
  return prefix >= 3 && Math.max(a.length, b.length) - prefix <= (shorter > 4 ? 2 : 1);
}

function longWords(text: string): string[] {
  return normalize(text)
    .split(/[^a-zа-я0-9]+/)
    .filter((word) => word.length >= 4);
}

function indexed(text = ''): string {
  return ` ${normalize(text)}`;
}

function normalize(text: string): string {
  return text.toLowerCase().replaceAll('ё', 'е');
}
