/** HTML that is already escaped. */
export class Markup {
  readonly text: string;

  constructor(text: string) {
    this.text = text;
  }
}

type Part = Markup | Markup[] | string | number | null | undefined;

/** Puts values into HTML; whatever isn't markup itself is escaped. */
export function html(parts: TemplateStringsArray, ...values: Part[]): Markup {
  const texts = values.map((value, index) => textOf(value) + (parts[index + 1] ?? ''));
  return new Markup((parts[0] ?? '') + texts.join(''));
}

function textOf(value: Part): string {
  if (value === null || value === undefined) return '';
  if (value instanceof Markup) return value.text;
  if (Array.isArray(value)) return value.map(({ text }) => text).join('');
  return String(value).replace(/[&<>"]/g, (mark) => `&#${mark.charCodeAt(0)};`);
}

/** JSON that is safe inside a script element. */
export function json(value: unknown): Markup {
  return new Markup(JSON.stringify(value).replaceAll('<', '\\u003c'));
}
