const MAX_CELLS = 4_000_000;

export type EditStep<T> = { kind: 'same' | 'del' | 'ins'; value: T };

/** The shortest edit from `a` to `b`, deletions first; null for lists too long to compare during a render. */
export function diffLists<T>(a: readonly T[], b: readonly T[]): EditStep<T>[] | null {
  if (a.length * b.length > MAX_CELLS) return null;
  const width = b.length + 1;
  const lengths = new Uint32Array((a.length + 1) * width);
  const common = (i: number, j: number) => lengths[i * width + j] ?? 0;
  for (let i = a.length - 1; i >= 0; i -= 1) {
    for (let j = b.length - 1; j >= 0; j -= 1) {
      lengths[i * width + j] =
        a[i] === b[j] ? common(i + 1, j + 1) + 1 : Math.max(common(i + 1, j), common(i, j + 1));
    }
  }

  const steps: EditStep<T>[] = [];
  let [i, j] = [0, 0];
  while (i < a.length || j < b.length) {
    if (i < a.length && j < b.length && a[i] === b[j]) {
      steps.push({ kind: 'same', value: b[j++] as T });
      i += 1;
    } else if (i < a.length && (j === b.length || common(i + 1, j) >= common(i, j + 1))) {
      steps.push({ kind: 'del', value: a[i++] as T });
    } else {
      steps.push({ kind: 'ins', value: b[j++] as T });
    }
  }
  return steps;
}

const TOKEN =
  /\{\{\s*widget\s*:\s*\d+\s*\}\}|(?:[−+-](?=\p{N}))?[\p{L}\p{N}]+(?:[.,]\p{N}+)*|\s+|[^]/gu;

/** Widget markers, words, signed numbers, runs of white space and single characters; joined, they are the text. */
export function tokenize(text: string): string[] {
  return text.match(TOKEN) ?? [];
}
