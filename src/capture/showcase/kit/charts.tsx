import { useId } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { smoothPath, smoothPathLength, type Point } from '../smoothPath';
import { sc } from '../text/sc';
import { spread } from './canvas';
import { T } from './texts';

/** Thousands of dollars, Wednesday to Tuesday. */
export const WEEK_REVENUE = [9.8, 10.4, 11.9, 13.6, 14.2, 10.9, 12.8];
const WEEK_DAYS = ['ср', 'чт', 'пт', 'сб', 'вс', 'пн', 'вт'] as const;

export const QUIET_BAR = '#CBD1E8';

type MeterProps = {
  share: number;
  height: number;
  color: string;
  track?: string;
  style?: StyleProp<ViewStyle>;
};

/** A track filled from the left. */
export function Meter({ share, height, color, track = '#EEF0F7', style }: MeterProps) {
  const shape = { height, borderRadius: height / 2 };
  return (
    <View style={[shape, { backgroundColor: track }, style]}>
      <View style={[shape, { width: `${(share * 100).toFixed(2)}%`, backgroundColor: color }]} />
    </View>
  );
}

type CurveProps = {
  points: readonly Point[];
  /** The y to which the area reaches. */
  bottom: number;
  /** From 0 to 1: the line draws itself from the left while the area fades in. */
  drawn: number;
  line: { color: string; width: number };
  area: { color: string; opacity: number };
};

/** A smooth line over a fading area, inside an `Svg`. */
export function AreaCurve({ points, bottom, drawn, line, area }: CurveProps) {
  const gradient = useId();
  const curve = smoothPath(points);
  const length = smoothPathLength(points);
  // A dash of no length would still show its round cap.
  if (drawn <= 0) return null;
  return (
    <>
      <Defs>
        <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor={area.color} stopOpacity={area.opacity} />
          <Stop offset={1} stopColor={area.color} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Path
        d={`${curve} V${bottom} H${points[0]?.[0]} Z`}
        fill={`url(#${gradient})`}
        opacity={drawn}
      />
      <Path
        d={curve}
        fill="none"
        stroke={line.color}
        strokeWidth={line.width}
        strokeLinecap="round"
        strokeDasharray={[length * drawn, length]}
      />
    </>
  );
}

type DaysProps = { size: number; color: string; lastColor?: string; style: StyleProp<ViewStyle> };

export function WeekDays({ size, color, lastColor = color, style }: DaysProps) {
  return (
    <View style={[spread, style]}>
      {WEEK_DAYS.map((day, index) => (
        <T
          key={day}
          size={size}
          color={index === WEEK_DAYS.length - 1 ? lastColor : color}
          style={{ width: 30, textAlign: 'center' }}
        >
          {sc(day)}
        </T>
      ))}
    </View>
  );
}
