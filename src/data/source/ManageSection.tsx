/*
 * Lists the actions on a connected source and mounts the sheets behind them. The parent owns the
 * name of the open sheet, so it can open one as well, and since it is a single name, at most one
 * sheet is visible. Rows for uploads and refreshing appear only when the loaded state supports
 * them, and their sheets are mounted under the same conditions. Saved settings, settled uploads
 * and started refreshes all report through `onChanged`.
 */
import { useState, type Dispatch, type SetStateAction } from 'react';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { openRoute } from '@/lib/navigation';
import { GearIcon, RefreshIcon, ShareIcon } from '@/ui/icons/icons';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { useFollowUp } from '@/ui/sheet/followUp';
import type { SourceItem } from '../connections/sourceItem';
import { LogoRowSeparator } from '../layout/LogoRow';
import { OnecUploadSheet } from '../onec/OnecUploadSheet';
import { uploadsCaption } from '../onec/UploadRow';
import { useOnecUploads } from '../onec/useOnecUploads';
import { RefreshSheet } from '../refresh/RefreshSheet';
import { SheetTabsSheet } from '../settings/SheetTabsSheet';
import { SourceSettingsSheet } from '../settings/SourceSettingsSheet';
import { MANAGE_TILE, ManageRow } from './ManageRow';
import { useSourceName } from './sourceState';

export type ManageSheet = 'settings' | 'tabs' | 'upload' | 'refresh';

type Props = {
  orgId: string;
  pointId: string;
  item: SourceItem;
  sheet: ManageSheet | null;
  onSheet: Dispatch<SetStateAction<ManageSheet | null>>;
  onChanged: () => void;
};

/** The rows that act on a binding, and the sheets that they open. */
export function ManageSection({ orgId, pointId, item, sheet, onSheet, onChanged }: Props) {
  const t = useT();
  const { sys, bindingId, refresh } = item;
  const name = useSourceName(item);
  // Hooks can't be called conditionally, so this runs for every source and `enabled` limits it to
  // one plugin. The row and the sheet then wait for `uploads.state?.enabled`, which is a separate
  // answer.
  const uploads = useOnecUploads({
    orgId,
    pointId,
    enabled: item.pluginId === 'onecdt',
    onSettled: onChanged,
  });
  const uploadCaption = useLocalized(uploadsCaption)(uploads);
  // Handed over by the settings sheet and kept here, because the tabs sheet opens only after that
  // one has gone.
  const [tabsUrl, setTabsUrl] = useState('');
  const afterSettings = useFollowUp();

  // `onClose` uses the updater form to compare with the sheet open at that moment, not the one at
  // render. If settings has given way to tabs, a late close from settings finds 'tabs' and leaves
  // it open.
  const propsFor = (which: ManageSheet) => ({
    sys,
    name,
    orgId,
    bindingId,
    visible: sheet === which,
    // A sheet reports its close once more when it has left; another may be open by then.
    onClose: () => onSheet((open) => (open === which ? null : open)),
  });

  // Holds `next` back until the settings sheet reports that it is dismissed, which runs the
  // follow-up. It is stored before the sheet is told to close, so it is in place when that report
  // comes.
  function leaveSettingsFor(next: () => void) {
    afterSettings.later(next);
    onSheet(null);
  }

  return (
    <>
      <GroupLabel>{t('mng.src.manageSection')}</GroupLabel>
      <RowGroup separator={<LogoRowSeparator inset={MANAGE_TILE} />}>
        <ManageRow
          Icon={GearIcon}
          title={t('mng.src.settings')}
          onPress={() => onSheet('settings')}
        />
        {uploads.state?.enabled && (
          <ManageRow
            Icon={ShareIcon}
            title={t('mng.onec.row')}
            caption={uploadCaption}
            working={uploads.processing}
            onPress={() => onSheet('upload')}
          />
        )}
        {refresh?.supported && (
          <ManageRow
            Icon={RefreshIcon}
            title={t('mng.src.refreshNow')}
            caption={refresh.running ? t('mng.src.refreshRunning') : undefined}
            working={refresh.running}
            disabled={refresh.running}
            onPress={() => onSheet('refresh')}
          />
        )}
      </RowGroup>
      <SourceSettingsSheet
        {...propsFor('settings')}
        onSaved={onChanged}
        onDismissed={afterSettings.run}
        onOpenObject={() => leaveSettingsFor(() => openRoute('org-object', { orgId, pointId }))}
        onOpenTabs={(url) => {
          // Set before the switch, so the tabs sheet has its address by the time it becomes
          // visible.
          setTabsUrl(url);
          leaveSettingsFor(() => onSheet('tabs'));
        }}
      />
      {sys.id === 'gsheets' && (
        <SheetTabsSheet {...propsFor('tabs')} url={tabsUrl} onSaved={onChanged} />
      )}
      {uploads.state?.enabled && <OnecUploadSheet {...propsFor('upload')} uploads={uploads} />}
      {refresh?.supported && (
        <RefreshSheet {...propsFor('refresh')} refresh={refresh} onStarted={onChanged} />
      )}
    </>
  );
}
