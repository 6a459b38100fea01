/*
 * Lays content out behind an absolutely placed header and pads it by that header's height. The
 * height starts as an estimate from the safe area and is replaced on layout, which moves the
 * padding, the scroll indicator and the reveal limit together. The content is the caller's own
 * list, a plain scroll view or a keyboard-aware one. Their scroll handlers set one shared value,
 * which fades the hairline in and out.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type ScrollHandlerProcessed,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardScrollView } from '@/platform/input/softKeyboard';
import { colors } from '../tokens/colors';
import { pushHeaderHeight } from './PushHeader';
import { RevealContext, useReveal } from './revealed';

/**
 * In px of scroll offset: 4 still shows no line, 5 does. The negative offsets of a bounce at the
 * top count as not scrolled.
 */
const HAIRLINE_AFTER = 4;

/** To be spread on an `Animated` list. */
export type ScrollSettings = {
  style: StyleProp<ViewStyle>;
  contentContainerStyle: StyleProp<ViewStyle>;
  scrollIndicatorInsets: { top: number };
  onScroll: ScrollHandlerProcessed;
  scrollEventThrottle: number;
};

type Props = {
  /** Usually a `PushHeader` with `material`. */
  header: ReactNode;
  /**
   * Ignored when `list` is given, as is `keyboardAware`.
   */
  children?: ReactNode;
  /** Renders the screen's own list in place of a scroll view around `children`. */
  list?: (settings: ScrollSettings) => ReactNode;
  footer?: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** For forms: makes room for the keyboard, and brings `Revealed` children into view. */
  keyboardAware?: boolean;
};

/** A screen whose content scrolls under an opaque header, which then gains a hairline. */
export function ScrollUnderHeader(props: Props) {
  const { header, children, list, footer, contentContainerStyle, keyboardAware = false } = props;
  const { top } = useSafeAreaInsets();
  // A first guess, so that the content is already padded before `onLayout` brings the real height.
  const [headerHeight, setHeaderHeight] = useState(pushHeaderHeight(top));
  // The same sum as the content's top padding, so a revealed child stops right below the header.
  // With a header of 100, a child at y 500 scrolls to 392 at most.
  const { reveal, ...scroll } = useReveal(headerHeight + 8);
  const scrolled = useSharedValue(false);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrolled.set(contentOffset.y > HAIRLINE_AFTER);
  });
  const hairline = useAnimatedStyle(() => ({
    opacity: withTiming(scrolled.get() ? 1 : 0, { duration: 180 }),
  }));

  // The caller's style comes last in the array, so a `paddingTop` in it would replace the one that
  // clears the header.
  const settings: ScrollSettings = {
    style: styles.fill,
    contentContainerStyle: [{ paddingTop: headerHeight + 8 }, contentContainerStyle],
    scrollIndicatorInsets: { top: headerHeight },
    onScroll,
    scrollEventThrottle: 16,
  };

  // Called as a function, not rendered as a component: its identity changes with each render, and
  // React would remount the scroll view and lose its position.
  function content() {
    if (list) return list(settings);
    if (!keyboardAware) {
      return (
        <Animated.ScrollView {...settings} keyboardShouldPersistTaps="handled">
          {children}
        </Animated.ScrollView>
      );
    }
    return (
      <KeyboardScrollView
        {...settings}
        {...scroll}
        keyboardShouldPersistTaps="handled"
        // Not an `Animated` component in a browser, so it can't take the worklet.
        onScroll={(event) => {
          // This handler replaces the ones from both spreads, so it has to pass the event on;
          // otherwise `reveal` would compare with an outdated offset.
          scroll.onScroll(event);
          scrolled.set(event.nativeEvent.contentOffset.y > HAIRLINE_AFTER);
        }}
      >
        <RevealContext value={reveal}>{children}</RevealContext>
      </KeyboardScrollView>
    );
  }

  // The header precedes the content in the tree and needs its `zIndex` to be painted above it. The
  // footer stays in the normal flow, so the content shrinks by its height.
  return (
    <View style={styles.fill}>
      <View
        style={styles.header}
        onLayout={({ nativeEvent }) => setHeaderHeight(Math.round(nativeEvent.layout.height))}
      >
        {header}
        <Animated.View style={[styles.hairline, hairline]} />
      </View>
      {content()}
      {footer}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: colors.bg },
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    backgroundColor: colors.bg,
  },
  hairline: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: colors.line,
    pointerEvents: 'none',
  },
});
