import { Platform } from 'react-native';

/**
 * The role of a pressable around a widget's page. In a browser it never changes: a new role is a new DOM element,
 * and the page inside it would load again.
 */
export function pageButtonRole(pressable: boolean): 'button' | undefined {
  return pressable || Platform.OS === 'web' ? 'button' : undefined;
}
