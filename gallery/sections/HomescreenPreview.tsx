import { useState } from 'react';
import HomescreenPreviewSheet from '../../src/dashboards/homescreen/HomescreenPreviewSheet';
import type { HomePinPhase } from '../../src/dashboards/homescreenPins';
import { Button } from '../../src/ui/controls/Button';
import { States } from '../States';

const PHASES = ['processing', 'error', 'capturing'] as const;

/** Only a phone with home-screen widgets reaches this sheet in the client. */
export default function HomescreenPreviewSection() {
  const [phase, setPhase] = useState<HomePinPhase | null>(null);
  return (
    <States>
      {PHASES.map((one) => (
        <Button key={one} variant="ghost" label={one} onPress={() => setPhase(one)} />
      ))}
      <HomescreenPreviewSheet
        widgetId={phase && 'revenue'}
        phase={phase ?? 'checking'}
        onClose={() => setPhase(null)}
        onRetry={() => setPhase('checking')}
      />
    </States>
  );
}
