import { chat } from '@/api/assistant/chat';
import { useT } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { useStoreSelector } from '@/lib/state/store';
import { useCurrentOrg } from '@/session/currentOrg';
import { useMe } from '@/session/me';
import { DEMO_ANSWER_TEXT, VERIFY_FIX_PROPOSAL } from '../demo/demoTexts';
import type { ChatController } from '../flow/chatController';
import { buildExportPairs } from './exportPairs';
import { ExportSheet } from './ExportSheet';

type Props = { controller: ChatController; visible: boolean; onClose: () => void };

/** The export sheet for the open conversation. */
export default function ChatExport({ controller: { store, tenant }, visible, onClose }: Props) {
  const t = useT();
  const me = useMe();
  const org = useCurrentOrg();
  const messages = useStoreSelector(store, (state) => state.messages);
  const id = useStoreSelector(store, (state) => state.conversationId);
  const stored = useLoad(visible && tenant ? id : null, () =>
    chat.conversation(tenant?.orgId ?? '', id ?? ''),
  );
  const firstQuestion = messages.find((message) => message.kind === 'user')?.text;
  const pairs = buildExportPairs(messages, {
    answer: DEMO_ANSWER_TEXT,
    fix: VERIFY_FIX_PROPOSAL,
    emptyQuestion: t('chat.exportPair'),
  });

  return (
    <ExportSheet
      visible={visible}
      onClose={onClose}
      pairs={pairs}
      org={org}
      user={me.name.trim() || me.email}
      chatTitle={stored.data?.title || firstQuestion || t('chat.headerTitle')}
    />
  );
}
