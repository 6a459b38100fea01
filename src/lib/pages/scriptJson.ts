/** JSON that is safe inside an inline script: nothing in it can end the element or the line. */
export function scriptJson(value: unknown): string {
  return JSON.stringify(value ?? null).replace(
    /[<\u2028\u2029]/g,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
}
