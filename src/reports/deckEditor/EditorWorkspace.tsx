/*
 * Lays out the loaded editor and keeps its parts in step: carousel, pagination, conversation,
 * composer and the sheet of changes. The selected slide is the main shared state. It is held by
 * id, turned into a position for the carousel and pagination, sent to the viewer behind as a page,
 * and attached to each message. While the editor is inactive the viewer leads and the selection
 * follows its index; once active, the editor leads.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ReportEditorState } from '@/api/assistant/reportEditor';
import type { NotificationAttachment } from '@/api/assistant/reports';
import type { AttachmentPayload } from '@/api/attachmentPayload';
import type { OutgoingMessage } from '@/composer/message/outgoingMessage';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import type { PresentationMotion } from '../viewer/reportPresentationMotion';
import { ReportEditorCarousel } from './carousel/ReportEditorCarousel';
import { ChangesSheet } from './changes/ChangesSheet';
import { ReportEditorComposer } from './composer/ReportEditorComposer';
import { EditorConversation, type ConversationHandle } from './EditorConversation';
import { EditorPagination } from './EditorPagination';
import { useCardHeight } from './useCardHeight';
import type { DeckEditor } from './useReportEditor';

type Props = {
  editor: DeckEditor;
  state: ReportEditorState;
  attachment: NotificationAttachment;
  initialIndex: number;
  active: boolean;
  motion: PresentationMotion;
  keyboardProgress: SharedValue<number>;
  onClose: () => void;
};

/** The editor once its deck has loaded: slides, conversation and composer. */
export function EditorWorkspace(props: Props) {
  const { editor, state, attachment, initialIndex, active, motion, onClose } = props;
  const { bottom } = useSafeAreaInsets();
  const reducedMotion = useReducedMotionSetting();
  const conversation = useRef<ConversationHandle>(null);
  // A first guess until the composer has been measured. With 54 and a bottom inset of 34 the
  // conversation leaves 36 + 54 + 34 = 124 points free; the composer's top edge lies at 34 + 10 +
  // 54 = 98, so 26 remain between them.
  const [composerHeight, setComposerHeight] = useState(54);
  // The version whose changes are shown, or null when none is. The pagination opens the current
  // one, a message the version it names.
  const [sheetRevision, setSheetRevision] = useState<number | null>(null);

  // A pending order is shown before the state has caught up with it. An id that the state no
  // longer has drops out instead of leaving a gap.
  const slides =
    editor.pendingOrder?.flatMap((id) => state.slides.filter((slide) => slide.id === id)) ??
    state.slides;

  // By id, so that the selection follows a slide that moves.
  const [chosenId, setChosenId] = useState<string | null>(null);
  // `initialIndex` may lie beyond the end when the loaded deck is shorter: index 7 of 5 slides
  // gives the fifth. An empty deck gives null.
  const viewedId = state.slides[Math.min(initialIndex, state.slides.length - 1)]?.id ?? null;
  const wantedId = active ? (chosenId ?? viewedId) : viewedId;
  // A wanted slide that is gone gives -1, which becomes 0, so the selection falls back to the
  // first slide.
  const selectedIndex = Math.max(
    0,
    slides.findIndex(({ id }) => id === wantedId),
  );
  const selected = slides[selectedIndex];
  // Null while inactive, so a reopened editor starts from the viewer's slide and not from its last
  // selection.
  const keptId = active ? (selected?.id ?? null) : null;
  // Adjusted during render; once `chosenId` equals `keptId` the condition is false, which ends the
  // repetition.
  if (chosenId !== keptId) setChosenId(keptId);
  const select = (position: number) => setChosenId(slides[position]?.id ?? null);

  // The slide's own index in the deck, not its position in a pending order. It is undefined while
  // inactive, so the editor does not steer the viewer then.
  const page = active ? selected?.index : undefined;
  const showInViewer = useEffectEvent(motion.onSelect);
  useEffect(() => {
    if (page !== undefined) showInViewer(page);
  }, [page]);

  const [started, setStarted] = useState(false);
  // Set once and not reset here, so the cards stay compact even if the messages were to become
  // empty again.
  if (!started && state.messages.length > 0) setStarted(true);
  const card = useCardHeight({
    landscape: attachment.orientation === 'landscape',
    compact: started,
    animated: active && !reducedMotion,
    keyboardProgress: props.keyboardProgress,
    previewHeight: motion.previewHeight,
  });

  // Following is switched on before the message goes out, so the conversation scrolls to it even
  // if the user had scrolled up. The result of `editor.send` goes back to the composer.
  function send(message: OutgoingMessage, attachments: AttachmentPayload[]) {
    setStarted(true);
    conversation.current?.stickToEnd();
    Keyboard.dismiss();
    return editor.send(selected?.id ?? null, message, attachments);
  }

  return (
    <View style={styles.fill}>
      <ReportEditorCarousel
        slides={slides}
        revision={state.revision}
        attachment={attachment}
        selectedIndex={selectedIndex}
        baseHeight={card.baseHeight}
        height={card.height}
        active={active}
        busy={editor.busy}
        transition={motion}
        onSelect={select}
        onOpen={(position) => {
          // The viewer is moved to the slide before the editor closes, so it is already there when
          // it comes into view.
          motion.onSelect(slides[position]?.index ?? position);
          onClose();
        }}
        onDismiss={onClose}
        onReorder={editor.reorder}
      />
      <EditorPagination
        slides={slides}
        selectedIndex={selectedIndex}
        revision={state.revision}
        reordering={editor.reordering}
        onSelect={select}
        onOpenHistory={() => setSheetRevision(state.revision)}
      />
      <EditorConversation
        ref={conversation}
        editor={editor}
        state={state}
        attachment={attachment}
        active={active}
        bottomSpace={36 + composerHeight + bottom}
        onOpenVersion={setSheetRevision}
      />
      <View
        style={[styles.composer, { bottom: bottom + 10 }]}
        onLayout={({ nativeEvent }) => setComposerHeight(nativeEvent.layout.height)}
      >
        <ReportEditorComposer
          draft={editor.draft}
          onSend={send}
          onFocus={() => conversation.current?.stickToEnd()}
          onStop={editor.canStop ? () => void editor.stop() : undefined}
          busy={editor.aiBusy}
          sendDisabled={editor.busy}
          active={active}
        />
      </View>
      <ChangesSheet
        versions={state.versions}
        selected={sheetRevision}
        current={state.revision}
        busy={editor.busy}
        error={editor.error}
        attachment={attachment}
        onClose={() => setSheetRevision(null)}
        onRestore={editor.restore}
      />
    </View>
  );
}

/**
 * The composer floats over the conversation, which is why the list needs `bottomSpace`.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  composer: { position: 'absolute', left: 20, right: 20 },
});
