import { mkdir, readFile, writeFile } from 'node:fs/promises';
import subsetFont from 'subset-font';

/** Subsets the client's fonts to its six languages, for the app package and for browsers. */

const FONT_FILES = [
  'golos-text/400Regular/GolosText_400Regular',
  'golos-text/500Medium/GolosText_500Medium',
  'golos-text/600SemiBold/GolosText_600SemiBold',
  'golos-text/700Bold/GolosText_700Bold',
  'unbounded/600SemiBold/Unbounded_600SemiBold',
  'unbounded/700Bold/Unbounded_700Bold',
];

const RANGES: [number, number][] = [
  [0x20, 0x7e], // English
  [0xa0, 0x17f], // Turkish, Uzbek and the names of neighbours
  [0x2bb, 0x2bc], // Uzbek oʻ and gʻ
  [0x306, 0x306], // the breve of ğ
  [0x400, 0x45f], // Russian
  [0x490, 0x4e9], // Kazakh and Kyrgyz
  [0x2010, 0x2026], // dashes, quotation marks
  [0x20a0, 0x20bf], // currencies
  [0x2116, 0x2116], // №
  [0x2190, 0x2193], // arrows
  [0x2212, 0x2212],
];

/** Golos Text has these glyphs without their breve. Left out, they are composed from letter and mark. */
const FAULTY = 'Ğğ';

const letters = RANGES.flatMap(([first, last]) =>
  Array.from({ length: last - first + 1 }, (_, place) => String.fromCodePoint(first + place)),
);

await mkdir('assets/fonts', { recursive: true });
for (const font of FONT_FILES) {
  const name = font.split('/').at(-1);
  const source = await readFile(`node_modules/@expo-google-fonts/${font}.ttf`);
  const characters = name?.startsWith('Golos')
    ? letters.filter((one) => !FAULTY.includes(one))
    : letters;
  for (const [ending, targetFormat] of [
    ['ttf', 'sfnt'],
    ['woff2', 'woff2'],
  ] as const) {
    const subset = await subsetFont(source, characters.join(''), { targetFormat });
    await writeFile(`assets/fonts/${name}.${ending}`, subset);
    console.log(`${name}.${ending} ${Math.round(subset.length / 1024)} KB`);
  }
}
