/*
 * Joins the scroll controller to a React Native scroll view, the keyboard and the composer.
 * `connect` runs once per mounted screen and builds the controller around a ref, so its handlers
 * keep their identity across renders. Scroll events go through `onScroll` into the controller, and
 * its two stores come back as `positioning` and `showScrollToBottom`, which re-render the screen
 * when they change. The composer's height and the keyboard's position shape the animated styles.
 */
import { createRef, useEffect, useState } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { useAnimatedStyle } from 'react-native-reanimated';
import { useStoreSelector } from '@/lib/state/store';
import { KEYBOARD_STATE, type AnimatedKeyboard } from '@/platform/input/animatedKeyboard.types';
import type { ScrollViewHandle } from '@/platform/input/scrollView.types';
import { COMPOSER_SCREEN_OFFSET, composerLift } from '@/ui/screen/layoutOffsets';
import { createScrollController } from './scrollController';
import { useComposerTail } from './useComposerTail';

const BUTTON_GAP = 12;
export const KEEP_FIRST_VISIBLE = { minIndexForVisible: 0 };

export type ChatScroll = ReturnType<typeof useChatScroll>;

/** The scrolling of a conversation screen; hand the result to `ConversationScroll`. Its functions are stable. */
export function useChatScroll(
  bottomOffset = COMPOSER_SCREEN_OFFSET,
  tail = 22,
  { anchored = false } = {},
) {
  const { tailStyle, composerH, baseBottom, onComposerHeight, keyboard } = useComposerTail(
    bottomOffset,
    tail,
  );
  // The initializer runs on the first render alone, so the controller keeps the `anchored` and
  // `keyboard` it was given then.
  const [{ controller, handlers }] = useState(() => connect(anchored, keyboard));
  const positioning = useStoreSelector(controller.positioning, Boolean);
  const showScrollToBottom = useStoreSelector(controller.showButton, Boolean);
  // The returned function is the cleanup: timers and frames still pending at unmount are dropped
  // rather than run against a screen that is gone.
  useEffect(() => controller.cancelPending, [controller]);

  const { height } = keyboard;
  // Reads the keyboard height inside the animated style, so the button follows the keyboard
  // without a render; a new composer height does come through a render.
  const floatingStyle = useAnimatedStyle(() => ({
    bottom: baseBottom + composerH + BUTTON_GAP,
    transform: [{ translateY: -composerLift(height.get(), baseBottom) }],
  }));

  return {
    ...handlers,
    positioning,
    showScrollToBottom,
    keepVisible: anchored ? KEEP_FIRST_VISIBLE : undefined,
    onComposerHeight,
    spacerStyle: tailStyle,
    floatingStyle,
  };
}

function connect(anchored: boolean, keyboard: AnimatedKeyboard) {
  const scrollRef = createRef<ScrollViewHandle>();
  const controller = createScrollController({
    anchored,
    // Without a mounted list the ref is null and the call does nothing. The controller still
    // records its target, and a later `place` can jump.
    jumpTo: (y) => scrollRef.current?.scrollTo({ y, animated: false }),
    scrollToEnd: (animated) => scrollRef.current?.scrollToEnd({ animated }),
    keyboardMoving() {
      const state = keyboard.state.get();
      return state === KEYBOARD_STATE.opening || state === KEYBOARD_STATE.closing;
    },
  });
  function onScroll({ nativeEvent }: { nativeEvent: NativeScrollEvent }) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    controller.onScrolled(contentOffset.y, contentSize.height, layoutMeasurement.height);
  }
  // The controller's actions are spread beside the ref and `onScroll`, so a new action reaches the
  // callers of `useChatScroll` without another change here.
  return { controller, handlers: { ...controller.actions, scrollRef, onScroll } };
}
