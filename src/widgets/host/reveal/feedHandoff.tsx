import {
  createContext,
  use,
  useEffect,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { inertProps } from '@/platform/accessibility/inertProps';
import { MovingView } from '@/platform/motion/movingView';
import { useLingering } from '@/ui/motion/lingering';
import { DRAWN_INVISIBLE } from '@/ui/motion/sceneActivity';
import { absoluteFill } from '@/ui/tokens/shape';
import { createMountQueue, INITIAL_WIDGET_STACK_SIZE, type MountQueue } from './mountQueue';

/** By then the first cards have settled, so mounting another web view drops no frames. */
const NEXT_CARD_MS = 1_100;

export type WidgetFeedReveal = {
  /** Whether the first cards are laid out and may appear. */
  ready: boolean;
  /** The cards already revealed in this feed; they don't animate when remounted. */
  startedIds: Set<string>;
  mountQueue: MountQueue;
};

const FeedReveal = createContext<WidgetFeedReveal | undefined>(undefined);

/** The feed's shared reveal state; none for a widget outside a feed. */
export const useWidgetFeedReveal = () => use(FeedReveal);

type Props = {
  ready: boolean;
  skeleton: ReactNode;
  children: ReactNode;
};

/** Covers a feed with its skeleton until the first cards are laid out. A new feed needs a new handoff. */
export function WidgetFeedHandoff({ ready, skeleton, children }: Props) {
  const [feed] = useState(() => ({
    startedIds: new Set<string>(),
    mountQueue: createMountQueue(),
  }));

  useEffect(() => {
    if (!ready) return undefined;
    const timer = setTimeout(
      () => feed.mountQueue.advance(INITIAL_WIDGET_STACK_SIZE - 1),
      NEXT_CARD_MS,
    );
    return () => clearTimeout(timer);
  }, [ready, feed]);

  // Fades out, or the feed would be empty until the cards appear.
  const { drawn, leaving } = useLingering(ready ? null : true, FADE_OUT.ms);

  return (
    <View style={styles.root}>
      <View style={[styles.root, !ready && styles.unseen]} {...(!ready && inertProps)}>
        <FeedReveal value={{ ...feed, ready }}>{children}</FeedReveal>
      </View>
      {drawn && (
        <MovingView
          motion={leaving ? FADE_OUT : null}
          style={[absoluteFill, leaving && styles.leaving]}
        >
          {skeleton}
        </MovingView>
      )}
    </View>
  );
}

/** Whether the card may create its web view now. Once it may, it keeps it wherever it is moved to. */
export function useWebViewMountAllowed(stacked: boolean, index: number): boolean {
  const queue = useWidgetFeedReveal()?.mountQueue;
  const isItsTurn = useSyncExternalStore(
    queue?.subscribe ?? subscribeToNothing,
    () => !stacked || !queue || index <= queue.limit,
  );
  const [allowed, setAllowed] = useState(isItsTurn);
  if (isItsTurn && !allowed) setAllowed(true);
  return allowed || isItsTurn;
}

const FADE_OUT = {
  frames: [
    { at: 0, opacity: 1 },
    { at: 1, opacity: 0 },
  ],
  ms: 280,
};

const subscribeToNothing = () => () => {};

const styles = StyleSheet.create({
  root: { flex: 1 },
  // Web views that aren't rendered at all take longer to get ready.
  unseen: { opacity: DRAWN_INVISIBLE },
  leaving: { pointerEvents: 'none' },
});
