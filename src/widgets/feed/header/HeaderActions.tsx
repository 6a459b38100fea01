import { useState } from 'react';
import { fmtRangeDates } from '@/i18n/periodDates';
import { useLocalized } from '@/i18n/useLocalized';
import { lazySheet } from '@/ui/lazy/lazySheet';
import type { DashboardFeatures, ShownDashboard } from '../features';
import { DashboardHeaderMenu, type HeaderAction } from './DashboardHeaderMenu';

const ShareSheet = lazySheet(() => import('../../share/DashboardShareSheet'));

type Props = { shown: ShownDashboard; features: DashboardFeatures };

/** The dashboard's own menu, and what its entries open. Key it by dashboard. */
export function HeaderActions({ shown, features }: Props) {
  const { openSettings } = features;
  const actions: HeaderAction[] = openSettings ? ['share', 'settings'] : ['share'];
  const { orgId, dashboard, selection, query } = shown;
  const datesOf = useLocalized(fmtRangeDates);
  const period = {
    initialSelection: selection,
    // A link keeps its dates, so a preset's name such as "Today" or "Year to date" would mislead.
    periodLabel: selection.period === 'custom' ? datesOf(selection) : query.label,
  };
  // As of the sheet's opening: with another period, which a new day brings, the sheet would start over.
  const [shared, setShared] = useState<typeof period | null>(null);
  const stopSharing = () => setShared(null);
  return (
    <>
      <DashboardHeaderMenu
        actions={actions}
        onAction={(action) => {
          if (action === 'share') setShared(period);
          else openSettings?.(shown);
        }}
      />
      <ShareSheet
        {...(shared ?? period)}
        visible={shared !== null}
        onClose={stopSharing}
        orgId={orgId}
        dashboardId={dashboard.id}
        dashboardName={dashboard.name}
        organizationName={query.org}
      />
    </>
  );
}
