/*
 * Makes two white icons of size 22 from SVG path data, an outlined envelope and a filled paper
 * plane.
 */
import { filledIcon, lineIcon } from '@/ui/icons/lineIcon';

const WHITE = '#FFFFFF';

/**
 * The first part of the path is the rounded body, the second the flap.
 */
export const MailGlyph = lineIcon(
  'M5.5 5h13A2.5 2.5 0 0 1 21 7.5v9a2.5 2.5 0 0 1-2.5 2.5h-13A2.5 2.5 0 0 1 3 16.5v-9A2.5 2.5 0 0 1 5.5 5zM3.8 7.3l6.6 4.9a2.7 2.7 0 0 0 3.2 0l6.6-4.9',
  { size: 22, color: WHITE, strokeWidth: 1.8 },
);

/** A paper plane. */
export const TelegramGlyph = filledIcon(
  'M21.2 3.4 2.7 10.5c-.9.4-.9 1.6 0 1.9l4.5 1.5 10-6.5c.4-.2.7.2.4.5l-7.9 7.5-.3 4.2c0 .7.8 1 1.3.5l2.3-2.2 4.4 3.2c.7.5 1.6.1 1.8-.7l3.2-15.6c.1-.9-.5-1.7-1.2-1.4Z',
  { size: 22, color: WHITE },
);
