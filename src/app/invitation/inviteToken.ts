export const INVITE_CLIPBOARD_PREFIX = 'PELMORA-INVITE:';

const TOKEN = /^[A-Za-z0-9_-]{8,64}$/;
const IN_LINK = /(?:^|\/)i\/([A-Za-z0-9_-]{8,64})(?:[/?#]|$)/;

/** The invitation in a typed, pasted or linked text: prefixed, within a link, or bare. */
export function extractInviteToken(text: string | null | undefined): string | null {
  const given = text?.trim() ?? '';
  if (given.startsWith(INVITE_CLIPBOARD_PREFIX)) return extractAutomaticInviteToken(given);
  return IN_LINK.exec(given)?.[1] ?? tokenOrNull(given);
}

/** Only text with the invitation prefix: anything else on the clipboard is none of our business. */
export function extractAutomaticInviteToken(text: string | null | undefined): string | null {
  const given = text?.trim() ?? '';
  if (!given.startsWith(INVITE_CLIPBOARD_PREFIX)) return null;
  return tokenOrNull(given.slice(INVITE_CLIPBOARD_PREFIX.length));
}

/** @public No screen of the app writes the clipboard; it only reads this form. */
export function clipboardInviteValue(token: string): string {
  return INVITE_CLIPBOARD_PREFIX + token;
}

function tokenOrNull(text: string): string | null {
  return TOKEN.test(text) ? text : null;
}
