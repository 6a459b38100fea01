import { WORDMARK_PATH } from '@/lib/pages/wordmarkPath';
import { Path, Svg } from '@/platform/display/svg';

/** Width over height. */
export const WORDMARK_RATIO = 481 / 62;

type Props = { height: number; color?: string };

/** The wordmark, as paths so that it needs no font. */
export function Wordmark({ height, color = '#FFFFFF' }: Props) {
  return (
    <Svg width={height * WORDMARK_RATIO} height={height} viewBox="0 0 481 62">
      <Path d={WORDMARK_PATH} fill={color} />
    </Svg>
  );
}
