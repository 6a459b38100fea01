import { cutText } from '@/lib/cutText';
import { oneLine } from '@/lib/oneLine';

export const PIN_LABEL_CHARS = 28;
export const CHIP_TEXT_PREVIEW = 40;

/** A comment on one line of at most `max` code units. */
export function previewComment(comment: string, max = CHIP_TEXT_PREVIEW): string {
  const line = oneLine(comment);
  return line.length > max ? `${cutText(line, max - 1)}…` : line;
}
