/*
 * Switches between the feed and the schedules, and hosts the sheets that open over either. The
 * selected segment decides which load status counts, which list is drawn and what a retry reloads.
 * The user isn't the only one to change it: the wizard requests can turn to the schedules, and the
 * feed hook can turn to the feed, making the wizard requests give way. The sheets are drawn
 * outside the switch, so they stay mounted when the segment changes or its list gives way to the
 * status pane.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useFeedLoadState } from '@/session/feed';
import { Segmented } from '@/ui/controls/Segmented';
import { useIdleDownload } from '@/ui/lazy/useIdleDownload';
import { usePullRefreshControl } from '@/ui/refresh/pullRefresh';
import { headerPadding } from '@/ui/screen/layoutOffsets';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { DemoEntrySheet } from './demo/DemoEntrySheet';
import type { PulseFeedEntry } from './feed/feedEntry';
import { FeedList } from './feed/FeedList';
import { TriggerIconEditor } from './feed/TriggerIconEditor';
import { usePulseFeed } from './feed/usePulseFeed';
import { useTriggerStyles } from './feed/useTriggerStyles';
import { ScheduleList } from './list/ScheduleList';
import { useAutomations } from './list/useAutomations';
import { useWizardRequests } from './list/useWizardRequests';
import { AutomationWizard, NotificationDetail, PulseSheets } from './PulseSheets';
import { useScheduleDataStatus } from './schedules/scheduleData';
import { StatusPane } from './StatusPane';
import { usePulseData } from './usePulseData';

/** The pulse tab: what the AI has delivered, and the schedules by which it does. */
export default function PulseScreen() {
  const t = useT();
  const { top } = useSafeAreaInsets();
  const [segment, setSegment] = useState<'feed' | 'schedules'>('feed');
  const data = usePulseData();
  // Both lists get this same control, so a pull in either one calls reloadAll.
  const refreshControl = usePullRefreshControl(data.reloadAll, 'tabbar');
  const feedStatus = useFeedLoadState().status;
  const schedulesStatus = useScheduleDataStatus(data.hasTriedNames);
  // Each segment is judged by its own data, so a failed feed doesn't hide the schedules.
  const status = segment === 'feed' ? feedStatus : schedulesStatus;

  // Declared before the feed hook, whose callback calls giveWay on it.
  const requests = useWizardRequests(() => setSegment('schedules'));
  const feed = usePulseFeed(() => {
    setSegment('feed');
    requests.giveWay();
  });
  // Gives the sheet's code a chance to arrive before an entry is first pressed.
  useIdleDownload(NotificationDetail.preload);
  const triggers = useTriggerStyles();
  const openEntry = useStableCallback((entry: PulseFeedEntry) => {
    tap();
    feed.open(entry);
  });
  const editTrigger = useStableCallback(triggers.edit);
  const automations = useAutomations();

  // Any status but ready puts the pane in place of the list, and only error shows there as a
  // failure. The schedule list gets a retry only while the names are stale; otherwise onRetry is
  // undefined.
  return (
    <View style={[styles.root, { paddingTop: headerPadding(top) }]}>
      <View style={styles.segments}>
        <Segmented
          options={[
            { value: 'feed', label: t('pulse.feed') },
            { value: 'schedules', label: t('pulse.schedules') },
          ]}
          value={segment}
          onChange={(next) => {
            // Creating or editing a schedule opens the wizard, so its code is asked for at the
            // switch. A segment set by the hooks above doesn't pass through here.
            if (next === 'schedules') AutomationWizard.preload();
            setSegment(next);
          }}
        />
      </View>
      {status !== 'ready' ? (
        <StatusPane
          failed={status === 'error'}
          message={t('notif.loadErrorTitle')}
          onRetry={segment === 'feed' ? data.retryFeed : data.reloadSchedules}
        />
      ) : segment === 'feed' ? (
        <FeedList
          entries={feed.entries}
          triggerStyles={triggers.overrides}
          refreshControl={refreshControl}
          onOpen={openEntry}
          onEditTrigger={editTrigger}
        />
      ) : (
        <ScheduleList
          automations={automations.list}
          recipients={automations.recipients}
          refreshControl={refreshControl}
          onRetry={data.namesStale ? data.retryNames : undefined}
          onCreate={requests.create}
          onEdit={(automation) => void requests.edit(automation)}
        />
      )}

      <PulseSheets notification={feed.notification} requests={requests} automations={automations} />
      <DemoEntrySheet entry={feed.demoEntry} onClose={feed.closeDemoEntry} />
      <TriggerIconEditor {...triggers.editor} />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.bg },
  segments: { paddingHorizontal: 20, paddingBottom: 6 },
});
