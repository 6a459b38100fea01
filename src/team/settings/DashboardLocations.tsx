/*
 * Shows a dashboard's locations as tags in a row that opens the points sheet, and saves what is
 * chosen there. The sheet returns two lists, the selection it opened with and the new one, and
 * savePoints sends both on only if they differ.
 */
import { useState } from 'react';
import type { Dashboard } from '@/dashboards/dashboard';
import { changeDashboardPoints } from '@/dashboards/dashboardChanges';
import { useT } from '@/i18n/translate';
import { sameIds } from '@/lib/idLists';
import { usePoints } from '@/session/points';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { GroupFooter, GroupLabel, GroupRow } from '@/ui/lists/InsetGroup';
import { RowButton } from '@/ui/lists/RowButton';
import { RowChevron } from '@/ui/lists/RowChevron';
import { RowGroup } from '@/ui/lists/RowGroup';
import { LocationTags } from '@/ui/people/LocationTags';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { tap } from '@/ui/tokens/haptics';
import { DashboardPointsSheet } from './DashboardPointsSheet';
import { dashboardLocationNames } from './locationNames';

export function DashboardLocations({ dashboard: { id, pointIds } }: { dashboard: Dashboard }) {
  const t = useT();
  const points = usePoints();
  const [choosing, setChoosing] = useState(false);
  // The sheet copies its selection into state when it mounts. A new key for each opening makes it
  // start from the current points instead of an abandoned choice.
  const opening = useOpeningKey(choosing);
  const names = dashboardLocationNames(pointIds, points, t('dm.allObjects'));

  // The earlier list comes from the sheet, not from pointIds, which may have changed while the
  // sheet was open.
  function savePoints(before: string[], after: string[]) {
    // Closes first, without waiting for the save to finish.
    setChoosing(false);
    // An unchanged selection gives only a haptic tap, with no request and no saved message.
    if (sameIds(after, before)) return tap();
    void saveWithFeedback(() => changeDashboardPoints(id, before, after), {
      saved: t('dm.pointsSaved'),
    });
  }

  return (
    <>
      <GroupLabel>{t('dm.objectsLabel')}</GroupLabel>
      <RowGroup>
        <RowButton label={t('dm.objectsRow')} onPress={() => setChoosing(true)}>
          <GroupRow label={t('dm.objectsRow')} below={<LocationTags names={names} />}>
            <RowChevron />
          </GroupRow>
        </RowButton>
      </RowGroup>
      <GroupFooter>{t('mng.acc.srcFooter')}</GroupFooter>
      <DashboardPointsSheet
        key={opening}
        visible={choosing}
        points={points}
        selected={pointIds}
        onSave={savePoints}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}
