export type Span = { y: number; height: number };

/** Whether enough of an answer is on screen to count as seen. */
export function isAnswerInViewport(answer: Span, viewport: Span): boolean {
  if (answer.height <= 0 || viewport.height <= 0) return false;
  const bottom = Math.min(answer.y + answer.height, viewport.y + viewport.height);
  return bottom - Math.max(answer.y, viewport.y) >= Math.min(48, answer.height * 0.3);
}
