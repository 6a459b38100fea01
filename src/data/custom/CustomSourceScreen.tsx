import { useState } from 'react';
import type { ScreenProps } from '@/lib/routes';
import { useLeaveGuard } from '@/ui/navigation/leaveGuard';
import { PushPage } from '@/ui/screen/PushPage';
import { useManagedPoint } from '../access';
import { pluginOfKind, SOURCE_NAMES } from './customPlugins';
import { confirmLeaveWizard, CustomWizard } from './CustomWizard';

type Props = ScreenProps<'connect-custom'>;

/** Connects a spreadsheet or a database to one point. */
export default function CustomSourceScreen(props: Props) {
  const { org } = useManagedPoint(props.params, props.navigation);
  // Unmounted together with its leave guard, which would otherwise hold the screen in another organisation.
  return org && <GuardedWizard {...props} />;
}

function GuardedWizard({ params: { kind, orgId, pointId }, navigation }: Props) {
  const plugin = pluginOfKind(kind);
  const [dirty, setDirty] = useState(false);
  useLeaveGuard(dirty, confirmLeaveWizard);
  return (
    <PushPage keyboardAware title={SOURCE_NAMES[plugin]} onBack={navigation.goBack}>
      <CustomWizard
        plugin={plugin}
        orgId={orgId}
        pointIds={[pointId]}
        surface="screen"
        onDirtyChange={setDirty}
        onFinish={navigation.goBack}
      />
    </PushPage>
  );
}
