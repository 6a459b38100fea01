/*
 * Fits a dashboard into a PickerRow, with its tile, its name and handlers that receive the
 * dashboard itself. Because the dashboard is passed back, a list can give the same function to
 * each row, and the memo's shallow comparison can then skip rows whose props kept their identity.
 */
import { memo, type ReactNode } from 'react';
import { DashboardTile } from '@/looks/DashboardTile';
import { tileLook } from '@/looks/look';
import type { WindowRect } from '@/ui/menu/measureWindowRect';
import type { Dashboard } from '../../dashboard';
import { PickerRow, type PickerRowProps } from './PickerRow';

type Props = Pick<PickerRowProps, 'caption' | 'selected' | 'divider' | 'onPlaced'> & {
  dashboard: Dashboard;
  renderTrailing?: (dashboardId: string) => ReactNode;
  onPress?: (dashboard: Dashboard) => void;
  onHold?: (dashboard: Dashboard, frame: WindowRect) => void;
};

// Memoised by hand: the compiler doesn't memoise the elements of a list, and this one re-renders at every keystroke.
export const DashboardRow = memo(function DashboardRow({
  dashboard,
  renderTrailing,
  onPress,
  onHold,
  ...row
}: Props) {
  // onHold stays undefined when the parent gives none, so that HoldPressable sets no long press at
  // all.
  return (
    <PickerRow
      {...row}
      masked
      testID={`dash-row-${dashboard.id}`}
      leading={<DashboardTile look={tileLook(dashboard)} size={40} radius={12} inner={27} />}
      label={dashboard.name}
      trailing={renderTrailing?.(dashboard.id)}
      onPress={() => onPress?.(dashboard)}
      onHold={onHold && ((frame) => onHold(dashboard, frame))}
    />
  );
});
