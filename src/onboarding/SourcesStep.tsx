import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SystemEntry } from '../data/catalogue/systemEntry';
import { useCatalog } from '../data/catalogue/useCatalog';
import { CatalogRow } from '../data/connect/CatalogList';
import { ConnectSheet } from '../data/connect/ConnectSheet';
import { SourceCatalogSheet } from '../data/connect/SourceCatalogSheet';
import { useLivePointConnections } from '../data/connections/useConnections';
import { pluginOfKind } from '../data/custom/customPlugins';
import { CustomSourceSheet } from '../data/custom/CustomSourceSheet';
import { LogoRowSeparator } from '../data/layout/LogoRow';
import { FailedBlock, LoadingCard } from '../data/layout/notices';
import { PointsLoadState } from '../data/layout/PointsLoadState';
import { RowsCard } from '../data/layout/RowsCard';
import { StatusNote } from '../data/forms/StatusNote';
import { useSysName } from '../data/catalogue/systemTexts';
import { useT } from '../i18n/translate';
import { usePoints } from '../session/points';
import { Button } from '../ui/controls/Button';
import type { Draft } from './draft';
import { StepPage } from './StepPage';

type Props = { orgId: string; draft: Draft; onQuit: () => void; onFinish: () => void };

export function SourcesStep({ orgId, draft, onQuit, onFinish }: Props) {
  const t = useT();
  const sysName = useSysName();
  const points = usePoints();
  const point = points.find(({ id }) => id === draft.pointId) ?? points[0];
  const catalog = useCatalog(draft.industry, orgId);
  const { items, error, refresh, refreshIfStale } = useLivePointConnections(orgId, point?.id);
  const [picked, setPicked] = useState<SystemEntry | null>(null);
  const [browsing, setBrowsing] = useState(false);
  // The kind outlives `open`, or the closing sheet would change its content.
  const [wizard, setWizard] = useState({ kind: '', open: false });

  const connectedIds = items.map(({ pluginId }) => pluginId);
  const connected = catalog.all.filter(({ id }) => connectedIds.includes(id));
  const offered = [...catalog.recommended, ...catalog.custom].filter(({ soon }) => !soon);
  const openWizard = (kind: string) => setWizard({ kind, open: true });

  function closeWizard() {
    setWizard((old) => ({ ...old, open: false }));
    // An attempt that showed a failure may have connected all the same.
    refreshIfStale();
  }

  return (
    <StepPage
      step={3}
      title={t('onb.sources.title')}
      lead={t('onb.sources.lead')}
      onQuit={onQuit}
      action={
        <Button
          variant={items.length > 0 ? 'primary' : 'ghost'}
          label={t(items.length > 0 ? 'onb.sources.finish' : 'onb.sources.skip')}
          onPress={onFinish}
        />
      }
    >
      {connected.length > 0 && (
        <StatusNote
          kind="ok"
          text={`${t('onb.connect.connected')}: ${connected.map((sys) => sysName(sys)).join(', ')}`}
        />
      )}
      {catalog.loading && <LoadingCard text={t('common.loading')} />}
      {(catalog.error || error) && (
        <FailedBlock
          text={t('mng.src.loadFailed')}
          onRetry={catalog.error ? catalog.retry : refresh}
        />
      )}
      {point ? (
        <>
          {offered.length > 0 && (
            <RowsCard separator={<LogoRowSeparator />} style={styles.spaced}>
              {offered.map((sys) => (
                <CatalogRow
                  key={sys.id}
                  sys={sys}
                  connectedIds={connectedIds}
                  hasCity={Boolean(point.city)}
                  onPick={() => (sys.custom ? openWizard(sys.custom) : setPicked(sys))}
                />
              ))}
            </RowsCard>
          )}
          <Button
            variant="ghost"
            label={t('onb.sources.all')}
            onPress={() => setBrowsing(true)}
            style={styles.spaced}
          />
          <ConnectSheet
            sys={picked}
            orgId={orgId}
            points={[point]}
            onConnected={refresh}
            onClose={() => setPicked(null)}
          />
          <SourceCatalogSheet
            visible={browsing}
            orgId={orgId}
            point={point}
            catalog={catalog}
            connectedIds={connectedIds}
            onClose={() => setBrowsing(false)}
            onConnected={refresh}
            onOpenCustom={openWizard}
          />
          <CustomSourceSheet
            visible={wizard.open}
            plugin={pluginOfKind(wizard.kind)}
            orgId={orgId}
            pointId={point.id}
            onConnected={refresh}
            onClose={closeWizard}
          />
        </>
      ) : (
        <PointsLoadState />
      )}
    </StepPage>
  );
}

const styles = StyleSheet.create({ spaced: { marginTop: 14 } });
