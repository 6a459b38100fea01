/*
 * Centred picture, title, optional subtitle and optional button for a place that has no content.
 * The picture floats only while the scene is active and reduced motion is off; otherwise it gets
 * no motion and rests in the tilt from its style. The compact flag shrinks the picture, the title
 * and the vertical padding together.
 */
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { MovingView } from '@/platform/motion/movingView';
import type { Motion } from '@/platform/motion/movingView.types';
import { Button } from '../controls/Button';
import { useReducedMotionSetting } from '../motion/reducedMotion';
import { useSceneActive } from '../motion/sceneActivity';
import { AppText } from '../text/AppText';
import { emptyCenterFlex, emptyStateStyles, emptyStateText } from '../tokens/textStyles';

type Props = {
  image: ImageSourcePropType;
  title: string;
  /**
   * Only undefined leaves this out; an empty string still renders its text element with the top
   * margin.
   */
  sub?: string;
  action?: { label: string; onPress: () => void };
  testID?: string;
  /** Fills the parent and centres itself. */
  fill?: boolean;
  /** The smaller form for sheets and short lists. */
  compact?: boolean;
};

/** What a list shows when it has nothing: why, and what one could do about it. */
export function EmptyState(props: Props) {
  const { image, title, sub, action, testID, fill = false, compact = false } = props;
  const sceneActive = useSceneActive();
  const reducedMotion = useReducedMotionSetting();
  // The image is a square box in both forms, and "contain" fits any proportions into it without
  // cropping.
  const side = compact ? 132 : 168;
  return (
    <View testID={testID} style={[fill && emptyCenterFlex, styles.column, compact && styles.short]}>
      <MovingView motion={sceneActive && !reducedMotion ? FLOATING : null} style={styles.picture}>
        <Image
          aria-hidden
          source={image}
          resizeMode="contain"
          style={{ width: side, height: side }}
        />
      </MovingView>
      <AppText
        textBreakStrategy="balanced"
        style={[emptyStateStyles.title, compact && emptyStateText.titleCompact, styles.text]}
      >
        {title}
      </AppText>
      {sub !== undefined && (
        <AppText style={[emptyStateStyles.subtitle, styles.text]}>{sub}</AppText>
      )}
      {action && <Button label={action.label} onPress={action.onPress} style={styles.action} />}
    </View>
  );
}

/**
 * One loop lasts 3.6 s: at 1.8 s the picture is 5 px higher and turned the other way. The first
 * and last frames match, so the endless loop shows no jump.
 */
const FLOATING: Motion = {
  frames: [
    { at: 0, turn: -0.35 },
    { at: 0.5, y: -5, turn: 0.35, scale: 1.012 },
    { at: 1, turn: -0.35 },
  ],
  ms: 3600,
  curve: 'in-out',
  endless: true,
};

/**
 * The rotation of the picture equals the first frame of FLOATING, so starting the motion doesn't
 * make it snap to another angle.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingHorizontal: 32, paddingVertical: 40 },
  short: { paddingVertical: 20 },
  picture: { transform: [{ rotate: '-0.35deg' }] },
  text: { marginTop: 6 },
  action: { marginTop: 18, paddingVertical: 12 },
});
