import type { ReactElement } from 'react';
import { Path, Svg } from '@/platform/display/svg';

export type IconProps = {
  /** Width and height. */
  size?: number;
  color?: string;
};

type LineIconProps = IconProps & {
  /** In view box units, so that strokes scale with the icon. */
  strokeWidth?: number;
  testID?: string;
};

type Look = {
  size: number;
  color: string;
  strokeWidth: number;
  /** The side of the view box. */
  box?: number;
};

/** A path drawn as round-ended lines, for icons that are picked from a table. */
export function LinePath(props: Look & { path: string; testID?: string }) {
  const { path, size, color, strokeWidth, box = 24, testID } = props;
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${box} ${box}`} testID={testID}>
      <Path
        d={path}
        fill="none"
        stroke={color}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/** An icon made of round-ended lines. */
export function lineIcon(path: string, look: Look): (props: LineIconProps) => ReactElement {
  return function LineIcon(props) {
    const { size = look.size, color = look.color, strokeWidth = look.strokeWidth, testID } = props;
    return <LinePath path={path} box={look.box} {...{ size, color, strokeWidth, testID }} />;
  };
}

/** An icon made of filled shapes. */
export function filledIcon(
  path: string,
  look: { size: number; color: string; rotation?: number },
): (props: IconProps) => ReactElement {
  return function FilledIcon({ size = look.size, color = look.color }) {
    return (
      <Svg width={size} height={size} viewBox="0 0 24 24">
        <Path d={path} fill={color} transform={`rotate(${look.rotation ?? 0} 12 12)`} />
      </Svg>
    );
  };
}
