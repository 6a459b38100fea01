/*
 * Bundles the dictionary in memory, loads the result as a module and splits its table by language,
 * so that each generated file holds the wordings of one language only.
 */
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';

const ROOT = path.join(import.meta.dirname, '..');
const BUNDLED = path.join(ROOT, 'src/i18n/bundled');
const LOCALES = ['ru', 'kk', 'ky', 'uz', 'en', 'tr'];

type Dictionary = Record<string, Record<string, string | string[]>>;

/** Writes one module for each language from the tables that hold all six side by side. */
export async function buildLanguages(): Promise<void> {
  const entries = Object.entries(await readDictionary());
  await mkdir(BUNDLED, { recursive: true });
  await Promise.all(
    LOCALES.map(async (locale) => {
      // A key without a wording in this language is undefined here, and JSON.stringify leaves it
      // out.
      const wordings = Object.fromEntries(entries.map(([key, entry]) => [key, entry[locale]]));
      const code = `import type { Wording } from '../table';

// Made by scripts/languages.ts; changes here are lost.
export const wordings: Readonly<Record<string, Wording>> = ${JSON.stringify(wordings)};
`;
      const file = path.join(BUNDLED, `${locale}.ts`);
      // An unchanged file is not written again; one that can't be read counts as empty and is
      // written.
      if ((await readFile(file, 'utf8').catch(() => '')) !== code) await writeFile(file, code);
    }),
  );
}

async function readDictionary(): Promise<Dictionary> {
  const { build } = await import('esbuild');
  const { outputFiles } = await build({
    absWorkingDir: ROOT,
    entryPoints: ['src/i18n/dictionary.ts'],
    bundle: true,
    write: false,
    format: 'esm',
  });
  const code = Buffer.from(outputFiles[0]?.contents ?? []).toString('base64');
  // A data URL has no folder from which relative imports could be resolved, so the code has to be
  // bundled into one piece first.
  const module = (await import(`data:text/javascript;base64,${code}`)) as { DICT: Dictionary };
  return module.DICT;
}
