/** "all" rebuilds every variant of the card; "one" approves a variant and changes only that. */
export type VariantScope = 'all' | 'one';

const CONTENT_WORDS =
  /метрик|показател|данн|период|источник|считай|сумм|выручк|чек|готовк|за (?:вчера|неделю|месяц|день)/;
// `\b` knows only Latin letters, so the end of "вид" is spelled out.
const LOOK_WORDS =
  /крупн|мельч|цвет|палитр|т[её]мн|светл|шрифт|отступ|компактн|подробн|деталей|размер|стил|оформлен|анимац|плотн|вид(?![\p{L}\p{N}])/u;

/** Guesses the scope from a wish: content is shared by all variants, a look belongs to one. */
export function suggestScope(wish: string): VariantScope | null {
  const text = wish.toLowerCase();
  if (CONTENT_WORDS.test(text)) return 'all';
  return LOOK_WORDS.test(text) ? 'one' : null;
}
