import { useState } from 'react';
import type { DashboardFeatures, ShownDashboard } from '../features';
import { DashboardHeaderMenu, type HeaderAction } from './DashboardHeaderMenu';

type Props = { shown: ShownDashboard; features: DashboardFeatures };

/** The dashboard's own menu, and what its entries open. */
export default function HeaderActions({ shown, features }: Props) {
  const { ShareSheet, openSettings } = features;
  const [sharing, setSharing] = useState(false);
  const actions: HeaderAction[] = [];
  if (ShareSheet) actions.push('share');
  if (openSettings) actions.push('settings');
  if (actions.length === 0) return null;
  return (
    <>
      <DashboardHeaderMenu
        actions={actions}
        onAction={(action) => {
          if (action === 'share') setSharing(true);
          else openSettings?.(shown);
        }}
      />
      {ShareSheet && <ShareSheet {...shown} visible={sharing} onClose={() => setSharing(false)} />}
    </>
  );
}
