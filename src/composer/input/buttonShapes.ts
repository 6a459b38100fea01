import { StyleSheet } from 'react-native';

const centered = { alignItems: 'center', justifyContent: 'center' } as const;

export const buttonShapes = StyleSheet.create({
  /** The action buttons at the right end of the input. */
  circle: { ...centered, width: 40, height: 40, borderRadius: 20 },
  /** The button in its left slot. */
  slim: { ...centered, width: 26, height: 38, marginVertical: 1 },
});
