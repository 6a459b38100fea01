import type { JSXElementConstructor, ReactElement, ReactNode } from 'react';

type Look = {
  fill?: string;
  stroke?: string;
  strokeWidth?: number;
  strokeOpacity?: number;
  strokeDasharray?: string;
  strokeDashoffset?: number;
  strokeLinecap?: 'butt' | 'round' | 'square';
  strokeLinejoin?: 'miter' | 'round' | 'bevel';
  opacity?: number;
  /** In SVG syntax, such as "rotate(45 12 12)". */
  transform?: string;
  children?: ReactNode;
};

type Place = { x?: number; y?: number; width?: number; height?: number };

/** The supported SVG elements, with their standard names and attributes. */
export type SvgElements = {
  Svg: JSXElementConstructor<
    Look & { width: number; height: number; viewBox?: string; testID?: string }
  >;
  G: JSXElementConstructor<Look & { mask?: string }>;
  Path: JSXElementConstructor<Look & { d: string }>;
  Circle: JSXElementConstructor<Look & { cx: number; cy: number; r: number }>;
  Rect: JSXElementConstructor<Look & Place & { rx?: number }>;
  Mask: JSXElementConstructor<Look & Place & { id: string; maskUnits?: 'userSpaceOnUse' }>;
  Defs: JSXElementConstructor<{ children: ReactNode }>;
  /** The ends are fractions of the filled shape's box, unless `gradientUnits` says otherwise. */
  LinearGradient: JSXElementConstructor<{
    id: string;
    gradientUnits?: 'userSpaceOnUse';
    x1: number;
    y1: number;
    x2: number;
    y2: number;
    children: ReactElement[];
  }>;
  Stop: JSXElementConstructor<{ offset: number; stopColor: string }>;
};
