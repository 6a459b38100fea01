import { useState } from 'react';
import { chat, type ConversationSummary } from '@/api/assistant/chat';
import { ConversationActions } from '@/conversation/ConversationActions';
import { fmtDayMonthShort } from '@/i18n/dates';
import { t as translate, useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useStoreSelector } from '@/lib/state/store';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { LazyRows } from '@/ui/lists/LazyRows';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { useForegroundReload } from '@/ui/timing/appActive';
import { HISTORY } from '../demo/demoTexts';
import type { ChatController } from '../flow/chatController';
import { ChatFileCard } from '../messages/ChatFileCard';
import { ConversationHistorySheet } from './ConversationHistorySheet';
import { HistoryRowTrailing } from './HistoryRowTrailing';
import { useHistoryRows } from './useHistoryRows';

type Props = { controller: ChatController; visible: boolean; onClose: () => void };

type Detail = { id: string; title: string; page: 'rename' | 'files' };

export function ChatHistory({ controller, visible, onClose }: Props) {
  const t = useT();
  const caption = useLocalized(rowCaption);
  const { tenant, store } = controller;
  const orgId = tenant?.orgId ?? '';
  const revision = useStoreSelector(store, (state) => state.historyRevision);
  const activeJobs = useStoreSelector(store, (state) => state.activeJobs);
  const [query, setQuery] = useState('');
  const [detail, setDetail] = useState<Detail | null>(null);
  const list = useHistoryRows({ orgId: orgId || null, open: visible, query, revision });
  useForegroundReload(async () => visible && controller.reloadHistory());
  const demoRows = tenant
    ? []
    : HISTORY.filter(({ question }) => question.toLowerCase().includes(query.toLowerCase()));

  function closeThen(action: () => void) {
    if (!visible) return;
    onClose();
    action();
  }

  function applySummary(summary: ConversationSummary) {
    list.applySummary(summary);
    controller.reloadHistory();
  }

  async function togglePin({ id, pinned }: ConversationSummary) {
    const outcome = await saveWithFeedback(
      () => chat.updateConversation(orgId, id, { pinned: !pinned }),
      {
        saved: t(pinned ? 'chat.conversationUnpinned' : 'chat.conversationPinned'),
      },
    );
    if (outcome.ok) applySummary(outcome.value);
  }

  return (
    <ConversationHistorySheet
      name="chat_history"
      visible={visible}
      title={t(detail ? `chat.${detail.page}` : 'chat.historyTitle')}
      onBack={detail ? () => setDetail(null) : undefined}
      onClose={() => {
        setQuery('');
        setDetail(null);
        onClose();
      }}
      query={query}
      onQueryChange={setQuery}
      searchPlaceholder={t('chat.historySearch')}
      loading={list.loading}
      count={list.rows.length + demoRows.length}
      emptySearchText={t(list.failed ? 'chat.historyLoadError' : 'chat.historyEmpty')}
      empty={
        list.failed ? (
          <FailedBlock fill text={t('chat.historyLoadError')} onRetry={controller.reloadHistory} />
        ) : (
          <EmptyState
            compact
            image={EMPTY_IMAGES.chats}
            title={t('empty.chatsTitle')}
            sub={t('empty.chatsSub')}
          />
        )
      }
      newLabel={t('chat.newDialog')}
      onNew={() => closeThen(controller.newDialog)}
      detail={
        detail && (
          <ConversationActions
            key={detail.id}
            conversation={detail}
            page={detail.page}
            source={chatConversationSource(orgId, detail.id)}
            renderFile={(file) => <ChatFileCard file={file} tenant={tenant} />}
            onUpdated={(summary) => {
              applySummary(summary);
              setDetail(null);
            }}
          />
        )
      }
    >
      <LazyRows>
        {list.rows.map((row) => (
          <SheetRow
            key={row.id}
            masked
            label={row.title}
            sub={caption(row)}
            onPress={() => closeThen(() => controller.openConversation(row.id))}
            trailing={
              <HistoryRowTrailing
                title={row.title}
                pinned={row.pinned}
                unread={row.unread}
                jobStartedAt={activeJobs.find((job) => job.conversation_id === row.id)?.created_at}
                onAction={(action) =>
                  action === 'pin'
                    ? void togglePin(row)
                    : setDetail({ id: row.id, title: row.title, page: action })
                }
              />
            }
          />
        ))}
      </LazyRows>
      {demoRows.map(({ question, day }) => (
        <SheetRow
          key={question}
          masked
          label={question}
          sub={day}
          onPress={() => closeThen(() => controller.ask(question))}
        />
      ))}
    </ConversationHistorySheet>
  );
}

function rowCaption({ last_message_at, file_count }: ConversationSummary): string {
  const date = new Date(last_message_at);
  return [
    !Number.isNaN(date.getTime()) && fmtDayMonthShort(date.getDate(), date.getMonth()),
    file_count > 0 && `${translate('chat.files')}: ${file_count}`,
  ]
    .filter(Boolean)
    .join(' · ');
}

function chatConversationSource(orgId: string, id: string) {
  return {
    update: (patch: { title: string } | { pinned: boolean }) =>
      chat.updateConversation(orgId, id, patch),
    files: async () =>
      (await chat.conversation(orgId, id)).messages.flatMap(({ files }) => files ?? []),
  };
}
