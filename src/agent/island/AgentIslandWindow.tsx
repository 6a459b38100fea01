/*
 * Shows a live miniature of the island in the header and opens the full screen on a tap. The scene
 * is laid out at the size of the whole window and then shrunk by a transform, so the page renders
 * as it would at full size. The agent it follows is published through the island lead store, which
 * is emptied on unmount. A tap first asks the page for a snapshot and then navigates.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import { TapTarget } from '@/ui/controls/TapTarget';
import { useMinute } from '@/ui/timing/useMinute';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { absoluteFill, disc } from '@/ui/tokens/shape';
import { AgentIslandView, type AgentIslandHandle } from './AgentIslandView';
import { setIslandLead } from './islandLead';
import { islandWindowOpts } from './islandOptions';
import { islandSkyColor } from './skyColor';

const WIDTH = 148;
const HEIGHT = 56;
const SCALE = 0.368;

type Props = { orgId: string; assignments: readonly Assignment[]; active: boolean };

/** The full-size island, scaled down behind a small window in the header. */
export default function AgentIslandWindow({ orgId, assignments, active }: Props) {
  const t = useT();
  const island = useRef<AgentIslandHandle>(null);
  const { width, height } = useWindowDimensions();
  const opts = islandWindowOpts(useSafeAreaInsets().top);
  const sky = islandSkyColor(useMinute());
  useEffect(() => () => setIslandLead(null), []);

  // Where the page's camera aims.
  const focusY = opts.pt + 6 + (height - opts.pt - opts.pb - 12) * 0.52;
  // Scaling is about the scene's centre, so the translations first move that centre. At a width of
  // 390, translateX is (148 - 390) / 2 = -121. Vertically, focusY must land 4 below the window's
  // middle, at 32: with a height of 800, pt 82 and pb 92, focusY is 407.28, scaling puts it at
  // about 402.68, and translateY is about -370.68.
  const transform = [
    { translateX: (WIDTH - width) / 2 },
    { translateY: HEIGHT / 2 + 4 - (height / 2 + SCALE * (focusY - height / 2)) },
    { scale: SCALE },
  ];

  // The wait has to come before the navigation, so that the snapshot is there for the next view to
  // take. It is bounded, so a silent page delays the opening just briefly.
  async function open() {
    await island.current?.snapshot();
    openRoute('agent-island', { orgId, sourceIdentifier: 'agent-island' });
  }

  // The unread dot is a sibling of the window and not its child, because the window clips its
  // overflow and the dot sticks out at the top right.
  return (
    <View style={styles.slot}>
      <View style={[styles.window, { backgroundColor: sky }]}>
        <View aria-hidden style={[styles.scene, { width, height, transform }]}>
          <AgentIslandView
            ref={island}
            assignments={assignments}
            opts={opts}
            active={active}
            onLead={setIslandLead}
          />
        </View>
        <TapTarget
          testID="agent-island-window"
          aria-label={t('agent.allTasks')}
          onPress={() => void open()}
          style={styles.rim}
        />
      </View>
      {assignments.some(({ unread }) => unread) && (
        <View testID="agent-island-dot" style={[disc(12), styles.dot]} />
      )}
    </View>
  );
}

/**
 * The window is 56 high in a slot of 44, and its top of -6 lets it stand out by 6 above and below
 * without making the header taller.
 */
const styles = StyleSheet.create({
  slot: { width: WIDTH, height: 44 },
  window: {
    position: 'absolute',
    top: -6,
    width: WIDTH,
    height: HEIGHT,
    borderRadius: 20,
    overflow: 'hidden',
  },
  scene: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  rim: {
    ...absoluteFill,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: withAlpha(colors.card, 0.55),
  },
  dot: {
    position: 'absolute',
    top: -9,
    right: -3,
    borderWidth: 2,
    borderColor: colors.bg,
    backgroundColor: colors.brand,
    pointerEvents: 'none',
  },
});
