import * as Drawn from 'react-native-svg';
import type { SvgElements } from './svg.types';

export const { Svg, G, Path, Circle, Rect, Mask, Defs, LinearGradient, Stop }: SvgElements = Drawn;
