import { homescreenDir } from '../../platform/system/nativeWidgets';
import { lazyScreen } from '../../ui/lazy/lazyScreen';
import ScreenStack from '../navigation/ScreenStack';
import { HomeRoute } from './HomeRoute';

const SnapshotWorker = lazyScreen(
  () => import('../../dashboards/homescreen/SnapshotWorker'),
  null,
  { inline: true },
);

export default function SignedInApp() {
  return (
    <>
      <ScreenStack home={<HomeRoute />} />
      {homescreenDir() !== null && <SnapshotWorker />}
    </>
  );
}
