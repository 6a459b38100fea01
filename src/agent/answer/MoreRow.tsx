/*
 * Shows a row that unfolds its children when pressed and reports how the motion ran. Mounting and
 * opening are separate steps: content can be mounted ahead in idle time, or else as soon as a
 * finger goes down, so that the work has a head start on the press itself. A press runs from
 * `onPressIn` through `toggle` to `Collapsible`, whose `onMotionEnd` sends the event. Two refs
 * carry the facts of the press along that way without causing a render.
 */
import { useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { track } from '@/analytics/analytics';
import { useT } from '@/i18n/translate';
import { ChevronDownIcon } from '@/ui/icons/icons';
import { Collapsible } from '@/ui/motion/Collapsible';
import { AppText } from '@/ui/text/AppText';
import { useIdleMount } from '@/ui/timing/idleMount';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { disc } from '@/ui/tokens/shape';
import { motionProps } from './motionProps';

const TURN = { duration: 350, easing: Easing.bezier(0.2, 0.8, 0.2, 1) };

type Props = {
  hint: string | null;
  /** The content is cheap enough to mount ahead, in idle time. */
  idle: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Unfolds the full answer. */
export function MoreRow({ hint, idle, style, children }: Props) {
  const t = useT();
  const [expanded, setExpanded] = useState(false);
  const [mounted, mountNow] = useIdleMount(idle);
  // Whether the content was mounted when the finger went down; null if no press-in has been noted
  // since the last toggle.
  const wasMounted = useRef<boolean | null>(null);
  const pressed = useRef({ at: 0, preloaded: false });
  const turning = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(expanded ? '180deg' : '0deg', TURN) }],
  }));

  function toggle() {
    // By now `mounted` can be true merely because `onPressIn` asked for it, so the earlier note
    // wins. With `??` a noted false counts too: content first mounted by this very press is
    // reported as not preloaded.
    pressed.current = { at: Date.now(), preloaded: wasMounted.current ?? mounted };
    // Without this reset, a toggle that had no press-in would reuse the note of an older press.
    wasMounted.current = null;
    tap();
    mountNow();
    setExpanded(!expanded);
  }

  return (
    <View style={style}>
      <Pressable
        role="button"
        aria-expanded={expanded}
        style={styles.row}
        onPress={toggle}
        onPressIn={() => {
          wasMounted.current = mounted;
          mountNow();
        }}
      >
        <View style={styles.texts}>
          <AppText style={styles.title}>{t('agent.more')}</AppText>
          {hint ? (
            <AppText numberOfLines={1} style={styles.hint}>
              {hint}
            </AppText>
          ) : null}
        </View>
        <Animated.View style={[styles.badge, turning]}>
          <ChevronDownIcon size={16} color={colors.brand} />
        </Animated.View>
      </Pressable>
      <Collapsible
        open={expanded}
        preload={mounted}
        motion="reveal"
        surface={colors.card}
        onMotionEnd={(measured) => {
          // The delay runs from the press to the first moment of motion: a press at 1000 and a
          // `firstAt` of 1040 give 40. A negative difference becomes 0, and −1 means that no first
          // moment was measured.
          const { at, preloaded } = pressed.current;
          track('motion_measured', {
            surface: 'agent_more',
            mode: 'reveal',
            opening: measured.opening,
            preloaded,
            height_px: measured.heightPx,
            delay_ms: measured.firstAt ? Math.max(0, measured.firstAt - at) : -1,
            ...motionProps(measured),
          });
        }}
      >
        {children}
      </Collapsible>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.bodySemi },
  hint: { fontSize: 13, color: colors.textTertiary },
  badge: {
    ...disc(30),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brandSoft,
  },
});
