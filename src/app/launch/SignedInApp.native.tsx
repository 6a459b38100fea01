import { ScreenStack } from '../navigation/ScreenStack';
import { HomeRoute } from './HomeRoute';

export function SignedInApp() {
  return <ScreenStack home={<HomeRoute />} />;
}
