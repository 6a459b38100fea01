import ScreenStack from '../navigation/ScreenStack';
import { HomeRoute } from './HomeRoute';

export default function SignedInApp() {
  return <ScreenStack home={<HomeRoute />} />;
}
