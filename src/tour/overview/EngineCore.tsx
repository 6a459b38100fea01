/*
 * Computes where the logo core has to go and drives all four layers of LogoCore from one value,
 * `docked`: 0 on the orbit centre, 1 in the engine slot.
 */
import { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { lerp } from '@/lib/easing';
import { CORE_LOGO_SIZE, LogoCore } from '../scene/LogoCore';
import { pose } from '../scene/pose';
import { CORE_HANDOFF_SCALE, CORE_SIZE } from '../scene/sceneLayout';
import { useSceneWindow } from '../scene/SceneRoot';
import type { StageProps } from './OverviewStage';

/** Carries the logo core from the orbit centre into the stage's engine slot, and back on exit. */
export function EngineCore({ state, leave, layout }: StageProps) {
  const { width, orbit } = useSceneWindow();
  // LogoCore places itself on the orbit centre, so the slot is expressed as an offset from there,
  // in window coordinates.
  const slotX = layout.engineCoreCenterX - width / 2;
  const slotY = layout.engineCoreCenterY - orbit.centerY;
  const slotScale = layout.engineCoreSize / CORE_SIZE;
  // Divided by the core's own scale, to come out at these sizes on screen.
  const slotRadius = (layout.compact ? 22 : 27) / slotScale;
  // The group's scale cancels out on screen: slotScale times this is 60 / 64, which draws the 64
  // logo at 60.
  const slotLogoScale = (layout.compact ? 52 : 60) / CORE_LOGO_SIZE / slotScale;

  // A product, so an exit that starts during the entrance goes on from the current place without a
  // jump: handoffCore 0.25 and leave 0.2 give 0.75 * 0.8 = 0.6.
  const docked = useDerivedValue(() => (1 - state.get().handoffCore) * (1 - leave.get()));
  const group = useAnimatedStyle(() =>
    pose({
      x: slotX * docked.get(),
      y: slotY * docked.get(),
      scale: lerp(CORE_HANDOFF_SCALE, slotScale, docked.get()),
    }),
  );
  const glow = useAnimatedStyle(() => ({ opacity: lerp(0.34, 0.05, docked.get()) }));
  const glass = useAnimatedStyle(() => ({
    backgroundColor: `rgba(255, 255, 255, ${lerp(0.54, 0.13, docked.get())})`,
    borderColor: `rgba(255, 255, 255, ${lerp(0.78, 0.24, docked.get())})`,
    borderRadius: lerp(CORE_SIZE / 2, slotRadius, docked.get()),
  }));
  const logo = useAnimatedStyle(() => pose({ scale: lerp(1, slotLogoScale, docked.get()) }));

  return <LogoCore style={group} glowStyle={glow} glassStyle={glass} logoStyle={logo} />;
}
