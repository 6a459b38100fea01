/*
 * Shows one dialog as a row, both in the day groups and among search results. The dialog's own
 * fields give the title, time and preview, while the parent says whether a job is running and
 * which query to mark. A running job comes first: it replaces the time, the unread dot and the
 * preview. Taps and menu choices go back to the parent together with the dialog, and the row keeps
 * no state.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AgentDialog } from '@/api/agent/dialog';
import { plainPreview } from '@/conversation/plainPreview';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { HOLD_MS } from '@/ui/menu/HoldMenu';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { AGENT_ICONS, AgentIcon } from '../../kit/AgentIcon';
import { AgentRow } from '../../kit/AgentRow';
import { ChatAvatar, ServiceAvatar, ServiceTitle } from '../../kit/dialogAvatars';
import { rowStyles } from '../../kit/rowStyles';
import { dialogAt, dialogTitle, isUnreadDialog, unreadPreview } from '../../labels/dialogLabels';
import { dialogTimeLabel } from '../../labels/timeLabels';
import { isServiceDialog } from '../../stores/serviceDialogs';
import { showHoldMenu } from '../sheets/holdMenu';
import { Highlighted } from './Highlighted';

type Props = {
  dialog: AgentDialog;
  /** A job runs in it and has no answer yet. */
  thinking?: boolean;
  /** Set on a search result. */
  query?: string;
  /**
   * Comes from the parent, so that all rows agree on the time. The memo compares it by identity: a
   * new Date object on each parent render would redraw every row.
   */
  now: Date;
  onOpen: (dialog: AgentDialog) => void;
  onAction: (dialog: AgentDialog, action: string) => void;
};

// React Compiler caches a list as a whole; this keeps the other rows still when one changes.
export const AgentDialogRow = memo(function AgentDialogRow(props: Props) {
  const { dialog, thinking = false, query, now, onOpen, onAction } = props;
  const t = useT();
  const title = useLocalized(dialogTitle)(dialog);
  const time = useLocalized(dialogTimeLabel)(dialogAt(dialog), now);
  const announce = useLocalized(unreadPreview);
  const isService = isServiceDialog(dialog);
  // A dialog whose answer is still being made isn't shown as unread, so the dot and the spinner
  // never appear together.
  const unread = !thinking && isUnreadDialog(dialog);
  // In a search the text that matched goes first; without a query, or with an empty match_text,
  // the usual preview stays.
  const preview = plainPreview((query && dialog.match_text) || dialog.preview);
  // Left out of search results. The unread dot takes the same marker slot, so a pinned unread
  // dialog shows only the dot.
  const pin = dialog.pinned && !query && (
    <AgentIcon path={AGENT_ICONS.pin} size={15} color={colors.textTertiary} />
  );

  // The ids go to onAction as they are. The handler in homeActions treats an id it doesn't test
  // for as a deletion, so a new item here needs its own branch there. Service dialogs never get
  // this menu.
  function showMenu() {
    showHoldMenu({
      title,
      actions: [
        { id: 'pin', title: t(dialog.pinned ? 'chat.unpin' : 'chat.pin') },
        { id: 'rename', title: t('chat.rename') },
        { id: 'files', title: t('chat.files') },
        { id: 'delete', title: t('agent.deleteDialog'), destructive: true },
      ],
      onPick: (action) => onAction(dialog, action),
    });
  }

  return (
    <AgentRow
      aria-label={title}
      onPress={() => onOpen(dialog)}
      onLongPress={isService ? undefined : showMenu}
      delayLongPress={HOLD_MS}
      avatar={isService ? <ServiceAvatar /> : <ChatAvatar />}
      time={thinking ? t('agent.now') : time}
      marker={unread ? <View testID="dialog-unread" style={rowStyles.dot} /> : pin}
    >
      {isService ? (
        <ServiceTitle font={rowStyles.title} />
      ) : (
        <Highlighted text={title} query={query} style={rowStyles.title} />
      )}
      {thinking ? (
        <View style={styles.thinking}>
          <RainbowSpinner size={13} />
          <AppText style={[rowStyles.sub, styles.brand]}>{t('agent.rowThinking')}</AppText>
        </View>
      ) : unread && preview ? (
        <Highlighted text={announce(dialog, preview)} style={[rowStyles.sub, styles.unread]} />
      ) : (
        <Highlighted text={preview} query={query} style={rowStyles.sub} />
      )}
    </AgentRow>
  );
});

const styles = StyleSheet.create({
  thinking: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  brand: { color: colors.brand },
  unread: { fontFamily: fonts.bodyMedium, color: colors.text },
});
