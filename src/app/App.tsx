/*
 * Builds the root of the app: calls at module level prepare the platform, App wraps the interface
 * in an error boundary and a tap guard, and Phases draws the current launch phase. The phase comes
 * from useShownPhase, and useSplash derives from it whether the splash screen is still wanted.
 * Together they decide the background, the status bar and what is mounted. Two phases can be
 * mounted at once, one lying beneath the other. Toasts and confirmations stand beside the phases,
 * so a change of phase doesn't remount them.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { screen } from '@/analytics/analytics';
import { disableAnimationSettledSync } from '@/analytics/settledProps';
import { t } from '@/i18n/translate';
import { followServiceDay } from '@/lib/calendar/serviceDay';
import { inertProps } from '@/platform/accessibility/inertProps';
import { clipped } from '@/platform/display/clipped';
import { splash } from '@/platform/display/splash';
import { cancelLostPick } from '@/platform/files/lostPick';
import { installKeyClicks } from '@/platform/input/keyClicks';
import { installBlurOnKeyboardHide, KeyboardRoot } from '@/platform/input/softKeyboard';
import { TapGuard } from '@/platform/input/tapGuard';
import { OtaUpdateProvider } from '@/release/ota/OtaUpdateProvider';
import { whatsNewCovers } from '@/release/whatsNew/whatsNew';
import { WhatsNewHost } from '@/release/whatsNew/WhatsNewHost';
import { ErrorBoundary } from '@/ui/failure/ErrorBoundary';
import { ScreenFailure } from '@/ui/failure/ScreenFailure';
import { ConfirmHost } from '@/ui/feedback/ConfirmHost';
import { ScreenToastHost } from '@/ui/feedback/ToastHost';
import { useLingering } from '@/ui/motion/lingering';
import { keepOpenInput } from '@/ui/navigation/keptInput';
import { useSheetBaseStatusBar } from '@/ui/sheet/stack/baseStatusBar';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { colors } from '@/ui/tokens/colors';
import { AnalyticsBridge } from './AnalyticsBridge';
import { bootState } from './boot/bootState';
import { LaunchContent } from './launch/LaunchContent';
import { PhaseView, TOUR_SLIDE_MS } from './launch/PhaseView';
import { useShownPhase, type ShownPhase } from './launch/shownPhase';
import { localeReady } from './launch/startApp';

const SPLASH = '#0B1230';
/** The splash screen hides after this long, whatever is still loading. */
const LONGEST_SPLASH_MS = 6_000;
const MINUTE_MS = 60_000;

// These calls run as the module is evaluated, before App renders for the first time.
splash.keep();
disableAnimationSettledSync();
installBlurOnKeyboardHide();
installKeyClicks();

/**
 * A function rather than a list, so that the labels are translated when they are asked for and not
 * once at import.
 */
const getRepeatable = () => [t('common.back'), t('dash.retry'), t('boot.retry')];

export function App() {
  useEffect(cancelLostPick, []);
  // Android recreates the activity after a change of the font size, say. Layout effects are cleaned up before the forms.
  useLayoutEffect(() => () => keepOpenInput(), []);
  // The splash screen is normally hidden by an effect inside this boundary. After a crash in the
  // first render that effect never runs, so onError hides it; otherwise the failure screen would
  // stay covered.
  return (
    <ErrorBoundary
      where="app_render"
      onError={() => splash.hide()}
      fallback={(retry) => <ScreenFailure cause="crash" onRetry={retry} />}
    >
      <TapGuard getRepeatable={getRepeatable}>
        <Phases />
      </TapGuard>
    </ErrorBoundary>
  );
}

/** What the launch phase shows, and what stands over every phase. */
function Phases() {
  const hasLanguage = localeReady.useValue();
  const { shown, before, covered: underInvitation } = useShownPhase(hasLanguage);
  const { covered, revealed } = useSplash(shown);
  // While this is set, the phases are made inert. WhatsNewHost is rendered outside that view and
  // so isn't affected.
  const underWhatsNew = whatsNewCovers.useValue();
  const statusBar = covered || isOnDark(shown) ? 'light' : 'dark';
  useSheetBaseStatusBar(statusBar);
  // The tour stays mounted while it slides out.
  const tour = useLingering(shown === 'training' || null, TOUR_SLIDE_MS);
  const below = underInvitation ?? (tour.leaving ? 'training' : null);
  // The order is the drawing order, so the shown phase comes last and lies on top. When the tour
  // gives way to sign-in, the list goes from training alone to training, auth. The views are keyed
  // by phase, so the tour keeps its state as it moves to the lower place.
  const phases: ShownPhase[] = below ? [below, shown] : [shown];
  useForegroundPoll(followServiceDay, { enabled: true, intervalMs: MINUTE_MS });

  useEffect(() => {
    if (shown !== 'app' && shown !== 'boot') screen(`phase_${shown}`);
  }, [shown]);

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <OtaUpdateProvider canPrompt={hasLanguage}>
        <KeyboardRoot>
          <AnalyticsBridge />
          <StatusBar barStyle={`${statusBar}-content`} />
          <View
            style={[styles.root, styles.clipped, { backgroundColor: covered ? SPLASH : '#000' }]}
            {...(underWhatsNew && inertProps)}
          >
            {revealed &&
              phases.map((phase) => (
                <PhaseView
                  key={phase}
                  covered={phase === underInvitation}
                  transition={
                    phase === shown
                      ? entering(before, shown)
                      : phase === underInvitation
                        ? 'none'
                        : 'sink'
                  }
                >
                  <View style={[styles.root, !isOnDark(phase) && styles.light]}>
                    <LaunchContent phase={phase} before={before} />
                  </View>
                </PhaseView>
              ))}
          </View>
          {revealed && <ScreenToastHost />}
          {shown === 'app' && <WhatsNewHost />}
          <ConfirmHost />
        </KeyboardRoot>
      </OtaUpdateProvider>
    </SafeAreaProvider>
  );
}

/** `covered` while the splash screen is wanted. Until it has gone for the first time, nothing under it is worth rendering. */
function useSplash(shown: ShownPhase) {
  const booting = bootState.useSelector(({ status }) => status === 'loading');
  const [waitedLong, setWaitedLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setWaitedLong(true), LONGEST_SPLASH_MS);
    return () => clearTimeout(timer);
  }, []);
  // The time limit matters for 'app': if its data takes 8 seconds to load, the cover lifts after
  // 6, counted from mounting. A phase such as 'auth' lifts it at once, whatever is loading.
  const covered = shown === 'boot' || (shown === 'app' && booting && !waitedLong);
  useEffect(() => {
    if (!covered) splash.hide();
  }, [covered]);
  const [revealed, setRevealed] = useState(false);
  // Setting state during render makes React render again before it commits. The phases are
  // therefore in the same commit as the lifted cover, and the effect above hides the splash screen
  // with content already under it. The value never returns to false, so a later cover doesn't
  // unmount the phases.
  if (!covered && !revealed) setRevealed(true);
  return { covered, revealed };
}

/**
 * Decides both the light status bar and the absence of the light background, so a new phase with a
 * dark scene has to be added here.
 */
function isOnDark(phase: ShownPhase): boolean {
  return phase === 'auth' || phase === 'org-choice' || phase === 'invite';
}

/**
 * Nothing was visible before the first phase, so it appears without a transition. From 'training'
 * to 'auth' gives 'drop', and from 'auth' to 'app' gives 'fade'.
 */
function entering(before: ShownPhase, shown: ShownPhase) {
  if (before === 'boot') return 'none';
  return before === 'training' && shown === 'auth' ? 'drop' : 'fade';
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  // A view that slides out below the window must not make the page scroll.
  clipped,
  light: { backgroundColor: colors.bg },
});
