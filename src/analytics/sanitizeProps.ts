/**
 * Reduces event properties to short texts, finite numbers and booleans, and drops private names
 * and texts that contain an e-mail address.
 */
export type CleanProps = Record<string, string | number | boolean>;

const MAX_TEXT = 80;
const PRIVATE_NAME = new RegExp(
  '^(email|e_mail|phone|password|pass|token|secret|authorization|name|first_name|last_name|full_name|' +
    'username|login|title|text|message|content|prompt|query|body|address|dsn|url|' +
    '.*_(email|phone|password|token|secret))$',
  'i',
);
const EMAIL = /\S+@\S+\.\S+/;

/** Splits an event's properties into those that may be sent and the names of those dropped. */
export function sanitizeProps(sent: Record<string, unknown> = {}) {
  const props: CleanProps = {};
  const dropped: string[] = [];
  for (const [name, value] of Object.entries(sent)) {
    if (value == null) continue;
    // The name decides first, whatever the value. The pattern covers the whole name: `user_email`
    // matches by its ending, `email_count` doesn't.
    const clean = PRIVATE_NAME.test(name) ? null : cleanValue(value);
    // Compared with null, because false, 0 and an empty text are valid values.
    if (clean === null) dropped.push(name);
    else props[name] = clean;
  }
  return { props, dropped };
}

function cleanValue(value: unknown): CleanProps[string] | null {
  if (typeof value === 'boolean') return value;
  if (typeof value === 'number') return Number.isFinite(value) ? value : null;
  // The address is looked for in the full text, before the cut at 80 characters could split it and
  // hide it from the pattern.
  return typeof value === 'string' && !EMAIL.test(value) ? value.slice(0, MAX_TEXT) : null;
}
