/*
 * Checks which blocks make up the summary: blank lines part them, and a heading directly above
 * text belongs to that text's block.
 */
import { answerSummary } from './answerSummary';

test.each([
  ['a paragraph', 'Revenue **grew** by `8%`.\n\nMore about it.', 'Revenue grew by 8%.'],
  ['headings', '# Revenue\n\n## Week\n\nIt grew.\n\nMore.', 'Revenue. Week. It grew.'],
  ['a heading right above', '# Revenue\nIt grew.\n\nMore.', 'Revenue It grew.'],
  ['nothing but a heading', '# Revenue', 'Revenue'],
])('of %s', (_, markdown, summary) => expect(answerSummary(markdown)).toBe(summary));
