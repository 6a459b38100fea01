/*
 * Centres the sign-in card in a scrolling page, with the logo above the content. Two nested moving
 * views separate the animations: the outer one brings the card in when it mounts, and the inner
 * one is remounted whenever contentKey changes.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { MovingView } from '@/platform/motion/movingView';
import { AURORA_CARD } from './aurora/AuroraScene';
import BrandLockup from './aurora/BrandLockup';

type Props = {
  /** A new key fades the new content in. */
  contentKey: string;
  children: ReactNode;
};

/** The sign-in as a card in the middle of a wide window. */
export function DesktopFrame({ contentKey, children }: Props) {
  const { width } = useWindowDimensions();
  // The card has no key, so it doesn't rise again between steps. The logo's 388 is the card's
  // usual maximum of 460 less its padding of 36 on either side.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <MovingView motion={FROM_BELOW} style={[styles.card, width >= 1600 && styles.wideCard]}>
        <BrandLockup availableWidth={388} maxSymbol={48} />
        <MovingView key={contentKey} motion={FADING_IN} style={styles.content}>
          {children}
        </MovingView>
      </MovingView>
    </ScrollView>
  );
}

const FROM_BELOW = {
  frames: [
    { at: 0, opacity: 0, y: 25 },
    { at: 1, opacity: 1, y: 0 },
  ],
  ms: 450,
  curve: 'out',
} as const;

const FADING_IN = {
  frames: [
    { at: 0, opacity: 0 },
    { at: 1, opacity: 1 },
  ],
  ms: 260,
} as const;

/**
 * The page grows to the height of the window, which lets a short card stand in the middle, while a
 * taller one still scrolls.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  card: {
    width: '100%',
    maxWidth: 460,
    alignItems: 'center',
    padding: 36,
    borderRadius: 36,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    backgroundColor: AURORA_CARD,
  },
  wideCard: { maxWidth: 520 },
  content: { width: '100%', marginTop: 32 },
});
