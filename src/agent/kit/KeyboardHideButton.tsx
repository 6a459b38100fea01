/*
 * Shows a round button that springs in when it mounts and hides the keyboard when pressed. A
 * caller's `onPress` replaces the hiding, so such a caller has to dismiss the keyboard itself if
 * it wants that.
 */
import { useEffect } from 'react';
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { TapTarget } from '@/ui/controls/TapTarget';
import { KeyboardHideIcon } from '@/ui/icons/icons';
import { SPRING } from '@/ui/tokens/motion';
import { iconCircleBtn } from '@/ui/tokens/shape';

type Props = { style?: StyleProp<ViewStyle>; onPress?: () => void };

export function KeyboardHideButton({ style, onPress = () => Keyboard.dismiss() }: Props) {
  const t = useT();
  // Goes from 0 to 1 once per mount and drives both opacity and scale: at 0.5 the scale is 0.8.
  const shown = useSharedValue(0);
  useEffect(() => shown.set(withSpring(1, SPRING)), [shown]);
  const entering = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ scale: 0.6 + 0.4 * shown.get() }],
  }));
  return (
    <Animated.View style={[style, entering]}>
      <TapTarget aria-label={t('agent.hideKeyboard')} onPress={onPress} style={iconCircleBtn}>
        <KeyboardHideIcon size={22} />
      </TapTarget>
    </Animated.View>
  );
}
