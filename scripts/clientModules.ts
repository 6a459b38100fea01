import { build } from 'esbuild';
import path from 'node:path';

const ROOT = path.join(import.meta.dirname, '..');

/** Imports client modules through a bundler, as Node can't resolve their imports; paths start at `src`. */
export async function loadClientModules<Modules>(...modules: string[]): Promise<Modules> {
  const contents = modules.map((module) => `export * from './src/${module}';`).join('\n');
  const { outputFiles } = await build({
    stdin: { contents, resolveDir: ROOT },
    bundle: true,
    write: false,
    format: 'esm',
  });
  const code = Buffer.from(outputFiles[0]?.contents ?? []).toString('base64');
  return (await import(`data:text/javascript;base64,${code}`)) as Modules;
}
