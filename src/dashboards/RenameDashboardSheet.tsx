/*
 * Fits the general rename sheet to dashboards: it is visible while `dash` is set, and saving goes
 * to `renameDashboard`.
 */
import { useT } from '@/i18n/translate';
import { RenameSheet } from '@/ui/sheet/RenameSheet';
import type { Dashboard } from './dashboard';
import { renameDashboard } from './dashboardChanges';

/**
 * With `dash` null the sheet gets empty strings for id and name, and `onSave` sends nothing.
 */
type Props = { dash: Dashboard | null; onClose: () => void };

/** Open for as long as a dashboard is given. */
export function RenameDashboardSheet({ dash, onClose }: Props) {
  const t = useT();
  return (
    <RenameSheet
      visible={dash !== null}
      title={t('dash.renameTitle')}
      subjectId={dash?.id ?? ''}
      initialName={dash?.name ?? ''}
      savedMessage={t('dm.nameSaved')}
      onSave={async (name) => dash && renameDashboard(dash.id, name)}
      onClose={onClose}
    />
  );
}
