/*
 * Wraps a screen's content in a scroll view that knows about the keyboard. Scroll events go to
 * `followScroll`, and the `scrollTop` from the same hook reaches the content through a context.
 */
import { StyleSheet, type ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardScrollView } from '@/platform/input/softKeyboard';
import { DISMISS_ON_DRAG } from '@/ui/keyboard/dismissOnDrag';
import { ScrollTopContext, useScrollTop } from '@/ui/lists/scrollTop';

type Props = Pick<ScrollViewProps, 'refreshControl' | 'children'>;

/** The scrolling body of a management screen. */
export function PageScroll({ refreshControl, children }: Props) {
  // Added to the fixed 24 below: an inset of 34 gives a bottom padding of 58.
  const { bottom } = useSafeAreaInsets();
  const { scrollTop, followScroll } = useScrollTop();
  return (
    <ScrollTopContext value={scrollTop}>
      <KeyboardScrollView
        bottomOffset={24}
        refreshControl={refreshControl}
        scrollEventThrottle={32}
        onScroll={followScroll}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={DISMISS_ON_DRAG}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      >
        {children}
      </KeyboardScrollView>
    </ScrollTopContext>
  );
}

/**
 * `flexGrow` stretches short content to the full height, so a child with an automatic top margin
 * can sit at the bottom.
 */
const styles = StyleSheet.create({ content: { flexGrow: 1, paddingHorizontal: 16 } });
