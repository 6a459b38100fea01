/*
 * Draws the button that leads into the editor: an icon turned to point up and a text label, both
 * in the `ink` colour from the caller. The row inside the button fades in, drifts upward and fades
 * out in an endless loop. The button around it is not animated, so the press area does not drift
 * with the row.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { ChevronLeftIcon } from '@/ui/icons/icons';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { ViewerButton } from '../viewer/ViewerButton';

type Props = { ink: string; paused: boolean; onPress: () => void };

/**
 * One pass takes 5000 ms, so the row is fully opaque from 600 ms (12%) to 4200 ms (84%). The two
 * middle steps name no transform, which lets the drift from 8 to -8 run evenly across the whole
 * pass.
 */
const RISE = css.keyframes({
  '0%': { opacity: 0, transform: [{ translateY: 8 }] },
  '12%': { opacity: 1 },
  '84%': { opacity: 1 },
  '100%': { opacity: 0, transform: [{ translateY: -8 }] },
});

/** Hints that the story can be pulled up into the editor. */
export function StoryEditCue({ ink, paused, onPress }: Props) {
  const t = useT();
  // Under reduced motion the animation keys are left out altogether, and the row rests fully
  // visible at its plain style.
  const reducedMotion = useReducedMotionSetting();
  return (
    <ViewerButton testID="story-edit" label={t('notif.storyEdit')} onPress={onPress}>
      <Animated.View
        style={[
          styles.row,
          !reducedMotion && {
            animationName: RISE,
            animationDuration: 5000,
            animationTimingFunction: 'linear',
            animationIterationCount: 'infinite',
            animationPlayState: paused ? 'paused' : 'running',
          },
        ]}
      >
        <View style={styles.upward}>
          <ChevronLeftIcon size={18} color={ink} />
        </View>
        <AppText style={[styles.label, { color: ink }]}>{t('notif.storyEdit')}</AppText>
      </Animated.View>
    </ViewerButton>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  upward: { transform: [{ rotate: '90deg' }] },
  label: { fontFamily: fonts.bodyMedium, fontSize: 13 },
});
