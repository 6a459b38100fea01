/**
 * Splits an idea's text at a name in guillemets if it has one, or else at an early colon.
 */
const QUOTED_NAME = /«([^»]{2,60})»[\s:—–,.-]*/;
const LONGEST_NAME_BEFORE_COLON = 40;

/** A design idea's name, when it has one, and its description. */
export function splitConcept(concept?: string | null): { name: string | null; body: string } {
  const text = concept?.trim() ?? '';
  const quoted = QUOTED_NAME.exec(text);
  if (quoted) return named(quoted[1] ?? '', text.slice(quoted.index + quoted[0].length));
  const colon = text.indexOf(':');
  // A colon at the very start leaves no name, and a late one is taken as part of a sentence.
  // "Bars: by month" gives "Bars" and "By month".
  if (colon < 1 || colon > LONGEST_NAME_BEFORE_COLON) return { name: null, body: text };
  return named(text.slice(0, colon), text.slice(colon + 1));
}

function named(name: string, description: string) {
  const body = description.trim();
  return { name: name.trim(), body: body.charAt(0).toUpperCase() + body.slice(1) };
}
