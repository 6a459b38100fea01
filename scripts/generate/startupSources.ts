import { build } from 'esbuild';
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { withoutLazyImports } from './textKeys.ts';

const ROOT = path.join(import.meta.dirname, '../..');

/** Generated files, the texts themselves and pictures: none of them asks for a text. */
const NOT_CODE =
  /\/bundled\/|\/dictionary$|\.(png|jpe?g|webp|svg|ttf|woff2?|html|json|mp3|wav|m4a)$/;
/** Its imports all go through `lazyScreen`. */
const ROUTE_TABLE = path.join(ROOT, 'src/app/navigation/routeTable.ts');

/**
 * The source of every module that can run in a browser before all texts have loaded: whatever the entry point
 * reaches without passing through `lazyScreen` or `lazySheet`. A bare `import()` is followed.
 */
export async function readStartupSources(): Promise<string[]> {
  const sources: string[] = [];
  await build({
    absWorkingDir: ROOT,
    entryPoints: ['index.ts'],
    bundle: true,
    write: false,
    format: 'esm',
    packages: 'external',
    resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts'],
    logLevel: 'error',
    plugins: [
      {
        name: 'startup-sources',
        setup(bundler) {
          bundler.onResolve({ filter: NOT_CODE }, () => ({ external: true }));
          bundler.onLoad({ filter: /\.tsx?$/ }, async ({ path: file }) => {
            const source = await readFile(file, 'utf8');
            sources.push(source);
            const contents =
              file === ROUTE_TABLE
                ? source.replace(/\bimport\('[^']+'\)/g, 'null')
                : withoutLazyImports(source);
            return { contents, loader: file.endsWith('x') ? 'tsx' : 'ts' };
          });
        },
      },
    ],
  });
  return sources;
}
