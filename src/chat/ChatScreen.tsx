/*
 * Builds the chat tab: header, conversation body, composer and sheets around one controller. The
 * outer component derives the tenant and uses it as a key; the inner one creates the controller
 * and the scroll state and hands them to its children. User actions go to the controller, whose
 * store then drives what the children show. Job polling and the closing of sheets follow whether
 * the tab is active.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { LayoutAnimationConfig } from 'react-native-reanimated';
import { track } from '@/analytics/analytics';
import { orgs } from '@/api/organisation/orgs';
import { pushEnter, pushExit } from '@/conversation/dialogTransitions';
import { useChatScroll } from '@/conversation/scroll/useChatScroll';
import { useT } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { useStoreSelector } from '@/lib/state/store';
import { apiEnabled } from '@/platform/network/service';
import { chatTenantKey, chatTenantScope, type ChatTenant } from '@/session/chatTenant';
import { useCurrentOrg, useCurrentOrgId } from '@/session/currentOrg';
import { useMe } from '@/session/me';
import { preloadParsers } from '@/ui/markdown/syntax/useParsers';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { useComposerTabOffset } from '@/ui/screen/layoutOffsets';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { ChatBody } from './ChatBody';
import { ChatComposer } from './ChatComposer';
import { ChatHeader } from './ChatHeader';
import { ChatSheets } from './ChatSheets';
import { createChatController } from './flow/chatController';
import { useChatIntents } from './flow/useChatIntents';

const JOBS_POLL_MS = 2500;
const TAIL = 24;

/** The chat tab. Another organisation or user gets a fresh screen. */
export default function ChatScreen() {
  const orgId = useCurrentOrgId();
  const tenant = chatTenantScope(orgId, useMe().userId);
  // With no tenant the organisation id still goes into the key, so a switch of organisation
  // remounts the screen even then.
  const key = tenant ? chatTenantKey(tenant) : `unscoped:${orgId ?? ''}`;
  // Most answers fold their text away, and the first that doesn't would load the parser in the middle of a scroll.
  useEffect(preloadParsers, []);
  return <TenantChatScreen key={key} tenant={tenant} />;
}

function TenantChatScreen({ tenant }: { tenant: ChatTenant | null }) {
  const t = useT();
  const active = useSceneActive();
  const bottomOffset = useComposerTabOffset();
  const scroll = useChatScroll(bottomOffset, TAIL);
  // The initialiser runs once per mount, so a later `tenant` never reaches this controller. That
  // is sound only because the key above remounts the screen for another tenant. Without the API
  // the controller works with a null tenant.
  const [controller] = useState(() =>
    createChatController(apiEnabled ? tenant : null, scroll.resetScroll),
  );
  // Serves as the key of the body: a changed count replaces the whole view, which is what makes
  // the push transition run. Messages added under the same count leave it mounted.
  const dialogCount = useStoreSelector(controller.store, (state) => state.dialogCount);
  const historyOpen = useStoreSelector(controller.store, (state) => state.sheet === 'history');
  const subtitle = useSubtitle(controller.tenant?.orgId ?? null);

  useChatIntents(controller, tenant);
  // Jobs are polled every 2.5 seconds, only while the tab is active and the controller has a
  // tenant. Opening or closing the history changes `restartKey`.
  useForegroundPoll(controller.refreshActiveJobs, {
    enabled: active && controller.tenant !== null,
    intervalMs: JOBS_POLL_MS,
    restartKey: historyOpen,
  });
  // A sheet would stay on top of the tab that a push or a link leads to.
  useEffect(() => {
    if (!active) controller.update({ sheet: null });
  }, [active, controller]);

  return (
    <View style={styles.screen}>
      <ChatHeader
        title={t('chat.headerTitle')}
        subtitle={subtitle}
        historyLabel={t('chat.historyTitle')}
        newLabel={t('chat.newDialog')}
        onHistory={() => {
          track('chat_history_opened');
          controller.update({ sheet: 'history' });
        }}
        onNew={controller.newDialog}
      />
      <LayoutAnimationConfig skipEntering skipExiting>
        <View collapsable={false} style={styles.stage}>
          <Animated.View
            key={dialogCount}
            entering={pushEnter}
            exiting={pushExit}
            style={styles.body}
          >
            <ChatBody
              controller={controller}
              scroll={scroll}
              inFront={active && !historyOpen}
              active={active}
            />
          </Animated.View>
        </View>
      </LayoutAnimationConfig>
      <ChatComposer
        controller={controller}
        active={active}
        bottomOffset={bottomOffset}
        onHeight={scroll.onComposerHeight}
      />
      <ChatSheets controller={controller} />
    </View>
  );
}

function useSubtitle(orgId: string | null): string {
  const t = useT();
  const org = useCurrentOrg();
  // No id list is there before the load ends or if it brings no data, and then the organisation's
  // name stands alone, or a general text if the name is empty. An empty list is still a list and
  // gives the text with n = 0.
  const ids = useLoad(orgId, () => orgs.footprint(orgId ?? '')).data?.allowed_ds_ids;
  if (!Array.isArray(ids)) return org || t('chat.subtitleNew');
  return t('chat.subtitleOrg', { org, n: ids.length });
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  stage: { flex: 1, overflow: 'hidden' },
  body: { ...absoluteFill, backgroundColor: colors.bg },
});
