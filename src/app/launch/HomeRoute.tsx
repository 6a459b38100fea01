import { HomeScreen } from '../home/HomeScreen';
import { launchPhase } from './launchPhase';
import { logout } from './session';

export function HomeRoute() {
  return (
    <HomeScreen
      onLeftLastOrg={() => launchPhase.set('org-choice')}
      onLogout={() => logout('user')}
    />
  );
}
