import { GestureRoot } from '@/platform/input/gestureRoot';
import { homescreenDir } from '@/platform/system/nativeWidgets';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import ScreenStack from '../navigation/ScreenStack';
import { HomeRoute } from './HomeRoute';

const SnapshotWorker = lazyScreen(() => import('@/dashboards/homescreen/SnapshotWorker'), null, {
  inline: true,
});

export default function SignedInApp() {
  // Outside a sheet, a composer's record button has no other gesture root.
  return (
    <GestureRoot>
      <ScreenStack home={<HomeRoute />} />
      {homescreenDir() !== null && <SnapshotWorker />}
    </GestureRoot>
  );
}
