/*
 * Puts together the tab scenes, the tab bar and two helpers that render beside them. The wanted
 * tab comes from a shared store and is checked against what the organisation allows before it
 * becomes the active one; a press on the bar goes back into that store. Only the dashboard's code
 * is imported directly, while the other tabs load theirs on demand.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { chatAccess } from '@/lib/roles';
import { useAgentSection } from '@/session/agentSection';
import { useCurrentOrgObject } from '@/session/currentOrg';
import { useUnreadCount } from '@/session/feed';
import { clearPulseRequests, usePulseRequested } from '@/session/intents/pulseIntents';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { lazySheet } from '@/ui/lazy/lazySheet';
import { ScreenSpinner } from '@/ui/lazy/ScreenSpinner';
import { GlassTabBar } from '@/ui/screen/GlassTabBar';
import { fallbackTab, isTabAvailable, type HomeTab } from '@/ui/screen/homeTabs';
import { colors } from '@/ui/tokens/colors';
import DashboardScreen from '@/widgets/feed/DashboardScreen';
import { DASHBOARD_FEATURES } from './dashboardFeatures';
import { resetHomeTab, showHomeTab, useHomeTab } from './homeTab';
import { PersistentTabScenes } from './PersistentTabScenes';
import { useHomeRequests } from './useHomeRequests';

const AFTER_START_MS = 1_500;

/**
 * `onCreateOrg` serves twice: the profile gets it, and so does `useHomeRequests` as its `onSetUp`.
 */
type Props = {
  onCreateOrg: () => void;
  onLeftLastOrg: () => void;
  onLogout: () => void;
};

/** The five tabs, and the one place that consumes other features' tab intents. */
export function HomeScreen({ onCreateOrg, onLeftLastOrg, onLogout }: Props) {
  const wanted = useHomeTab();
  const org = useCurrentOrgObject();
  // `chatEnabled` decides whether the tab is offered, `chatAllowed` whether its scene may mount. A
  // visited scene stays in the stack, so it needs a check of its own and falls back to a spinner.
  const { chatEnabled, chatAllowed } = chatAccess(org);
  const { tabEnabled: agentEnabled, sceneAllowed } = useAgentSection();
  const unreadCount = useUnreadCount();
  // Set by the watcher below, so it is 0 until that has mounted and reported a count.
  const [agentUnread, setAgentUnread] = useState(0);
  const flags = { chatEnabled, agentEnabled };
  // The store keeps the wanted tab even while a fallback is shown, so the wanted one appears
  // without another press once it is available.
  const active: HomeTab = isTabAvailable(wanted, flags) ? wanted : fallbackTab(wanted, flags);
  useHomeRequests({ ...flags, onSetUp: onCreateOrg, onLeftLastOrg });
  // The effect returns `resetHomeTab` as its cleanup: it runs on unmount, not on mount.
  useEffect(() => resetHomeTab, []);
  const pulseRequested = usePulseRequested();
  const started = useAfterStart();

  return (
    <View style={styles.root}>
      <PersistentTabScenes
        active={active}
        keepRendered={['reports']}
        scenes={{
          reports: <DashboardScreen features={DASHBOARD_FEATURES} />,
          chat: chatAllowed ? <ChatScreen /> : <ScreenSpinner />,
          agent: sceneAllowed ? <AgentScreen /> : <ScreenSpinner />,
          pulse: <PulseScreen />,
          profile: <ProfileScreen onCreateOrg={onCreateOrg} onLogout={onLogout} />,
        }}
      />
      <GlassTabBar
        active={active}
        onChange={showHomeTab}
        unreadCount={unreadCount}
        chatEnabled={chatEnabled}
        agentEnabled={agentEnabled}
        agentUnread={agentUnread}
      />
      {!isTabAvailable('pulse', flags) && (
        <RequestedReports wanted={pulseRequested} onMissing={clearPulseRequests} />
      )}
      {agentEnabled && started && (
        <AgentUnreadWatcher orgId={org?.id ?? null} onCount={setAgentUnread} />
      )}
    </View>
  );
}

/** Loading the agents' code and texts right away would delay the first widgets. */
function useAfterStart(): boolean {
  const [started, setStarted] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setStarted(true), AFTER_START_MS);
    // Leaving within the 1.5 seconds cancels the timer, so no state is set after the unmount.
    return () => clearTimeout(timer);
  }, []);
  return started;
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.bg },
});

/**
 * Created once at module level: a component created during render would be a new type each time
 * and lose its state.
 */
const ChatScreen = lazyScreen(() => import('@/chat/ChatScreen'), <ScreenSpinner />);
const PulseScreen = lazyScreen(() => import('@/pulse/PulseScreen'), <ScreenSpinner />);
const AgentScreen = lazyScreen(() => import('@/agent/AgentScreen'), <ScreenSpinner />);
/**
 * Rendered only where there is no pulse tab, in order to handle the requests meant for it.
 */
const RequestedReports = lazySheet(() => import('@/pulse/RequestedReports'));
/**
 * Has no spinner as its placeholder, since it sits beside the tabs and would draw one over them.
 */
const AgentUnreadWatcher = lazyScreen(() => import('@/agent/AgentUnreadWatcher'), null, {
  inline: true,
});
const ProfileScreen = lazyScreen(() => import('@/profile/ProfileScreen'), <ScreenSpinner />);
