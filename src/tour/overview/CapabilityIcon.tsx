/*
 * Draws one of three line icons on a 24-unit grid that scales to `size`, so the stroke scales too:
 * 1.8 units come out at 1.35 in an 18 icon.
 */
import { G, Path, Rect, Svg } from '@/platform/display/svg';

type Props = { type: 'dashboards' | 'chat' | 'reports'; color: string; size: number };

/**
 * Has no entry for dashboards, which is built from Rects; a new type needs a path here or a branch
 * of its own below.
 */
const OUTLINES = {
  chat: 'M5 5h14a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2h-7l-5 3v-3H5a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2z',
  reports: 'M6 3h8l4 4v14H6zM14 3v5h4M9 12h6M9 16h6',
};

export function CapabilityIcon({ type, color, size }: Props) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <G stroke={color} strokeWidth={1.8} strokeLinecap="round" strokeLinejoin="round">
        {type === 'dashboards' ? (
          <G fill="#000000">
            <Rect x={3.5} y={4} width={7} height={6.5} rx={2} />
            <Rect x={13.5} y={4} width={7} height={10} rx={2} />
            <Rect x={3.5} y={13.5} width={7} height={6.5} rx={2} />
            <Rect x={13.5} y={17} width={7} height={3} rx={1.5} />
          </G>
        ) : (
          <Path d={OUTLINES[type]} fill="none" />
        )}
      </G>
    </Svg>
  );
}
