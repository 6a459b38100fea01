/*
 * Joins English and Russian emoji data with a folder of 3D pictures into one list of icons.
 * `readIcons` makes the join, drops what lacks a picture, a Russian entry or a place in the
 * picker, and adds the business words. `readCatalogue` then checks the hand-written ids against
 * the result and moves the curated icons to the front. The curated groups refer to icons by
 * position, so they fit only the list returned with them.
 */
import { readdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import { businessTags, TAGGED_ICONS } from './businessTags.ts';
import { CURATED_GROUPS, KEPT_FLAGS, LEFT_OUT, LEGACY_ICONS } from './curated.ts';

const PACKAGES = path.join(import.meta.dirname, '../../node_modules');
const PICTURES = path.join(PACKAGES, '@lobehub/fluent-emoji-3d/assets');

/** The picker's big groups in display order, by Unicode's group number. */
export const BIG_GROUPS = new Map([
  [0, 'smileys'],
  [1, 'people'],
  [3, 'nature'],
  [4, 'food'],
  [5, 'places'],
  [6, 'activities'],
  [7, 'objects'],
  [8, 'symbols'],
  [9, 'flags'],
]);

type Emoji = { label: string; hexcode: string; tags?: string[]; group?: number; order?: number };

export type Icon = { id: string; picture: string; group: number; en: Emoji; ru: Emoji };

/** Every icon in catalogue order, and the curated groups as positions in it. */
export async function readCatalogue() {
  const all = await readIcons();
  const byId = (id: string) => {
    const icon = all.find((candidate) => candidate.id === id);
    if (!icon) throw new Error(`There is no icon "${id}"`);
    return icon;
  };
  // Run only for its error: an id in these lists that no icon has stops the build here. The
  // curated ids get the same check just below.
  [...Object.values(LEGACY_ICONS), ...TAGGED_ICONS].forEach(byId);
  const groups = Object.entries(CURATED_GROUPS).map(([key, ids]) => ({
    key,
    members: ids.split(/\s+/).map(byId),
  }));
  // A set keeps the first place of each object, so curated icons come first and are not repeated
  // further on. With groups holding b and a, and a catalogue of a, b, c, the result is b, a, c.
  // This relies on `byId` returning the very objects of `all`, not copies.
  const icons = [...new Set([...groups.flatMap(({ members }) => members), ...all])];
  const curated = groups.map(({ key, members }) => ({
    key,
    ids: members.map((icon) => icons.indexOf(icon)),
  }));
  return { icons, curated };
}

async function readIcons(): Promise<Icon[]> {
  const files = await readdir(PICTURES);
  const pictures = new Map(files.map((file) => [codePoints(path.parse(file).name), file]));
  // The raw code serves as the key here, since both languages come from the same package; only the
  // pictures need `codePoints`.
  const russian = new Map((await readEmoji('ru')).map((emoji) => [emoji.hexcode, emoji]));
  const flags = KEPT_FLAGS.split(/\s+/).map((country) => `flag_${country}`);
  const english = (await readEmoji('en')).toSorted((a, b) => (a.order ?? 0) - (b.order ?? 0));

  return english.flatMap((en) => {
    const id = idOf(en.label);
    const file = pictures.get(codePoints(en.hexcode));
    const ru = russian.get(en.hexcode);
    // The position in `BIG_GROUPS`, not Unicode's number: food is 4 there but 3 here. A group that
    // is not in the map, or is absent, gives -1 and drops the emoji.
    const group = [...BIG_GROUPS.keys()].indexOf(en.group ?? -1);
    // National flags pass only if listed in `KEPT_FLAGS`. Others, such as 'triangular_flag', are
    // judged by `LEFT_OUT` like any icon.
    const wanted = en.label.startsWith('flag:') ? flags.includes(id) : !LEFT_OUT.test(id);
    if (!file || !ru || group < 0 || !wanted) return [];
    const words = businessTags(id);
    return [
      {
        id,
        picture: path.join(PICTURES, file),
        group,
        en: withTags(en, words.en),
        ru: withTags(ru, words.ru),
      },
    ];
  });
}

const withTags = (emoji: Emoji, words: readonly string[]): Emoji => ({
  ...emoji,
  tags: [...new Set([...(emoji.tags ?? []), ...words])],
});

async function readEmoji(language: string): Promise<Emoji[]> {
  const file = path.join(PACKAGES, 'emojibase-data', language, 'data.json');
  return JSON.parse(await readFile(file, 'utf8')) as Emoji[];
}

/** The two packages disagree on letter case, leading zeros and the emoji presentation selector. */
function codePoints(hexcode: string): string {
  // Parsing to numbers evens out case and zeros: '2764-FE0F' and '2764' both become '10084'.
  const points = hexcode.split('-').map((point) => Number.parseInt(point, 16));
  return points.filter((point) => point !== 0xfe0f).join('-');
}

function idOf(label: string): string {
  // Decomposing first lets an accented letter keep its base: 'Türkiye' ends as 'turkiye', not
  // 't_rkiye'.
  const plain = label.normalize('NFD').replace(/\p{M}|’/gu, '');
  // The final underscore goes, except after 'keycap': 'keycap: *' becomes 'keycap_', the form that
  // `LEFT_OUT` matches.
  return plain
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '_')
    .replace(/(?<!keycap)_$/, '');
}
