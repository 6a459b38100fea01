/*
 * Lays an empty view over the whole story and attaches the gesture from `useStoryGestures` to it.
 * The same view carries the adjustable props, so assistive technology steps through the same
 * `onStep` that taps and swipes use. While `enabled` is false, the outer view takes `inertProps`
 * and the gestures receive the flag through `inputs`.
 */
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useT } from '@/i18n/translate';
import { adjustableProps } from '@/platform/accessibility/adjustableProps';
import { inertProps } from '@/platform/accessibility/inertProps';
import { absoluteFill } from '@/ui/tokens/shape';
import { useStoryGestures, type StoryGestureInputs } from './useStoryGestures';

type Props = StoryGestureInputs & { slide: number; count: number };

/** Takes every touch on the story; the page below never gets one. */
export function StoryGestureLayer({ slide, count, ...inputs }: Props) {
  const t = useT();
  const gesture = useStoryGestures(inputs);
  // `slide` counts from 0 and the spoken position from 1: slide 0 of 5 is given as 1 of 5.
  const adjustable = adjustableProps({
    label: t('notif.storyPage', { current: slide + 1, total: count }),
    position: slide + 1,
    total: count,
    nextLabel: t('notif.storyNext'),
    previousLabel: t('notif.storyPrevious'),
    onStep: inputs.onStep,
  });
  // `collapsable={false}` keeps Android from flattening the empty view away, which would leave the
  // detector without a native view.
  return (
    <View style={absoluteFill} {...(inputs.enabled ? null : inertProps)}>
      <GestureDetector gesture={gesture}>
        <View testID="story-gestures" collapsable={false} style={FILL} {...adjustable} />
      </GestureDetector>
    </View>
  );
}

const FILL = { flex: 1, outlineWidth: 0 };
