import { t } from '@/i18n/translate';
import type { DashboardQuery } from '@/widgets/periods/dashboardQuery';

/** The caption under the title of the editor screens. */
export function dashCaption({ period, dashboard: name }: DashboardQuery): string {
  return period === 'custom'
    ? t('editor.dashCaptionCustom', { name })
    : t('editor.dashCaptionAdj', { adj: t(`period.adj.${period}`), name });
}
