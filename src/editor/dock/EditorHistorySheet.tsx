/*
 * Shows the change conversation in a sheet, with the running or failed job after the messages and
 * a composer below the scrolling part. The list follows its end as content arrives, until the
 * reader scrolls away from it. Choosing a revision is passed up through onViewChanges; the owner
 * decides when to close this sheet and what to open next.
 */
import { useRef, type ComponentRef } from 'react';
import { Keyboard, StyleSheet, type ScrollView } from 'react-native';
import { useT } from '@/i18n/translate';
import { distanceToEnd } from '@/ui/lists/distanceToEnd';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { EditorFailureCard } from '../cards/EditorFailureCard';
import { EditorProgressCard } from '../cards/EditorProgressCard';
import { failureCardProps, progressCardProps } from '../cards/jobProgress';
import { isWorking } from '../changeChat/changeChatState';
import { withoutSnapshots } from '../changeChat/messages';
import { EditorConversation } from '../conversation/EditorConversation';
import { EmptyConversation } from '../conversation/EmptyConversation';
import { EditorComposer, type EditorComposerProps } from './EditorComposer';

type Props = EditorComposerProps & {
  orgId: string;
  dashboardId: string;
  visible: boolean;
  onClose: () => void;
  /**
   * Separate from onClose: the owner waits for this call before it opens another sheet.
   */
  onDismissed: () => void;
  onViewChanges: (revisionId: string) => void;
};

/** Within this distance of the end, new messages scroll into view. */
const NEAR_END = 120;

/** The whole change conversation, with a composer under it. */
export function EditorHistorySheet({ visible, onClose, onDismissed, ...props }: Props) {
  const t = useT();
  return (
    <Sheet
      card
      name="dash_editor_history"
      title={t('dashEditor.history')}
      backgroundColor={colors.bg}
      visible={visible}
      onClose={onClose}
      onDismissed={onDismissed}
    >
      <Messages {...props} />
      <EditorComposer docked editor={props.editor} chat={props.chat} widgetId={props.widgetId} />
    </Sheet>
  );
}

/**
 * Draws the messages and keeps the scroll position. The empty state needs a loaded chat, no
 * messages and no job, so it doesn't flash while loading or hide a first job's progress.
 */
function Messages({
  chat,
  orgId,
  dashboardId,
  onViewChanges,
}: Omit<Props, 'visible' | 'onClose' | 'onDismissed'>) {
  const t = useT();
  const { job, mode } = chat;
  // Emptiness is judged on this filtered list, so a chat with nothing but snapshots counts as
  // empty.
  const messages = withoutSnapshots(chat.messages);
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  // Kept in a ref because scroll events change it often and nothing drawn depends on it. It starts
  // at the end, so the first content scrolls down.
  const following = useRef({ atEnd: true, scrolled: false });

  // The first content size change jumps to the end without animation, as scrolled is still false;
  // later ones glide. A layout change, such as a resized viewport, jumps again, but only after
  // that first pass.
  function follow(animated: boolean) {
    if (following.current.atEnd) scroll.current?.scrollToEnd({ animated });
    // Set even when no scrolling took place: it marks that the first content has been handled.
    following.current.scrolled = true;
  }

  // The progress card's key contains the mode, so moving to another working mode mounts a new card
  // instead of updating the old one.
  return (
    <SheetScroll
      ref={scroll}
      style={styles.scroll}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      onTouchStart={Keyboard.dismiss}
      onContentSizeChange={() => follow(following.current.scrolled)}
      onLayout={() => following.current.scrolled && follow(false)}
      onScroll={({ nativeEvent }) => {
        // At a distance of 119 new content still pulls the list down; at 120 the reader's place is
        // kept.
        following.current.atEnd = distanceToEnd(nativeEvent) < NEAR_END;
      }}
    >
      {chat.loaded && messages.length === 0 && !job ? (
        <EmptyConversation />
      ) : (
        <EditorConversation
          messages={messages}
          orgId={orgId}
          dashboardId={dashboardId}
          onViewChanges={onViewChanges}
        />
      )}
      {job && isWorking(mode) && (
        <EditorProgressCard
          key={`${job.id}:${mode}`}
          gap={16}
          {...progressCardProps(mode, chat.isQuestion, job, t)}
        />
      )}
      {job && mode === 'error' && (
        <EditorFailureCard gap={16} {...failureCardProps(job, t, chat.retry)} />
      )}
      {chat.localError ? (
        <AppText role="alert" style={styles.notice}>
          {chat.localError}
        </AppText>
      ) : null}
    </SheetScroll>
  );
}

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  content: { flexGrow: 1, padding: 16 },
  notice: { marginTop: 16, fontSize: 13, lineHeight: 18, color: colors.warnInk },
});
