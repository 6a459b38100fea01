import { mkdir, readFile, writeFile } from 'node:fs/promises';
import subsetFont from 'subset-font';

/** Subsets the font of embedded pages to the six languages: every page embeds it. */

const WEIGHTS = { 400: '400Regular', 500: '500Medium', 600: '600SemiBold', 700: '700Bold' };

const LETTERS = [
  ' !"#$%&\'()*+,-./0123456789:;<=>?@[\\]^_`{|}~',
  'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz',
  'АБВГДЕЁЖЗИЙКЛМНОПРСТУФХЦЧШЩЪЫЬЭЮЯабвгдеёжзийклмнопрстуфхцчшщъыьэюя',
  'ӘәҒғҚқҢңӨөҰұҮүҺһІі', // Kazakh and Kyrgyz
  'ÂâÇçÎîİıÖöŞşÛûÜü', // Turkish
  // The font's Turkish soft g lacks its breve: browsers compose it from these.
  '\u0306',
  '\u00a0\u2009\u202f«»“”„‘’–—−·•…±×÷°%‰№§©™€₸₽←↑→↓↗↘≈≤≥',
].join('');

/** Kerning, mark positioning and tabular figures. */
const FEATURES = ['kern', 'mark', 'ccmp', 'locl', 'tnum'];

const folder = 'src/web/page/fonts';
await mkdir(folder, { recursive: true });
for (const [weight, name] of Object.entries(WEIGHTS)) {
  const file = `node_modules/@expo-google-fonts/golos-text/${name}/GolosText_${name}.ttf`;
  const cut = await subsetFont(await readFile(file), LETTERS, {
    targetFormat: 'woff2',
    keepFeatures: FEATURES,
    noHinting: true,
    dropTables: ['vhea', 'vmtx', 'gasp'],
  });
  await writeFile(`${folder}/GolosText-${weight}.woff2`, cut);
  console.log(`${weight}: ${cut.length} bytes`);
}
