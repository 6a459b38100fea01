import { useT } from '@/i18n/translate';
import { Sheet } from '@/ui/sheet/Sheet';
import type { HomePinPhase } from '../homescreenPins';
import { CheckFailed, Preparing } from './ReadinessCards';
import { SnapshotPreviews } from './SnapshotPreviews';

type Props = {
  /** The sheet is open while there is one. */
  widgetId: string | null;
  phase: HomePinPhase;
  onClose: () => void;
  onRetry: () => void;
};

/** Follows a widget on its way to the home screen, and offers its two sizes once their images are stored. */
export default function HomescreenPreviewSheet({ widgetId, phase, onClose, onRetry }: Props) {
  const t = useT();
  const capturing = phase === 'capturing';
  return (
    <Sheet
      name="homescreen_preview"
      title={t('dash.hsPreviewTitle')}
      visible={widgetId !== null}
      card={capturing}
      bodyPadded={capturing}
      onClose={onClose}
    >
      {capturing && widgetId !== null && <SnapshotPreviews widgetId={widgetId} onClose={onClose} />}
      {phase === 'error' && <CheckFailed onRetry={onRetry} onClose={onClose} />}
      {(phase === 'checking' || phase === 'processing') && <Preparing onClose={onClose} />}
    </Sheet>
  );
}
