/*
 * Shows one live connection of a point, with its status, problems, schema changes, sync progress
 * and management rows. The outer component loads the point's connections, picks the one that the
 * route means and handles loading, failure and a binding that has vanished. The inner one holds
 * which sheet is open and shares it between the repair button and the management section. Changes
 * made in the sheets come back through one handler that reloads what the page shows.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { connections } from '@/api/data/connections';
import { useT } from '@/i18n/translate';
import type { ScreenProps } from '@/lib/routes';
import { Button } from '@/ui/controls/Button';
import { useLeaveWhen } from '@/ui/navigation/routeOrg';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { PushPage } from '@/ui/screen/PushPage';
import { systemFor } from '../catalogue/systemFor';
import { useSysName } from '../catalogue/systemTexts';
import { useCatalog, type Catalog } from '../catalogue/useCatalog';
import { markConnectionsChanged } from '../connections/revision';
import { liveSourceItems, type SourceItem } from '../connections/sourceItem';
import { useLivePointConnections } from '../connections/useConnections';
import { FeedsSection } from '../feeds/FeedsSection';
import { LoadingBlock } from '../layout/notices';
import { ReconciliationSection } from '../reconciliations/ReconciliationSection';
import { useReconciliations } from '../reconciliations/useReconciliations';
import { DisconnectRow } from './DisconnectRow';
import { ManageSection, type ManageSheet } from './ManageSection';
import { SchemaCard } from './SchemaCard';
import { ProblemBlock, SourceHero, SyncCard, useSourceName } from './sourceState';
import { useSchema } from './useSchema';

export function LiveSourceDetail({ params, navigation }: ScreenProps<'org-source'>) {
  const { orgId, id, bindingId } = params;
  const t = useT();
  const sysName = useSysName();
  const catalog = useCatalog(null, orgId);
  const { items, pointId, loading, error, refresh } = useLivePointConnections(
    orgId,
    params.pointId,
    bindingId,
  );
  // With a `bindingId` the match is on the binding alone, so a route to one binding can't show
  // another of the same plugin. Without it the first source with the plugin's id is taken.
  const item = liveSourceItems(items, catalog.all, pointId).find((source) =>
    bindingId ? source.bindingId === bindingId : source.pluginId === id,
  );
  // Absence counts only after a load that finished without an error, because a running or failed
  // one proves nothing. A route without a `bindingId` never counts as gone and gets the failure
  // block instead.
  const isGone = bindingId !== undefined && !item && !loading && !error;
  useLeaveWhen(isGone, navigation);
  useEffect(() => {
    // The list below still shows it.
    if (isGone) markConnectionsChanged();
  }, [isGone]);

  // An item at hand wins over `loading` and `error`, so a failed reload keeps the page and only
  // adds a notice. The `key` remounts the page for another binding, which closes any open sheet
  // and resets the local state.
  if (item) {
    return (
      <Binding
        key={item.bindingId}
        orgId={orgId}
        pointId={pointId}
        item={item}
        catalog={catalog}
        reloadFailed={error}
        onReload={refresh}
        onBack={navigation.goBack}
      />
    );
  }
  // The catalogue may not have the system yet, or at all, so the title falls back to one made from
  // the route's id.
  return (
    <PushPage
      title={sysName(catalog.all.find((sys) => sys.id === id) ?? systemFor({ id, title: id }))}
      onBack={navigation.goBack}
    >
      {loading ? (
        <LoadingBlock text={t('mng.src.loadingConnection')} style={styles.fill} />
      ) : (
        !isGone && (
          <FailedBlock text={t('mng.src.loadFailed')} onRetry={refresh} style={styles.fill} />
        )
      )}
    </PushPage>
  );
}

type Props = {
  orgId: string;
  pointId: string;
  item: SourceItem;
  catalog: Catalog;
  /** `item` is then what was loaded before the last change. */
  reloadFailed: boolean;
  onReload: () => void;
  onBack: () => void;
};

function Binding({ orgId, pointId, item, catalog, reloadFailed, onReload, onBack }: Props) {
  const t = useT();
  const name = useSourceName(item);
  const schema = useSchema(orgId, item);
  const reconciliations = useReconciliations(orgId, item);
  const [sheet, setSheet] = useState<ManageSheet | null>(null);
  // False until the schema has loaded. When true, the hero shows a warning instead of the status
  // and the problem block is left out, which leaves the retry in the schema card as the way
  // forward.
  const breaking = schema.data?.state === 'breaking';

  // Covers the places that hold the old state: the connection lists elsewhere, this page's binding
  // and its reconciliations.
  function onChanged() {
    markConnectionsChanged();
    onReload();
    reconciliations.refresh();
  }

  function repairButton() {
    // Only the catalogue knows whether the system has credentials to enter again.
    if (catalog.error)
      return (
        <FailedBlock text={t('mng.src.loadFailed')} onRetry={catalog.retry} style={styles.flush} />
      );
    // An empty `creds` counts only once the catalogue has loaded. With nothing to enter again, the
    // button just reloads the connection.
    if (!catalog.loading && item.sys.creds.length === 0)
      return <Button label={t('dash.retry')} onPress={onReload} />;
    // Also reached while the catalogue is loading, when the button shows a spinner. Pressing it
    // opens the same settings sheet as the row in the management section.
    return (
      <Button
        label={t('mng.src.reauth')}
        loading={catalog.loading}
        onPress={() => setSheet('settings')}
      />
    );
  }

  return (
    <PushPage title={name.title} masked={name.masked} onBack={onBack}>
      <SourceHero item={item} warning={breaking ? t('mng.src.schemaChangedShort') : undefined} />
      {reloadFailed && (
        <FailedBlock text={t('mng.src.loadFailed')} onRetry={onReload} style={styles.reload} />
      )}
      {item.status === 'error' && !breaking && <ProblemBlock item={item} action={repairButton()} />}
      <SchemaCard schema={schema} />
      {item.sync && <SyncCard sync={item.sync} />}
      {item.feeds.length > 0 && <FeedsSection item={item} />}
      {reconciliations.data?.supported && <ReconciliationSection data={reconciliations.data} />}
      <ManageSection
        orgId={orgId}
        pointId={pointId}
        item={item}
        sheet={sheet}
        onSheet={setSheet}
        onChanged={onChanged}
      />
      <DisconnectRow
        item={item}
        disconnect={() => connections.disconnect(orgId, item.pluginId, pointId, item.bindingId)}
        onDisconnected={onBack}
      />
    </PushPage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  reload: { paddingHorizontal: 0, paddingTop: 16, paddingBottom: 0 },
  flush: { paddingHorizontal: 0, paddingVertical: 0 },
});
