import AiChatDemoScreen from './chatDemo/AiChatDemoScreen';
import OrbitIntroScreen from './orbit/OrbitIntroScreen';
import PelmoraOverviewScreen from './overview/PelmoraOverviewScreen';
import type { TourStep } from './tourSteps';
import WidgetCreationDemoScreen from './widgetDemo/WidgetCreationDemoScreen';

type Props = {
  step: TourStep;
  /** Shows the scene's frame at this time instead of playing it. */
  debugTimeMs?: number;
  /** The scene has played its exit and hands over. */
  onDone: () => void;
};

export default function TourScene({ step, debugTimeMs, onDone }: Props) {
  switch (step) {
    case 'orbit':
      return <OrbitIntroScreen debugTimeMs={debugTimeMs} onAdvance={onDone} />;
    case 'overview':
      return <PelmoraOverviewScreen debugTimeMs={debugTimeMs} onContinue={onDone} />;
    case 'widget':
      return <WidgetCreationDemoScreen debugTimeMs={debugTimeMs} onContinue={onDone} />;
    case 'chat':
      return <AiChatDemoScreen debugTimeMs={debugTimeMs} onContinue={onDone} />;
  }
}
