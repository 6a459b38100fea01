import { useT } from '@/i18n/translate';
import { finishedWithGaps } from '../connections/progress';
import { WarningNote } from '../layout/notices';
import { LoadingSourceList } from '../load/LoadingSourceList';
import type { LoadingSource } from '../load/loadingSources';
import { useDataLoad } from '../load/useDataLoad';

const isOver = ({ status, progress }: LoadingSource) =>
  status === 'error' || !progress || progress.phase === 'done';

/** How far the data of a source that was just connected has come. */
export function NewSourceLoad({ orgId, bindingIds }: { orgId: string; bindingIds: string[] }) {
  const t = useT();
  const { sources } = useDataLoad(orgId, { bindingIds, until: isOver });
  if (!sources?.length) return null;
  const hasGaps = sources.some(({ progress }) => progress && finishedWithGaps(progress));
  return (
    <>
      <LoadingSourceList sources={sources} />
      {hasGaps && <WarningNote text={t('csrc.pg.gaps')} />}
    </>
  );
}
