import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useImagePreview } from '@/composer/images/useImagePreview';
import { ConversationScroll } from '@/conversation/scroll/ConversationScroll';
import { KEEP_FIRST_VISIBLE, type ChatScroll } from '@/conversation/scroll/useChatScroll';
import { useEarlierPages } from '@/conversation/scroll/useEarlierPages';
import { dayDividerLabels } from '@/i18n/dates';
import { useLocalized } from '@/i18n/useLocalized';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useStoreSelector } from '@/lib/state/store';
import { longList } from '@/platform/display/longList';
import type { ChatController } from '../flow/chatController';
import type { ChatMessage } from './message';
import { MessageRow } from './MessageRow';
import { ProgressBlock } from './ProgressBlock';
import { createRowSpans } from './rowSpans';
import { useReadReceipt } from './useReadReceipt';

/** A long conversation mounts only its end, and a page more whenever the user nears the top of that. */
const FIRST_PAGE = 20;

type Props = { controller: ChatController; scroll: ChatScroll; inFront: boolean };

export function MessageList({ controller, scroll, inFront }: Props) {
  const messages = useStoreSelector(controller.store, (state) => state.messages);
  const busy = useStoreSelector(controller.store, (state) => state.mode !== null);
  const unseenAnswer = useStoreSelector(controller.store, (state) => state.unseenAnswer);
  const dividers = useLocalized(dayDividerLabels)(messages, dayOf);
  const { openImage, imageViewer } = useImagePreview();
  const [rows] = useState(createRowSpans);
  const [first, setFirst] = useState(Math.max(0, messages.length - FIRST_PAGE));
  // A resumed question stands alone until its conversation arrives, which then opens like any other.
  const [growth, setGrowth] = useState({ count: messages.length, filled: false });
  if (growth.count !== messages.length) {
    const filled = messages.length - growth.count > 2;
    setGrowth({ count: messages.length, filled });
    if (filled) setFirst(Math.max(0, messages.length - FIRST_PAGE));
  }
  const pages = useEarlierPages(scroll, first, setFirst);
  const checkSeen = useReadReceipt(controller, scroll, rows, inFront);

  useLayoutEffect(() => rows.forgetBefore(first), [rows, first]);

  const onOpenImage = useStableCallback(openImage);
  const onHeight = useStableCallback((index: number, height: number) => {
    rows.setHeight(index, height);
    checkSeen();
  });

  // A new question or failure comes into view, and so does the start of an answer unless the user has scrolled away.
  const follow = useRef<(() => void) | null>(null);
  const planFollow = useStableCallback(() => {
    const last = messages.at(-1);
    const questionTop = () => rows.spanOf(messages.length - 2).y;
    const scrollToQuestion = () =>
      scroll.scrollRef.current?.scrollTo({ y: questionTop(), animated: true });
    // The open progress details show the jump button too, though nobody has scrolled.
    const scrolledAway = scroll.scrollOffset() + scroll.viewportHeight() < questionTop();
    if (growth.filled) scroll.resetScroll(true);
    if (growth.filled || scroll.positioning) follow.current = null;
    else if (last?.kind === 'user' || (last?.kind === 'ai' && last.failed))
      follow.current = scroll.scrollToEnd;
    else follow.current = scrolledAway ? null : scrollToQuestion;
  });
  useLayoutEffect(planFollow, [messages.length, planFollow]);

  function onContentSizeChange() {
    pages.onContentSizeChange();
    if (follow.current) {
      scroll.releasePin();
      pages.pause();
      follow.current();
    }
    // A page that is still to come moves the target, so the scroll starts again once it is there.
    if (!pages.isAdding()) follow.current = null;
    checkSeen();
  }

  function onJump() {
    pages.pause();
    if (pages.isAdding()) follow.current = scroll.scrollToEnd;
  }

  return (
    <>
      <ConversationScroll
        scroll={scroll}
        testID="chat-conversation"
        buttonTestID="chat-scroll-to-bottom"
        onLayout={checkSeen}
        onScroll={({ nativeEvent }) => {
          checkSeen();
          pages.onScroll(nativeEvent);
        }}
        onJump={onJump}
        maintainVisibleContentPosition={KEEP_FIRST_VISIBLE}
        contentContainerStyle={styles.column}
        onContentSizeChange={onContentSizeChange}
      >
        {messages.slice(first).map((message, at) => {
          const index = first + at;
          const reveal = message.id === unseenAnswer;
          return (
            <MessageRow
              key={message.id ?? `msg-${index}`}
              controller={controller}
              message={message}
              index={index}
              divider={dividers[index]}
              stages={pages.stages}
              isLast={index === messages.length - 1}
              busy={busy && message.kind === 'ai'}
              reveal={reveal}
              revealPaused={reveal && !inFront}
              onHeight={onHeight}
              onOpenImage={onOpenImage}
            />
          );
        })}
        {busy && <ProgressBlock controller={controller} />}
      </ConversationScroll>
      {imageViewer}
    </>
  );
}

/** A missing time counts as today; the demo's messages have no day at all. */
function dayOf(message: ChatMessage) {
  return message.kind === 'user' || message.kind === 'ai' ? message.createdAt : null;
}

const styles = StyleSheet.create({ column: { ...longList.content, paddingHorizontal: 16 } });
