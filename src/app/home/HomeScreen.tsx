import { StyleSheet, View } from 'react-native';
import { chatAccess } from '../../lib/roles';
import { useAgentSection } from '../../profile/agentSection';
import { useCurrentOrgObject } from '../../session/currentOrg';
import { useUnreadCount } from '../../session/feed';
import { firstScreen, lazyScreen } from '../../ui/lazy/lazyScreen';
import { RainbowSpinner } from '../../ui/motion/RainbowSpinner';
import { GlassTabBar } from '../../ui/screen/GlassTabBar';
import { isTabAvailable, type HomeTab } from '../../ui/screen/homeTabs';
import { colors } from '../../ui/tokens/colors';
import { loadDashboardScreen } from './loadDashboardScreen';
import { showHomeTab, useHomeTab } from './homeTab';
import { PersistentTabScenes } from './PersistentTabScenes';
import { UnbuiltTab } from './UnbuiltTab';
import { useHomeRequests } from './useHomeRequests';

type Props = {
  onLeftLastOrg: () => void;
  onLogout: () => void;
};

/** The five tabs, and the one place that answers what other features ask of them. */
export function HomeScreen({ onLeftLastOrg, onLogout }: Props) {
  const wanted = useHomeTab();
  const { chatEnabled, chatAllowed } = chatAccess(useCurrentOrgObject());
  const { tabEnabled: agentEnabled, sceneAllowed } = useAgentSection();
  const unreadCount = useUnreadCount();
  const flags = { chatEnabled, agentEnabled };
  const active: HomeTab = isTabAvailable(wanted, flags) ? wanted : 'reports';
  useHomeRequests({ ...flags, onLeftLastOrg });

  return (
    <View style={styles.root}>
      <PersistentTabScenes
        active={active}
        keepDrawn={['reports']}
        scenes={{
          reports: <DashboardScreen />,
          chat: chatAllowed ? <UnbuiltTab tab="chat" /> : <Waiting />,
          agent: sceneAllowed ? <UnbuiltTab tab="agent" /> : <Waiting />,
          pulse: <UnbuiltTab tab="pulse" />,
          profile: <ProfileScreen onLogout={onLogout} />,
        }}
      />
      <GlassTabBar
        active={active}
        onChange={showHomeTab}
        unreadCount={unreadCount}
        chatEnabled={chatEnabled}
        agentEnabled={agentEnabled}
      />
    </View>
  );
}

function Waiting() {
  return (
    <View style={styles.waiting}>
      <RainbowSpinner size={20} />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.bg },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

const DashboardScreen = firstScreen(loadDashboardScreen, <Waiting />);
const ProfileScreen = lazyScreen(() => import('../../profile/ProfileScreen'), <Waiting />);
