import { Platform, View, type ViewProps } from 'react-native';

/**
 * Masks a view in analytics screen recordings, which match it by label; screen readers skip to its children.
 * Browsers record nothing, and their screen readers would speak the label.
 */
export const PRIVATE_VIEW_PROPS: ViewProps =
  Platform.OS === 'web'
    ? {}
    : {
        accessibilityLabel: 'ph-no-capture',
        importantForAccessibility: 'no',
        // View flattening would drop the label.
        collapsable: false,
      };

/** A view for organisation names, figures and messages. */
export function Private(props: ViewProps) {
  return <View {...props} {...PRIVATE_VIEW_PROPS} />;
}
