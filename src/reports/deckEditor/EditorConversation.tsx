/*
 * Shows the messages about a deck, with suggestions while there are none, and a busy note or an
 * error below them. Whether the list follows its end is one flag in a ref: scrolling recomputes
 * it, the parent can set it through the handle, and each automatic scroll checks it first. New
 * messages and changes of state scroll with animation, while changes of size correct the position
 * at once.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { ReportEditorState } from '@/api/assistant/reportEditor';
import type { NotificationAttachment } from '@/api/assistant/reports';
import { useT } from '@/i18n/translate';
import type { ScrollViewHandle } from '@/platform/input/scrollView.types';
import { Private } from '@/ui/feedback/Private';
import { DISMISS_ON_DRAG } from '@/ui/keyboard/dismissOnDrag';
import { distanceToEnd } from '@/ui/lists/distanceToEnd';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { AppText } from '@/ui/text/AppText';
import { withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { ViewerButton } from '../viewer/ViewerButton';
import { viewerColors } from '../viewer/viewerColors';
import { AssistantBlock, AssistantMessage, messageStyles, UserMessage } from './editorMessages';
import type { DeckEditor } from './useReportEditor';

/**
 * Sets the flag without scrolling. The next message, busy change or layout change then does the
 * scrolling, so call it before the content arrives.
 */
export type ConversationHandle = { stickToEnd(): void };

type Props = {
  ref: Ref<ConversationHandle>;
  editor: DeckEditor;
  state: ReportEditorState;
  attachment: NotificationAttachment;
  /**
   * While false the list cannot be scrolled by hand.
   */
  active: boolean;
  /** Lets the last message clear the composer. */
  bottomSpace: number;
  onOpenVersion: (revision: number) => void;
};

/**
 * Translation keys. Pressing a chip hands the translated text to the draft as a suggestion and
 * does not send it.
 */
const SUGGESTIONS = ['reportEditor.shorter', 'reportEditor.more'] as const;
/**
 * Distance from the end within which the list still counts as being there: at 59 it keeps
 * following, at 60 it stops.
 */
const NEAR_END = 60;

/** The conversation about a deck. It follows its newest content until the user scrolls away. */
export function EditorConversation({
  ref,
  editor,
  state,
  attachment,
  active,
  bottomSpace,
  onOpenVersion,
}: Props) {
  const t = useT();
  const reducedMotion = useReducedMotionSetting();
  const scroll = useRef<ScrollViewHandle>(null);
  // A ref rather than state, since it changes while scrolling and nothing drawn depends on it. It
  // starts true, so a conversation opens at its newest message.
  const sticks = useRef(true);
  useImperativeHandle(ref, () => ({ stickToEnd: () => void (sticks.current = true) }));

  const { aiBusy, error } = editor;
  // The id of the last message, not the length of the list, triggers the scroll. It is undefined
  // for an empty conversation.
  const lastId = state.messages.at(-1)?.id;
  // `bottomSpace` is a dependency because a growing composer would otherwise cover the last
  // message.
  useEffect(() => {
    if (sticks.current) scroll.current?.scrollToEnd({ animated: !reducedMotion });
  }, [lastId, aiBusy, bottomSpace, reducedMotion]);

  // Runs when the content or the list itself changes size, for instance as a message grows taller.
  // It jumps without animation, so that repeated size changes do not start one animation after
  // another.
  function keepAtEnd() {
    if (sticks.current) scroll.current?.scrollToEnd({ animated: false });
  }

  return (
    <View style={styles.fill}>
      <ScrollView
        ref={scroll}
        scrollEnabled={active}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={DISMISS_ON_DRAG}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => {
          // Also turns following back on when the user returns to the end by hand.
          sticks.current = distanceToEnd(nativeEvent) < NEAR_END;
        }}
        onContentSizeChange={keepAtEnd}
        onLayout={keepAtEnd}
        contentContainerStyle={[styles.content, { paddingBottom: bottomSpace }]}
      >
        {state.messages.length === 0 && (
          <View style={styles.welcome}>
            <AssistantBlock>
              <AppText style={styles.welcomeTitle}>{t('reportEditor.title')}</AppText>
            </AssistantBlock>
            <ScrollView
              horizontal
              keyboardShouldPersistTaps="handled"
              showsHorizontalScrollIndicator={false}
              style={styles.chipRow}
              contentContainerStyle={styles.chips}
            >
              {SUGGESTIONS.map((key) => (
                <ViewerButton
                  key={key}
                  disabled={aiBusy}
                  onPress={() => editor.draft.suggest(t(key))}
                  style={styles.chip}
                >
                  <AppText style={styles.chipLabel}>{t(key)}</AppText>
                </ViewerButton>
              ))}
            </ScrollView>
          </View>
        )}
        {state.messages.map((message) => (
          <Private key={message.id}>
            {message.role === 'user' ? (
              <UserMessage message={message} slides={state.slides} />
            ) : (
              <AssistantMessage
                message={message}
                state={state}
                attachment={attachment}
                onOpenVersion={onOpenVersion}
              />
            )}
          </Private>
        ))}
        {aiBusy && (
          <AssistantBlock>
            <View style={styles.working}>
              <RainbowSpinner size={20} tone="light" />
              <AppText style={messageStyles.text}>{t('reportEditor.busy')}</AppText>
            </View>
            <AppText style={messageStyles.note}>{t('reportEditor.background')}</AppText>
          </AssistantBlock>
        )}
        {error && (
          <Pressable role="button" onPress={() => void editor.refresh()}>
            <AppText style={messageStyles.failure}>{error}</AppText>
          </Pressable>
        )}
      </ScrollView>
      <LinearGradient colors={FADE} style={styles.fade} />
    </View>
  );
}

/**
 * Fades to the background colour at zero alpha, so the gradient changes in opacity and not in hue.
 */
const FADE = [viewerColors.bg, withAlpha(viewerColors.bg, 0)] as const;

/**
 * The fade is as high as the content's top padding, 26, so at rest it covers no message, and it
 * lets touches through. `flexGrow` with the automatic top margin puts the welcome at the bottom of
 * an empty list. The chip row's margin of -20 cancels the content's padding, so chips scroll to
 * the screen's edge while the first still lines up with the text.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, gap: 22, paddingTop: 26, paddingHorizontal: 20 },
  fade: { position: 'absolute', top: 0, left: 0, right: 0, height: 26, pointerEvents: 'none' },
  welcome: { marginTop: 'auto', gap: 16 },
  welcomeTitle: {
    fontFamily: fonts.bodySemi,
    fontSize: 18,
    lineHeight: 24,
    color: viewerColors.text,
  },
  chipRow: { marginHorizontal: -20 },
  chips: { gap: 8, paddingHorizontal: 20 },
  chip: { paddingHorizontal: 16, borderRadius: 22, borderWidth: 1, borderColor: viewerColors.line },
  chipLabel: { fontSize: 14, color: viewerColors.text },
  working: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
