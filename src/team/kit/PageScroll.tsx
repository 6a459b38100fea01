import { Platform, StyleSheet, type ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardScrollView } from '../../platform/input/softKeyboard';

type Props = Pick<ScrollViewProps, 'refreshControl' | 'children'>;

/** The scrolling body of a management screen. */
export function PageScroll({ refreshControl, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardScrollView
      bottomOffset={24}
      refreshControl={refreshControl}
      keyboardShouldPersistTaps="handled"
      // react-native-web dismisses on every scroll event, also the one that a shrinking search result causes.
      keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
    >
      {children}
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, paddingHorizontal: 16 } });
