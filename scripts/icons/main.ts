/*
 * Reads the catalogue once and derives the JSON lists, the numbered sheets and the module that
 * loads them from the order of its icons. An icon's place in `ids` is also its place in the names,
 * the groups and the sheets, so these outputs belong together and must come from one run. The
 * formatter comes last because it works on the files written before it.
 */
import { execFileSync } from 'node:child_process';
import { rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { BIG_GROUPS, readCatalogue } from './catalogue.ts';
import { writeColorPictures } from './colorPictures.ts';
import { LEGACY_ICONS } from './curated.ts';
import { centringShift, writeSheets, type SheetSet } from './sheets.ts';

/**
 * Rebuilds the icon catalogue and its sprite sheets: `npm run make:icons`. It takes a minute, so its
 * output is committed. Records store an icon's id, never its position: reordering is safe, dropping an id is not.
 */

const ROOT = path.join(import.meta.dirname, '../..');
const ASSETS = path.join(ROOT, 'assets/agent-icons');
const LOOKS = path.join(ROOT, 'src/looks');

const { icons, curated } = await readCatalogue();
const pictures = icons.map(({ picture }) => picture);

// Shifts are keyed by position and leave out the pictures that need none: if only the third needs
// [0.05, 0], the object is {"2": [0.05, 0]}.
await writeJson('catalogue/ids.json', {
  ids: icons.map(({ id }) => id),
  legacy: LEGACY_ICONS,
  shifts: Object.fromEntries(
    [...(await Promise.all(pictures.map(centringShift))).entries()].filter(([, shift]) => shift),
  ),
});
// The groups are joined without a separator, so a character's place matches an icon's only while
// each group is one character long.
await writeJson('catalogue/names.json', {
  ru: icons.map(({ ru }) => ru.label),
  en: icons.map(({ en }) => en.label),
  ruTags: icons.map(({ ru }) => ru.tags?.join(' ') ?? ''),
  enTags: icons.map(({ en }) => en.tags?.join(' ') ?? ''),
  curated,
  bigGroups: [...BIG_GROUPS.values()],
  groupOf: icons.map(({ group }) => group).join(''),
});
await writeColorPictures(ASSETS);

// Without this a shorter catalogue would leave surplus sheets of an earlier run behind.
await Promise.all(
  ['s', 't'].map((folder) => rm(path.join(ASSETS, folder), { recursive: true, force: true })),
);
const [large, ...tiers] = await Promise.all([
  loaders({ folder: 's', grid: 2, cell: 176 }),
  ...[36, 52].map(async (tier) => {
    // Tier 36 at scale 3 gives cells of 108 pixels, sixteen to a sheet, in `t/36/3x`.
    const atScale = (scale: number) =>
      loaders({ folder: `t/${tier}/${scale}x`, grid: 4, cell: tier * scale });
    const [double, triple] = await Promise.all([atScale(2), atScale(3)]);
    return `${tier}: { 2: ${double}, 3: ${triple} }`;
  }),
]);
await writeFile(
  path.join(LOOKS, 'sprites/sheets.ts'),
  `// Made by scripts/icons/main.ts; changes here are lost.
import type { ImageSourcePropType } from 'react-native';

type Sheets = readonly (() => ImageSourcePropType)[];

export const AGENT_ICON_SHEETS: Sheets = ${large};

export const AGENT_ICON_TIER_SHEETS: Record<36 | 52, Record<2 | 3, Sheets>> = { ${tiers.join(', ')} };
`,
);
execFileSync(path.join(ROOT, 'node_modules/.bin/oxfmt'), [LOOKS]);
console.log(`${icons.length} icons`);

async function loaders(set: SheetSet): Promise<string> {
  const files = await writeSheets(ASSETS, pictures, set);
  // React Native's bundler finds images by literal paths in `require`, so each sheet gets a call
  // written out in full.
  return `[${files.map((file) => `() => require('../../../assets/agent-icons/${file}')`).join(', ')}]`;
}

function writeJson(file: string, data: unknown) {
  return writeFile(path.join(LOOKS, file), JSON.stringify(data));
}
