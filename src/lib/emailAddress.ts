/** Whether a typed text can be an address at all; only a mail that arrives proves more. */
export function isValidEmail(text: string): boolean {
  return /.+@.+\..+/.test(text.trim());
}
