import { useState } from 'react';
import { isRangeDashboard } from '../../../dashboards/dashboard';
import { fmtRangeDates } from '../../../i18n/periodDates';
import { useLocalized } from '../../../i18n/useLocalized';
import { lazySheet } from '../../../ui/lazy/lazySheet';
import type { DashboardFeatures, ShownDashboard } from '../features';
import { DashboardHeaderMenu, type HeaderAction } from './DashboardHeaderMenu';

const ShareSheet = lazySheet(() => import('../../share/DashboardShareSheet'));

type Props = { shown: ShownDashboard; features: DashboardFeatures };

/** The dashboard's own menu, and what its entries open. Key it by dashboard. */
export function HeaderActions({ shown, features }: Props) {
  const { openSettings } = features;
  const [sharing, setSharing] = useState(false);
  const actions: HeaderAction[] = openSettings ? ['share', 'settings'] : ['share'];
  const { orgId, dashboard, selection, query } = shown;
  const datesOf = useLocalized(fmtRangeDates);
  const stopSharing = () => setSharing(false);
  return (
    <>
      <DashboardHeaderMenu
        actions={actions}
        onAction={(action) => {
          if (action === 'share') setSharing(true);
          else openSettings?.(shown);
        }}
      />
      <ShareSheet
        visible={sharing}
        onClose={stopSharing}
        orgId={orgId}
        dashboardId={dashboard.id}
        dashboardName={dashboard.name}
        organizationName={query.org}
        initialSelection={selection}
        // A link keeps its dates, so a preset's name such as "Today" would mislead.
        periodLabel={
          isRangeDashboard(dashboard) && selection.period === 'custom'
            ? datesOf(selection)
            : query.label
        }
      />
    </>
  );
}
