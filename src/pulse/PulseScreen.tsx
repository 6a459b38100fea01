import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useT } from '../i18n/translate';
import { openRoute } from '../lib/navigation';
import { deckAttachment } from '../reports/deck';
import { NotificationDetail } from '../reports/NotificationDetail';
import { getFeed, markFeedRead, useFeed } from '../session/feed';
import type { FeedItem } from '../session/feedItem';
import {
  clearPendingPulseNotification,
  usePendingPulseNotification,
} from '../session/notificationIntents';
import { HOME_TABS } from '../ui/screen/homeTabs';
import { PushHeader, PushHeaderRootContext } from '../ui/screen/PushHeader';
import { SheetRow } from '../ui/sheet/SheetRow';
import { colors } from '../ui/tokens/colors';

const TITLE = HOME_TABS.find(({ key }) => key === 'pulse')?.label;

/** The organisation's notifications as a plain list. */
export default function PulseScreen() {
  const t = useT();
  const feed = useFeed();
  const [shown, setShown] = useState<FeedItem | null>(null);

  function open(item: FeedItem) {
    void markFeedRead(item.id);
    if (deckAttachment(item))
      openRoute('report-presentation', {
        item,
        sourceIdentifier: `report-notification:${item.id}`,
      });
    else setShown(item);
  }

  const requested = usePendingPulseNotification();
  const openRequested = useEffectEvent((id: string | null) => {
    clearPendingPulseNotification();
    const item = getFeed()?.find((other) => other.id === id);
    if (item) open(item);
  });
  useEffect(() => {
    if (requested) queueMicrotask(() => openRequested(requested.notificationId));
  }, [requested]);

  return (
    <View style={styles.root}>
      <PushHeaderRootContext value={true}>
        {TITLE && <PushHeader title={t(TITLE)} />}
      </PushHeaderRootContext>
      <ScrollView contentContainerStyle={styles.list}>
        {feed?.map((item) => (
          <SheetRow
            key={item.id}
            masked
            label={item.title}
            sub={item.snippet}
            onPress={() => open(item)}
          />
        ))}
      </ScrollView>
      <NotificationDetail
        item={shown}
        onClose={() => setShown(null)}
        onOpenPoint={(orgId, pointId) => openRoute('org-point', { orgId, pointId })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.bg },
  list: { paddingHorizontal: 20, paddingBottom: 140 },
});
