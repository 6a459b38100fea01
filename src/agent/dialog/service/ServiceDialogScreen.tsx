/*
 * Loads a service dialog and lists its messages as cards, with no composer. Loaded data is put in
 * the dialog list's store and marked as read. The list then scrolls once for each load, to the
 * message named in the route or else to the end. The screen refreshes when it comes back to the
 * front, and it also hands its reload to the hook that tracks the visible dialog.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { agent } from '@/api/agent/agent';
import type { AgentMessage } from '@/api/agent/message';
import { ConversationSkeleton } from '@/conversation/ConversationSkeleton';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useLoad } from '@/lib/async/useLoad';
import type { ScreenProps } from '@/lib/routes';
import type { ScrollViewHandle } from '@/platform/input/scrollView.types';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { AgentCircleButton } from '../../kit/AgentCircleButton';
import { AgentHeader, agentHeaderStyles } from '../../kit/AgentHeader';
import { AGENT_ICONS } from '../../kit/AgentIcon';
import { ServiceAvatar, ServiceTitle } from '../../kit/dialogAvatars';
import { markDialogRead, rememberDialog } from '../../stores/dialogList';
import { itemsFromMessages } from '../engine/dialogItems';
import { dayLabels } from '../feed/dayLabels';
import { DayLabel } from '../rows/DayLabel';
import { useVisibleAgentDialog } from '../useVisibleAgentDialog';
import { ServiceCard } from './ServiceCard';

/**
 * The screen makes one request with this limit and has no paging.
 */
const SERVICE_DIALOG_LIMIT = 100;

/** The read-only dialog in which the service posts product news. */
export function ServiceDialogScreen({
  params,
  navigation,
  dialogId,
}: ScreenProps<'agent-dialog'> & { dialogId: string }) {
  const t = useT();
  const { orgId, messageId } = params;
  const insets = useSafeAreaInsets();
  const live = useSceneActive();
  // The key holds both ids, so another organisation or dialog counts as another load.
  const page = useLoad(`${orgId}/${dialogId}`, () =>
    agent.dialog(orgId, dialogId, { limit: SERVICE_DIALOG_LIMIT }),
  );

  const { data } = page;
  // Runs again for each new data object, so messages that a refresh brings are marked as read too.
  useEffect(() => {
    if (!data) return;
    rememberDialog(orgId, data.dialog);
    markDialogRead(orgId, data.dialog.id);
  }, [orgId, data]);

  // A failed refresh is dropped quietly, since nobody asked for it and the cards already loaded
  // can stay. The catch also keeps the rejection from going unhandled.
  const reload = () => void page.refresh().catch(() => {});
  const onReturn = useEffectEvent(reload);
  // Starts with the current value, so mounting in front doesn't refresh on top of the first load.
  // For live going true, false, true, the refresh runs once, at the last step.
  const wasLive = useRef(live);
  useEffect(() => {
    if (live && !wasLive.current) onReturn();
    wasLive.current = live;
  }, [live]);
  // Passing null while another screen is in front means that this dialog doesn't count as visible.
  useVisibleAgentDialog(live ? dialogId : null, reload);

  return (
    <View style={styles.screen}>
      <AgentHeader
        left={
          <AgentCircleButton
            label={t('common.back')}
            path={AGENT_ICONS.back}
            onPress={navigation.goBack}
          />
        }
        content={
          <View style={styles.heading}>
            <ServiceAvatar size={44} />
            <View>
              <ServiceTitle font={styles.title} />
              <AppText style={agentHeaderStyles.subtitle}>{t('agent.serviceSubtitle')}</AppText>
            </View>
          </View>
        }
      />
      <View style={styles.body}>
        {page.status === 'loading' && <ConversationSkeleton />}
        {page.status === 'error' && (
          <FailedBlock fill text={t('agent.loadError')} onRetry={page.retry} />
        )}
        {data && <ServiceList messages={data.messages} messageId={messageId} live={live} />}
      </View>
      <View style={[styles.footer, { paddingBottom: insets.bottom + 14 }]}>
        <AppText variant="caption">{t('agent.serviceReadonly')}</AppText>
      </View>
    </View>
  );
}

type ListProps = { messages: AgentMessage[]; messageId?: string | null; live: boolean };

/**
 * Stacks the message cards and places the scroll position after layout, because a card's offset
 * isn't known before that.
 */
function ServiceList({ messages, messageId, live }: ListProps) {
  const days = useLocalized(dayLabels)(itemsFromMessages(messages));
  const list = useRef<ScrollViewHandle>(null);
  // Offset of each card from the top of the content, by message id. It is a ref, as a new offset
  // shouldn't render the list again.
  const positions = useRef(new Map<string, number>());
  // Remembers which messages array was last placed. The comparison is by identity, so a refresh
  // with a new array is placed again, while later layouts of the same array leave the user's
  // scrolling alone.
  const placed = useRef<{ messages: AgentMessage[] } | null>(null);

  /** Once for each load, as soon as the card to show has been laid out. */
  function place() {
    // A message id that isn't among the loaded messages counts as no target, and the last message
    // is used instead.
    const isTargeted = messages.some(({ id }) => id === messageId);
    const y = positions.current.get((isTargeted ? messageId : messages.at(-1)?.id) ?? '');
    // An undefined offset means that the card hasn't been laid out, or that the list is empty.
    // Nothing is recorded then, so a later layout can still do the placing.
    if (placed.current?.messages === messages || y === undefined) return;
    placed.current = { messages };
    // Leaves 12 points above the card: an offset of 300 scrolls to 288. An offset of 5 would give
    // -7, so it is held at 0.
    if (isTargeted) list.current?.scrollTo({ y: Math.max(0, y - 12), animated: false });
    else list.current?.scrollToEnd({ animated: false });
  }

  return (
    <ScrollView
      {...PRIVATE_VIEW_PROPS}
      ref={list}
      contentContainerStyle={styles.list}
      onContentSizeChange={place}
    >
      {messages.map((message) => (
        <View
          key={message.id}
          onLayout={({ nativeEvent }) => {
            // The offset must be stored before place runs, since place looks it up. The content
            // size change calls place as well, and whichever call first finds the offset does the
            // scrolling.
            positions.current.set(message.id, nativeEvent.layout.y);
            place();
          }}
        >
          <DayLabel label={days.get(message.id)} />
          <ServiceCard message={message} live={live} />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  heading: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { fontFamily: fonts.bodySemi, fontSize: 17, lineHeight: 22 },
  body: { flex: 1 },
  list: { gap: 14, padding: 14 },
  footer: {
    alignItems: 'center',
    paddingTop: 14,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
});
