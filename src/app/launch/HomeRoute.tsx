/*
 * Ties the home screen to the launch phases: its callbacks set the next phase or log out, and its
 * focus follows whether home is on top.
 */
import { useHomeOnTop } from '@/lib/navigation';
import { ScreenFocus } from '@/ui/navigation/screenFocus';
import { HomeScreen } from '../home/HomeScreen';
import { launchPhase } from './launchPhase';
import { logout } from './session';

export function HomeRoute() {
  return (
    <ScreenFocus value={useHomeOnTop()}>
      <HomeScreen
        onCreateOrg={() => launchPhase.set('onb')}
        onLeftLastOrg={() => launchPhase.set('org-choice')}
        onLogout={() => logout('user')}
      />
    </ScreenFocus>
  );
}
