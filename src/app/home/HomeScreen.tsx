import { lazy, Suspense, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { chatAccess } from '../../lib/roles';
import { useAgentSection } from '../../profile/agentSection';
import { useCurrentOrgObject } from '../../session/currentOrg';
import { useUnreadCount } from '../../session/feed';
import { RainbowSpinner } from '../../ui/motion/RainbowSpinner';
import { GlassTabBar } from '../../ui/screen/GlassTabBar';
import { isTabAvailable, type HomeTab } from '../../ui/screen/homeTabs';
import { colors } from '../../ui/tokens/colors';
import { loadDashboardScreen } from './firstScreen';
import { showHomeTab, useHomeTab } from './homeTab';
import { PersistentTabScenes } from './PersistentTabScenes';
import { UnbuiltTab } from './UnbuiltTab';
import { useHomeRequests } from './useHomeRequests';

const DashboardScreen = lazy(loadDashboardScreen);
const ProfileScreen = lazy(() => import('../../profile/ProfileScreen'));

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
    <View style={styles.whole}>
      <PersistentTabScenes
        active={active}
        keepDrawn={['reports']}
        scenes={{
          reports: (
            <Scene>
              <DashboardScreen />
            </Scene>
          ),
          chat: chatAllowed ? <UnbuiltTab tab="chat" /> : <Waiting />,
          agent: sceneAllowed ? <UnbuiltTab tab="agent" /> : <Waiting />,
          pulse: <UnbuiltTab tab="pulse" />,
          profile: (
            <Scene>
              <ProfileScreen onLogout={onLogout} />
            </Scene>
          ),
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

function Scene({ children }: { children: ReactNode }) {
  return <Suspense fallback={<Waiting />}>{children}</Suspense>;
}

function Waiting() {
  return (
    <View style={styles.waiting}>
      <RainbowSpinner size={20} />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1, backgroundColor: colors.bg },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
