import type { DerivedValue } from 'react-native-reanimated';

/** An SVG path whose outline follows a shared value without a render. */
export type AnimatedPathProps = { d: DerivedValue<string>; fill: string };
