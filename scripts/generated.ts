import { buildLanguages } from './generate/languages.ts';
import { buildWebPages } from './generate/webPages.ts';

/** Generated files, needed before the client can be checked, tested or bundled. */
export async function buildGenerated(): Promise<void> {
  await Promise.all([buildLanguages(), buildWebPages()]);
}

if (import.meta.main) await buildGenerated();
