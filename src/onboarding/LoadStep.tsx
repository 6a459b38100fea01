import { StyleSheet } from 'react-native';
import { useCatalog } from '../data/catalogue/useCatalog';
import { systemForConnection } from '../data/connections/sourceItem';
import { LogoRowSeparator } from '../data/layout/LogoRow';
import { FailedBlock, LoadingCard } from '../data/layout/notices';
import { RowsCard } from '../data/layout/RowsCard';
import { LoadingSourceRow } from '../data/load/LoadingSourceRow';
import { historyLoad, isSettled } from '../data/load/loadingSources';
import { useDataLoad } from '../data/load/useDataLoad';
import { SyncCard } from '../data/source/sourceState';
import { useT } from '../i18n/translate';
import { usePoints } from '../session/points';
import { Button } from '../ui/controls/Button';
import { StepPage } from './StepPage';

type Props = { orgId: string; onQuit: () => void; onNext: () => void; onFinish: () => void };

/** Shows the data arriving. Nobody has to wait for it: a source can take hours. */
export function LoadStep({ orgId, onQuit, onNext, onFinish }: Props) {
  const t = useT();
  const points = usePoints();
  const { all: systems } = useCatalog(null, orgId);
  const { sources, failed, retry } = useDataLoad(orgId);
  const nothingConnected = sources?.length === 0;
  const history = sources?.every(isSettled) ? historyLoad(sources) : null;

  function pointNames(pointIds: string[]) {
    if (points.length < 2) return undefined;
    const served = points.filter(({ id }) => pointIds.includes(id));
    return served.map(({ name }) => name).join(', ');
  }

  return (
    <StepPage
      step={4}
      title={t('onb.load.title')}
      lead={t(nothingConnected ? 'mng.data.stNone' : 'onb.load.lead')}
      onQuit={onQuit}
      action={
        <Button
          label={t(nothingConnected ? 'onb.sources.finish' : 'onb.next')}
          onPress={nothingConnected ? onFinish : onNext}
        />
      }
    >
      {!sources && !failed && <LoadingCard text={t('mng.src.loadingConnections')} />}
      {failed && <FailedBlock text={t('mng.data.healthFailed')} onRetry={retry} />}
      {sources && sources.length > 0 && (
        <RowsCard separator={<LogoRowSeparator />} style={styles.spaced}>
          {sources.map((source) => (
            <LoadingSourceRow
              key={source.bindingId}
              source={source}
              sys={systemForConnection(source, systems)}
              caption={pointNames(source.pointIds)}
            />
          ))}
        </RowsCard>
      )}
      {history && <SyncCard sync={history} />}
    </StepPage>
  );
}

const styles = StyleSheet.create({ spaced: { marginTop: 14 } });
