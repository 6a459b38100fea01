import { iconNumber } from './catalogue/agentIcons';

/** Word stems and their icon. The first row that matches wins. */
const LOOK_KEYWORDS = [
  ['выруч|продаж|касс|чек', 'chart_increasing'],
  ['утр', 'sunrise'],
  ['вечер|ноч', 'crescent_moon'],
  ['смен', 'stopwatch'],
  ['кух|блюд|меню|повар', 'cook'],
  ['бар|коктейл|напит', 'cocktail_glass'],
  ['кофе|чай', 'hot_beverage'],
  ['достав|агрегат|курьер', 'motor_scooter'],
  ['отзыв|рейтинг|2гис|яндекс', 'glowing_star'],
  ['маркет|реклам|акци', 'megaphone'],
  ['финанс|прибыл|p&l', 'bank'],
  ['себестоим|фудкост|списан|закуп', 'receipt'],
  ['персонал|команд|официант|сотрудн', 'busts_in_silhouette'],
  ['склад|остат|запас', 'package'],
  ['сеть|сети|точ|объект', 'cityscape'],
  ['зал|завтрак|обед|ужин|банкет', 'fork_and_knife_with_plate'],
  ['алкогол|вин', 'wine_glass'],
  ['недел|месяц|итог', 'spiral_calendar'],
  ['пицц', 'pizza'],
  ['бургер', 'hamburger'],
  ['пив', 'beer_mug'],
  ['план|цел', 'bullseye'],
] as const;

// `\b` doesn't know Cyrillic letters.
const PATTERNS = LOOK_KEYWORDS.map(([stems, id]) => ({
  pattern: new RegExp(`(?:^|[^a-zа-яё0-9])(?:${stems})`),
  id,
}));

/** The catalogue number that a word of the name stands for, or -1. */
export function keywordIcon(name: string): number {
  const lower = name.toLowerCase();
  const row = PATTERNS.find(({ pattern }) => pattern.test(lower));
  return row ? iconNumber(row.id) : -1;
}
