/*
 * Compares two versions of a condition and picks how to show them: as unchanged, as two short
 * texts, as two lists of paragraphs, or as paragraphs with marked words. Paragraphs are diffed
 * first, then the words inside each removed and added pair, both through the same list diff. Where
 * that diff gives no result, the code falls back to showing whole texts or whole paragraphs.
 */
import { diffLists, tokenize } from '../../answer/text/diff';
import { paragraphsOf } from './paragraphsOf';

/** Conditions up to this length are shown whole. */
export const WHOLE_LIMIT = 400;
/** Above this share of changed words, marks would be harder to read than the two texts. */
export const REWRITE_SHARE = 0.4;

export type Piece = { kind: 'same' | 'del' | 'ins'; text: string };

type Paragraph = { pieces: Piece[]; changed: boolean };

export type ConditionDiff =
  | { mode: 'same' }
  | { mode: 'whole'; before: string; after: string }
  | { mode: 'rewrite'; before: string[]; after: string[] }
  | { mode: 'paragraphs'; paragraphs: Paragraph[]; changed: number };

/**
 * Null and undefined count as empty text, and outer whitespace is ignored, so a condition that
 * only gained a trailing line break is `same`.
 */
export function conditionDiff(old?: string | null, next?: string | null): ConditionDiff {
  const before = old?.trim() ?? '';
  const after = next?.trim() ?? '';
  if (before === after) return { mode: 'same' };
  // The longer side decides: 400 characters on both sides is still whole, while 401 against 1 goes
  // on to the word count.
  if (Math.max(before.length, after.length) <= WHOLE_LIMIT) return { mode: 'whole', before, after };

  const rewrite = {
    mode: 'rewrite',
    before: paragraphsOf(before),
    after: paragraphsOf(after),
  } as const;
  if (changedShare(before, after) > REWRITE_SHARE) return rewrite;
  const paragraphs = paragraphDiff(rewrite.before, rewrite.after);
  if (!paragraphs) return rewrite;
  return {
    mode: 'paragraphs',
    paragraphs,
    changed: paragraphs.filter((one) => one.changed).length,
  };
}

/** The words found on one side only, as a share of the words of both texts. */
export function changedShare(before: string, after: string): number {
  const old = tokenize(before).filter(isWord);
  const next = tokenize(after).filter(isWord);
  const steps = diffLists(old, next);
  // With no diff to count, everything is taken as changed, which is above the limit and leads to a
  // rewrite.
  if (!steps) return 1;
  // A replaced word counts once on each side: one replaced word in two texts of ten gives 2 / 20 =
  // 0.1. The `|| 1` avoids a division by zero when neither text has a word.
  return steps.filter(({ kind }) => kind !== 'same').length / (old.length + next.length || 1);
}

/**
 * Spaces and punctuation stay out of the share; a token needs at least one letter or digit, of any
 * script.
 */
function isWord(token: string): boolean {
  return /[\p{L}\p{N}]/u.test(token);
}

function paragraphDiff(before: string[], after: string[]): Paragraph[] | null {
  const steps = diffLists(before, after);
  if (!steps) return null;
  const paragraphs: Paragraph[] = [];
  // Paragraphs removed and added since the last unchanged one, waiting to be paired by position.
  const runs = { del: [] as string[], ins: [] as string[] };

  function closeRuns() {
    // Two removed and three added paragraphs give two pairs and then one pure insertion. The
    // shifts empty both runs, so the next stretch starts fresh.
    while (runs.del.length + runs.ins.length > 0) {
      paragraphs.push({ pieces: pairPieces(runs.del.shift(), runs.ins.shift()), changed: true });
    }
  }

  for (const { kind, value } of steps) {
    if (kind === 'same') {
      closeRuns();
      paragraphs.push({ pieces: [{ kind, text: value }], changed: false });
    } else runs[kind].push(value);
  }
  // Changes after the last unchanged paragraph are still waiting at this point.
  closeRuns();
  return paragraphs;
}

function pairPieces(removed = '', added = ''): Piece[] {
  const whole: Piece[] = [
    { kind: 'del', text: removed },
    { kind: 'ins', text: added },
  ];
  // Words are compared only when both sides exist. Otherwise, or when that gives null, each
  // non-empty side becomes one whole piece.
  return (removed && added && wordPieces(removed, added)) || whole.filter(({ text }) => text);
}

/** Marked stretches never begin or end with whitespace. Null when the texts are too long to compare. */
export function wordPieces(before: string, after: string): Piece[] | null {
  const steps = diffLists(tokenize(before), tokenize(after));
  if (!steps) return null;
  const pieces: Piece[] = [];
  // The current changed stretch, held back so that it can be trimmed and written as one deletion
  // followed by one insertion.
  let pending = { del: '', ins: '' };

  function append(kind: Piece['kind'], text: string) {
    const last = pieces.at(-1);
    if (last?.kind === kind) last.text += text;
    else if (text) pieces.push({ kind, text });
  }

  // Outer whitespace of the insertion is written as unchanged text and that of the deletion is
  // dropped, so unmarked text keeps the spacing of the new version. A pending deletion of `foo `
  // alone is written as `foo`.
  function flush() {
    const core = pending.ins.trim();
    const lead = pending.ins.length - pending.ins.trimStart().length;
    append('same', pending.ins.slice(0, lead));
    append('del', pending.del.trim());
    append('ins', core);
    // When the insertion is nothing but whitespace, `lead` already covers it and this slice is
    // empty, so it isn't written twice.
    append('same', pending.ins.slice(lead + core.length));
    pending = { del: '', ins: '' };
  }

  for (const [index, { kind, value }] of steps.entries()) {
    // The step after a space is looked at too: if unchanged text follows, the stretch ends here
    // instead of going on.
    if (kind !== 'same') pending[kind] += value;
    else if (!value.trim() && (pending.del || pending.ins) && steps[index + 1]?.kind !== 'same') {
      // The space between two changed words belongs to both sides, or the marks would alternate word by word.
      pending = { del: pending.del + value, ins: pending.ins + value };
    } else {
      flush();
      append('same', value);
    }
  }
  flush();
  return pieces;
}
