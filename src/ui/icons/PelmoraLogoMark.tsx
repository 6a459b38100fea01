import { Image } from 'react-native';
import { preloadPicture } from '@/platform/display/preloadPicture';
import symbol from '../../../assets/pelmora-logo-symbol.png';

/** For scenes that hand the logo over from one to the next. */
export const preloadLogoMark = () => preloadPicture(symbol);

/** The logo mark. */
export function PelmoraLogoMark({ size, testID }: { size: number; testID?: string }) {
  return (
    <Image
      testID={testID}
      source={symbol}
      accessibilityIgnoresInvertColors
      style={{ width: size, height: size, borderRadius: (size * 18) / 64 }}
    />
  );
}
