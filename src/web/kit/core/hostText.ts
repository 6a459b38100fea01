/** What the kit says itself, for a page whose host names no wording in the reader's language. */
const DEFAULTS = { empty: 'Данных за этот период пока нет', category: 'Категория' };

export const hostText = (document: Document, name: keyof typeof DEFAULTS): string =>
  document.documentElement.getAttribute(`data-pelmora-text-${name}`) ?? DEFAULTS[name];
