/*
 * Lists the loading state of the given bindings' sources and adds one warning below if at least
 * one of them finished with gaps.
 */
import { useT } from '@/i18n/translate';
import { finishedWithGaps } from '../connections/progress';
import { WarningNote } from '../layout/notices';
import { LoadingSourceList } from '../load/LoadingSourceList';
import { useDataLoad } from '../load/useDataLoad';

/** How far the data of a source that was just connected has come. */
export function NewSourceLoad({ orgId, bindingIds }: { orgId: string; bindingIds: string[] }) {
  const t = useT();
  const { sources } = useDataLoad(orgId, bindingIds);
  // Covers a list that isn't there yet as well as an empty one.
  if (!sources?.length) return null;
  // A source without progress is passed over, not counted as a gap.
  const hasGaps = sources.some(({ progress }) => progress && finishedWithGaps(progress));
  return (
    <>
      <LoadingSourceList sources={sources} />
      {hasGaps && <WarningNote text={t('csrc.pg.gaps')} />}
    </>
  );
}
