/*
 * Draws a value as a QR code. qrPath gives the modules per side and one path; the viewBox uses
 * modules as units, so any size scales the drawing.
 */
import { View } from 'react-native';
import { Path, Rect, Svg } from '@/platform/display/svg';
import { qrPath } from './qrPath';

type Props = { value: string; size: number; label: string };

export default function QrCode({ value, size, label }: Props) {
  const { modules, path } = qrPath(value);
  return (
    <View accessible role="img" aria-label={label}>
      <Svg width={size} height={size} viewBox={`0 0 ${modules} ${modules}`}>
        <Rect width={modules} height={modules} fill="#FFFFFF" />
        <Path d={path} fill="#0B1020" />
      </Svg>
    </View>
  );
}
