/*
 * Shows the empty state for a lack of dashboards; the caller words the second line, and the button
 * opens the `dash-ai` route.
 */
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';

export function NoDashboards({ sub }: { sub: string }) {
  const t = useT();
  return (
    <EmptyState
      fill
      image={EMPTY_IMAGES.dashboards}
      title={t('empty.dashTitle')}
      sub={sub}
      action={{ label: t('dash.newWithAi'), onPress: () => openRoute('dash-ai') }}
    />
  );
}
