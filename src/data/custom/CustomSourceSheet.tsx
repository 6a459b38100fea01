/*
 * Holds the source wizard in a sheet and keeps one piece of state, whether leaving would lose
 * input. The wizard reports that flag upwards and the sheet receives it as `dirty`. A close
 * attempt asks first and runs `onClose` from the confirmation, while finishing calls `onClose`
 * directly.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SOURCE_NAMES, type CustomPlugin } from './customPlugins';
import { confirmLeaveWizard, CustomWizard } from './CustomWizard';

type Props = {
  visible: boolean;
  plugin: CustomPlugin;
  orgId: string;
  pointIds: string[];
  onConnected: () => void;
  onClose: () => void;
};

/** The same wizards for places without a navigation stack. */
export function CustomSourceSheet({ visible, onClose, ...wizard }: Props) {
  const { bottom } = useSafeAreaInsets();
  // The setter goes down as `onDirtyChange` itself: its identity is stable, as the wizard's
  // reporting effect needs.
  const [dirty, setDirty] = useState(false);
  return (
    <Sheet
      card
      visible={visible}
      name="custom_source"
      title={SOURCE_NAMES[wizard.plugin]}
      dirty={dirty}
      onCloseAttempt={() => confirmLeaveWizard(onClose)}
      onClose={onClose}
    >
      <SheetScroll contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}>
        <CustomWizard {...wizard} surface="sheet" onDirtyChange={setDirty} onFinish={onClose} />
      </SheetScroll>
    </Sheet>
  );
}
