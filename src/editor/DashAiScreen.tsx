/*
 * Leads through the creation of a dashboard: choose its points, write the request, pick a look.
 * The step held in state is not always the one shown, because the loaded points can force the
 * first step or make it needless. A sent request is kept as an idea with its prompt and
 * attachments, and the last step joins it with the points and the look for the creation. The
 * header and the back key share one handler.
 */
import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { Composer } from '@/composer/Composer';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import type { ScreenProps } from '@/lib/routes';
import { onBackKey } from '@/platform/input/backKey';
import { useCurrentOrg, useCurrentOrgId } from '@/session/currentOrg';
import { refreshPoints, usePoints, usePointsLoadState } from '@/session/points';
import { useScreenFocused } from '@/ui/navigation/screenFocus';
import { ResourceLoadState } from '@/ui/placeholders/ResourceLoadState';
import { PushHeader } from '@/ui/screen/PushHeader';
import { colors } from '@/ui/tokens/colors';
import { AI_EDITOR_PROMPT_MAX } from './changeChat/prompts';
import { newDashboardPrompt, type DashboardIdea } from './newDashboard/createDashboardWithAi';
import { DEFAULT_LOOK } from './newDashboard/dashboardLook';
import { DashboardLookStep } from './newDashboard/DashboardLookStep';
import { NewDashboardHero } from './newDashboard/NewDashboardHero';
import { PointsStep } from './newDashboard/PointsStep';
import { useCreateWithAi } from './newDashboard/useCreateWithAi';

type Step = 'sources' | 'idea' | 'look';

/** A new dashboard from the user's own words: its points, the request, its look. */
export default function DashAiScreen({ navigation }: ScreenProps<'dash-ai'>) {
  const t = useT();
  const orgName = useCurrentOrg();
  const points = usePoints();
  const { status } = usePointsLoadState();
  const [step, setStep] = useState<Step>('sources');
  const [selected, setSelected] = useState<string[]>([]);
  const [idea, setIdea] = useState<DashboardIdea | null>(null);
  const [look, setLook] = useState(DEFAULT_LOOK);
  const { creating, create } = useCreateWithAi(navigation);
  const orgId = useCurrentOrgId();
  // Loads the points on opening and again after each switch of organisation.
  useEffect(loadPoints, [orgId]);

  const several = points.length > 1;
  // A single point counts as chosen without a selection. With several, only selected ids that are
  // in the current list count, so leftovers of another organisation drop out: points a and b with
  // b and x selected give b.
  const pointIds = points.map(({ id }) => id).filter((id) => !several || selected.includes(id));
  // An empty list is taken as the real answer only when the status is ready. Before that it may
  // just not have arrived.
  const pointsKnown = points.length > 0 || status === 'ready';
  // After a switch of organisation the choice is made again; the request and the look stay.
  const mustChoose = !pointsKnown || (several && pointIds.length === 0);
  // React allows a component to set its own state while it renders, and renders it again at once.
  // The check on step ends this after one round.
  if (mustChoose && step !== 'sources') setStep('sources');
  // When the points are known and there is nothing to choose between, the stored step stays at
  // sources but idea is shown. If a later load brings several points, the choice appears by
  // itself.
  const shown = step === 'sources' && pointsKnown && !several ? 'idea' : step;
  // Null means that no earlier step exists, so going back leaves the screen. The request leads
  // back to the points only if there was a choice to make.
  const previous = shown === 'look' ? 'idea' : shown === 'idea' && several ? 'sources' : null;

  // True marks the press of the back key as handled. During creation nothing else happens, so the
  // user stays on the screen until it ends.
  const goBack = useStableCallback(() => {
    if (creating) return true;
    Keyboard.dismiss();
    if (previous) setStep(previous);
    else navigation.goBack();
    return true;
  });
  // The back key is taken over only while the screen is focused and has an earlier step. Otherwise
  // no handler is registered and the key keeps its usual effect.
  const takesBackKey = useScreenFocused() && previous !== null;
  useEffect(() => (takesBackKey ? onBackKey(goBack) : undefined), [takesBackKey, goBack]);

  // A request that yields no prompt changes neither the step nor an idea accepted before.
  function accept(text: string, attachments: ComposerAttachment[]) {
    const prompt = newDashboardPrompt(text, attachments);
    if (prompt) {
      Keyboard.dismiss();
      setIdea({ prompt, attachments });
      setStep('look');
    }
    // The request stays in the composer for whoever comes back from the look.
    return false;
  }

  // The view for the request is hidden with display none instead of being unmounted, so the
  // composer keeps its state while the look is shown. `active` tells the composer whether it is
  // the visible step. The look needs an idea as well as its step, because its props are built from
  // that idea.
  return (
    <View style={styles.screen}>
      <PushHeader
        masked
        title={t(shown === 'look' ? 'dash.look.title' : 'dash.ai.title')}
        caption={orgName}
        onBack={goBack}
      />
      {shown === 'sources' &&
        (pointsKnown ? (
          <PointsStep
            points={points}
            chosen={pointIds}
            onChange={setSelected}
            onContinue={() => setStep('idea')}
          />
        ) : (
          <View style={styles.loading}>
            <ResourceLoadState
              status={status}
              loadingText={t('org.pointsLoading')}
              errorText={t('org.pointsLoadFailed')}
              retryText={t('dash.retry')}
              onRetry={loadPoints}
            />
          </View>
        ))}
      <View style={shown === 'idea' ? styles.screen : styles.hidden}>
        <ScrollView
          contentContainerStyle={styles.hero}
          keyboardShouldPersistTaps="handled"
          onTouchStart={Keyboard.dismiss}
        >
          {shown === 'idea' && <NewDashboardHero />}
        </ScrollView>
        <Composer
          active={shown === 'idea'}
          placeholder={t('dash.ai.placeholder')}
          maxChars={AI_EDITOR_PROMPT_MAX}
          disabled={creating}
          onSend={accept}
        />
      </View>
      {shown === 'look' && idea && (
        <DashboardLookStep
          look={look}
          creating={creating}
          onChange={setLook}
          onCreate={() => create({ ...idea, pointIds, look })}
        />
      )}
    </View>
  );
}

/**
 * Returns nothing, so that the effect does not take a promise for its cleanup function. A failure
 * is swallowed here, and the screen shows the load status with a retry instead.
 */
function loadPoints() {
  refreshPoints().catch(() => {});
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  hidden: { display: 'none' },
  loading: { padding: 16 },
  hero: { flexGrow: 1, paddingBottom: 120 },
});
