/** A loose syntax check; only a delivered mail proves more. */
export function isValidEmail(text: string): boolean {
  return /.+@.+\..+/.test(text.trim());
}
