/*
 * Shows one point as a group of rows: its own details first, then a row for each connected source,
 * and below them a way into the connection catalogue. The sources come from the network service
 * or, when that is off, from the demo store; both are turned into row items, so the markup is the
 * same either way. A new connection flows back along the same two paths: the demo store is written
 * to directly, while the live list is marked as changed and fetched again.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import type { ScreenProps } from '@/lib/routes';
import { apiEnabled } from '@/platform/network/service';
import type { Point } from '@/session/points';
import { GroupFooter, InsetGroup } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { PushPage } from '@/ui/screen/PushPage';
import { cardBase } from '@/ui/tokens/shape';
import { useManagedPoint } from './access';
import type { SystemEntry } from './catalogue/systemEntry';
import { useCatalog } from './catalogue/useCatalog';
import { SourceCatalogSheet } from './connect/SourceCatalogSheet';
import type { Connected } from './connect/useConnect';
import { connectToPoint, useSources } from './connections/demoSources';
import { markConnectionsChanged } from './connections/revision';
import { demoSourceItems, liveSourceItems } from './connections/sourceItem';
import { useLivePointConnections, useRefreshOnFocus } from './connections/useConnections';
import { LogoRowSeparator } from './layout/LogoRow';
import { LoadingCard } from './layout/notices';
import { PointsLoadState } from './layout/PointsLoadState';
import { AddSourceRow, ObjectRow, SourceRow } from './points/pointRows';

/** One point with its sources, and the way to connect another. */
export default function PointScreen({ params, navigation }: ScreenProps<'org-point'>) {
  // `point` alone may be missing while the points load or after that load fails, which is why the
  // page below still opens, with an empty title and the load state as its content.
  const { org, point } = useManagedPoint(params, navigation);
  if (!org) return null;
  return (
    <PushPage masked title={point?.name ?? ''} onBack={navigation.goBack}>
      {point ? <PointSources orgId={org.id} point={point} /> : <PointsLoadState />}
    </PushPage>
  );
}

function PointSources({ orgId, point }: { orgId: string; point: Point }) {
  const t = useT();
  const pointId = point.id;
  // No industry is passed, so the recommendations come from the default list. In live mode the
  // organisation's id brings in its private systems.
  const catalog = useCatalog(null, orgId);
  // Read in live mode too, since hooks must run in the same order on every render; the result is
  // used only when the service is off.
  const demoSources = useSources();
  const { items, loading, error, refresh, refreshIfStale } = useLivePointConnections(
    orgId,
    pointId,
  );
  const [connecting, setConnecting] = useState(false);
  useRefreshOnFocus(refreshIfStale);

  // Live items are combined with the catalogue entries. A demo source can serve several points, so
  // the list is first narrowed to those that name this one.
  const sources = apiEnabled
    ? liveSourceItems(items, catalog.all, pointId)
    : demoSourceItems(demoSources.filter(({ pointIds }) => pointIds.includes(pointId)));

  function closeCatalog() {
    setConnecting(false);
    // An attempt that showed a failure may have connected all the same.
    refreshIfStale();
  }

  // The demo store takes the connection itself, and returning there skips the network steps. In
  // live mode `refresh` comes from this point's own hook, so the change is also marked for the
  // rest of the app.
  function onConnected({ historyFrom }: Connected, sys: SystemEntry) {
    if (!apiEnabled) return connectToPoint(sys.id, pointId, historyFrom);
    markConnectionsChanged();
    refresh();
  }

  // The rows stay up during a load or after a failure, with the notice below them. Adding is
  // disabled while loading: the catalogue sheet is told which systems this point already has, and
  // that list may not be complete yet.
  return (
    <>
      <RowGroup separator={<LogoRowSeparator />}>
        <ObjectRow
          city={point.city}
          currency={point.currency}
          onPress={() => openRoute('org-object', { orgId, pointId })}
        />
        {sources.map((item) => (
          <SourceRow
            key={item.bindingId}
            item={item}
            onPress={() =>
              openRoute('org-source', {
                orgId,
                id: item.pluginId,
                pointId,
                bindingId: item.bindingId,
              })
            }
          />
        ))}
      </RowGroup>
      {loading && <LoadingCard text={t('mng.src.loadingConnections')} />}
      {error && (
        <FailedBlock text={t('mng.src.loadFailed')} onRetry={refresh} style={styles.failure} />
      )}
      <InsetGroup variant="card" style={styles.add}>
        <AddSourceRow disabled={loading} onPress={() => setConnecting(true)} />
      </InsetGroup>
      <GroupFooter>{t('mng.src.pointFooter')}</GroupFooter>
      <SourceCatalogSheet
        visible={connecting}
        orgId={orgId}
        points={[{ ...point, connectedIds: sources.map(({ pluginId }) => pluginId) }]}
        catalog={catalog}
        onClose={closeCatalog}
        onConnected={onConnected}
        onOpenCustom={(kind) => openRoute('connect-custom', { kind, orgId, pointId })}
      />
    </>
  );
}

/**
 * Keys written after the `cardBase` spread win over it, so the margin and padding have to follow
 * it.
 */
const styles = StyleSheet.create({
  failure: { ...cardBase, marginTop: 12, paddingVertical: 16 },
  add: { marginTop: 12 },
});
