import { StyleSheet, type ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardScrollView } from '../../platform/input/softKeyboard';
import { DISMISS_ON_DRAG } from '../../ui/keyboard/dismissOnDrag';

type Props = Pick<ScrollViewProps, 'refreshControl' | 'children'>;

/** The scrolling body of a management screen. */
export function PageScroll({ refreshControl, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardScrollView
      bottomOffset={24}
      refreshControl={refreshControl}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={DISMISS_ON_DRAG}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
    >
      {children}
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, paddingHorizontal: 16 } });
