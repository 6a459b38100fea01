const CODE = [
  /\b(select|with)\b[\s\S]*\b(from|as)\b/i,
  /[a-z]\w*_[a-z]/i,
  /\b(sum|sumIf|count|countIf|avg|min|max|toDate|round)\s*\(/i,
];

/** A calculation method when it reads as prose; null when it is missing or a query. */
export function humanMethod(method?: string | null): string | null {
  const text = method?.trim();
  return text && !CODE.some((pattern) => pattern.test(text)) ? text : null;
}
