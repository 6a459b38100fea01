/*
 * Shows the progress of the running question, read from the controller's store. Steps that the
 * store holds take the place of the built-in ones, and the running job supplies the start time.
 * That time also decides whether the long-wait notice is active.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { PROGRESS_ENTER, PROGRESS_EXIT } from '@/conversation/dialogTransitions';
import { CompactProgress } from '@/conversation/progress/CompactProgress';
import { LongWaitNotice } from '@/conversation/progress/LongWaitNotice';
import { planSteps } from '@/conversation/progress/planSteps';
import { useT } from '@/i18n/translate';
import { useStoreSelector } from '@/lib/state/store';
import type { ChatController } from '../flow/chatController';

/**
 * Translation keys of the steps shown while the store has none; `demoStep` then sets the position
 * among them.
 */
const STANDARD_STEPS = ['chat.stepAnalyze', 'chat.stepCalculate', 'chat.stepCompose'] as const;
const VERIFY_STEPS = ['chat.verifyStep1', 'chat.verifyStep2'] as const;

export function ProgressBlock({ controller: { store } }: { controller: ChatController }) {
  const t = useT();
  const verifying = useStoreSelector(store, (state) => state.mode === 'verify');
  // With real steps the index of the last one is passed on, so three steps give 2.
  const steps = useStoreSelector(store, (state) => state.steps);
  const demoStep = useStoreSelector(store, (state) => state.demoStep);
  // Undefined while no active job has the running id, which also keeps the notice below inactive.
  const startedAt = useStoreSelector(
    store,
    ({ activeJobs, runningJobId }) => activeJobs.find(({ id }) => id === runningJobId)?.created_at,
  );
  const standIns = (verifying ? VERIFY_STEPS : STANDARD_STEPS).map((key) => t(key));

  return (
    <Animated.View entering={PROGRESS_ENTER} exiting={PROGRESS_EXIT} style={styles.block}>
      <CompactProgress
        title={t(verifying ? 'chat.verifyPlanTitle' : 'chat.planTitle')}
        steps={
          steps.length > 0 ? planSteps(steps, steps.length - 1) : planSteps(standIns, demoStep)
        }
        startedAt={startedAt}
      />
      {/* Without its job the service may not have the question, and will send no push. */}
      <LongWaitNotice active={startedAt !== undefined} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ block: { gap: 4, paddingTop: 10 } });
