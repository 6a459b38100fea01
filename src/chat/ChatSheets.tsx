/*
 * Holds the sheets of the chat and decides from the store which one is visible. History, export
 * and the demo sheets share the single `sheet` field, so at most one of them is wanted at a time.
 * The feedback sheet depends on `feedbackTarget` instead and is closed by clearing it.
 */
import { useStoreSelector } from '@/lib/state/store';
import { lazySheet } from '@/ui/lazy/lazySheet';
import { AnswerFeedbackSheet } from './feedback/AnswerFeedbackSheet';
import type { ChatController } from './flow/chatController';
import type { ChatState } from './flow/chatState';
import { ChatHistory } from './history/ChatHistory';

const ChatExport = lazySheet(() => import('./export/ChatExport'));
const DemoSheets = lazySheet(() => import('./demo/DemoSheets'));

export function ChatSheets({ controller }: { controller: ChatController }) {
  const sheet = useStoreSelector(controller.store, (state) => state.sheet);
  const feedbackTarget = useStoreSelector(controller.store, (state) => state.feedbackTarget);

  /** A sheet reports its close late, when the next one may be open already. */
  function close(closed: ChatState['sheet']) {
    // If history closes and export has opened meanwhile, `sheet` is already `export`, so the late
    // report changes nothing. Reading the store directly matters here, as the rendered `sheet` may
    // be outdated.
    if (controller.store.get().sheet === closed) controller.update({ sheet: null });
  }

  return (
    <>
      <ChatHistory
        controller={controller}
        visible={sheet === 'history'}
        onClose={() => close('history')}
      />
      <AnswerFeedbackSheet
        target={feedbackTarget}
        onSave={controller.saveFeedback}
        onClose={() => controller.update({ feedbackTarget: null })}
      />
      <ChatExport
        controller={controller}
        visible={sheet === 'export'}
        onClose={() => close('export')}
      />
      <DemoSheets
        demo={controller.demo}
        sheet={sheet}
        wanted={sheet === 'verify' || sheet === 'like' || sheet === 'dislike'}
        onMissing={() => close(sheet)}
        onClose={close}
      />
    </>
  );
}
