/*
 * Floats the home tabs over the screen in a pill, with a lens behind the active one. The feature
 * flags decide which tabs exist, their number and the window width give the bar's width, and that
 * gives the pitch shared by the tabs and the lens. The active tab comes from the parent, and a
 * press only reports through onChange. While something covers the bar, it fades out and becomes
 * inert but stays mounted.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { inertProps } from '@/platform/accessibility/inertProps';
import { GlidingView } from '@/platform/motion/glidingView';
import { springCurve } from '../motion/springCurve';
import { colors, withAlpha } from '../tokens/colors';
import { absoluteFill, radii } from '../tokens/shape';
import { availableHomeTabs, type HomeTab } from './homeTabs';
import { useTabBarCovered } from './tabBarCover';
import {
  getTabBarBottom,
  getTabBarLayout,
  getTabBarLensMotion,
  getTabBarWidth,
  TAB_BAR_HEIGHT,
  TAB_BAR_LENS_HEIGHT,
  TAB_BAR_LENS_INSET,
} from './tabBarGeometry';
import { TabItem } from './TabItem';

type GlassTabBarProps = {
  active: HomeTab;
  onChange: (tab: HomeTab) => void;
  /** The badge of the pulse tab. */
  unreadCount?: number;
  agentUnread?: number;
  /**
   * On by default, whereas the agent tab has to be enabled explicitly.
   */
  chatEnabled?: boolean;
  agentEnabled?: boolean;
};

/** The floating home tab bar; a lens slides under the active tab. */
export function GlassTabBar({
  active,
  onChange,
  unreadCount = 0,
  agentUnread = 0,
  chatEnabled = true,
  agentEnabled = false,
}: GlassTabBarProps) {
  const t = useT();
  // Drives opacity and inertness together: at opacity 0 alone, the invisible tabs could still be
  // pressed and read out.
  const covered = useTabBarCovered();
  const { bottom } = useSafeAreaInsets();
  const window = useWindowDimensions();

  const tabs = availableHomeTabs({ chatEnabled, agentEnabled });
  // Must use the number of tabs really shown, and the layout below must get the same number, or
  // tabs and lens would not line up with the pill.
  const width = getTabBarWidth(window.width, tabs.length);
  const { pitch, lensWidth, sidePadding } = getTabBarLayout(width, tabs.length);
  // Tabs without an entry fall back to 0 when the items are rendered.
  const unread: Partial<Record<HomeTab, number>> = { pulse: unreadCount, agent: agentUnread };

  return (
    <GlidingView
      ms={covered ? 220 : 170}
      pointerEvents="box-none"
      {...(covered && inertProps)}
      style={[
        styles.frame,
        { bottom: getTabBarBottom('android', bottom), opacity: covered ? 0 : 1 },
      ]}
    >
      <View role="tablist" style={[styles.pill, { width, paddingHorizontal: sidePadding }]}>
        <View style={styles.film} />
        <Lens
          activeIndex={tabs.findIndex(({ key }) => key === active)}
          pitch={pitch}
          width={lensWidth}
        />
        {tabs.map(({ key, label }) => (
          <TabItem
            key={key}
            tab={key}
            label={t(label)}
            active={key === active}
            width={pitch}
            onChange={onChange}
            unreadCount={unread[key] ?? 0}
          />
        ))}
      </View>
    </GlidingView>
  );
}

/**
 * `pitch` is also the width of each TabItem, so one step of the index moves the lens by one tab.
 * `activeIndex` is -1 when the active tab is not among those shown, for example when its feature
 * is switched off.
 */
type LensProps = { activeIndex: number; pitch: number; width: number };

function Lens({ activeIndex, pitch, width }: LensProps) {
  // The first position doesn't animate.
  const motion = getTabBarLensMotion({ activeIndex, pitch, positioned: true });
  // Without a motion there is no target to stand on, so no lens is drawn.
  if (!motion) return null;
  return (
    <GlidingView
      pointerEvents="none"
      ms={SLIDE_MS}
      curve={SLIDE_CURVE}
      style={[styles.lens, { width, transform: [{ translateX: motion.target }] }]}
    />
  );
}

/** By then the spring has come to rest. */
const SLIDE_MS = 420;
/**
 * Built once when the module loads. The curve is made for SLIDE_MS and must be played over the
 * same time, so change the duration only through that constant.
 */
const SLIDE_CURVE = springCurve({ stiffness: 280, damping: 24, mass: 0.7 }, SLIDE_MS);

/**
 * The film and the lens are positioned absolutely, so they take no room in the row of tabs. Their
 * order in the pill sets the layers: film at the bottom, then the lens, then the tabs. The lens
 * starts from its fixed left inset, and translateX is added to that.
 */
const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: TAB_BAR_HEIGHT,
    borderRadius: radii.pill,
    overflow: 'hidden',
    boxShadow: `0 8px 26px ${withAlpha(colors.text, 0.09)}`,
  },
  film: {
    ...absoluteFill,
    borderRadius: radii.pill,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255, 255, 255, 0.75)',
    backgroundColor: 'rgba(250, 250, 253, 0.92)',
  },
  lens: {
    position: 'absolute',
    top: TAB_BAR_LENS_INSET,
    left: TAB_BAR_LENS_INSET,
    height: TAB_BAR_LENS_HEIGHT,
    borderRadius: TAB_BAR_LENS_HEIGHT / 2,
    backgroundColor: 'rgba(18, 23, 43, 0.085)',
  },
});
