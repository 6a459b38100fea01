import { Platform, View, type ViewProps } from 'react-native';

/**
 * Masks a view in the recordings of the product analytics, which know it by its label; readers pass the view
 * by and go on to what it holds. A browser records nothing, and its screen readers would speak the label.
 */
export const PRIVATE_VIEW_PROPS: ViewProps =
  Platform.OS === 'web'
    ? {}
    : {
        accessibilityLabel: 'ph-no-capture',
        importantForAccessibility: 'no',
        // Flattened away, the view would take its mark with it.
        collapsable: false,
      };

/** A view for organisation names, figures and messages. */
export function Private(props: ViewProps) {
  return <View {...props} {...PRIVATE_VIEW_PROPS} />;
}
