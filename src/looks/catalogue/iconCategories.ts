import type { TextKey } from '@/i18n/dictionary';
import { AGENT_ICON_IDS, iconNumber } from './agentIcons';
import names from './names.json';

type KeyOf<Text> = Text extends `agent.iconCat.${infer Key}` ? Key : never;

/** Its title is t(`agent.iconCat.${key}`, { n: ICON_COUNT }). */
export type IconCategory = { key: KeyOf<TextKey>; ids: number[] };

const FIT_ICONS = [
  'bar_chart',
  'chart_increasing',
  'spiral_calendar',
  'sunrise',
  'clipboard',
  'money_bag',
  'bookmark_tabs',
  'tear_off_calendar',
  'bullseye',
  'light_bulb',
  'hot_beverage',
  'trophy',
];

/** "fit" first, then the curated groups, the big groups that divide the whole catalogue, and "all". */
export function iconCategories(selected = -1): IconCategory[] {
  const all = [...AGENT_ICON_IDS.keys()];
  const fit = [selected, ...FIT_ICONS.map(iconNumber), ...names.curated.flatMap(({ ids }) => ids)];
  const bigGroups = names.bigGroups.map((key, group) => ({
    key,
    ids: all.filter((n) => Number(names.groupOf[n]) === group),
  }));
  return [
    { key: 'fit', ids: [...new Set(fit)].filter((n) => n >= 0) },
    ...([...names.curated, ...bigGroups] as IconCategory[]),
    { key: 'all', ids: all },
  ];
}
