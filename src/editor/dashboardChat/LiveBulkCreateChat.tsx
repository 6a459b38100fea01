/*
 * Joins the state of a change chat to a full-screen scroll view and a composer. The chat hook
 * supplies the messages, job and mode; the mode selects the progress block or the outcome cards,
 * and decides whether sent text answers a question or starts a request. Scroll events, measured
 * heights and a signature of the latest news go to the reading position, which decides when to
 * scroll and where.
 */
import { createRef, useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Composer } from '@/composer/Composer';
import { ComposerFog } from '@/composer/ComposerFog';
import { useComposerTail } from '@/conversation/scroll/useComposerTail';
import { useT } from '@/i18n/translate';
import { FullScrollView } from '@/platform/input/scrollView';
import type { ScrollViewHandle } from '@/platform/input/scrollView.types';
import { distanceToEnd } from '@/ui/lists/distanceToEnd';
import { COMPOSER_SCREEN_OFFSET } from '@/ui/screen/layoutOffsets';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { useWidgetTitle } from '@/widgets/live/widgetTitles';
import type { DashboardQuery } from '@/widgets/periods/dashboardQuery';
import { isWorking } from '../changeChat/changeChatState';
import { AI_EDITOR_PROMPT_MAX } from '../changeChat/prompts';
import { useDashboardChangeChat } from '../changeChat/useDashboardChangeChat';
import { EditorConversation } from '../conversation/EditorConversation';
import { EmptyConversation } from '../conversation/EmptyConversation';
import { EditorChatSkeleton } from './EditorChatSkeleton';
import { JobOutcome } from './JobOutcome';
import { PlanBlock } from './PlanBlock';
import { QuestionOptions } from './QuestionOptions';
import { createReadingPosition } from './readingPosition';

type Props = {
  orgId: string;
  dashboardId: string;
  focusWidgetId?: string;
  initialPrompt?: string;
  query: DashboardQuery;
  /** A job that this chat followed has been published. */
  onCreated: () => void;
  onViewChanges: (revisionId: string) => void;
};

/** A dashboard's change chat, full screen. */
export function LiveBulkCreateChat({ onViewChanges, ...options }: Props) {
  // `options` holds the remaining props and goes whole to the chat hook; onViewChanges is kept
  // apart for the cards that open a revision.
  const { orgId, dashboardId } = options;
  const t = useT();
  const chat = useDashboardChangeChat(options);
  const { job, mode, focusId } = chat;
  const focusTitle = useWidgetTitle(dashboardId, focusId);
  const asking = mode === 'asking';
  const { tailStyle, onComposerHeight } = useComposerTail(COMPOSER_SCREEN_OFFSET, 12);
  // The initializer runs on the first render, and state keeps its result. A new reading position
  // on a later render would forget the measured heights and the last signature, and treat old
  // content as news.
  const [{ scrollRef, position }] = useState(connectScroll);
  // A reveal still waiting for the stages to grow belongs to the card of this job and mode.
  // PlanBlock remounts that card when either changes, so the wait is cancelled; otherwise growth
  // from something else would trigger the scroll.
  useEffect(() => position.dropReveal(), [position, job?.id, mode]);
  // Tells news from mere growth. Message m1, job j1 and mode building give "m1:j1:building"; a
  // missing id leaves its part empty. If the content grows while this stays the same, the reader
  // isn't taken to the end.
  const signature = [chat.messages.at(-1)?.id, job?.id, mode].join(':');

  // The tag is hidden while a question is open, but focusId is left alone, so the tag returns
  // after the answer if a widget is still focused.
  const focusTag =
    focusId && !asking
      ? {
          caption: t('editor.focusTagCaption'),
          label: focusTitle || t('editor.focusTagUnnamed'),
          removeLabel: t('editor.focusTagRemove'),
          onRemove: () => chat.setFocusId(null),
        }
      : null;

  // The wrapper around PlanBlock is a direct child of the scroll content, which makes its layout y
  // usable as a scroll target. A drag by the user cancels a waiting reveal, so the list doesn't
  // move against the hand. The composer gets no stop handler once stopping has begun, so a stop
  // isn't requested twice from there.
  return (
    <View style={styles.fill}>
      <FullScrollView
        ref={scrollRef}
        contentContainerStyle={[styles.content, chat.showEmptyChat && styles.grown]}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onTouchStart={Keyboard.dismiss}
        onLayout={({ nativeEvent }) => position.setViewport(nativeEvent.layout.height)}
        onScroll={({ nativeEvent }) => position.scrolled(distanceToEnd(nativeEvent))}
        onScrollBeginDrag={position.dropReveal}
        onContentSizeChange={(_, height) => position.resized(height, signature)}
      >
        {!chat.loaded && <EditorChatSkeleton />}
        {chat.showEmptyChat && <EmptyConversation />}
        <EditorConversation
          messages={chat.visibleMessages}
          orgId={orgId}
          dashboardId={dashboardId}
          onViewChanges={onViewChanges}
        />
        {isWorking(mode) && (
          <View onLayout={({ nativeEvent }) => position.setPlanTop(nativeEvent.layout.y)}>
            <PlanBlock chat={chat} onToggle={position.stagesToggled} />
          </View>
        )}
        <QuestionOptions
          options={chat.pendingQuestion?.options ?? []}
          disabled={chat.answering}
          onPick={(option) => void chat.answer(option, [], 'option')}
        />
        <JobOutcome
          chat={chat}
          orgId={orgId}
          dashboardId={dashboardId}
          onViewChanges={onViewChanges}
        />
        {chat.localError !== '' && (
          <AppText role="alert" style={styles.error}>
            {chat.localError}
          </AppText>
        )}
        <Animated.View style={tailStyle} />
      </FullScrollView>
      <ComposerFog height={COMPOSER_SCREEN_OFFSET + 90} />
      <Composer
        disabled={chat.busy}
        placeholder={t(asking ? 'editor.inputAnswer' : 'editor.chatInputAdd')}
        busyPlaceholder={t('editor.inputThinking')}
        maxChars={AI_EDITOR_PROMPT_MAX}
        draft={chat.draft}
        contextTag={focusTag}
        onHeight={onComposerHeight}
        onSend={(text, files) => (asking ? chat.answer(text, files) : chat.start(text, files))}
        onStop={chat.stoppable && !chat.stopping ? () => void chat.stop() : undefined}
      />
    </View>
  );
}

/**
 * Ties a scroll view handle to a reading position, which knows nothing of the view and just names
 * a target: 'end' or an offset from the top.
 */
function connectScroll() {
  const scrollRef = createRef<ScrollViewHandle>();
  // The ref is read when a scroll is asked for, not when the callback is made. Before the view is
  // mounted it is null and the request does nothing.
  const position = createReadingPosition((y) => {
    if (y === 'end') scrollRef.current?.scrollToEnd({ animated: true });
    else scrollRef.current?.scrollTo({ y, animated: true });
  });
  return { scrollRef, position };
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingHorizontal: 20, paddingTop: 12 },
  grown: { flexGrow: 1 },
  error: { marginTop: 16, fontSize: 14, lineHeight: 20, color: colors.bad },
});
