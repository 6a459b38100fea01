import { globSync } from 'node:fs';

const TEST_FILES = '{src,service,scripts,walks,e2e}/**/*.{test,spec,walk}.{ts,tsx}';

export const allTestFiles = () => globSync(TEST_FILES).sort();

/**
 * Whether a folder or the file is named after the area. Whole words count, singular or plural:
 * "dashboards" takes src/dashboards and e2e/dashboardPicker.spec.ts, "chat" not src/chatter.
 */
export function inArea(file: string, area: string): boolean {
  return wordsOf(file).includes(wordsOf(area));
}

function wordsOf(name: string): string {
  const words = name.split(/[^a-zA-Z\d]+|(?=[A-Z])/).filter(Boolean);
  return ` ${words.map((word) => word.toLowerCase().replace(/s$/, '')).join(' ')} `;
}

/** The areas to suggest: the client's top folders and the other roots that hold tests. */
export function mainAreas(files: string[]): string[] {
  const areas = files.map((file) => file.split(/[\\/]/).find((folder) => folder !== 'src') ?? '');
  return [...new Set(areas)].sort();
}
