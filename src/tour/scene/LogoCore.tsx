/*
 * Stacks glow, optional children, glass and logo, centred on the orbit centre. The caller's
 * animated styles come after the static ones and so override them.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { PelmoraLogoMark } from '@/ui/icons/PelmoraLogoMark';
import { absoluteFill } from '@/ui/tokens/shape';
import { CORE_SIZE } from './sceneLayout';
import { useSceneWindow } from './SceneRoot';

type LayerStyle = ComponentProps<typeof Animated.View>['style'];

type Props = {
  style: LayerStyle;
  glowStyle?: LayerStyle;
  glassStyle?: LayerStyle;
  logoStyle?: LayerStyle;
  /** Drawn between the glow and the glass. */
  children?: ReactNode;
};

/**
 * Exported so that a scene can work out the scale for a wanted logo size, as EngineCore does with
 * 60 / 64.
 */
export const CORE_LOGO_SIZE = 64;

/** The logo in its glass disc, on the orbit centre. Each scene animates its layers in its own way. */
export function LogoCore({ style, glowStyle, glassStyle, logoStyle, children }: Props) {
  const { width, orbit } = useSceneWindow();
  // Centres the unscaled box. Scaling works from the middle of a view, so a scale in `style`
  // leaves the centre in place.
  const place = { left: (width - CORE_SIZE) / 2, top: orbit.centerY - CORE_SIZE / 2 };
  return (
    <Animated.View aria-hidden style={[styles.core, place, style]}>
      <Animated.View style={[styles.glow, glowStyle]} />
      {children}
      <Animated.View style={[styles.glass, glassStyle]}>
        <Animated.View style={[styles.logo, logoStyle]}>
          <PelmoraLogoMark size={CORE_LOGO_SIZE} />
        </Animated.View>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The opacities 0.34, 0.54 and 0.78 are also the undocked ends of EngineCore's lerps; change them
 * in both places, or the look jumps between scenes. The negative margin lets the glow reach 13
 * past the core on each side.
 */
const styles = StyleSheet.create({
  core: {
    position: 'absolute',
    width: CORE_SIZE,
    height: CORE_SIZE,
    zIndex: 30,
    pointerEvents: 'none',
  },
  glow: {
    ...absoluteFill,
    margin: -13,
    borderRadius: 78,
    backgroundColor: '#FFFFFF',
    opacity: 0.34,
  },
  glass: {
    ...absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CORE_SIZE / 2,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.78)',
    backgroundColor: 'rgba(255, 255, 255, 0.54)',
    boxShadow: '0 14px 24px rgba(70, 70, 156, 0.13)',
  },
  logo: { borderRadius: 18, boxShadow: '0 9px 18px rgba(89, 55, 235, 0.22)' },
});
