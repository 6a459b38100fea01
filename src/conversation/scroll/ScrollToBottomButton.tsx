/*
 * Draws the round button that floats over a list and jumps to its end. The caller shows and hides
 * it by mounting and unmounting, which is when the fades run.
 */
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { ChevronDownIcon } from '@/ui/icons/icons';
import { iconCircleBtn } from '@/ui/tokens/shape';
import { PROGRESS_ENTER, PROGRESS_EXIT } from '../dialogTransitions';

type Props = {
  onPress: () => void;
  /**
   * Typed after `Animated.View`, so that an animated style is accepted.
   */
  style?: ComponentProps<typeof Animated.View>['style'];
  testID?: string;
};

export function ScrollToBottomButton({ onPress, style, testID }: Props) {
  const t = useT();
  return (
    <Animated.View entering={PROGRESS_ENTER} exiting={PROGRESS_EXIT} style={[styles.place, style]}>
      <Pressable
        role="button"
        aria-label={t('chat.scrollToBottom')}
        testID={testID}
        onPress={onPress}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <ChevronDownIcon size={18} strokeWidth={1.6} />
      </Pressable>
    </Animated.View>
  );
}

/**
 * `place` fixes only the right edge; the height at which the button floats has to come from
 * `style`.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', right: 16, zIndex: 2 },
  button: { ...iconCircleBtn, boxShadow: '0 4px 14px rgba(27, 40, 96, 0.14)' },
  pressed: { opacity: 0.65 },
});
