/*
 * Offers the catalogue's sources for the draft's industry and lets the user connect them from one
 * of three sheets: the form for a picked source, the full catalogue, or the wizard for a custom
 * one. The page joins the points with the organisation's connections, and the list rows and two of
 * the sheets work on that joined list. A success reported by a sheet calls `refresh`, which brings
 * new connections, and from these follow the note on top, the label of the main button and where
 * it leads.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { shouldShowRecommendedHeading } from '@/data/catalogue/catalog';
import type { SystemEntry } from '@/data/catalogue/systemEntry';
import { useSysName } from '@/data/catalogue/systemTexts';
import { useCatalog } from '@/data/catalogue/useCatalog';
import { CatalogRow } from '@/data/connect/CatalogList';
import { connectTarget, type ConnectTarget } from '@/data/connect/catalogPoints';
import { ConnectSheet } from '@/data/connect/ConnectSheet';
import { SourceCatalogSheet } from '@/data/connect/SourceCatalogSheet';
import { useOrgConnections } from '@/data/connections/useConnections';
import { pluginOfKind } from '@/data/custom/customPlugins';
import { CustomSourceSheet } from '@/data/custom/CustomSourceSheet';
import { LogoRowSeparator } from '@/data/layout/LogoRow';
import { LoadingCard } from '@/data/layout/notices';
import { PointsLoadState } from '@/data/layout/PointsLoadState';
import { useT } from '@/i18n/translate';
import { usePoints } from '@/session/points';
import { Button } from '@/ui/controls/Button';
import { StatusNote } from '@/ui/forms/StatusNote';
import { GroupFooter, GroupLabel } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import type { Draft } from './draft';
import { StepPage } from './StepPage';

type Props = {
  orgId: string;
  draft: Draft;
  onQuit: () => void;
  onNext: () => void;
  /** Without a source there is nothing to load or to build a dashboard from. */
  onFinish: () => void;
};

/** Connects sources, each to every point at once. */
export function SourcesStep({ orgId, draft, onQuit, onNext, onFinish }: Props) {
  const t = useT();
  const sysName = useSysName();
  const catalog = useCatalog(draft.industry, orgId);
  // `connections` stays unset until a load succeeds, and the code below keeps that apart from a
  // loaded but empty result. `refresh` serves a reported success and the retry; `refreshIfStale`
  // serves a sheet that merely closes.
  const { data: connections, error, refresh, refreshIfStale } = useOrgConnections(orgId);
  const [form, setForm] = useState<ConnectTarget | null>(null);
  const [browsing, setBrowsing] = useState(false);
  // The kind outlives `open`, or the closing sheet would change its content.
  const [wizard, setWizard] = useState({ kind: '', open: false });

  // Each point gets the plugin ids of its own connections. A point without an entry gets an empty
  // list, and so do all points before the connections have loaded, so the rows can be drawn at
  // once.
  const points = usePoints().map((point) => ({
    ...point,
    connectedIds: connections?.get(point.id)?.map(({ pluginId }) => pluginId) ?? [],
  }));
  // A source connected to two points appears twice here. That does no harm, since the list is only
  // searched and tested for being empty.
  const connectedIds = points.flatMap((point) => point.connectedIds);
  // Filtering the catalogue, rather than mapping the ids, names each source once however many
  // points have it. An id that the catalogue lacks gets no name in the note but still counts for
  // `hasSources`.
  const connected = catalog.all.filter(({ id }) => connectedIds.includes(id));
  // False also while the connections are unknown. The button then reads "skip" yet calls `onNext`;
  // `onFinish` is reached only when a loaded result shows no connection for these points.
  const hasSources = connectedIds.length > 0;
  const openWizard = (kind: string) => setWizard({ kind, open: true });

  /** An attempt that showed a failure may have connected all the same. */
  function closing(close: () => void) {
    // Returns a handler for `onClose` instead of closing at once. The sheet's own state is reset
    // first, so closing doesn't wait for the reload.
    return () => {
      close();
      refreshIfStale();
    };
  }

  // Shared by the recommended and the custom group. A custom system carries its kind in `custom`
  // and opens the wizard; any other gets a connect target made from the system and the current
  // points.
  function rows(systems: SystemEntry[]) {
    return (
      <RowGroup separator={<LogoRowSeparator />}>
        {systems.map((sys) => (
          <CatalogRow
            key={sys.id}
            sys={sys}
            points={points}
            onPick={() =>
              sys.custom ? openWizard(sys.custom) : setForm(connectTarget(sys, points))
            }
          />
        ))}
      </RowGroup>
    );
  }

  // Entries marked `soon` are left out of both groups here, while the catalogue sheet receives the
  // unfiltered `catalog`.
  const recommended = catalog.recommended.filter(({ soon }) => !soon);
  const own = catalog.custom.filter(({ soon }) => !soon);

  return (
    <StepPage
      step={3}
      title={t('onb.sources.title')}
      lead={t('onb.sources.lead')}
      onQuit={onQuit}
      action={
        <Button
          variant={hasSources ? 'primary' : 'ghost'}
          label={t(hasSources ? 'onb.next' : 'onb.sources.skip')}
          // Not knowing them yet isn't having none.
          onPress={hasSources || !connections ? onNext : onFinish}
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
      {points.length > 0 ? (
        <>
          {shouldShowRecommendedHeading(recommended) && (
            <>
              <GroupLabel>{t('onb.sources.recommended')}</GroupLabel>
              {rows(recommended)}
            </>
          )}
          {own.length > 0 && (
            <>
              <GroupLabel>{t('mng.cat.groupCustom')}</GroupLabel>
              {rows(own)}
            </>
          )}
          {points.length > 1 && <GroupFooter>{t('onb.sources.everywhere')}</GroupFooter>}
          <Button
            variant="ghost"
            label={t('onb.sources.all')}
            onPress={() => setBrowsing(true)}
            style={styles.spaced}
          />
          <ConnectSheet
            sys={form?.sys ?? null}
            points={form?.points ?? []}
            orgId={orgId}
            onConnected={refresh}
            onClose={closing(() => setForm(null))}
          />
          <SourceCatalogSheet
            visible={browsing}
            orgId={orgId}
            points={points}
            catalog={catalog}
            onClose={closing(() => setBrowsing(false))}
            onConnected={refresh}
            onOpenCustom={openWizard}
          />
          <CustomSourceSheet
            visible={wizard.open}
            plugin={pluginOfKind(wizard.kind)}
            orgId={orgId}
            pointIds={points.map(({ id }) => id)}
            onConnected={refresh}
            onClose={closing(() => setWizard((old) => ({ ...old, open: false })))}
          />
        </>
      ) : (
        <PointsLoadState />
      )}
    </StepPage>
  );
}

const styles = StyleSheet.create({ spaced: { marginTop: 14 } });
