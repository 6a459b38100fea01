export type Table = Record<string, Record<string, string | string[]>>;

/** All tables as one. Throws when a key is in two of them: one feature would change another's text. */
export function mergeTables(tables: Record<string, Table>): Table {
  const owners = new Map<string, string>();
  const duplicates: string[] = [];
  for (const [name, table] of Object.entries(tables)) {
    for (const key of Object.keys(table)) {
      const owner = owners.get(key);
      if (owner) duplicates.push(`'${key}' is in both ${owner} and ${name}`);
      else owners.set(key, name);
    }
  }
  if (duplicates.length > 0) throw new Error(`Duplicate text keys:\n${duplicates.join('\n')}`);
  return Object.assign({}, ...Object.values(tables)) as Table;
}

const LITERAL = /['"`]([\w-]+\.[\w.-]*)(?=['"`])/g;
const TEMPLATE = /(\bt\(\s*)?`((?:[\w.-]|\$\{[^}`]*\})+)`/g;
const PLACEHOLDER = /\$\{[^}]*\}/;

/** The keys that some code may ask for: written out, or built from a prefix or by a template. Errs towards more. */
export function mentionedKeys(keys: string[], sources: string[]): Set<string> {
  const code = sources.join('\n');
  const literals = new Set(Array.from(code.matchAll(LITERAL), ([, text = '']) => text));
  const prefixes = [...literals].filter((text) => text.endsWith('.'));
  const patterns = Array.from(code.matchAll(TEMPLATE)).flatMap(([, inCall, text = '']) => {
    const parts = text.split(PLACEHOLDER);
    // Outside a call of `t`, `${a}-${b}` is no key, though it would match many.
    if (!inCall && !parts.some((part) => /\w\.|\.\w/.test(part))) return [];
    return new RegExp(`^${parts.map((part) => part.replaceAll('.', '\\.')).join('.*')}$`);
  });
  return new Set(
    keys.filter(
      (key) =>
        literals.has(key) ||
        prefixes.some((prefix) => key.startsWith(prefix)) ||
        patterns.some((pattern) => pattern.test(key)),
    ),
  );
}

const LAZY_IMPORT = /(\blazy(?:Screen|Sheet)\(\s*\(\) =>\s*)import\('[^']+'\)/g;

/** The source without the imports that `lazyScreen` and `lazySheet` make: those wait for all texts. */
export function withoutLazyImports(source: string): string {
  return source.replace(LAZY_IMPORT, '$1null');
}
