import { useState } from 'react';
import HomescreenPreviewSheet from '@/dashboards/homescreen/HomescreenPreviewSheet';
import { lastShots } from '@/dashboards/homescreen/lastShots';
import type { HomePinPhase } from '@/dashboards/homescreenPins';
import { Button } from '@/ui/controls/Button';
import { States } from '../States';

const PHASES = ['processing', 'error', 'capturing'] as const;

/** Ends in a fragment, so that the sheet's cache-busting query isn't read as part of the image. */
const IMAGE = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg"/>')}#`;

/** Only a phone with home-screen widgets reaches this sheet in the client. */
export default function HomescreenPreviewSection() {
  const [phase, setPhase] = useState<HomePinPhase | null>(null);

  function showImages() {
    lastShots.set({ id: 'revenue', mediumUri: IMAGE, largeUri: IMAGE, storedAt: 0 });
    setPhase('capturing');
  }

  return (
    <States>
      {PHASES.map((one) => (
        <Button key={one} variant="ghost" label={one} onPress={() => setPhase(one)} />
      ))}
      <Button variant="ghost" label="ready" onPress={showImages} />
      <HomescreenPreviewSheet
        widgetId={phase && 'revenue'}
        phase={phase ?? 'checking'}
        onClose={() => setPhase(null)}
        onRetry={() => setPhase('checking')}
      />
    </States>
  );
}
