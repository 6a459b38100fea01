/*
 * Places the edit button in the bottom right corner of a detail, above the safe area, in a wrapper
 * that callers can animate.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { Fab } from '@/ui/controls/Fab';

type Props = {
  onPress: () => void;
  disabled?: boolean;
  animatedStyle?: ComponentProps<typeof Animated.View>['style'];
};

export function DetailEditFab({ onPress, disabled = false, animatedStyle }: Props) {
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  // `box-none` lets touches beside the button through to the page, while `none` shuts off the
  // button too. A bottom inset of 34 puts it at 50.
  return (
    <Animated.View
      pointerEvents={disabled ? 'none' : 'box-none'}
      style={[styles.place, { bottom: bottom + 16 }, animatedStyle]}
    >
      <Fab label={t('dash.aiEditorFab')} onPress={onPress} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 16, alignItems: 'flex-end' },
});
