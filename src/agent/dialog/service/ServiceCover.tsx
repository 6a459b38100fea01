/*
 * Shows a lazily loaded decorative cover, hidden from screen readers and closed to touches.
 */
import { StyleSheet, View } from 'react-native';
import { lazyScreen } from '@/ui/lazy/lazyScreen';

/**
 * Also fills the box itself, so its colour is there before the cover loads.
 */
const BACKGROUND = '#3D55F4';

const MergeCover = lazyScreen(() => import('@/release/whatsNew/MergeCover'), null, {
  inline: true,
});

export function ServiceCover({ active }: { active: boolean }) {
  return (
    <View aria-hidden style={styles.cover}>
      <MergeCover active={active} background={BACKGROUND} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { aspectRatio: 370 / 208, backgroundColor: BACKGROUND, pointerEvents: 'none' },
});
