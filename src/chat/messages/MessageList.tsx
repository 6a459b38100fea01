import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useImagePreview } from '../../composer/images/useImagePreview';
import { dayDividerLabels } from '../../i18n/dates';
import { useLocalized } from '../../i18n/useLocalized';
import { useStableCallback } from '../../lib/stableCallback';
import { useStoreSelector } from '../../lib/store';
import { Private } from '../../ui/feedback/Private';
import type { ChatController } from '../flow/chatController';
import { ConversationScroll } from '../scroll/ConversationScroll';
import type { ChatScroll } from '../scroll/useChatScroll';
import type { ChatMessage } from './message';
import { MessageRow } from './MessageRow';
import { ProgressBlock } from './ProgressBlock';
import { createRowSpans } from './rowSpans';
import { useReadReceipt } from './useReadReceipt';

type Props = { controller: ChatController; scroll: ChatScroll; inFront: boolean };

export function MessageList({ controller, scroll, inFront }: Props) {
  const messages = useStoreSelector(controller.store, (state) => state.messages);
  const busy = useStoreSelector(controller.store, (state) => state.mode !== null);
  const unseenAnswer = useStoreSelector(controller.store, (state) => state.unseenAnswer);
  const dividers = useLocalized(dayDividerLabels)(messages, dayOf);
  const { openImage, imageViewer } = useImagePreview();
  const [rows] = useState(createRowSpans);
  const checkSeen = useReadReceipt(controller, scroll, rows, inFront);

  const onOpenImage = useStableCallback(openImage);
  const onHeight = useStableCallback((index: number, height: number) => {
    rows.setHeight(index, height);
    checkSeen();
  });

  // A new question comes into view, and so does the start of its answer unless the user has scrolled away.
  const follow = useRef<(() => void) | null>(null);
  const planFollow = useStableCallback(() => {
    const last = messages.at(-1);
    const scrollToQuestion = () =>
      scroll.scrollRef.current?.scrollTo({ y: rows.spanOf(messages.length - 2).y, animated: true });
    if (scroll.positioning) follow.current = null;
    else if (last?.kind === 'user') follow.current = scroll.scrollToEnd;
    else follow.current = scroll.showScrollToBottom ? null : scrollToQuestion;
  });
  useLayoutEffect(planFollow, [messages.length, planFollow]);

  function onContentSizeChange() {
    if (follow.current) scroll.releasePin();
    follow.current?.();
    follow.current = null;
    checkSeen();
  }

  return (
    <>
      <ConversationScroll
        scroll={scroll}
        testID="chat-conversation"
        buttonTestID="chat-scroll-to-bottom"
        onLayout={checkSeen}
        onScroll={checkSeen}
        onContentSizeChange={onContentSizeChange}
      >
        <Private style={styles.column}>
          {messages.map((message, index) => {
            const reveal = message.id === unseenAnswer;
            return (
              <MessageRow
                key={message.id ?? `msg-${index}`}
                controller={controller}
                message={message}
                index={index}
                divider={dividers[index]}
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
        </Private>
      </ConversationScroll>
      {imageViewer}
    </>
  );
}

/** A missing time counts as today; the demo's messages have no day at all. */
function dayOf(message: ChatMessage) {
  return message.kind === 'user' || message.kind === 'ai' ? message.createdAt : null;
}

const styles = StyleSheet.create({ column: { paddingHorizontal: 16 } });
