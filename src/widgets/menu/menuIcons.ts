/*
 * Builds the line icons for menu rows, all with one size and stroke width.
 */
import { lineIcon } from '@/ui/icons/lineIcon';
import { colors } from '@/ui/tokens/colors';

const icon = (path: string) => lineIcon(path, { size: 20, color: colors.text, strokeWidth: 1.7 });

/**
 * The keys are the allowed values of an item's `icon`. `MenuRow` passes each icon its own colour,
 * which is how a destructive row differs.
 */
export const MENU_ICONS = {
  chat: icon(
    'M4.5 7A2.5 2.5 0 0 1 7 4.5h10A2.5 2.5 0 0 1 19.5 7v6a2.5 2.5 0 0 1-2.5 2.5H9.8L5.8 19.2v-3.8A2.5 2.5 0 0 1 4.5 13V7z',
  ),
  edit: icon('M4 20l1.2-4.2L16.6 4.4a2 2 0 0 1 2.9 0l.1.1a2 2 0 0 1 0 2.9L8.2 18.8 4 20z'),
  home: icon('M3.5 11L12 3.5 20.5 11M5.5 9.5V20h4.6v-5.6h3.8V20h4.6V9.5'),
  order: icon('M8 6v13m0 0l-3.5-3.5M8 19l3.5-3.5M16 18V5m0 0l-3.5 3.5M16 5l3.5 3.5'),
  trash: icon(
    'M4.5 7h15M9.5 7V5.4A1.4 1.4 0 0 1 10.9 4h2.2a1.4 1.4 0 0 1 1.4 1.4V7M6.5 7l.9 11.6A1.6 1.6 0 0 0 9 20h6a1.6 1.6 0 0 0 1.6-1.4L17.5 7M10 10.5v6M14 10.5v6',
  ),
};
