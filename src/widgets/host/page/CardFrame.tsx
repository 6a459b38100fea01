import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MovingView } from '@/platform/motion/movingView';
import type { Motion } from '@/platform/motion/movingView.types';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { DRAWN_INVISIBLE } from '@/ui/motion/sceneActivity';
import { absoluteFill, islandFrame } from '@/ui/tokens/shape';
import type { WidgetFeedReveal } from '../reveal/feedHandoff';
import { WIDGET_SKELETONS, WidgetSkeleton } from '../reveal/WidgetSkeleton';
import { standaloneMotion, stackedMotion } from './revealMotion';

type Props = {
  height: number;
  scale: number;
  laidOut: boolean;
  /** The feed that reveals this card, and the card's index. */
  feed: (WidgetFeedReveal & { id: string; index: number }) | null;
  children: ReactNode;
};

/** A card's frame, revealed once its page is laid out. */
export function CardFrame({ height, scale, laidOut, feed, children }: Props) {
  const reducedMotion = useReducedMotionSetting();
  // A card remounted in the same feed doesn't animate again.
  const [seenBefore] = useState(() => feed?.startedIds.has(feed.id) ?? false);
  const revealed = laidOut && (feed?.ready ?? true);
  /** Chosen once: a reordered card must not replay its entrance. */
  const [motion, setMotion] = useState<Motion | null>();
  if (revealed && motion === undefined) {
    const appearing = feed
      ? stackedMotion(feed.index, reducedMotion)
      : standaloneMotion(reducedMotion);
    setMotion(seenBefore ? null : appearing);
  }
  useEffect(() => {
    if (revealed && feed) feed.startedIds.add(feed.id);
  }, [revealed, feed]);

  const drawnHeight = height * scale;
  // Until the feed is ready it covers all of its cards itself.
  const waits = feed?.ready && !laidOut;
  const skeleton = WIDGET_SKELETONS[(feed?.index ?? 0) % WIDGET_SKELETONS.length];
  return (
    <View style={{ height: drawnHeight }}>
      {waits && (
        <View style={absoluteFill}>
          <WidgetSkeleton height={drawnHeight} variant={skeleton?.variant} />
        </View>
      )}
      <MovingView
        motion={motion ?? null}
        style={[islandFrame(drawnHeight, scale), !revealed && styles.unseen]}
        {...PRIVATE_VIEW_PROPS}
      >
        {children}
      </MovingView>
    </View>
  );
}

// A page that isn't rendered would never report its first paint.
const styles = StyleSheet.create({ unseen: { opacity: DRAWN_INVISIBLE } });
