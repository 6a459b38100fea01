/*
 * Draws the end of a history row: the job status, a mark if the conversation is pinned, and the
 * icon that opens its menu.
 */
import { StyleSheet, View } from 'react-native';
import { ChatJobStatus } from '@/conversation/progress/ChatJobStatus';
import { useT } from '@/i18n/translate';
import { MoreIcon, PinIcon } from '@/ui/icons/icons';
import { ConversationMenu, type ConversationMenuProps } from './ConversationMenu';

type Props = ConversationMenuProps & {
  title: string;
  unread?: boolean;
  jobStartedAt?: string | null;
};

/**
 * `menu` collects the props not named here, so one added to `ConversationMenuProps` reaches the
 * menu without a change in this component.
 */
export function HistoryRowTrailing({ title, unread, jobStartedAt, ...menu }: Props) {
  const t = useT();
  return (
    <View style={styles.row}>
      <ChatJobStatus startedAt={jobStartedAt} unread={unread} />
      {menu.pinned && (
        <View accessible role="img" aria-label={t('chat.pinned')}>
          <PinIcon />
        </View>
      )}
      <ConversationMenu {...menu} label={`${t('chat.conversationActions')}: ${title}`}>
        <View style={styles.more}>
          <MoreIcon />
        </View>
      </ConversationMenu>
    </View>
  );
}

/**
 * The 40 by 44 box gives the small icon a larger area to press, and the negative margin lets that
 * box reach past the row's edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 10, marginRight: -8 },
  more: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
});
