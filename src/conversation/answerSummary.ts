import { plainPreview } from './plainPreview';

/** What a screen reader says of an answer that has arrived: its first paragraph, after the headings above it. */
export function answerSummary(markdown: string): string {
  const blocks = markdown.trim().split(/\n\s*\n/);
  const first = blocks.findIndex((block) => !/^#.*$/.test(block));
  return blocks
    .slice(0, first < 0 ? undefined : first + 1)
    .map(plainPreview)
    .join('. ');
}
