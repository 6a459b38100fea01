/*
 * Runs the setup as a series of steps driven by a stored draft. The draft is opened first, then
 * its organisation and step number decide which page is shown, and pages move on by saving a new
 * step. Quitting and finishing both clear the draft before they tell the host.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { FadeIn } from 'react-native-reanimated';
import { track } from '@/analytics/analytics';
import { useT } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { useCurrentOrg, useCurrentOrgId } from '@/session/currentOrg';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { notifySaved } from '@/ui/feedback/saveFeedback';
import { ScreenSpinner } from '@/ui/lazy/ScreenSpinner';
import { clearDraft, saveDraft, useDraft } from './draft';
import { FirstDashboardStep } from './firstDashboard/FirstDashboardStep';
import { LoadStep } from './LoadStep';
import { OrganisationStep } from './OrganisationStep';
import { PointsStep } from './PointsStep';
import { openDraft } from './setupActions';
import { SourcesStep } from './SourcesStep';

type Props = { onClose: () => void; onFinished: () => void };

/** Sets up a new organisation, from its name to a first dashboard. */
export default function OnboardingFlow(props: Props) {
  // Any status other than loading shows the steps, so a failed load does not leave the spinner up.
  const { status } = useLoad('draft', openDraft);
  return status === 'loading' ? <ScreenSpinner /> : <Steps {...props} />;
}

function Steps({ onClose, onFinished }: Props) {
  const t = useT();
  const draft = useDraft();
  const { orgId, step } = draft;
  const orgName = useCurrentOrg();
  const currentOrgId = useCurrentOrgId();

  // A notification or a link has moved to another organisation. The draft waits for the user to come back.
  const movedAway = orgId !== null && orgId !== currentOrgId;
  // Lets the effect call the latest `onClose` without running again whenever the host passes a new
  // function.
  const leave = useEffectEvent(onClose);
  useEffect(() => {
    if (movedAway) leave();
  }, [movedAway]);

  const shown = draft.active && !movedAway;
  // Reports a step once when it appears, not on each edit of the draft.
  useEffect(() => {
    if (shown) track('onboarding_step_viewed', { step: `step_${step}` });
  }, [shown, step]);

  function abandon() {
    track('onboarding_abandoned', { step });
    clearDraft();
    onClose();
  }

  // With no organisation and a blank name there is nothing to lose, so it leaves without asking.
  // The message appears only if the organisation already exists.
  function askToQuit() {
    if (!orgId && !draft.name.trim()) return abandon();
    confirmSheet({
      title: t('onb.quitTitle'),
      message: orgId ? t('onb.quitKept', { name: orgName }) : undefined,
      actions: [{ label: t('onb.quit'), destructive: true, onPress: abandon }],
    });
  }

  function finish() {
    track('onboarding_completed');
    clearDraft();
    onFinished();
    notifySaved(t('org.createdToast', { name: orgName }), 'bar');
  }

  // A missing organisation wins over the stored step, so the later steps can rely on `orgId` being
  // set. Any step other than 1 to 4 shows the dashboard step.
  function currentStep() {
    if (!orgId || step === 1) return <OrganisationStep draft={draft} onQuit={askToQuit} />;
    const common = { orgId, onQuit: askToQuit };
    if (step === 2) return <PointsStep {...common} draft={draft} />;
    const ways = { ...common, onFinish: finish };
    if (step === 3)
      return <SourcesStep {...ways} draft={draft} onNext={() => saveDraft({ step: 4 })} />;
    if (step === 4) return <LoadStep {...ways} onNext={() => saveDraft({ step: 5 })} />;
    return <FirstDashboardStep {...ways} />;
  }

  // Nothing is drawn while the user is in another organisation. Otherwise the step number is the
  // view's key, so each new step mounts afresh, plays the fade and inherits no local state from
  // the one before.
  if (!shown) return null;
  return (
    // Only the navigation stack brings one, and a composer's voice button crashes without it.
    <GestureHandlerRootView style={styles.fill}>
      <Animated.View key={step} entering={FadeIn.duration(180)} style={styles.fill}>
        {currentStep()}
      </Animated.View>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
