/*
 * Polls one assignment while its scene is active and draws what the store's hook returns for it.
 * The page reports through a callback whether work is going on, and that switches the poll between
 * a steady interval and a backoff. A failure is shown only while there is no assignment, so a
 * later poll that fails leaves the page standing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useT } from '@/i18n/translate';
import type { ScreenProps } from '@/lib/routes';
import { ScreenSpinner } from '@/ui/lazy/ScreenSpinner';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { useRouteOrg } from '@/ui/navigation/routeOrg';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { backoffInterval, useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { AgentHeader } from '../kit/AgentHeader';
import { loadAssignment, useAssignment } from '../stores/assignments';
import { assignmentStyles as shared } from './assignmentStyles';
import { BackButton } from './BackButton';
import { AssignmentPage } from './conditions/AssignmentPage';

const ASSIGNMENT_POLL_MS = 20_000;
const WORKING_POLL_STEPS_MS = [4_000, 8_000, 16_000];
const WORKING_POLL_WINDOW_MS = 180_000;

/** An assignment's conditions, and every action on it. */
export default function AgentAssignmentScreen({
  params: { orgId, assignmentId },
  navigation,
}: ScreenProps<'agent-assignment'>) {
  const t = useT();
  useRouteOrg(orgId, navigation);
  const assignment = useAssignment(assignmentId);
  const [failed, setFailed] = useState(false);
  // The interval sits in an object because it can be a function, and React would call a function
  // passed straight to a state setter as an updater.
  const [poll, setPoll] = useState<{ intervalMs: number | (() => number) }>({
    intervalMs: ASSIGNMENT_POLL_MS,
  });

  // A rejected load ends as the failed flag, which is why retry can drop the promise.
  const load = () => loadAssignment(orgId, assignmentId).catch(() => setFailed(true));
  useForegroundPoll(load, { ...poll, enabled: useSceneActive(), restartKey: assignmentId });

  function pace(working: boolean) {
    setPoll({
      intervalMs: working
        ? backoffInterval(WORKING_POLL_STEPS_MS, WORKING_POLL_WINDOW_MS, ASSIGNMENT_POLL_MS)
        : ASSIGNMENT_POLL_MS,
    });
  }

  function retry() {
    // Cleared first, so that the spinner replaces the error while the new load runs.
    setFailed(false);
    void load();
  }

  return (
    <View style={shared.screen}>
      <AgentHeader
        left={<BackButton onPress={navigation.goBack} />}
        title={assignment?.title}
        subtitle={t('agent.asgConditions')}
      />
      {assignment && (
        <AssignmentPage key={assignmentId} orgId={orgId} assignment={assignment} onWorking={pace} />
      )}
      {!assignment &&
        (failed ? (
          <FailedBlock fill text={t('agent.asgLoadError')} onRetry={retry} />
        ) : (
          <ScreenSpinner />
        ))}
    </View>
  );
}
