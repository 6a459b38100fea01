import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { loadClientModules } from '../clientModules.ts';
import { readStartupSources } from './startupSources.ts';
import { mentionedKeys, mergeTables, type Table } from './textKeys.ts';

const ROOT = path.join(import.meta.dirname, '../..');
const TABLES = path.join(ROOT, 'src/i18n/tables');
const BUNDLED = path.join(ROOT, 'src/i18n/bundled');
const LOCALES = ['ru', 'kk', 'ky', 'uz', 'en', 'tr'];
const NOTICE = '// Made by scripts/generate/languages.ts; changes here are lost.';

/**
 * Finds every table and writes two modules for each language: the texts that the first screens can show, and the
 * rest. Throws when two tables hold the same key.
 */
export async function buildLanguages(): Promise<void> {
  await mkdir(BUNDLED, { recursive: true });
  await write('tables', await tableIndex());
  const { TABLES: tables } = await loadClientModules<{ TABLES: Record<string, Table> }>(
    'i18n/bundled/tables',
  );
  const dictionary = mergeTables(tables);
  const keys = Object.keys(dictionary);
  const first = mentionedKeys(keys, await readStartupSources());
  const parts = { first: [...first], rest: keys.filter((key) => !first.has(key)) };

  for (const locale of LOCALES) {
    for (const [part, partKeys] of Object.entries(parts)) {
      const wordings = Object.fromEntries(partKeys.map((key) => [key, dictionary[key]?.[locale]]));
      await write(
        `${locale}-${part}`,
        `import type { Wordings } from '../table';

export const wordings: Wordings = ${JSON.stringify(wordings)};`,
      );
    }
  }
}

/** A module that imports every `export const name = table(…)` under the tables' folder. */
async function tableIndex(): Promise<string> {
  const files = (await readdir(TABLES, { recursive: true })).filter((file) => file.endsWith('.ts'));
  const found: { module: string; name: string }[] = [];
  for (const file of files.toSorted()) {
    const source = await readFile(path.join(TABLES, file), 'utf8');
    const module = file.replaceAll(path.sep, '/').replace(/\.ts$/, '');
    for (const [, name = ''] of source.matchAll(/^export const (\w+) = table\b/gm)) {
      found.push({ module, name });
    }
  }
  return [
    ...found.map(
      ({ module, name }, i) => `import { ${name} as t${i} } from '../tables/${module}';`,
    ),
    'export const TABLES = {',
    ...found.map(({ module, name }, i) => `  '${module}.ts (${name})': t${i},`),
    '};',
  ].join('\n');
}

/** An unchanged file is left alone, so that Metro keeps what it has cached. */
async function write(name: string, code: string) {
  const file = path.join(BUNDLED, `${name}.ts`);
  const text = `${NOTICE}\n${code}\n`;
  if ((await readFile(file, 'utf8').catch(() => '')) !== text) await writeFile(file, text);
}
