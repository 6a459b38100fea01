/*
 * Draws one catalogue icon by cropping it out of a larger sheet that `spritePlace` selects by
 * number and size.
 */
import { SheetCrop } from '@/platform/display/sheetCrop';
import type { SheetCropProps } from '@/platform/display/sheetCrop.types';
import { snapToPixel } from '@/ui/tokens/pixelGrid';
import { AGENT_ICON_SHIFT } from '../catalogue/agentIcons';
import { spritePlace } from './spritePlace';

type Props = Pick<SheetCropProps, 'size' | 'hidden' | 'onLoad' | 'style'> & {
  /** The catalogue number. */
  n: number;
};

export function AgentIconSprite({ n, ...props }: Props) {
  // Icon 5 at size 64 is cell 1 of sheet 1, so a 128-wide frame moves 64 to the left.
  const { key, load, frame } = spritePlace(n, props.size);
  return <SheetCrop {...props} source={load?.()} frame={frame} decodeKey={key} />;
}

/** The sprite, moved so that a lopsided picture looks centred. */
export function CenteredSprite({ n, size }: Pick<Props, 'n' | 'size'>) {
  // Shifts are fractions of the size. An icon without an entry stays in place.
  const [dx = 0, dy = 0] = AGENT_ICON_SHIFT[n] ?? [];
  return (
    <AgentIconSprite
      n={n}
      size={size}
      style={{ left: snapToPixel(dx * size), top: snapToPixel(dy * size) }}
    />
  );
}
