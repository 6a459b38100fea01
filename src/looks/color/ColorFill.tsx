import { StyleSheet, View, type ViewProps } from 'react-native';
import { colorGradient, type Gradient } from './palette';

type Props = ViewProps & {
  color?: string | null;
  /** Stops to use in place of the colour's own. */
  colors?: Gradient;
};

/** A look colour's gradient, with its content centred. */
export function ColorFill({ color, colors = colorGradient(color), style, ...props }: Props) {
  // From (0.33, 0) to (0.67, 1) of a square. A style needs no layout pass, which a gradient view does in a browser.
  const backgroundImage = `linear-gradient(161.2deg, ${colors[0]} 8.4%, ${colors[1]} 91.6%)`;
  return <View {...props} style={[styles.centred, { backgroundImage }, style]} />;
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
