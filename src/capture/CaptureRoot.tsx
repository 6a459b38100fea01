import type { ReactNode } from 'react';
import { StatusBar, View } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaFrameContext,
  SafeAreaInsetsContext,
  SafeAreaProvider,
  type Metrics,
} from 'react-native-safe-area-context';
import { GestureRoot } from '@/platform/input/gestureRoot';
import { TOUR_BACKGROUND } from '@/tour/scene/sceneLayout';
import { colors } from '@/ui/tokens/colors';

type Props = { ready: boolean; children: ReactNode };

/** The root of a lab: the device's own safe area. */
export function LabRoot({ ready, children }: Props) {
  return (
    <Page ready={ready} background={colors.bg}>
      <StatusBar barStyle="dark-content" />
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
    </Page>
  );
}

const FILMED_PHONE: Metrics = {
  frame: { x: 0, y: 0, width: 430, height: 932 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

/** The root of a tour capture: the safe area of the phone that the film pretends to show. */
export function DemoRoot({ ready, children }: Props) {
  return (
    <Page ready={ready} background={TOUR_BACKGROUND}>
      <DeclaredSafeArea metrics={FILMED_PHONE}>{children}</DeclaredSafeArea>
    </Page>
  );
}

/** `SafeAreaProvider` would replace these metrics with measured ones, which are 0 in a browser. */
export function DeclaredSafeArea({ metrics, children }: { metrics: Metrics; children: ReactNode }) {
  return (
    <SafeAreaFrameContext value={metrics.frame}>
      <SafeAreaInsetsContext value={metrics.insets}>{children}</SafeAreaInsetsContext>
    </SafeAreaFrameContext>
  );
}

function Page({ ready, background, children }: Props & { background: string }) {
  return (
    <View style={{ flex: 1, backgroundColor: background }}>
      {ready && <GestureRoot>{children}</GestureRoot>}
    </View>
  );
}
