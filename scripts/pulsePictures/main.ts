/*
 * Draws four sample slides for each style in both orientations, and in the same loops collects
 * what the generated module needs: an import name for each file and a table of those names by
 * orientation and style. The module is written after the last of these pictures, and then the
 * square thumbnails are drawn. Output paths are relative, so it must run from the project's root.
 */
import { writeFile } from 'node:fs/promises';
import { drawSvg } from '../../service/decks/deckFiles.ts';
import { sampleSlide } from './slides.ts';
import { STYLES } from './styles.ts';

/** Draws the report themes' sample slides and the offline feed's pictures: `npm run make:report-pictures`. */

const THEME_PREVIEW_PIXELS = { portrait: [450, 800], landscape: [800, 450] } as const;

/**
 * Each entry holds the end of the file's name, the style and the index of the sample slide.
 */
const THUMBNAILS = [
  ['morning', STYLES.poster, 0],
  ['stock', STYLES.lime, 2],
  ['text-summary', STYLES.paper, 1],
  ['evening', STYLES.aurora, 0],
  ['week', STYLES.pastel, 1],
] as const;

/** The names of the pictures, by their files. */
const pictures = new Map<string, string>();
const table: string[] = [];
for (const [orientation, [width, height]] of Object.entries(THEME_PREVIEW_PIXELS)) {
  table.push(`  ${orientation}: {`);
  for (const [preset, style] of Object.entries(STYLES)) {
    const names = [];
    for (const index of [0, 1, 2, 3] as const) {
      const file = `assets/report-theme-previews/${orientation}-${preset}-0${index + 1}.jpg`;
      const picture = await drawSvg(sampleSlide(style, index, width, height));
      await picture.jpeg({ quality: 80, mozjpeg: true }).toFile(file);
      // The file `portrait-lime-02.jpg` is imported as `limeTall2`. The orientation is in the name
      // because all the imports share one module.
      const name = `${preset}${orientation === 'portrait' ? 'Tall' : 'Wide'}${index + 1}`;
      names.push(name);
      pictures.set(file, name);
    }
    table.push(`    ${preset}: [${names.join(', ')}],`);
  }
  table.push('  },');
}
await writeFile(
  'src/pulse/themes/presetSlides.ts',
  [
    '// Made by scripts/pulsePictures/main.ts; changes here are lost.',
    '',
    ...[...pictures].sort().map(([file, name]) => `import ${name} from '../../../${file}';`),
    '',
    'export const PRESET_SLIDES = {',
    ...table,
    '};',
    '',
  ].join('\n'),
);

for (const [name, style, index] of THUMBNAILS) {
  // A square doesn't count as wide, so it gets the layout with the chart below the figure.
  const picture = await drawSvg(sampleSlide(style, index, 640, 640));
  await picture.png({ palette: true }).toFile(`assets/pulse/thumb-${name}.png`);
}
