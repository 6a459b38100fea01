/** Taken before the page's own scripts run: they may replace any of these. */

export const { apply } = Reflect;
const { exec } = RegExp.prototype;

export const matches = (pattern: RegExp, text: string) => apply(exec, pattern, [text]) !== null;
