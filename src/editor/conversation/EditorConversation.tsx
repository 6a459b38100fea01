/*
 * Turns the list of chat messages into a column, choosing the member's or the editor's layout by
 * role and putting a day divider slot before each message. Each row sits in its own CardBoundary,
 * keyed by message id and reset when the message object changes.
 */
import { StyleSheet } from 'react-native';
import type { ChangeChatMessage } from '@/api/dashboards/dashboardChanges';
import { useImagePreview } from '@/composer/images/useImagePreview';
import { dayDividerLabels } from '@/i18n/dates';
import { useLocalized } from '@/i18n/useLocalized';
import { DayDivider } from '@/ui/dates/DayDivider';
import { CardBoundary } from '@/ui/failure/CardBoundary';
import { Private } from '@/ui/feedback/Private';
import { EditorMessage } from './EditorMessage';
import { MemberMessage } from './MemberMessage';

type Props = {
  messages: readonly ChangeChatMessage[];
  orgId: string;
  dashboardId: string;
  onViewChanges?: (revisionId: string) => void;
};

/** The messages of a dashboard's change chat, by day. */
export function EditorConversation({ messages, orgId, dashboardId, onViewChanges }: Props) {
  // One viewer serves the whole conversation: member messages call openImage, and the viewer is
  // rendered once after the list.
  const { openImage, imageViewer } = useImagePreview();
  // The labels are read by message index below, so they must be computed from the same array, in
  // the same order.
  const days = useLocalized(dayDividerLabels<ChangeChatMessage>)(
    messages,
    ({ created_at }) => created_at,
  );
  return (
    <Private style={styles.conversation}>
      {messages.map((message, index) => (
        <CardBoundary key={message.id} where="editor_message" resetKey={message}>
          <DayDivider label={days[index]} />
          {message.role === 'user' ? (
            <MemberMessage
              message={message}
              orgId={orgId}
              dashboardId={dashboardId}
              onOpenImage={openImage}
            />
          ) : (
            <EditorMessage message={message} onViewChanges={onViewChanges} />
          )}
        </CardBoundary>
      ))}
      {imageViewer}
    </Private>
  );
}

const styles = StyleSheet.create({ conversation: { gap: 18 } });
