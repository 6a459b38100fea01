/*
 * Lets the user pick the dashboard that a new one is copied from, in up to three steps: the
 * current organisation's dashboards, the other organisations, and the dashboards of one of those.
 * The place in the caller's search state decides which step renders, and the steps move by calling
 * onGo. A choice leaves through onChoose, with org null for a dashboard of the current
 * organisation. The row that leads to other organisations is shown to the support team only.
 */
import { useT } from '@/i18n/translate';
import { useCurrentOrgId } from '@/session/currentOrg';
import { useIsSupportTeam } from '@/session/me';
import { useOrgs } from '@/session/organisations';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { AwaitedDashboards, ListSpinner } from '../AwaitedDashboards';
import { useDashboards, useDashboardsLoadState } from '../dashboards';
import { useOrgDashboards } from '../otherOrgDashboards';
import type { CopySource, SourceOrg } from './copySource';
import { EmptyLine, SearchedRows } from './SearchedRows';

/** Where the dashboard to copy is looked for, and by what name. */
export type SourceSearch = { place: 'own' | 'orgs' | SourceOrg; text: string };

type Props = {
  /**
   * Held by the caller, so place and text are still there when a chosen source is dropped again.
   */
  search: SourceSearch;
  onSearch: (search: SourceSearch) => void;
  onChoose: (source: CopySource) => void;
  onGoToAi: () => void;
};

export function ChooseSource(props: Props) {
  const { search, onSearch } = props;
  const { place, text } = search;
  const step = {
    ...props,
    text,
    onText: (typed: string) => onSearch({ place, text: typed }),
    /** What was searched for in one place says nothing about the next. */
    onGo: (next: SourceSearch['place']) => onSearch({ place: next, text: '' }),
  };
  if (place === 'own') return <OwnDashboards {...step} />;
  if (place === 'orgs') return <OtherOrgs {...step} />;
  // With both strings ruled out, place can only be the organisation object, which the last step
  // needs for its id and name.
  return <OtherOrgDashboards {...step} org={place} />;
}

type StepProps = Pick<Props, 'onChoose' | 'onGoToAi'> & {
  text: string;
  onText: (typed: string) => void;
  onGo: (place: SourceSearch['place']) => void;
};

function OwnDashboards({ text, onText, onGo, onChoose, onGoToAi }: StepProps) {
  const t = useT();
  const dashboards = useDashboards();
  const ready = useDashboardsLoadState().status === 'ready';
  const supportTeam = useIsSupportTeam();

  // An empty list counts only once loading is done; before that it may just not have arrived. The
  // support team skips this screen even without dashboards, because the row to other organisations
  // sits in the list below.
  if (ready && dashboards.length === 0 && !supportTeam) {
    return (
      <EmptyState
        compact
        image={EMPTY_IMAGES.dashboards}
        title={t('empty.noBaseTitle')}
        sub={t('empty.noBaseSub')}
        action={{ label: t('dash.newWithAi'), onPress: onGoToAi }}
      />
    );
  }
  // Once ready, the empty slot is false. Only the support team can get here with no dashboards
  // then, and they see just the row to other organisations.
  return (
    <SearchedRows
      hint={t('dash.newFromHint')}
      placeholder={t('dash.searchDash')}
      search={text}
      onSearch={onText}
      first={
        supportTeam && (
          <SheetRow
            label={t('dash.newFromOtherOrg')}
            sub={t('dash.newFromOtherOrgSub')}
            onPress={() => onGo('orgs')}
          />
        )
      }
      items={dashboards}
      empty={!ready && <AwaitedDashboards />}
      onPick={(dashboard) => onChoose({ dashboard, org: null })}
    />
  );
}

/**
 * Leaves out the current organisation, whose dashboards the first step already lists. Picking a
 * row makes its id and name the new place, which renders that organisation's dashboards.
 */
function OtherOrgs({ text, onText, onGo }: StepProps) {
  const t = useT();
  const currentId = useCurrentOrgId();
  return (
    <SearchedRows
      hint={t('dash.newPickOrgHint')}
      placeholder={t('dash.newSearchOrg')}
      search={text}
      onSearch={onText}
      first={<SheetRow label={t('common.back')} onPress={() => onGo('own')} />}
      items={useOrgs().filter(({ id }) => id !== currentId)}
      empty={<EmptyLine>{t('dash.newNoOtherOrgs')}</EmptyLine>}
      onPick={({ id, name }) => onGo({ id, name })}
    />
  );
}

/**
 * Missing data becomes an empty list, so loading and failure both end up in the empty slot, where
 * the status picks what to show. Going back leads to the organisations, not to the first step, and
 * with an empty search.
 */
function OtherOrgDashboards(props: StepProps & { org: SourceOrg }) {
  const { text, onText, onGo, onChoose, org } = props;
  const t = useT();
  const { status, data, retry } = useOrgDashboards(org.id);
  return (
    <SearchedRows
      placeholder={t('dash.searchDash')}
      search={text}
      onSearch={onText}
      first={
        <SheetRow masked label={t('common.back')} sub={org.name} onPress={() => onGo('orgs')} />
      }
      items={data ?? []}
      empty={<NoOrgDashboards status={status} onRetry={retry} />}
      onPick={(dashboard) => onChoose({ dashboard, org })}
    />
  );
}

type NoneProps = { status: 'loading' | 'ready' | 'error'; onRetry: () => void };

/** Says why another organisation's list has no rows. */
export function NoOrgDashboards({ status, onRetry }: NoneProps) {
  const t = useT();
  if (status === 'loading') return <ListSpinner />;
  // The load worked and the organisation has no dashboards, so there is nothing to retry.
  if (status === 'ready') return <EmptyLine>{t('dash.newOrgNoDashboards')}</EmptyLine>;
  return <FailedBlock text={t('dash.newOrgLoadFailed')} onRetry={onRetry} />;
}
