import { useState } from 'react';
import {
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import type { CanvasLayout } from './sceneLayout';
import { SceneText } from './SceneText';

type Typography = { title: StyleProp<TextStyle>; body: StyleProp<TextStyle> };

type Props = {
  title: string;
  body: string | null;
  layout: CanvasLayout;
  regular: Typography;
  /** For compact windows, and for a translation that would run into the button at the regular size. */
  compact: Typography;
};

export function SceneCaption({ title, body, layout, regular, compact }: Props) {
  // Remembered with what it was measured for, so that another text or window gets a new try.
  const fit = `${title} ${layout.canvasLeft}`;
  const [overflowed, setOverflowed] = useState({ fit, times: 0 });
  const times = overflowed.fit === fit ? overflowed.times : 0;
  const steps = layout.compact ? [compact, smallest] : [regular, compact, smallest];
  const sizes = steps[times] ?? smallest;

  function measure({ nativeEvent }: LayoutChangeEvent) {
    const tooHigh = nativeEvent.layout.height > layout.copyHeight;
    if (tooHigh && sizes !== smallest) setOverflowed({ fit, times: times + 1 });
  }

  return (
    <View style={styles.caption} onLayout={measure}>
      <SceneText role="heading" style={[styles.title, sizes.title]}>
        {title}
      </SceneText>
      {body !== null && <SceneText style={[styles.body, sizes.body]}>{body}</SceneText>}
    </View>
  );
}

const styles = StyleSheet.create({
  // Absolute, so that it takes its natural height whatever the parent's is.
  caption: { position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center' },
  title: { textAlign: 'center' },
  body: { textAlign: 'center', color: colors.textSecondary },
});

const smallest = StyleSheet.create({
  title: { fontFamily: fonts.brandMedium, fontSize: 18, lineHeight: 22, letterSpacing: -0.5 },
  body: { marginTop: 5, fontSize: 12, lineHeight: 15 },
});
