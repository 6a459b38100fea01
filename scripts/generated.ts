import { buildLanguages } from './languages.ts';
import { buildWebPages } from './webPages.ts';

/** Everything that is made from other sources before the client can be checked, tested or bundled. */
export async function buildGenerated(): Promise<void> {
  await Promise.all([buildLanguages(), buildWebPages()]);
}

if (import.meta.main) await buildGenerated();
