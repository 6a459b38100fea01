/*
 * Draws a second header, tab bar and editor button over the zoom, hidden until a close begins and
 * then revealed as `size` falls. The caller supplies the header, labels and flags, while the
 * unread count and the tab bar's clearance are read here. Two opacity styles follow the same
 * curve, so the header and the lower group appear together.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { inertProps } from '@/platform/accessibility/inertProps';
import { useUnreadCount } from '@/session/feed';
import { Fab } from '@/ui/controls/Fab';
import { GlassTabBar } from '@/ui/screen/GlassTabBar';
import { useTabBarClearance } from '@/ui/screen/layoutOffsets';
import { absoluteFill } from '@/ui/tokens/shape';
import { detailChromeRevealOpacity } from '../motion/zoomFrames';

export type DashboardChrome = {
  /** The dashboard's header. */
  dashboardChrome: ReactNode;
  aiEditorLabel: string;
  showAiEditor: boolean;
  /** How far the dashboard's editor button has slid out, from 0 to 1. */
  dashboardFabHidden: SharedValue<number>;
  chatEnabled: boolean;
};

/**
 * The controls still want a press handler, but a copy must not act on the dashboard.
 */
const ignore = () => {};

/** Inert copies of the dashboard's chrome. They fade in during a close, so that nothing pops when the zoom ends. */
export function ChromeCopies(
  props: DashboardChrome & { size: SharedValue<number>; closing: boolean },
) {
  const { size, closing, dashboardFabHidden } = props;
  const bottom = useTabBarClearance() - 14;
  const unreadCount = useUnreadCount();
  const header = useAnimatedStyle(() => ({
    opacity: closing ? detailChromeRevealOpacity(size.get()) : 0,
  }));
  const rising = useAnimatedStyle(() => {
    // Opacity also drives the rise: at 0 the group sits 12 points low, at 0.5 it is 6 low, and at
    // 1 it is in place.
    const opacity = closing ? detailChromeRevealOpacity(size.get()) : 0;
    return { opacity, transform: [{ translateY: (1 - opacity) * 12 }] };
  });
  // Follows the dashboard's own button, so a half-hidden one (0.5) is copied 85 points to the
  // right.
  const slid = useAnimatedStyle(() => ({
    transform: [{ translateX: dashboardFabHidden.get() * 170 }],
  }));

  return (
    <>
      <Animated.View {...inertProps} style={[absoluteFill, rising]}>
        {props.showAiEditor && (
          <Animated.View style={[styles.fab, { bottom }, slid]}>
            <Fab label={props.aiEditorLabel} onPress={ignore} />
          </Animated.View>
        )}
        <GlassTabBar
          active="reports"
          onChange={ignore}
          unreadCount={unreadCount}
          chatEnabled={props.chatEnabled}
        />
      </Animated.View>
      <Animated.View {...inertProps} style={[styles.header, header]}>
        {props.dashboardChrome}
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  fab: { position: 'absolute', right: 16 },
});
