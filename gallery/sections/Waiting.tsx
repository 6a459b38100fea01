/*
 * Collects the waiting indicators: spinners in several sizes and thicknesses, shimmering text, the
 * marks for something being built, and the orb. Most are static examples that take only props. The
 * first state is interactive and puts a spinner, a shimmer text and a shining button under one
 * scene provider, so that all three can be switched together.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/controls/Button';
import { BuildingShimmer } from '@/ui/motion/BuildingShimmer';
import { BuildingSpinner } from '@/ui/motion/BuildingSpinner';
import { GlSphere } from '@/ui/motion/orb/GlSphere';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { SceneActiveProvider } from '@/ui/motion/sceneActivity';
import { ShimmerText } from '@/ui/motion/ShimmerText';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { State, States } from '../States';

/**
 * Variants that differ in one prop stand side by side, so a change in drawing is easy to spot:
 * size 24 appears both without a thickness and with 2.5, and size 48 without one and with 4. The
 * light tone gets a brand-coloured backing for contrast. Of the three orbs, the second is given a
 * fixed `timeMs`, and the third a `canvasSize` of 240 for a size of 56.
 */
export default function WaitingSection() {
  // Feeds the provider's `active` flag. The children stay mounted when it turns false, so the
  // button inside the scene remains there to turn it on again.
  const [shown, setShown] = useState(true);
  return (
    <States>
      <State name="a scene that comes and goes">
        <SceneActiveProvider active={shown}>
          <View testID="scene" style={{ gap: 8 }}>
            <RainbowSpinner size={24} />
            <ShimmerText text="Отчёт даярдалып жатат" />
            <Button shine label={shown ? 'Токтотуу' : 'Улантуу'} onPress={() => setShown(!shown)} />
          </View>
        </SceneActiveProvider>
      </State>
      <State name="spinner: picture, drawn" row>
        <RainbowSpinner />
        <RainbowSpinner size={24} />
        <RainbowSpinner size={48} />
        <RainbowSpinner size={24} thickness={2.5} />
        <RainbowSpinner size={48} thickness={4} />
      </State>
      <State name="light" row>
        <View style={{ flexDirection: 'row', gap: 14, padding: 14, backgroundColor: colors.brand }}>
          <RainbowSpinner tone="light" size={24} />
          <RainbowSpinner tone="light" size={48} />
          <RainbowSpinner tone="light" size={48} thickness={4} />
        </View>
      </State>
      <State name="being built">
        <View style={[cardBase, { height: 120, padding: 16 }]}>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
            <BuildingSpinner />
            <AppText>Жаңыртылууда</AppText>
          </View>
          <BuildingShimmer />
        </View>
      </State>
      <State name="step under way">
        <ShimmerText text="Акыркы үч айдагы түшкөн акчаны эсептеп жатам" />
        <ShimmerText text="Son üç aydaki tüm şubelerin cirosunu ve kârlılığını karşılaştırıyorum" />
      </State>
      <State name="orb: alive, at a moment, shrunk" row>
        <GlSphere />
        <GlSphere size={100} timeMs={3000} />
        <GlSphere size={56} canvasSize={240} />
      </State>
    </States>
  );
}
