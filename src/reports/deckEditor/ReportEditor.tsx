/*
 * Draws the AI editor over the deck's viewer and keeps it in step with the server's state.
 * `useReportEditor` supplies the state, the error and the busy flag; until a first state exists,
 * the body is a spinner, or the error with a retry button, and after that `EditorWorkspace` takes
 * over. The overlay's opacity follows the `progress` of the shared `motion`, so it fades with
 * whatever moves that value. Each new revision is passed up through `onUpdate`, and both the
 * header and the workspace leave through the same `close`.
 */
import { useEffect, useEffectEvent } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ReportEditorIdentity, ReportEditorState } from '@/api/assistant/reportEditor';
import type { NotificationAttachment } from '@/api/assistant/reports';
import { useT } from '@/i18n/translate';
import { inertProps } from '@/platform/accessibility/inertProps';
import { useKeyboardMotion } from '@/ui/keyboard/keyboardMotion';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { AppText } from '@/ui/text/AppText';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill } from '@/ui/tokens/shape';
import { startTransition, type PresentationMotion } from '../viewer/reportPresentationMotion';
import { ViewerButton } from '../viewer/ViewerButton';
import { viewerColors } from '../viewer/viewerColors';
import { EditorHeader } from './EditorHeader';
import { EditorWorkspace } from './EditorWorkspace';
import { useReportEditor } from './useReportEditor';

type Props = {
  identity: ReportEditorIdentity;
  attachment: NotificationAttachment;
  /** The page that the viewer shows, or that editing began on. */
  initialIndex: number;
  /** The editor stays mounted behind the viewer, where it keeps polling and follows the viewer's page. */
  active: boolean;
  motion: PresentationMotion;
  onClose: () => void;
  /** Gets the first state, and the first of every new revision. */
  onUpdate: (state: ReportEditorState) => void;
};

/** The AI editor of a delivered deck, as an overlay of its viewer. */
export function ReportEditor({
  identity,
  attachment,
  initialIndex,
  active,
  motion,
  ...props
}: Props) {
  const t = useT();
  const { top } = useSafeAreaInsets();
  const reducedMotion = useReducedMotionSetting();
  const editor = useReportEditor(identity);
  const { state, error, aiBusy } = editor;

  const { progress } = motion;
  const { height: keyboardHeight, progress: keyboardProgress } = useKeyboardMotion(0);
  // Read on the UI thread, so the fade and the keyboard padding below follow their values without
  // a render per frame.
  const fading = useAnimatedStyle(() => ({ opacity: progress.get() }));
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: keyboardHeight.get() }));

  // An effect event reads the latest `state` and `onUpdate` without making them dependencies.
  // States with revisions 3, 3 and 4 are therefore reported twice, at the first 3 and at 4. While
  // `state` is null nothing is reported.
  const reportRevision = useEffectEvent(() => state && props.onUpdate(state));
  const revision = state?.revision;
  // `void` keeps the call's result from being returned, since React takes an effect's return value
  // for its cleanup.
  useEffect(() => void reportRevision(), [revision]);

  // `active` is read when `aiBusy` changes and is no dependency, so opening the editor during a
  // running answer leaves the keyboard alone. A hidden editor must not close a keyboard that
  // belongs to another view.
  const dismissKeyboard = useEffectEvent(() => active && Keyboard.dismiss());
  useEffect(() => {
    if (aiBusy) dismissKeyboard();
  }, [aiBusy]);

  // Starts the way back to 0 before telling the parent. The component doesn't hide itself:
  // `active` and `progress` both come from outside.
  function close() {
    tap();
    Keyboard.dismiss();
    startTransition(motion, 0, reducedMotion);
    props.onClose();
  }

  return (
    <Animated.View
      testID="report-editor"
      aria-hidden={!active}
      style={[styles.root, { paddingTop: top + 2 }, fading, aboveKeyboard]}
      {...(active ? null : inertProps)}
    >
      <EditorHeader
        title={state?.title || t('notif.storyTitle')}
        scheduleId={state?.schedule_id ?? attachment.schedule_id ?? null}
        onBack={close}
      />
      {state ? (
        <EditorWorkspace
          editor={editor}
          state={state}
          attachment={attachment}
          initialIndex={initialIndex}
          active={active}
          motion={motion}
          keyboardProgress={keyboardProgress}
          onClose={close}
        />
      ) : (
        <View style={styles.waiting}>
          {error ? (
            <>
              <AppText style={styles.error}>{error}</AppText>
              <ViewerButton onPress={() => void editor.refresh()}>
                <AppText variant="bodyMedium" style={styles.retry}>
                  {t('reportEditor.retry')}
                </AppText>
              </ViewerButton>
            </>
          ) : (
            <RainbowSpinner size={20} tone="light" />
          )}
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  root: { ...absoluteFill, backgroundColor: viewerColors.bg },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 28 },
  error: { lineHeight: 22, textAlign: 'center', color: viewerColors.muted },
  retry: { color: viewerColors.accent },
});
