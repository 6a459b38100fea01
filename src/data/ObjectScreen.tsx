import { useT } from '@/i18n/translate';
import type { ScreenProps } from '@/lib/routes';
import { PushPage } from '@/ui/screen/PushPage';
import { useManagedPoint } from './access';
import { PointsLoadState } from './layout/PointsLoadState';
import { ObjectForm } from './points/ObjectForm';

/** A point's name, city, currency and cash desks. */
export default function ObjectScreen({ params, navigation }: ScreenProps<'org-object'>) {
  const t = useT();
  const { org, point } = useManagedPoint(params, navigation);
  if (!org) return null;
  // The form's leave guard goes with the form, so an automatic return never asks about edits.
  if (point)
    return <ObjectForm key={point.id} org={org} point={point} onBack={navigation.goBack} />;
  return (
    <PushPage title={t('mng.obj.title')} onBack={navigation.goBack}>
      <PointsLoadState />
    </PushPage>
  );
}
