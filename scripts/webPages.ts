import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { build } from 'esbuild';

/** Turns the sources under src/web into the texts that client code writes into web pages. */

type WebTexts = {
  /** The texts by the names under which client code imports them, each with its source under src/web. */
  texts: Record<string, string>;
  /** The name under which the digest of all these sources is exported. */
  digest?: string;
};

/** One module under src/web/bundled for each entry. */
const MODULES: Record<string, WebTexts> = {
  widgetKit: {
    texts: { WIDGET_KIT_INLINE_JS: 'kit/widgetKit.ts', WIDGET_KIT_CSS: 'kit/widgetKit.css' },
    digest: 'WIDGET_KIT_SOURCE_SHA256',
  },
};

const ROOT = path.join(import.meta.dirname, '..');
const WEB = path.join(ROOT, 'src/web');

/** Writes the modules whose texts changed, and returns their names. */
export async function buildWebPages(): Promise<string[]> {
  await mkdir(path.join(WEB, 'bundled'), { recursive: true });
  const names = Object.keys(MODULES);
  const written = await Promise.all(names.map(writeModule));
  return names.filter((_, index) => written[index]);
}

async function writeModule(name: string): Promise<boolean> {
  const { texts, digest } = MODULES[name] ?? { texts: {} };
  const bundles = await Promise.all(
    Object.entries(texts).map(async ([constant, source]) => ({
      constant,
      ...(await bundle(source)),
    })),
  );
  const constants = bundles.map(({ constant, text }) => [constant, text]);
  if (digest) constants.push([digest, await sourceDigest(bundles.flatMap(({ inputs }) => inputs))]);
  const code = [
    '// Made by scripts/webPages.ts; changes here are lost.',
    ...constants.map(
      ([constant, text]) => `export const ${constant}: string = ${JSON.stringify(text)};`,
    ),
    '',
  ].join('\n');

  const file = path.join(WEB, 'bundled', `${name}.ts`);
  if ((await readFile(file, 'utf8').catch(() => null)) === code) return false;
  // Whoever reads the module meanwhile must not find half of it.
  const draft = `${file}.${process.pid}`;
  await writeFile(draft, code);
  await rename(draft, file);
  return true;
}

async function bundle(source: string) {
  const { outputFiles, metafile } = await build({
    absWorkingDir: ROOT,
    entryPoints: [path.join(WEB, source)],
    bundle: true,
    write: false,
    metafile: true,
    minify: true,
    format: 'esm',
    target: 'chrome120',
    charset: 'utf8',
    legalComments: 'none',
  });
  const text = outputFiles[0]?.text.trim() ?? '';
  const { name, ext } = path.parse(source);
  return {
    text: ext === '.css' ? text : selfInvoking(text, `${name}Bootstrap`),
    inputs: Object.keys(metafile.inputs),
  };
}

/** Keeps the script's names to itself; the first sign lets it follow a script that forgot its last one. */
function selfInvoking(code: string, name: string): string {
  return `;(function ${name}(window){"use strict";${code}})(window);`;
}

async function sourceDigest(inputs: string[]): Promise<string> {
  const hash = createHash('sha256');
  for (const input of inputs.sort()) hash.update(await readFile(path.join(ROOT, input)));
  return hash.digest('hex');
}

if (import.meta.main) {
  const written = await buildWebPages();
  if (written.length > 0) console.log(`Built the texts of web pages: ${written.join(', ')}`);
}
