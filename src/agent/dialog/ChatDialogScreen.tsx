/*
 * Assembles the agent conversation: header, feed or a substitute for it, and composer. The engine
 * owns the dialog state, and the hooks around it add the thread lookup, the draft, route changes
 * and polling. Scroll is shared: the composer reports its height to it, the feed is laid out with
 * it, and the scroller built on it is what the engine and the row actions use to move the feed.
 * Hook order follows these dependencies, since the thread needs the engine, and the polls need
 * both.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ComposerFog } from '@/composer/ComposerFog';
import { useImagePreview } from '@/composer/images/useImagePreview';
import { ConversationSkeleton } from '@/conversation/ConversationSkeleton';
import { useChatScroll } from '@/conversation/scroll/useChatScroll';
import { useT } from '@/i18n/translate';
import type { ScreenProps } from '@/lib/routes';
import type { ChatTenant } from '@/session/chatTenant';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { useEnterTransitionDone } from '@/ui/navigation/ownRoute';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { COMPOSER_SCREEN_OFFSET } from '@/ui/screen/layoutOffsets';
import { colors } from '@/ui/tokens/colors';
import { DialogComposer } from './DialogComposer';
import { DialogHeader } from './DialogHeader';
import { DialogFeed } from './feed/DialogFeed';
import { createFeedScroller } from './feed/feedScroller';
import { NewDialogBody } from './NewDialogBody';
import { useRowActions } from './rows/useRowActions';
import { EmptyThread } from './thread/EmptyThread';
import { useThread } from './thread/useThread';
import { useThreadPoll } from './thread/useThreadPoll';
import { useAgentDialog } from './useAgentDialog';
import { useDialogDraft } from './useDialogDraft';
import { useDialogRoute } from './useDialogRoute';
import { useReviewPoll } from './useReviewPoll';

const FEED_TAIL = 24;
const FOG_HEIGHT = 64;

type Props = ScreenProps<'agent-dialog'> & { tenant: ChatTenant };

/** A conversation with the agent: a plain dialog, or the thread of an assignment. */
export function ChatDialogScreen({ tenant, params, navigation }: Props) {
  const t = useT();
  const { orgId } = tenant;
  const insets = useSafeAreaInsets();
  const active = useSceneActive();
  // An existing dialog holds its skeleton until this turns true, even if its items have arrived
  // sooner.
  const entered = useEnterTransitionDone(Boolean(params.dialogId));
  const { openImage, imageViewer } = useImagePreview();

  const scroll = useChatScroll(COMPOSER_SCREEN_OFFSET, FEED_TAIL, { anchored: true });
  // The initialiser runs once per mount, so there is one scroller for the life of the screen. A
  // later messageId in the params doesn't rebuild it; route targets reach it through onTarget
  // below.
  const [scroller] = useState(() => createFeedScroller(scroll, params.messageId));
  const { engine, state } = useAgentDialog({ tenant, scroll: scroller, active, params });
  const { isThread, assignmentId, assignment, retryLookup } = useThread(
    params,
    engine,
    state.dialog,
  );
  const writing = useDialogDraft(tenant, params, state.dialog?.id);
  // Set by the header while it turns from a dialog into a thread, and read by the thread poll,
  // which pauses for that time.
  const [morphing, setMorphing] = useState(false);
  useDialogRoute({ params, active, engine, dialogId: state.dialog?.id, onTarget: scroller.show });

  const { items, thinking, loadError } = state;
  // Opening and restoring count alike: both show the skeleton, hold back the polls and lock the
  // composer.
  const fetching = state.opening || state.restoring;
  // Polls only for a thread on the active screen, and not during a fetch, an answer in progress or
  // the header's animation.
  useThreadPoll(
    orgId,
    assignmentId,
    engine,
    active && isThread && !fetching && !thinking && !morphing,
  );
  const onViewerOpen = useReviewPoll(engine, items, !fetching);
  const actions = useRowActions({
    tenant,
    dialogId: state.dialog?.id ?? null,
    engine,
    showMessage: scroller.show,
    showEnd: scroller.toEnd,
    compose: writing.compose,
    giveBack: writing.giveBack,
    onQuote: writing.setQuote,
    onOpenImage: openImage,
    onViewerOpen,
  });

  // The order of the checks matters. The skeleton comes first, then the errors, then the feed, and
  // the empty states are left for a conversation that has loaded and holds nothing.
  function body() {
    if (fetching || !entered) {
      return (
        <>
          <ConversationSkeleton />
          <Animated.View style={scroll.spacerStyle} />
        </>
      );
    }
    if (loadError) return <FailedBlock fill text={t('agent.loadError')} onRetry={engine.load} />;
    // A failed thread lookup blocks the screen only while there is no dialog to show; it has its
    // own retry, as reloading the engine is a different call.
    if (retryLookup && !state.dialog)
      return <FailedBlock fill text={t('agent.loadError')} onRetry={retryLookup} />;
    // Thinking alone is enough for the feed, so a first question doesn't leave the empty state up
    // while it is being answered.
    if (items.length > 0 || thinking) {
      return (
        <DialogFeed
          key={state.dialogKey}
          state={state}
          loadOlder={engine.loadOlder}
          scroll={scroll}
          scroller={scroller}
          actions={actions}
          isThread={isThread}
          assignment={isThread ? assignment : null}
        />
      );
    }
    // The spacer below the empty states and the skeleton takes its size from the shared scroll.
    return (
      <>
        {isThread ? (
          <EmptyThread orgId={orgId} assignment={assignment} />
        ) : (
          <NewDialogBody tenant={tenant} onPick={writing.compose} />
        )}
        <Animated.View style={scroll.spacerStyle} />
      </>
    );
  }

  // In a thread without a dialog, the composer opens only when the assignment is there and its
  // dialog_id is null. With no assignment the optional chain gives undefined, which isn't null, so
  // input stays locked.
  return (
    <View style={styles.screen}>
      <DialogHeader
        orgId={orgId}
        dialogId={params.dialogId}
        state={state}
        assignment={isThread ? assignment : null}
        onMorph={setMorphing}
        onBack={navigation.goBack}
      />
      <View style={styles.body}>{body()}</View>
      <ComposerFog height={insets.bottom + COMPOSER_SCREEN_OFFSET + FOG_HEIGHT} />
      <DialogComposer
        writing={writing}
        engine={engine}
        active={active}
        thinking={thinking}
        // A thread that is opened by its assignment has no dialog yet; a question would start another one.
        unavailable={
          fetching ||
          loadError !== null ||
          (isThread && !state.dialog && assignment?.dialog_id !== null)
        }
        assignment={isThread ? assignment : null}
        onHeight={scroll.onComposerHeight}
      />
      {imageViewer}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  body: { flex: 1 },
});
