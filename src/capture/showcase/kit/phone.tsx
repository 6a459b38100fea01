/*
 * Draws what a phone shows outside the app: a lit wallpaper, a lock screen over it, a notification
 * banner and the mark of a touch. Nothing here keeps state or runs a timer, so a scene makes these
 * parts move by passing new numbers for each frame. LockScreen paints Wallpaper first and its
 * children last, which puts whatever the caller adds above the clock and the two shortcuts. Tap
 * and the banner are placed by the caller's own coordinates.
 */
import { BlurView } from 'expo-blur';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { easeOut } from '@/lib/easing';
import { Glow } from '@/tour/scene/Glow';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill, disc } from '@/ui/tokens/shape';
import { sc } from '../text/sc';
import { band, H, spread, W } from './canvas';
import { AppIcon } from './Glyph';
import { T } from './texts';

/**
 * Shared beyond the wallpaper: BuildScene uses it as its backdrop and AddSheet as its scrim, so a
 * change shows in those scenes too.
 */
export const NIGHT = '#060a1a';

export const white = (alpha: number) => `rgba(255,255,255,${alpha})`;

export function Wallpaper() {
  return (
    <View style={styles.wallpaper}>
      <Glow
        x={0.82 * W}
        y={0.78 * H}
        radius={0.85 * W}
        radiusY={0.62 * H}
        color="#3552ff"
        opacity={0.85}
      />
      <Glow
        x={0.12 * W}
        y={0.1 * H}
        radius={0.75 * W}
        radiusY={0.48 * H}
        color="#8a4dff"
        opacity={0.62}
      />
      <Glow
        x={0.2 * W}
        y={0.92 * H}
        radius={0.6 * W}
        radiusY={0.34 * H}
        color="#16b4e6"
        opacity={0.42}
      />
    </View>
  );
}

export function LockScreen(props: { clock: string; date: string; children: ReactNode }) {
  // The shortcuts sit at plain numbers, not at shares of W: 26 on the left and 326 + 50 = 376 on
  // the right, which is symmetric on a canvas 402 wide.
  return (
    <View style={absoluteFill}>
      <Wallpaper />
      <View style={[band(106, 0), styles.clock]}>
        <T font="med" size={21} color={white(0.84)}>
          {props.date}
        </T>
        <T
          font="semi"
          size={108}
          lineHeight={118}
          top={-2}
          color={white(0.96)}
          style={styles.digits}
        >
          {props.clock}
        </T>
      </View>
      <View style={[styles.shortcut, { left: 26 }]} />
      <View style={[styles.shortcut, { left: 326 }]} />
      {props.children}
    </View>
  );
}

export const BANNER_SIDE = 14;
/**
 * The banner has no clipping of its own, so the blur and the film round themselves with this same
 * radius; with different values their corners would show past the banner's.
 */
export const BANNER_RADIUS = 28;

type BannerProps = {
  title: string;
  body: string;
  top: number;
  height: number;
  scale: number;
  opacity: number;
};

/**
 * The blur and the film are absolute and come first, so they lie under the content and take no
 * part in the row. The height comes from the caller and isn't measured, so a longer body doesn't
 * make the banner grow.
 */
export function NotificationBanner({ title, body, top, height, scale, opacity }: BannerProps) {
  return (
    <View
      style={[band(top, BANNER_SIDE), styles.banner, { height, opacity, transform: [{ scale }] }]}
    >
      <BlurView intensity={100} tint="light" style={styles.frost} />
      <View style={[styles.frost, styles.film]} />
      <AppIcon size={40} />
      <View style={styles.texts}>
        <View style={styles.titleRow}>
          <T font="semi" size={16} color="#0f1530" style={styles.title}>
            {title}
          </T>
          <T size={13} color="#6a7189">
            {sc('сейчас')}
          </T>
        </View>
        <T size={15.5} lineHeight={20} top={2} color="#252b42">
          {body}
        </T>
      </View>
    </View>
  );
}

/** A finger's touch at a point, `p` from 0 to 1. */
export function Tap({
  x,
  y,
  p,
  dark = false,
}: {
  x: number;
  y: number;
  p: number;
  dark?: boolean;
}) {
  // A progress resting at 0 before the touch and at 1 after it draws nothing, so a caller can
  // leave Tap mounted throughout.
  if (p <= 0 || p >= 1) return null;
  const diameter = 34 + 26 * easeOut(p);
  // Half the diameter is taken off both sides, so the disc grows around the point and not away
  // from it. Opacity climbs to 0.5 at p = 0.25 and then falls more slowly: p = 0.125 and p = 0.625
  // both give 0.25.
  const look = {
    left: x - diameter / 2,
    top: y - diameter / 2,
    opacity: 0.5 * (p < 0.25 ? p / 0.25 : (1 - p) / 0.75),
    backgroundColor: dark ? colors.text : '#fff',
  };
  return <View style={[styles.tap, disc(diameter), look]} />;
}

const styles = StyleSheet.create({
  wallpaper: { ...absoluteFill, overflow: 'hidden', backgroundColor: NIGHT },
  clock: { alignItems: 'center' },
  digits: { letterSpacing: -3 },
  shortcut: { ...disc(50), position: 'absolute', bottom: 56, backgroundColor: white(0.16) },
  banner: {
    flexDirection: 'row',
    gap: 12,
    padding: 14,
    borderRadius: BANNER_RADIUS,
    boxShadow: '0 18px 40px -14px rgba(3,6,24,0.55), 0 0 0 1px rgba(255,255,255,0.3)',
  },
  frost: { ...absoluteFill, borderRadius: BANNER_RADIUS, overflow: 'hidden' },
  // Over the blur's own white tint it comes to a near-white of 86 %.
  film: { backgroundColor: 'rgba(246,247,252,0.4)' },
  texts: { flex: 1 },
  titleRow: { ...spread, alignItems: 'baseline', gap: 8 },
  title: { flexShrink: 1 },
  tap: { position: 'absolute', zIndex: 80, pointerEvents: 'none' },
});
