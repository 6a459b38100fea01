import type { ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COMPOSER_SCREEN_OFFSET, composerLift } from '@/ui/screen/layoutOffsets';
import { useAppKeyboard } from './useAppKeyboard';

export type PlacementProps = {
  /** Part of the layout, instead of floating over the screen and rising with the keyboard. */
  docked?: boolean;
  /** Docked only: keep clear of the bottom inset. True by default. */
  respectSafeArea?: boolean;
  /** Floating only: the distance above the bottom inset. */
  bottomOffset?: number;
  /** Called after every layout, so that the host can pad its list. */
  onHeight?: (height: number) => void;
};

const SIDE = 16;

/** Places a composer on its screen. */
export function ComposerFrame(props: PlacementProps & { children: ReactNode }) {
  const { docked = false, respectSafeArea = true, onHeight, children } = props;
  const { bottomOffset = COMPOSER_SCREEN_OFFSET } = props;
  const insets = useSafeAreaInsets();
  const { height: keyboardHeight } = useAppKeyboard();
  const baseBottom = bottomOffset + insets.bottom;

  const lift = useAnimatedStyle(() => ({
    transform: [{ translateY: docked ? 0 : -composerLift(keyboardHeight.get(), baseBottom) }],
  }));

  const placement = docked
    ? [styles.docked, { marginBottom: respectSafeArea ? Math.max(insets.bottom, SIDE) : 0 }]
    : [styles.floating, { bottom: baseBottom }];

  return (
    <Animated.View pointerEvents="box-none" style={[placement, lift]}>
      <View
        style={styles.content}
        onLayout={(event: LayoutChangeEvent) => onHeight?.(event.nativeEvent.layout.height)}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', left: SIDE, right: SIDE },
  docked: { marginHorizontal: SIDE },
  content: { pointerEvents: 'box-none' },
});
