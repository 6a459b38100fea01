import AiChatDemoScreen from '@/tour/chatDemo/AiChatDemoScreen';
import { useCaptureClock } from './captureClock';
import { DemoRoot } from './CaptureRoot';
import { useCaptureReady } from './useCaptureReady';

/** The tour's chat demo alone. Without a time from outside it plays on its own clock. */
export default function AiChatDemoCaptureApp() {
  const time = useCaptureClock('__setAiChatDemoTime');
  return (
    <DemoRoot ready={useCaptureReady('ru')}>
      <AiChatDemoScreen debugTimeMs={time} onContinue={() => {}} />
    </DemoRoot>
  );
}
