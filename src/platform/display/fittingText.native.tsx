import { Text } from 'react-native';
import type { FittingTextProps } from './fittingText.types';

export function FittingText(props: FittingTextProps) {
  return <Text {...props} numberOfLines={1} adjustsFontSizeToFit />;
}
