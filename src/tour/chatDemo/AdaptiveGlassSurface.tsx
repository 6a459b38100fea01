/*
 * Draws a panel as a stack of absolutely placed layers with the children on top. `useGlassMode`
 * picks between translucent colours over a blur and solid ones, and both modes share the
 * gradients' geometry and the rim. In opaque mode `tintColor`, `intensity` and `fallbackBlur` have
 * no effect.
 */
import { BlurView } from 'expo-blur';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { absoluteFill } from '@/ui/tokens/shape';
import { useGlassMode } from './glassMode';

type Props = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  borderRadius?: number;
  tintColor?: string;
  intensity?: number;
  /** Off leaves out the blur and keeps the rest of the glass look. */
  fallbackBlur?: boolean;
};

/**
 * Keyed by glass mode. Each `body` needs three colours, one for each entry of `locations` in the
 * body gradient below.
 */
const CHROME = {
  blur: {
    body: ['rgba(255,255,255,0.38)', 'rgba(255,255,255,0.13)', 'rgba(139,121,255,0.08)'],
    highlight: ['rgba(255,255,255,0.56)', 'rgba(255,255,255,0)'],
  },
  opaque: { body: ['#FCFDFF', '#F0F2FA', '#E7E9F5'], highlight: ['#FFFFFF', '#F5F6FC'] },
} as const;

/** A panel of frosted glass, or a solid one for those who asked the system for less transparency. */
export default function AdaptiveGlassSurface(props: Props) {
  const { children, style, borderRadius = 28, intensity = 68, fallbackBlur = true } = props;
  const { tintColor = 'rgba(92,76,255,0.24)' } = props;
  const mode = useGlassMode();
  const layer = [styles.layer, { borderRadius }];
  // `borderRadius` comes after `style` so that the panel and its layers keep the same corners even
  // if `style` carries a radius of its own.
  return (
    <View style={[styles.surface, mode === 'opaque' && styles.opaque, style, { borderRadius }]}>
      {mode === 'blur' && fallbackBlur && (
        <BlurView intensity={intensity} tint="systemUltraThinMaterialLight" style={layer} />
      )}
      {mode === 'blur' && <View style={[layer, styles.film, { backgroundColor: tintColor }]} />}
      <LinearGradient
        colors={CHROME[mode].body}
        locations={[0, 0.48, 1]}
        start={{ x: 0.08, y: 0 }}
        end={{ x: 0.92, y: 1 }}
        style={layer}
      />
      <LinearGradient
        colors={CHROME[mode].highlight}
        start={{ x: 0, y: 0 }}
        end={{ x: 0.72, y: 0.72 }}
        style={[layer, styles.highlight]}
      />
      <View style={[layer, styles.rim]} />
      {children}
    </View>
  );
}

/**
 * `film` thins the tint further: the default alpha of 0.24 times 0.18 leaves about 0.04.
 * `highlight` overrides two edges of the full-size layer, so it covers the left 76% and the top
 * 58% of the panel.
 */
const styles = StyleSheet.create({
  surface: { overflow: 'hidden' },
  opaque: { backgroundColor: '#EEF0F8' },
  layer: { ...absoluteFill, pointerEvents: 'none' },
  film: { opacity: 0.18 },
  highlight: { right: '24%', bottom: '42%' },
  rim: { borderWidth: StyleSheet.hairlineWidth, borderColor: 'rgba(255,255,255,0.76)' },
});
