/*
 * Draws an org's assignments as agents on an island, with a switch that lays their plain list over
 * it. The store's list feeds the island and the summary, and a poll refreshes it while the screen
 * is focused on the island tab. The island view stays mounted under the list and is only told that
 * it is inactive. A tapped place opens a card, and an agent tapped on the island or in that card
 * leads to the assignment's thread.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import type { IslandPlace } from '@/lib/pages/islandProtocol';
import type { ScreenProps } from '@/lib/routes';
import { ViewerStatusBar } from '@/reports/viewer/ViewerStatusBar';
import { Segmented } from '@/ui/controls/Segmented';
import { useRouteOrg } from '@/ui/navigation/routeOrg';
import { useScreenFocused } from '@/ui/navigation/screenFocus';
import { AppText } from '@/ui/text/AppText';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { radii, absoluteFill } from '@/ui/tokens/shape';
import { AgentIslandView, type AgentIslandHandle } from '../island/AgentIslandView';
import { islandFullOpts, islandTop } from '../island/islandOptions';
import { islandSkyColor } from '../island/skyColor';
import { assignmentsSummary } from '../labels/assignmentLabels';
import { openAssignmentThread } from '../openAgentThread';
import { refreshAssignments, useAssignmentList } from '../stores/assignments';
import AgentTasksScreen from './AgentTasksScreen';
import { BackButton } from './BackButton';
import { IslandPlaceCard } from './IslandPlaceCard';

const POLL_MS = 5_000;

/** The assignments as agents living on an island, with a switch to their plain list. */
export default function AgentIslandScreen({
  params: { orgId },
  navigation,
}: ScreenProps<'agent-island'>) {
  const t = useT();
  useRouteOrg(orgId, navigation);
  const insets = useSafeAreaInsets();
  const island = useRef<AgentIslandHandle>(null);
  const [tab, setTab] = useState<'island' | 'list'>('island');
  const [place, setPlace] = useState<IslandPlace | null>(null);
  // The initializer runs once per mount, so the sky keeps its color across renders.
  const [sky] = useState(() => islandSkyColor());
  const list = useAssignmentList(orgId);
  // Until the list arrives the summary is made for an empty one, while the island view is not
  // mounted at all.
  const summary = useLocalized(assignmentsSummary)(list ?? []);
  // One flag drives the poll, the island's activity and options, and the ink of the status bar. On
  // the list tab it is false, and the list screen polls for itself.
  const live = useScreenFocused() && tab === 'island';
  // A bottom inset of 34 puts the switch at 52, and no inset puts it at 30. The list is given 20
  // more than that, 72 or 50, as room at its end.
  const switchBottom = Math.max(insets.bottom, 12) + 18;
  useForegroundPoll(() => refreshAssignments(orgId), {
    enabled: live,
    intervalMs: POLL_MS,
    restartKey: orgId,
  });

  // The id comes from the island or its place card and may have left the list by then, in which
  // case the tap does nothing.
  function openAgent(assignmentId: string) {
    const assignment = list?.find(({ id }) => id === assignmentId);
    if (assignment) openAssignmentThread(orgId, assignment);
  }

  function closePlace() {
    // Closing has two halves: the state hides the card, and the island has to drop the selection
    // it keeps for itself. Without the second the place would stay selected there.
    setPlace(null);
    island.current?.deselect();
  }

  // Later children lie over earlier ones, so the list covers the island and the switch stays
  // within reach on both tabs.
  return (
    <View style={[styles.screen, { backgroundColor: sky }]}>
      <ViewerStatusBar ink={live ? 'light' : 'dark'} />
      {list && (
        <AgentIslandView
          ref={island}
          assignments={list}
          opts={islandFullOpts(insets.top, live)}
          active={live}
          resume
          onAgent={openAgent}
          onPlace={setPlace}
        />
      )}
      {tab === 'island' ? (
        <View style={[styles.bar, { top: islandTop(insets.top) + 10 }]}>
          <BackButton onPress={navigation.goBack} />
          <View style={styles.texts}>
            <AppText role="heading" numberOfLines={1} style={[styles.onSky, styles.title]}>
              {t('agent.tasksTitle')}
            </AppText>
            <AppText numberOfLines={1} style={[styles.onSky, styles.summary]}>
              {summary}
            </AppText>
          </View>
        </View>
      ) : (
        <View style={absoluteFill}>
          <AgentTasksScreen
            params={{ orgId }}
            navigation={navigation}
            bottomSpace={switchBottom + 20}
          />
        </View>
      )}
      <View style={[styles.switch, { bottom: switchBottom }]}>
        <Segmented
          options={[
            { value: 'island', label: t('agent.islandTab') },
            { value: 'list', label: t('agent.islandList') },
          ]}
          value={tab}
          onChange={setTab}
        />
      </View>
      <IslandPlaceCard place={place} onClose={closePlace} onAgent={openAgent} />
    </View>
  );
}

/**
 * The bar's box-none and the texts' none let touches beside the back button fall through to the
 * island, while the button still takes its own.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: {
    position: 'absolute',
    left: 16,
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    pointerEvents: 'box-none',
  },
  texts: { flex: 1, pointerEvents: 'none' },
  onSky: {
    color: colors.card,
    textShadowColor: 'rgba(14,34,92,0.42)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 8,
  },
  title: { fontFamily: fonts.bodySemi, fontSize: 17 },
  summary: { fontSize: 14, opacity: 0.88 },
  switch: {
    position: 'absolute',
    alignSelf: 'center',
    width: 212,
    borderRadius: radii.pill,
    backgroundColor: colors.bg,
  },
});
