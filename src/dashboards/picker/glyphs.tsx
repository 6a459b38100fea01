/*
 * Draws the line glyphs used by the picker's menus, rows and group headers. Most are path data
 * handed to lineIcon together with one of two shared sets of defaults, one in the text colour and
 * one in the brand colour. FolderGlyph renders its own Svg instead, since its outline can be
 * dashed through a prop.
 */
import { Path, Svg } from '@/platform/display/svg';
import { lineIcon, type IconProps } from '@/ui/icons/lineIcon';
import { colors } from '@/ui/tokens/colors';

const IN_MENU = { size: 20, box: 20, strokeWidth: 1.6, color: colors.text };
const BRAND = { ...IN_MENU, color: colors.brand };

/**
 * A closed outline on a 20-unit grid. It ends in z and the glyphs below append further subpaths
 * that start with an absolute M, so it has to stay a complete path of its own.
 */
const FOLDER =
  'M2.5 6a2 2 0 0 1 2-2h2.9l2 2.2h6.1a2 2 0 0 1 2 2V14a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2z';

/**
 * The same outline serves for "no folder" when dashed: strokes of 2.4 units with gaps of 2.2. An
 * undefined dash array leaves the line solid.
 */
export function FolderGlyph({
  size = 20,
  color = colors.textTertiary,
  dashed = false,
}: IconProps & { dashed?: boolean }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 20 20">
      <Path
        d={FOLDER}
        fill="none"
        stroke={color}
        strokeWidth={1.6}
        strokeLinejoin="round"
        strokeDasharray={dashed ? '2.4 2.2' : undefined}
      />
    </Svg>
  );
}

export const FolderOffGlyph = lineIcon(`${FOLDER}M7.5 11h5`, IN_MENU);
/**
 * Only the size differs from the other brand glyphs; box stays 20, because the coordinates belong
 * to that grid.
 */
export const FolderPlusGlyph = lineIcon(`${FOLDER}M7.8 11h4.4M10 8.8v4.4`, { ...BRAND, size: 22 });
export const SmileGlyph = lineIcon(
  'M7 2.5h6A4.5 4.5 0 0 1 17.5 7v6a4.5 4.5 0 0 1-4.5 4.5H7A4.5 4.5 0 0 1 2.5 13V7A4.5 4.5 0 0 1 7 2.5zM7.4 7.9v.4M12.6 7.9v.4M7 11.9a3.7 3.7 0 0 0 6 0',
  IN_MENU,
);
export const PencilGlyph = lineIcon(
  'M3.5 16.5l.7-3.5 9-9a2 2 0 0 1 2.8 2.8l-9 9zM11.8 5.4l2.8 2.8',
  IN_MENU,
);
export const TrashGlyph = lineIcon(
  'M3.5 5.5h13M7.7 5.5V3.3h4.6v2.2M5.2 5.5l.7 9.8a1.6 1.6 0 0 0 1.6 1.5h5a1.6 1.6 0 0 0 1.6-1.5l.7-9.8',
  { ...IN_MENU, color: colors.bad },
);
export const CopyGlyph = lineIcon(
  'M9.2 7h5.6A2.2 2.2 0 0 1 17 9.2v5.6a2.2 2.2 0 0 1-2.2 2.2H9.2A2.2 2.2 0 0 1 7 14.8V9.2A2.2 2.2 0 0 1 9.2 7zM4.4 12.8A2.2 2.2 0 0 1 3 10.8V5.2A2.2 2.2 0 0 1 5.2 3h5.6a2.2 2.2 0 0 1 2 1.4',
  BRAND,
);
export const LockGlyph = lineIcon(
  'M6.2 8.7h7.6a2 2 0 0 1 2 2V15a2 2 0 0 1-2 2H6.2a2 2 0 0 1-2-2v-4.3a2 2 0 0 1 2-2zM6.7 8.7V6.3a3.3 3.3 0 0 1 6.6 0v2.4',
  BRAND,
);
export const TeamGlyph = lineIcon(
  'M4.8 6.7a2.8 2.8 0 1 0 5.6 0 2.8 2.8 0 1 0-5.6 0zM2.4 16.2c.4-2.7 2.4-4.2 5.2-4.2s4.8 1.5 5.2 4.2M13.2 4.9a2.2 2.2 0 0 1 0 4.4M15 12.1c1.5.5 2.4 1.7 2.7 3.4',
  BRAND,
);
/**
 * Drawn on its own 14-unit grid, so box and size change together.
 */
export const TickGlyph = lineIcon('M3 7.4l2.7 2.7L11 4.5', {
  size: 14,
  box: 14,
  strokeWidth: 2,
  color: '#FFFFFF',
});
