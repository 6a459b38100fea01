/*
 * Joins a conversation's list to the state in `scroll`: layout, size and scroll events go in, and
 * styles and flags come back. While `positioning` holds, the list is mounted and measured but
 * hidden and inert, with a skeleton over it. After that the list is revealed, and the jump button
 * may show.
 */
import type { ComponentProps } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { inertProps } from '@/platform/accessibility/inertProps';
import { FullScrollView } from '@/platform/input/scrollView';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { ConversationSkeleton } from '../ConversationSkeleton';
import { ScrollToBottomButton } from './ScrollToBottomButton';
import type { ChatScroll } from './useChatScroll';

type Props = Omit<ComponentProps<typeof FullScrollView>, 'ref'> & {
  scroll: ChatScroll;
  buttonTestID?: string;
  onJump?: () => void;
  onTouch?: () => void;
};

/** A scroll view wired to `useChatScroll`, with its spacer, cover and jump button. Your handlers run after its own. */
export function ConversationScroll({
  scroll,
  buttonTestID,
  onJump,
  onTouch,
  children,
  ...view
}: Props) {
  // `spacerStyle` is used under the list and under the skeleton, so both end at the same height.
  const { scrollRef, positioning, spacerStyle, floatingStyle } = scroll;

  /** From now on the user moves the list: what unfolds under the finger must not scroll it. */
  function release() {
    scroll.releasePin();
    onTouch?.();
    // Only listens: true would claim the touch and keep it from the rows and the list.
    return false;
  }

  // `view` is spread after the defaults, so a caller can replace those, `Keyboard.dismiss`
  // included. The ref and the three handlers below it stay wired to `scroll` whatever is passed.
  return (
    <View style={styles.fill}>
      <View
        {...(positioning && inertProps)}
        // Unlike `onTouchStart`, it also hears a mouse.
        onStartShouldSetResponderCapture={release}
        style={[styles.fill, positioning && styles.hidden]}
      >
        <FullScrollView
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={32}
          onTouchStart={Keyboard.dismiss}
          maintainVisibleContentPosition={scroll.keepVisible}
          {...view}
          ref={scrollRef}
          onLayout={(event) => {
            scroll.onViewportLayout(event.nativeEvent.layout.height);
            view.onLayout?.(event);
          }}
          onScroll={(event) => {
            scroll.onScroll(event);
            view.onScroll?.(event);
          }}
          onContentSizeChange={(width, height) => {
            scroll.onContentSizeChange(width, height);
            view.onContentSizeChange?.(width, height);
          }}
        >
          {children}
          <Animated.View style={spacerStyle} />
        </FullScrollView>
      </View>
      {positioning && (
        <View style={styles.cover}>
          <ConversationSkeleton />
          <Animated.View style={spacerStyle} />
        </View>
      )}
      {scroll.showScrollToBottom && !positioning && (
        <ScrollToBottomButton
          testID={buttonTestID}
          style={floatingStyle}
          onPress={() => {
            scroll.scrollToBottom();
            onJump?.();
          }}
        />
      )}
    </View>
  );
}

/**
 * `hidden` uses opacity because the list must keep its layout to be measured; `display: 'none'`
 * would leave it without a size. The cover needs a solid background of its own.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { opacity: 0 },
  cover: { ...absoluteFill, pointerEvents: 'none', backgroundColor: colors.bg },
});
