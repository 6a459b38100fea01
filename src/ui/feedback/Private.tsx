import { Platform, View, type ViewProps } from 'react-native';

/**
 * Masks a view in analytics screen recordings. On Android they match it by its tag, which React Native takes from the
 * test id. A label would match too, but TalkBack speaks it in place of the texts inside. Browsers record nothing.
 */
export const PRIVATE_VIEW_PROPS: ViewProps =
  Platform.OS === 'web'
    ? {}
    : {
        testID: 'ph-no-capture',
        // View flattening would drop the tag.
        collapsable: false,
      };

/** A view for organisation names, figures and messages. */
export function Private(props: ViewProps) {
  return <View {...props} {...PRIVATE_VIEW_PROPS} />;
}
