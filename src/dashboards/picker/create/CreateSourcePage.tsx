/*
 * Lets the user pick the dashboard to copy, switching between three views in local state: this
 * organisation's dashboards, the other organisations, and the dashboards of one of those. A pick
 * is reported with its organisation, or with null for the current one. The last two views share
 * one search text, which is cleared on each move. Outside the support team the list of other
 * organisations is empty, so the row leading to it isn't shown.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { matchesSearch } from '@/lib/searchText';
import { useCurrentOrgId } from '@/session/currentOrg';
import { useIsSupportTeam } from '@/session/me';
import { useOrgs } from '@/session/organisations';
import { SearchField } from '@/ui/controls/SearchField';
import { LazyRows } from '@/ui/lists/LazyRows';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetRow } from '@/ui/sheet/SheetRow';
import type { Dashboard } from '../../dashboard';
import { NoOrgDashboards } from '../../newDashboard/ChooseSource';
import type { CopySource, SourceOrg } from '../../newDashboard/copySource';
import { EmptyLine } from '../../newDashboard/SearchedRows';
import { useOrgDashboards } from '../../otherOrgDashboards';
import { dashboardPath } from '../captions';
import { DashboardRow } from '../list/DashboardRow';
import { hasBothScopes, sortedDashboards } from '../sections';

type Props = { dashboards: Dashboard[]; selectedId?: string; onPick: (source: CopySource) => void };

/**
 * The third view is the organisation itself, so its id and name are at hand for loading and for
 * the back row. Once both strings are ruled out, the type narrows to `SourceOrg`.
 */
type Place = 'own' | 'orgs' | SourceOrg;

/** Which dashboard to copy: one of this organisation or, for the support team, of another. */
export function CreateSourcePage({ dashboards, selectedId, onPick }: Props) {
  const t = useT();
  const orgId = useCurrentOrgId();
  const supportTeam = useIsSupportTeam();
  // Both conditions sit in the filter: without the support team every organisation is dropped,
  // with it only the current one.
  const otherOrgs = useOrgs().filter(({ id }) => supportTeam && id !== orgId);
  const own = useLocalized(sortedDashboards)(dashboards);
  const pathOf = useLocalized(dashboardPath);
  const [place, setPlace] = useState<Place>('own');
  const [search, setSearch] = useState('');

  // The text has to go with the view: "north", typed to find an organisation, would otherwise go
  // on to filter its dashboards.
  function go(next: Place) {
    setPlace(next);
    setSearch('');
  }

  if (place === 'own') {
    // The scope leads a caption only if `hasBothScopes` holds for the whole list: "Shared ·
    // Cities" then, just "Cities" otherwise. The last row has no divider, so of three rows those
    // at index 0 and 1 get one.
    return (
      <SheetScroll contentContainerStyle={styles.list}>
        {otherOrgs.length > 0 && (
          <SheetRow
            label={t('dash.newFromOtherOrg')}
            sub={t('dash.newFromOtherOrgSub')}
            onPress={() => go('orgs')}
          />
        )}
        <LazyRows>
          {own.map((dashboard, index) => (
            <DashboardRow
              key={dashboard.id}
              dashboard={dashboard}
              caption={pathOf(dashboard, hasBothScopes(own))}
              selected={dashboard.id === selectedId}
              divider={index < own.length - 1}
              onPress={() => onPick({ dashboard, org: null })}
            />
          ))}
        </LazyRows>
      </SheetScroll>
    );
  }

  const orgs = otherOrgs.filter(({ name }) => matchesSearch(name, search));
  return (
    <>
      <SearchField
        value={search}
        onChangeText={setSearch}
        placeholder={t(place === 'orgs' ? 'dash.newSearchOrg' : 'dash.searchDash')}
        style={styles.search}
      />
      <SheetScroll contentContainerStyle={styles.list}>
        {place === 'orgs' ? (
          <>
            <SheetRow label={t('common.back')} onPress={() => go('own')} />
            <LazyRows>
              {orgs.map(({ id, name }) => (
                <SheetRow key={id} masked label={name} onPress={() => go({ id, name })} />
              ))}
            </LazyRows>
            {orgs.length === 0 && <EmptyLine>{t('dlist.nothing')}</EmptyLine>}
          </>
        ) : (
          <>
            <SheetRow masked label={t('common.back')} sub={place.name} onPress={() => go('orgs')} />
            <OrgDashboards org={place} search={search} onPick={onPick} />
          </>
        )}
      </SheetScroll>
    </>
  );
}

/**
 * A component of its own, so that its loading hook runs only once an organisation has been chosen,
 * and for that one alone.
 */
function OrgDashboards({
  org,
  search,
  onPick,
}: Pick<Props, 'onPick'> & { org: SourceOrg; search: string }) {
  const t = useT();
  // The empty default lets sorting and filtering run while there is no data.
  const { status, data = [], retry } = useOrgDashboards(org.id);
  const found = useLocalized(sortedDashboards)(data).filter(({ name }) =>
    matchesSearch(name, search),
  );
  // This test has to come before the next one. No data at all may mean loading, failure or an
  // organisation without dashboards, which `status` tells apart; only when there is data does an
  // empty `found` mean that the search matched nothing.
  if (data.length === 0) return <NoOrgDashboards status={status} onRetry={retry} />;
  if (found.length === 0) return <EmptyLine>{t('dlist.nothing')}</EmptyLine>;
  return (
    <LazyRows>
      {found.map((dashboard, index) => (
        <DashboardRow
          key={dashboard.id}
          dashboard={dashboard}
          divider={index < found.length - 1}
          onPress={() => onPick({ dashboard, org })}
        />
      ))}
    </LazyRows>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 20, marginTop: 14 },
  list: { paddingHorizontal: 20, paddingTop: 6, paddingBottom: 32 },
});
