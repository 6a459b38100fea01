/*
 * Draws a role's line icon by looking up its path and stroke width and handing them to LinePath.
 */
import type { OrgRole } from '@/lib/roles';
import { LinePath, type IconProps } from '@/ui/icons/lineIcon';
import { colors } from '@/ui/tokens/colors';

/**
 * Keyed by every OrgRole, so a role added to that type fails the type check until it has an entry
 * here.
 */
const GLYPHS: Record<OrgRole, { path: string; strokeWidth: number }> = {
  reader: {
    path: 'M2.5 12C4.7 7.7 7.9 5.5 12 5.5S19.3 7.7 21.5 12C19.3 16.3 16.1 18.5 12 18.5S4.7 16.3 2.5 12ZM9.4 12a2.6 2.6 0 1 0 5.2 0a2.6 2.6 0 1 0-5.2 0Z',
    strokeWidth: 1.8,
  },
  user: {
    path: 'M5.5 4h8A2.5 2.5 0 0 1 16 6.5v4a2.5 2.5 0 0 1-2.5 2.5H8.5L5 16v-3.1A2.5 2.5 0 0 1 3 10.5v-4A2.5 2.5 0 0 1 5.5 4ZM19 9.1a2.5 2.5 0 0 1 2 2.4v4a2.5 2.5 0 0 1-2 2.4V21l-3.5-3H12a2.5 2.5 0 0 1-2.3-1.7',
    strokeWidth: 1.7,
  },
  regular: {
    path: 'M4 20l1-4.5L16 4.5a2.47 2.47 0 0 1 3.5 3.5L8.5 19ZM14 6.5l3.5 3.5',
    strokeWidth: 1.8,
  },
  master_user: {
    path: 'M5.5 7.5h13A2.5 2.5 0 0 1 21 10v7.5a2.5 2.5 0 0 1-2.5 2.5h-13A2.5 2.5 0 0 1 3 17.5V10a2.5 2.5 0 0 1 2.5-2.5ZM8.5 7.5V6a2 2 0 0 1 2-2h3a2 2 0 0 1 2 2v1.5M3 13h18M12 11.7v2.8',
    strokeWidth: 1.7,
  },
  admin: {
    path: 'M12 3l7.5 2.8v5.7c0 4.5-3 7.9-7.5 9.5c-4.5-1.6-7.5-5-7.5-9.5V5.8Z',
    strokeWidth: 1.8,
  },
};

/**
 * Callers choose the size and colour, while the stroke width stays with the glyph. Other icon
 * props are not passed on.
 */
export function RoleIcon({ role, size = 28, color = colors.brand }: IconProps & { role: OrgRole }) {
  return <LinePath {...GLYPHS[role]} size={size} color={color} />;
}
