import { StyleSheet, type ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardScrollView } from '@/platform/input/softKeyboard';
import { DISMISS_ON_DRAG } from '@/ui/keyboard/dismissOnDrag';

type Props = Pick<ScrollViewProps, 'refreshControl' | 'onScroll' | 'children'>;

/** The scrolling body of a management screen. */
export function PageScroll({ refreshControl, onScroll, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardScrollView
      bottomOffset={24}
      refreshControl={refreshControl}
      scrollEventThrottle={32}
      onScroll={onScroll}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={DISMISS_ON_DRAG}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
    >
      {children}
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, paddingHorizontal: 16 } });
