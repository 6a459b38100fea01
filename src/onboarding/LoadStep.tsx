/*
 * Shows how far the connected sources have loaded and offers the way onward. `useDataLoad`
 * supplies the sources, and the page picks a loading card, an error with a retry, or the list from
 * them. The button works in each of these states.
 */
import { useCatalog } from '@/data/catalogue/useCatalog';
import { LoadingCard } from '@/data/layout/notices';
import { LoadingSourceList } from '@/data/load/LoadingSourceList';
import { historyLoad, isSettled } from '@/data/load/loadingSources';
import { useDataLoad } from '@/data/load/useDataLoad';
import { SyncCard } from '@/data/source/sourceState';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { StepPage } from './StepPage';

type Props = { orgId: string; onQuit: () => void; onNext: () => void; onFinish: () => void };

/** Shows the data arriving. Nobody has to wait for it: a source can take hours. */
export function LoadStep({ orgId, onQuit, onNext, onFinish }: Props) {
  const t = useT();
  const { all: systems } = useCatalog(null, orgId);
  const { sources, failed, retry } = useDataLoad(orgId);
  // False while the sources are still unknown. Only a list known to be empty changes the lead and
  // makes the button finish the setup, which skips the dashboard step.
  const nothingConnected = sources?.length === 0;
  // Worked out only when each source has settled. `every` is also true for an empty list.
  const history = sources?.every(isSettled) ? historyLoad(sources) : null;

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
      {sources && sources.length > 0 && <LoadingSourceList sources={sources} systems={systems} />}
      {history && <SyncCard sync={history} />}
    </StepPage>
  );
}
