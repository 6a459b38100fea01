/*
 * Compares two versions of a text and puts "==" around what is new in the current one. It works in
 * two passes: a comparison by lines finds blocks of change, and `markBlock` compares the tokens
 * inside each block, which keeps the costly comparison away from equal lines. `markBlock` returns
 * the marked text and also appends to the `changes` list that `highlightChanges` creates. Apart
 * from the added marks, the result is the current text.
 */
import { oneLine } from '@/lib/oneLine';
import { WIDGET_MARKER } from './answerParts';
import { diffLists, tokenize, type EditStep } from './diff';

/** `context` is up to three words before the change. */
export type TextChange = { context: string; before: string; after: string };

const WORD = /[\p{L}\p{N}]/u;
const BLANKS = /^[ \u00A0]+$/;
const LINE_MARKER = /^ *(?:[-+*]|\d+[.)]|#{1,6}|>) +/;
const MARKABLE = /[\p{L}\p{N}\p{Sc} \u00A0.,:;%+\-−–—/«»"'!?]+/gu;
/**
 * Separates outer blanks and punctuation from the core, so that marks sit tight on the words: "
 * Plov, 12%." splits into " ", "Plov, 12%" and ".". A sign directly before a digit stays in the
 * core, as in "−1,2".
 */
const STRETCH = /^((?:[\s.,:;/!?]|[+\-−–—](?!\p{N}))*)(.*?)([\s.,:;/!?\-−–—]*)$/u;

/**
 * Punctuation alone is no change worth showing, and a run with a widget marker must stay unmarked
 * for the marker to work.
 */
const isMeaningful = (text: string) => WORD.test(text) && !text.includes('{{');

const clean = (text: string) => oneLine(text.replace(WIDGET_MARKER, '').replace(/[*_`#>~|]/g, ''));

/** The current text with what is new in it between "==" marks, and the list of changes. */
export function highlightChanges(earlier: string | undefined, current: string) {
  const changes: TextChange[] = [];
  // A text that already contains "==" is left alone, because new marks could pair up with the old
  // ones.
  const canMark = earlier && earlier !== current && !current.includes('==');
  const steps = canMark && diffLists(earlier.split('\n'), current.split('\n'));
  if (!steps) return { text: current, changes };

  const lines: string[] = [];
  let block = { del: [] as string[], ins: [] as string[] };
  function flush() {
    // A block of deletions alone adds no line, since the output follows the lines of the current
    // text.
    if (block.ins.length > 0)
      lines.push(markBlock(block.del.join('\n'), block.ins.join('\n'), changes));
    block = { del: [], ins: [] };
  }
  for (const { kind, value } of steps) {
    if (kind === 'same') {
      flush();
      lines.push(value);
    } else {
      block[kind].push(value);
    }
  }
  flush();
  return { text: lines.join('\n'), changes };
}

function markBlock(deleted: string, inserted: string, changes: TextChange[]): string {
  const steps = diffLists(tokenize(deleted), tokenize(inserted));
  // Too many tokens to compare: the new lines go out unmarked.
  if (!steps) return inserted;
  let output = '';
  let run: { from: number; del: string; ins: string } | null = null;

  const close = () => {
    if (!run) return;
    const { from, del, ins } = run;
    if (isMeaningful(ins) || isMeaningful(del)) {
      changes.push({
        context: clean(contextBefore(steps, from)),
        before: clean(del),
        after: clean(ins),
      });
    }
    // A list or heading sign counts as one only at the start of a line, so `markLines` has to know
    // whether this run begins there.
    output += isMeaningful(ins) ? markLines(ins, output === '' || output.endsWith('\n')) : ins;
    run = null;
  };

  steps.forEach(({ kind, value }, index) => {
    if (kind !== 'same') {
      run ??= { from: index, del: '', ins: '' };
      run[kind] += value;
    } else if (run && BLANKS.test(value) && (steps[index + 1]?.kind ?? 'same') !== 'same') {
      // Two changed words with a blank between them are one change.
      run.del += value;
      run.ins += value;
    } else {
      close();
      output += value;
    }
  });
  close();
  return output;
}

function contextBefore(steps: readonly EditStep<string>[], from: number): string {
  let [context, words] = ['', 0];
  for (const { kind, value } of steps.slice(0, from).reverse()) {
    // Deleted words are skipped, so the context reads as in the current text. For "a b c d" before
    // a change, the walk back stops after three words and gives "b c d".
    if (kind === 'del') continue;
    if (words === 3 || value.includes('\n')) break;
    context = value + context;
    if (WORD.test(value)) words += 1;
  }
  return context;
}

/** Marks must not enclose markdown's own signs, which would stop working inside them. */
function markLines(text: string, startsLine: boolean): string {
  const markStretch = (stretch: string) =>
    stretch.replace(STRETCH, (whole, lead: string, core: string, trail: string) =>
      WORD.test(core) ? `${lead}==${core}==${trail}` : whole,
    );
  return text
    .split('\n')
    .map((line, index) => {
      // The line's own sign stays outside the marks: "- Plov, 12%." becomes "- ==Plov, 12%==.".
      const marker = index > 0 || startsLine ? (LINE_MARKER.exec(line)?.[0] ?? '') : '';
      return marker + line.slice(marker.length).replace(MARKABLE, markStretch);
    })
    .join('\n');
}
